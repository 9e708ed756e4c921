# Each of the store's own offers is opened from its tile, and something of it is bought or collected.
visit_offer treasure
press DynamicOffer/rightSlideButton
picture slider
press DynamicOffer/buy
pay

visit_offer ladder
press DynamicOffer/O0On
pay
see DynamicOffer/O0Purchased
picture ladder

visit_offer picks
press DynamicOffer/Info
picture packet-benefits
key Escape
picture packets
