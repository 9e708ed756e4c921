# A table's winners, and the profile of one of them: like, statistics, wins, report, block and a gift.
lobby
sit
run open SpecialWinner
see SpecialWinnersVAV/SpecialWinnerHolder
picture table-winners
press SpecialWinnersVAV/HandSelector
picture table-winners-filter
press "~Straight Flush"
press SpecialWinnerHolder/User
see Profile/TxtHandsPlayed
picture at-the-table
winner=$(tell see ProfileUi/UserId | cut -d' ' -f2)

lobby
run profile "$winner"
press LikeButton
press FriendButton
picture liked

press StatisticsButton
picture statistics
press ModeList
picture statistics-games
press BlackJack
press CompareButton
see StatisticsMulti_Item
wheel MultiScrollView 12
picture comparison
key Escape

press WinsButton
see ProfileSpecialWinnerHolder
picture big-wins
key Escape
press AchievementsButton
see AchievementItem
picture achievements
key Escape

press ReportButton
press Reason2
press InputTxtField
write Always has the better hand
picture report
press ReportSystem/SendButton
see SendedCg
gone ReportSystem
press BlockButton
press BlockToggle/Toggle
see BlockToggle/BlockedImg
picture block
key Escape

press ChipSendButton
press ChipSendSystem/Less
press BuyChipButton
picture gift-sheet
press PurchaseSheet/Pay
picture gift 1

lobby
press Lobby/FriendsButton
press LikedTab
press LikedFriendsVAV/LikeHeart
picture liked-players
press BlockedTab
press unblockButton
gone unblockButton
