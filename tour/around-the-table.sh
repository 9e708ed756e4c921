# What comes up around a hand: the jackpot, the bingo card, a level, a win elsewhere, a gift; and a table that asks for its password.
lobby
run gold 500
lobby
sit
press JackPotIcon
see JackpotPayoutTable
picture jackpot
key Escape
run open JackpotNotification
see JackpotNotification
picture jackpot-offer
press BingoKey
see Bingo
picture bingo
key Escape
press TableChat/emojiButton
see RoomGiftSender
picture gifts
key Escape
run levelup
until_seen LevelUp play_on
run bigwin
see SpecialWinnerNotif
picture big-win
lobby

run hosttable Private sesame
press Lobby/TablesKey
press RoomListVAV/Change
press "ModeMenu/~Hold'em"
see RoomListItem
while try RoomListVAV/Lower; do sleep 1; done
until_seen RoomListItem/Access wheel RoomListVAV/Rows 20
picture tables
at_rest RoomListItem/JoinButton && place="${place% *} $(tell where RoomListItem/Access | cut -d' ' -f2)" && click
see PrivateRoomPasswrod
picture password
write sesame
key Return
await "the table" at_rest Room/LobbyButton
