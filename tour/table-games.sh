# The rules of a dealer game, a round of it, and a sit-and-go's table.
lobby
choose Trio
sit
run bots 0
press PayTableButton
see Paytable/HowItGoes
picture pay-table
key Escape

play() { tell holes As Ks Qd; try BetSpotKey#1 && try ReadyButton; try CallTime/Button#2; } >/dev/null
until_told who " [1-9][0-9]* hands played" play
picture trio
lobby

choose "Sit & Go"
sit
until_seen Room/NextBlinds true
picture sit-and-go 8
press Room/MenuButton
press RoomOption/RankingsButton
press "HandRankTable/~Hold'em Bonus"
wheel HandRankTable/Hands 12
picture bonus-rankings
