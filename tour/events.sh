# The three games of the event calendar: a few moves in each, up to a level's reward.
lobby
run event spin
run eventpoints 500
picture lobby
press Lobby/EventKey
press EventSpinDefault/InfoKey
see EventInfo
key Escape
press EventLevelItem/SpinButton
press EventSpinGame/InfoButton
see EventPayTable
key Escape
press MultiplierButton
press MultiplierButton
run eventspin EventItem
press EventSpinGame/SpinButton
picture spinning 1
see AlbumPrizePanel
picture spin-level 1.5
press AlbumPrizePanel/CollectKey
press OpenAlbumPackAnimation/LaterButton
see EventLevelItem/SpinButton
picture spin-map
lobby

run event step
run eventpoints 500
run open StepEvent
press PayTableKey
see StepPayTable
picture step-table
key Escape
run eventdie 5
press EventStepDefault/SpinButton
see PrizeShow/Label
picture step-prize
run eventdie 1
press EventStepDefault/SpinButton
press SuperSpinButton
picture super-spin 3.3
press GetPrizeButton
press EventStepDefault/SwapKey
run eventdie 1
press EventStepDefault/SpinButton
see PrizeShow/Label
picture number-wheel
gone PrizeShow/Label
run eventpoints 0
press EventStepDefault/BuyButton
see DynamicAddressableOfferPacket/buyButton
picture event-offer 1
press DynamicAddressableOfferPacket/buyButton
press PurchaseSheet/Pay
press PurchaseSuccessNotification/Whole
lobby

run event pop
run eventpoints 500
run open PopEvent
run eventbox Factor
press 'PopEventItem#2'
see 'PopEvent/~X3'
run eventbox Chip3
press 'PopEventItem#7'
picture pop-multiplier 3.2
see 'PopEvent/~X1'
until_seen AlbumPrizePanel try 'PopEventItem#4'
picture pop-level 1.5
press AlbumPrizePanel/CollectKey
