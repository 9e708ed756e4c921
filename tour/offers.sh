# Each of the store's own offers is opened from its tile, and something of it is bought or collected.
visit() {
  lobby
  tell offer "$1" >/dev/null
  lobby
  run open ChipStore
  press ChipStore/offerButton
  press "ChipStore/$1"
}
pay() { press PurchaseSheet/Pay; gone PurchaseSheet; }

visit treasure
press DynamicOffer/rightSlideButton
picture slider
press DynamicOffer/buy
pay

visit ladder
press DynamicOffer/O0On
pay
see DynamicOffer/O0Purchased
picture ladder

visit picks
press DynamicOffer/Info
picture packet-benefits
key Escape
picture packets
