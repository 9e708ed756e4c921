# The games that are bought with gold or free, and those that only the console opens.
lobby
press LobbyMiniGameExtender/eventButton
press VideoPokerKey
picture video-poker-packets
press VideoPoker/DealDrawButton
see VideoPoker/Desk
run videopoker 9s 9h 9d Kc 2s
press VideoPoker/DealDrawButton
see "VideoPoker/DealDrawButton/~Draw"
press VideoPoker/Hold3
press VideoPoker/DealDrawButton
picture video-poker 3
press VideoPoker/PayoutButton
press VideoPokerPaytable/UpgradeButton
see VideoPokerPaytable/UpgradeRibbon/~1
key Escape
press VideoPoker/WinnersButton
picture video-poker-winners 1
lobby

press LobbyMiniGameExtender/eventButton
press DailyGamesKey
press MiniGames/Game0
picture modes
press LuckyGame/DailyFree/StartBtn
press LuckyGame/shuffleButton
for slot in 0 6 12 18 4; do press "LuckyGame/Slot$slot"; done
picture lucky-hand 2
press LuckyGame/claimButton
see LuckyGame/TimerBg
key Escape

press MiniGames/Game1
run scratch 2
press ScratchGame/Bronze/StartBtn
press "ScratchGame/scratchChooser#4"
press "ScratchGame/ScratchItem#5"
press ScratchGame/Reveal
see ScratchGame/Again
picture scratch 2
press ChipReceive/CloseKey
lobby

press LobbyMiniGameExtender/eventButton
press DailyBlitzKey
press DailyBlitz/PlayButton
see DailyBlitz/GoodLuck
picture blitz 7
lobby

run open MiniGameHilo
press RiskButton
see RiskTable
key Escape
press Hilo/BuyButton
see Hilo/Desk
run hilosure 1
try Hilo/Higher2 || press Hilo/Lower2
picture three-slots 2
lobby

run open HiloShell
press HiloGameScript/Bronze/StartBtn
press HiloGameScript/HighButton
lobby

run open BoxPick
press MiniGameManager/Box2
picture boxes 3
lobby
