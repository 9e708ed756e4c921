# A sit-and-go of three at a table of one's own, whose wheel draws the prize, and a public one of five, each lost at the first chance.
lose() {
  tell holes 2c 3d
  tell rivals As Ac Ks Kc Qs Qc Js Jc
  tell board Ah Kd 9s 8c 7h
  try btn_Action_Vell || { try RaiseSlider/AllIn; try btn_Action_Raise; } || try btn_Action_Call
} >/dev/null
lobby
press Lobby/TablesKey
press RoomListVAV/Change
press "ModeMenu/~Sit & Go"
press RoomListVAV/Create
press "PlayerSelector/~3"
picture new-table
press HyperSelector/CreateButton
see Sit/SitButton
run bots 0
press Sit/SitButton
press BuyinSit
gone Buyin
run bots 2
see SitNGoPrize
picture wheel 5
until_seen TournamentResult lose
picture result-of-three 2
lobby

choose "Sit & Go"
sit
until_seen SitNGoResult lose
picture result-of-five 2
