# The trio wheel over all three rings, the mini slot, and their checks.
lobby
run open SpecialTrioWheel
picture trio-packets
press SpecialTrioWheel/BuyKey
press PurchaseSheet/Pay
press LaterButton
see TrioPurchaseSuccess
gone TrioPurchaseSuccess
picture trio
run trio 22
press spinButton
picture trio-turning 12
see WinPanel
picture trio-won 1.5
press WinPanel/CollectButton
lobby
run open SpecialTrioWheel
press fairButton
picture trio-fair
lobby

run open SpecialMiniSlot
press InfoButton
picture slot-values
key Escape
picture slot-machines
press BuyInButton#2
press PurchaseSheet/Pay
press LaterButton
press MiniSlot/SpinButton
see MiniSlot/CollectButton
picture slot-won
press MiniSlot/CollectButton
press FairButton
picture slot-fair 2
