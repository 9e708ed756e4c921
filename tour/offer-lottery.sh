# A lottery that the player wins, the ladder, the season's offer, and the two screens that run on sample data.
lobby
run open SpecialLottery
press VideoButton
picture lesson 2
key Escape
press SpecialLottery/BuyKey
press PurchaseSheet/Pay
press LaterButton
picture lottery
run lottery win
picture draw 5
see WinPanel
picture won 1.5
lobby
run open SpecialLottery
press FairButton
see Rows/Fair
picture winners
press Rows/Fair
picture check
lobby

run open SpecialOfferMulti
press BuyChip
press PurchaseSheet/Pay
picture ladder 1.5
lobby
run open SpecialEaster
picture season
press SpecialOfferPascal/BuyKey
press PurchaseSheet/Pay
gone PurchaseSheet
lobby

run open ThreeSeven
press TestPurchase#2
press WinPanel/CollectButton
press go_CollectButton
picture seven-days
lobby
run open SlotsEvent
press SlotsEventMain/SpinButton
picture slots-event 3.5
