# The offers that have screens of their own.
visit_offer trail
press SwappableItem/Collect
picture trail 3.5

visit_offer weekly
press WeeklyOffer/Tutorial
picture weekly-lesson 2
key Escape
press offer_weekly_10/buyButton
pay
press offer_weekly_10/collectButton
see offer_weekly_10/refreshButton
picture weekly

visit_offer strike
see SpecialOfferLuckyStrike/Buy
picture lucky-strike 1.5

visit_offer club
press WeeklySubscriptionPanel/Buy
pay
picture club
