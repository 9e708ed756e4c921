# The smaller bonuses: videos, the chip box in the lobby and at a table, boosters, codes, and the gifts of the house.
lobby
run videos 19
run booster Xp
run booster Video 200000
run chipbox 12 20m
lobby
until_seen HappyYearBonus eval 'run holiday on; lobby' # it shows only if the season is known before the state comes
picture lobby

press HappyYearBonus/CollectBtn
see HolidayBonus
picture holiday
gone HolidayBonus

press Lobby/DailyVideoFree
picture videos
run failvideo show
press VideoWatcher/WatchButton
see VideoErrorBox
until_seen Trailer try VideoErrorBox/AgainButton
see LuckyBonusWonPage
picture series-prize 2.6
lobby

press Lobby/ChipBoxKey
press PageTutorial/NextStep
press PageTutorial/NextStep
press PageTutorial/NextStep
picture chip-box-tutorial
press ChipBoxPanel/InfoButton
press ChipBoxPanel/NextButton
picture super-box
press PageTutorial/NextStep
press PageTutorial/CollectButton
lobby

press Lobby/BoostersKey
picture boosters
lobby

run open WelcomeBonus
press WelcomeBonus/Link
see Login
picture link
press Login/PART_Close
lobby

run open PromoCode
see PromoCode
write welcome
key Return
see PromoCode/GiftView
picture promo-code
lobby

run pushmessage type=4 code=WEEKEND
press NotificationBonus/CollectButton
run open NotificationRequest
press openButton
press NotificationPermission/Allow
lobby

tell days 4
see ComeBackBonus
picture come-back
lobby

run booster Xp
run booster League
sit
press BoostersButton
picture table
press ChipBoxButton
press ChipBoxPanel/CollectBtn
picture table-chip-box
