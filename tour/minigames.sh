# The games that are played for a stake: mines, hi-lo, spin poker and the coin flip.
lobby
# They stand last in the row. Passing the other cards quickly keeps an offer among them from opening.
key --repeat 50 --delay 5 Right
see ModernLobbyGroupsVAV/VideoWatchItem
picture video-card 2
key Left Left Left
picture card
press Lobby/PlayButton
press Mine/Btn_Start
see Mine/Btn_CashOut
field=$(tell mines | tr -d ' \n')
before_first_diamond=${field%%.*}
press "Mine/Cell${#before_first_diamond}"
picture mines
press Mine/Btn_CashOut
picture mines-paid
press Mine/Rules
see RulesPage
key Escape
press Mine/Fair
see "FairPage/~The round was fair"
picture mines-check
lobby

press LobbyMiniGameExtender/eventButton
picture menu
press HiloKey
press Hilo2/Btn_Start
see Hilo2/Btn_CashOut
case $(tell hilo | cut -c2) in [hd]) press Hilo2/Btn_Red ;; *) press Hilo2/Btn_Black ;; esac
picture hilo 2
press Hilo2/Btn_CashOut
see Hilo2/Btn_Start
lobby

press LobbyMiniGameExtender/eventButton
press SpinPokerKey
press PayTableBtn
see SpinPoker_PayTable
key Escape
run spinpoker 3
press SpinPoker/SpinBtn
picture spin-poker-turning 1
see SpinPoker/SpinBtn
picture spin-poker 2
press SpinPoker/WinnersBtn
see SpinPokerJackpot/SpecialWinnerHolder
picture spin-poker-winners
lobby

press LobbyMiniGameExtender/eventButton
press CoinFlipKey
see CoinFlipScreen/CoinFlipHolder
picture coin-flips 1
press "CoinFlipScreen/Tabs/~All time"
see CoinFlipScreen/CoinFlipLeaderHolder
picture coin-flip-leaders
press "CoinFlipScreen/Tabs/~Open"
run coinflip win
press CoinFlipScreen/CreateBtn
press CoinFlipCreator/Creater_CreateBtn
see CoinFlipDetails/Countdown
see CoinFlipDetails/Details_Values
picture coin-flip 2
lobby
