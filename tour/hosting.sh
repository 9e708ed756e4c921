# A table of one's own: the choice of its game, its owner's share and its door; then its players, a vote, a gift and the seat.
lobby
run vip 8
run gold 500
lobby
press Lobby/TablesKey
press RoomListVAV/Change
see ModeMenu
picture games
key Escape
press RoomListVAV/Create
press HyperSelector/Rebate
see RebateInfo
picture rebate
press RebateInfo/Ok
press HyperSelector/CreateButton
await "the table" at_rest Room/LobbyButton
run bots 3

press Room/MenuButton
press "RoomOption/TabItem#2"
press ShowChangeAccessTypeButton
press "ChangeAccessType/RadioButton#2"
see NewPassword
write open sesame
picture password
press NewPassword/Confirm
press ChangeAccessType/SaveButton
gone ChangeAccessType
key Escape

press Room/PlayersButton
press MuteKickVAV/KickOrMuteButton
picture players
key Escape
until_seen VoteKickScreen tell votebot >/dev/null
picture vote
until_seen TaxPayNotification eval 'play_along; tell rebate >/dev/null'
picture owners-share
press Room/HistoryButton
see DealerChat
key Escape

run push HandsMissed '{"m":1,"h":3}'
see GenericText
until_seen Sit/SitButton eval 'try standUpButton || try Room/MenuButton'
press Sit/SitButton
see Buyin
picture buy-in
press BuyinSit
gone Buyin
