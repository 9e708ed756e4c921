# A free spin, a spin for a video, and a gold spin that is bought.
lobby
run vip 2
lobby
press Lobby/LuckyKey
see SpinKey
picture free
run slice 0
press SpinKey
see WinPlate
picture won 1.2
press StreakBonusPageAnim/CollectBtn

press SpinKey
see Trailer
see WinPlate
press GoldKey
picture gold 1.5
press PurchaseButton
press PurchaseSheet/Pay
press OpenAlbumPackAnimation/LaterButton
press SpinKey
see WinPlate
picture gold-won 1.2
