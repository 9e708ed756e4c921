# Every board, the league's three tabs, a season's end, and the rings of the sit-and-go.
lobby
run leaguechips 900m
lobby
press Lobby/LeadersKey
see Leaderboards/LeaderItem
picture chips
wheel Leaderboards/Players 20
picture scrolled
for board in PlayOff MonthlyChip WorldLevel WorldVip; do
  press Leaderboards/$board
  picture $board 1.2
done
for board in RingsMain AllCountries AllSeasons; do
  press Leaderboards/$board
  see OverviewItem
  picture $board
  press OverviewItem/OpenButton
  gone OverviewItem
  picture $board-players
  key Escape
  see OverviewItem
done
lobby

press Lobby/LeagueKey
see PlayOffScreen/PodiumPlace
picture play-off
press ToggleList
picture standings
press ProgressTab
press SafeTip
picture league
press BenefitsTab
picture benefits
lobby

run season LeagueUp
until_seen LeagueResultScreen try RewardCenter/.back
picture season 4.2
press LeagueResultScreen/Continue
lobby

run race 0 60
choose "Sit & Go"
see SitNGoInfo
picture rings 1.5
press SitNGoInfo/ListButton
press SitNGoInfo/LeftInfoButton
picture race 1.2
press SitNGoInfo/WinnersButton
see SNGJackpotWinnersVAV/LeaderItem
picture winners
press SNGJackpotWinnersVAV/Ring1
lobby
run open SitNGoBanner
picture banner 1.6
