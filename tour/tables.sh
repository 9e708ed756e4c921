# A new player signs in, wins a hand of hold'em and plays a round of blackjack.
picture login
press continueAsGuesB
see WelcomeBonus
picture welcome 2
lobby
picture lobby

press Lobby/TablesKey
see RoomListVAV/RoomListItem
picture table-list
lobby

win() { tell holes Ah Kh; tell board Qh Jh Th 2c 7d; play_on; } >/dev/null
sit
until_told who "profit [1-9]" win
picture holdem
press Room/VipButton
see VipCenter
key Escape
gone VipCenter
lobby

bet() { tell holes As Kh; tell dealer 9d 8s; try BetSpotKey/~Bet && try ReadyButton; } >/dev/null
choose Blackjack
sit
run bots 0
hands=$(tell who | grep -oE "[0-9]+ hands" | cut -d' ' -f1)
until_told who " $((hands + 1)) hands played" bet
picture blackjack
