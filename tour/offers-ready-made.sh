# The offers that have screens of their own.
visit() {
  lobby
  tell offer "$1" >/dev/null
  lobby
  run open ChipStore
  press ChipStore/offerButton
  press "ChipStore/$1"
}
pay() { press PurchaseSheet/Pay; gone PurchaseSheet; }

visit trail
press SwappableItem/Collect
picture trail 3.5

visit weekly
press WeeklyOffer/Tutorial
picture weekly-lesson 2
key Escape
press offer_weekly_10/buyButton
pay
press offer_weekly_10/collectButton
see offer_weekly_10/refreshButton
picture weekly

visit strike
see SpecialOfferLuckyStrike/Buy
picture lucky-strike 1.5

visit club
press WeeklySubscriptionPanel/Buy
pay
picture club
