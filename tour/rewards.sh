# The reward center: a day with its video, the levels, cases, special cards and the cash bank.
lobby
run level 6
run levelrewards 3
run tickets 70
run specialcards 3 1 0
run cashbank 400m
lobby

press Lobby/RewardsKey
see LevelRewards
picture levels
press LevelRewardItem/CollectBtn
picture levels-claimed 1.5
press LevelRewards/CollectButton
see OpenAlbumPackAnimation
lobby

press Lobby/RewardsKey
see DailyCenter
picture daily
press DailyCenter/ClaimButton
press DailyCenter/WatchButton
picture trailer 3
see DailyCenter/VideoBonus
picture daily-doubled 1.5
press DailyCenter/CollectButton
see DailyCenter/Waiting

press RewardCenter/TabStripItem#3
press PrizeCenterItem#2/PART_IncreaseButton
picture cases
press PrizeCenterItem#2/buyButton
picture case-opening 4.2
press CaseOpenAnim/collectButton
see PrizeCenterItem

press RewardCenter/TabStripItem#4
press PrizeCenterItem#1/buyButton
press CaseOpenAnim/collectButton
see PrizeCenterItem
picture cards

press RewardCenter/TabStripItem#5
press CashBackStore/PART_IncreaseButton
press CashBackStore/CashOutButton
picture cash-bank 1.8
lobby

run open Cashback
picture cash-bank-news
press CashBack/CashOutButton
see CashBackStore
