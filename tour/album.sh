# The album: its video, a pack, a page, a card, a set's reward and an exchange; then a pack and a card at the table.
lobby
run albumpack 2
press Lobby/albumButton
see TutorialVideo
picture video 3
press TutorialVideo/SkipKey
press AlbumScreen/OpenPackKey
picture pack 1.5
press OpenAlbumPackAnimation/BlackBgButton
press OpenAlbumPackAnimation/SkipButton
picture cards
press OpenAlbumPackAnimation/CollectButton
gone OpenAlbumPackAnimation

run albumcards 24 3
picture sets
press 'AlbumSetHolderItem/OpenKey#2'
picture page 2
press AlbumSetPage/AlbumCollectionItem
picture card
press AlbumCardInfo/CloseKey
press AlbumSetPage/PreviousKey
press AlbumSetPage/CollectKey
picture set-reward 1.5
press AlbumPrizePanel/CollectKey
gone RewardShow
press AlbumScreen/DuplicateKey
picture duplicates
press ExchangeKey
picture exchanged 1.5
press AlbumPrizePanel/CollectKey
press OpenAlbumPackAnimation/LaterButton
lobby

sit
run albumpack 1
run cardgift
run eventpoint 40
picture table-pack 1.5
press RoomAlbumPanel/OpenKey
picture table-gift 2
see RoomAlbumPanel/SweetButton
picture table-cards
press RoomAlbumPanel/SweetButton
