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
press TicketCenter/Stepper/PART_IncreaseButton#2
picture cases
press buyButton#2
picture case-opening 4.2
press CaseOpenAnim/collectButton
see PrizeCenterItem

press RewardCenter/TabStripItem#4
press buyButton#1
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
