# A run of the heat wave from the album: a card, a shutdown, the free continue, the pot, and the big reward.
lobby
run event heatwave
press Lobby/albumButton
press TutorialVideo/SkipKey
press HeatWaveEntry/Key
see EnterKey
picture entry
press EnterKey
# The balls bob, so they never come to rest.
grab() { place=$(tell where HeatTube/Ball); [[ $place == [0-9]* ]] && click; }
pick() { run eventball "$1"; until_seen "$2" grab; }
pick Collection HeatPot/PrizeRow
picture prize
pick Shotdown FreeKey
picture shutdown
press FreeKey
press CollectGoButton
picture stay-or-go
press EventAlbum/CollectKey
see HeatCollection
picture card-flight 1.6
run heatcards 20
press CollectAlbumButton
picture big-reward 1.5
press AlbumPrizePanel/CollectKey
press OpenAlbumPackAnimation/LaterButton
