# A task is swapped, played for and done; its points fill the rush pass, whose rewards are collected, and premium is bought.
lobby
press Lobby/ChallengePointer
picture marker
press Lobby/ChallengesKey
see ChallengesPage/DailyTask
picture challenges 2
press ChallengesPage/InfoButton
picture rules
press ChallengeSideInfo/OkButton
press DailyTask/skipButton#2
picture swap
press DailyTask/StartButton
press Mode_BlackJack
picture blackjack
press Mode_Holdem

run task Holdem PlayHands 1
press DailyTask/Card
press DailyTask/StartButton
await "the table" at_rest Room/LobbyButton
until_seen ChallengeRoomProgressItem/CompletePanel play_on
picture toast 0.3
press Room/ChallengesButton
picture at-table 2
press VideoChallengeItem/ClickButton
see VideoChallengeItem/Prizes
lobby

run rush 2500
press Lobby/ChallengesKey
press RushPassButton
picture rush-pass 1.5
press getAllButton
picture collect 1.5
press RushPassCollectViews/collectButton
picture flying 1.2
gone RushPassCollectViews
lobby

run open RushPass
press RushPass/InfoButton
see RushPassInfo
key Escape
press RushPass/BuyButton
picture premium
press BuyRushPassReward/BuyButton
press PurchaseSheet/Pay
see BuyRushPassReward/OkButton
picture unlocked 2.4
lobby

press Lobby/ChallengesKey
press VideoChallengeItem/ClickButton
see VideoChallengeItem/Prizes
picture video 2.2
