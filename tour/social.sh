# A player makes friends, writes to one, collects what waits in the inbox, claims a referral, and invites a friend to a table.
lobby
run friends 1
run lockedtable
press Lobby/FriendsButton
press "PlayerCard/~Join"
see PrivateRoomPasswrod
picture locked-table
lobby

run friends 12
run inbox
run referral
run conversation 30
run voice

press Lobby/FriendsButton
press sendAllButton
picture friends
press RequestsTab
press acceptButton
see "~You are friends now"
picture requests
press LobbyFriendsViewer/ReferralKey
press ReferralCode/ClaimButton
picture referrals 2
lobby

press Lobby/InboxButton
press "InboxViewsHolder/AcceptButton#1"
press AcceptSendAllButton
picture inbox 3.2
press NewsTab
picture news
press TransfersTab
see TransferRow
picture transfers
lobby

run prize ChipGift
press ChipSendGiftReceive/CollectKey
picture chip-gift 1.6
gone ChipSendGiftReceive
run prize Gift
see ChipReceive
picture gift 2
run prize Lottery
picture prize 2
press ChipReceive/CloseKey

press Lobby/ChatButton
press ChannelHolder
press RecordPlayer/PlayPause
write "thanks for the tune"
key Return
see "ChatList/~thanks for the tune"
picture conversation 3.5
press RecordIcon
press MicrophonePermission/Deny
lobby

run tableinvite
picture invitation
press GameInviteOrState/JoinKey
await "the table" at_rest Room/LobbyButton
run message
picture table-bubble
lobby

run dress Valentine
sit
press TableChat/friendsButton
picture table-friends
press TableTab
write "good luck all"
key Return
see "ChatVAV/~good luck all"
press FilterKey
picture table-chat
key Escape
lobby
picture valentine
run dress
