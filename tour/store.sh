# The store: a purchase that is cancelled, one that is paid, one that the shop withholds for a while, and the VIP club.
lobby
run open ChipStore
see ChipStore/chip_3
picture chips
press chip_10/Benefits
see PacketBenefits
picture benefits
key Escape

press chip_3/Buy
press PurchaseSheet/Cancel
gone PurchaseSheet
press chip_3/Buy
see PurchaseSheet
picture sheet
press PurchaseSheet/Pay
see PurchaseSuccessNotification
picture bought
press PurchaseSuccessNotification/Whole

press ChipStore/GoldTab
wheel gold_40 6
run shop withholds
press gold_3/Buy
press PurchaseSheet/Pay
gone PurchaseSheet
picture withheld
run shop works
see PurchaseSuccessNotification
picture delivered
press PurchaseSuccessNotification/Whole

press ChipStore/offerButton
picture offers
press VipStrip/OpenVip
see VipCenter
picture vip-club
lobby

run open NeedChips
see NeedChips/buyChipButton
picture need-chips

# At a table, whatever the hand is doing.
lobby
sit
press TableBar/Owned
press chip_3/Buy
pay
picture at-table
key Escape
play_along || true
