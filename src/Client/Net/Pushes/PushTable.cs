/*
 * Maps the name of a push to a delegate that turns its untyped payload into a record and passes it
 * on. Connection.SocketMessageParser looks in Global first and stops there unless AlsoHeld has the
 * name too; otherwise the message is held while RoomMessagesAdder is set, or goes through AtTable
 * to the open room. A name in both dictionaries would therefore run only its Global handler unless
 * AlsoHeld lists it. JoinOk, itself global, can start the holding, and Connection.RoomInitComplete
 * replays what was held. What the delegates throw is caught by the dispatcher, which drops that
 * one message.
 */
namespace Vell.Client;

/// <summary>Every message that the game server pushes: its name, its record and who gets it.</summary>
static class PushTable
{
    /// <summary>Handled at once, wherever the player is.</summary>
    public static readonly Dictionary<string, Action<object?>> Global = new()
    {
        ["LoginOk"] = On<LoginOkInfo>(SignInPushes.LoginOk),
        ["LoginKo"] = On<ErrorInfo>(SignInPushes.LoginKo),
        ["CurrentUserInfo"] = On<CurrentUserInfo>(SignInPushes.CurrentUserInfo),
        ["AnotherDeviceLogin"] = On(SignInPushes.AnotherDeviceLogin),
        ["Banned"] = On<BannedResult>(SignInPushes.Banned),
        ["UserMessage"] = On<UserMessage>(SocialPushes.UserMessage),
        ["RemoteConfigChanged"] = On(RemoteConfig.SocketApply),
        ["RedirectServer"] = On<string>(Connection.Redirect),
        ["AllDisconnectClient"] = On<Deployment>(Connection.OnRestartAnnounced),
        ["Message"] = On<Deployment>(Connection.OnMoveAnnounced),

        ["JoinLobby"] = On(LobbyPushes.JoinLobby),
        ["RoomOut"] = On(() => Values.Scripts.Loader.Toggle(true)),
        ["JoinOk"] = On<TableState>(LobbyPushes.JoinOk),
        ["JoinKo"] = On<ErrorInfo>(Refusals.Join),
        ["HyperJoinError"] = On<ErrorInfo>(Refusals.Join),
        ["CreateKo"] = On<ErrorInfo>(Refusals.Create),
        ["SitKo"] = On<ErrorInfo>(Refusals.Sit),
        ["RoomInfo"] = On<List<RoomInfoSits>>(LobbyPushes.RoomInfo),
        ["GameModesChanged"] = On<List<GameMode>>(LobbyPushes.GameModesChanged),
        ["GameModesClosed"] = On(() => Values.Scripts.Room?.RoomPlayerMigrator.GameModClosed(false)),

        ["PublicMessage"] = On<PublicMessage>(ChatPushes.Public),
        ["PrivateMessage"] = On<SendMessageRequestTo>(ChatPushes.Private),
        ["ChatBanned"] = On<ChatBannedInfo>(ChatPushes.Banned),
        ["EmojiUpdated"] = On<List<Emoji>>(emojis => Values.Emojis = emojis),
        ["FriendInvite"] = On<FriendInviteAndAccept>(invite => Viewers.FriendInviteOrAccepted.Show(invite)),
        ["FriendAccept"] = On<FriendInviteAndAccept>(SocialPushes.FriendAccept),
        ["FriendRemoved"] = On<int>(SocialPushes.FriendRemoved),
        ["FriendState"] = On<PlayerState>(SocialPushes.FriendState),
        ["GameInvite"] = On<GameInvite>(invite => Viewers.GameInviteOrState.Show(invite)),
        ["OnlineFriends"] = On<int>(count => Values.OnlineFriendCount = count),
        ["UpdatePublicValues"] = On<PlayerUpdatePublicValues>(SocialPushes.UpdatePublicValues),
        ["VoteKickBanned"] = On<bool>(banned => Values.MyInfo.IsVoteKickBanend = banned),
        ["ChipReceive"] = On<ChipSended>(SocialPushes.ChipReceive),
        ["Referrals"] = On<long>(SocialPushes.Referrals),

        ["TaxPay"] = On<TaxPayResult>(RewardPushes.TaxPay),
        ["ChallengeInfo"] = On<ChallengeInfo>(ChallengeFeature.Take),
        ["ChallengeUpdate"] = On<ChallengeUpdateResponse>(ChallengeFeature.Update),
        ["Achieved"] = On<int[]>(AchievementFeature.Achieved),
        ["UpdateChipBox"] = On<ChipBox>(ChipBoxFeature.Update),
        ["UpdateCashBank"] = On<long>(CashBankFeature.Update),
        ["UpdateBoost"] = On<Boost>(BoosterFeature.Update),
        ["RewardTicket"] = On<int>(tickets => Books.Grant(new() { Tickets = tickets })),
        ["UpdateAlbum"] = On<AlbumUser>(AlbumPacks.Replace),
        ["EventsChanged"] = On<BonusStateResponse>(RunningEvents.Take),
        ["EventPoint"] = On<EventPointEarned>(EventCounter.UpdatePoint),
        ["WinAlbumPack"] = On<AlbumPackItem>(AlbumFeature.Won),
        ["AlbumPackReceived"] = On(() => { }),
        ["CoinFlipInfo"] = On<CoinFlipInfo>(info => CoinFlipScreen.Instance?.EventTrigger(info)),
        ["SpinPokerJackpot"] = On<long>(amount => SpinPoker.SetJackpotAmount?.Invoke(amount)),
        ["LotteryWinnerNotif"] = On<LotteryInfoResponse>(LotteryWinnerNotif.Drawn),
        ["SpecialWinnerNotif"] = On<SpecialWinnerPlayer>(RewardPushes.SpecialWinner),
    };

    /// <summary>Global messages that are handled once more when they came while a table was being set up.</summary>
    public static readonly HashSet<string> AlsoHeld = ["RemoteConfigChanged", "EmojiUpdated", "GameModesClosed", "AlbumPackReceived"];

    /// <summary>Handled by the open table, held while one is being set up, otherwise dropped.</summary>
    public static readonly Dictionary<string, Action<Room, object?>> AtTable = new()
    {
        ["AllInWar"] = At<List<AllInWarInfo>>((room, x) => room.OpenSitCard(x)),
        ["BaccaratCard"] = In<DuelController, BlackJackCard>((game, x) => game.Deal(x)),
        ["BaccaratDeck"] = In<DuelController, BlackJackDeckInfo>((game, x) => game.Shoe.DeckSet(x)),
        ["Bet"] = At<TrioBetInfo>((room, x) => room.DealerTable?.Bet(x)),
        ["BetJp"] = At<BetJackpot>((room, x) => room.Prizes.BetJp(x)),
        ["BetStart"] = At<BetStartInfo>((room, x) => room.DealerTable?.BetStart(x.TimeLeft, x.Step)),
        ["BetStop"] = At(room => room.DealerTable?.BetStop()),
        ["BetWinners"] = At<List<TrioBetInfo>>((room, x) => room.DealerTable?.Winners(x)),
        ["BingoCard"] = AtOptional<BingoCard>((_, x) => Bingo.CheckCard(x)),
        ["BlackJackBonus"] = In<BlackJackController, List<TrioBetInfo>>((game, x) => game.BlackJackBonus(x)),
        ["BlackJackCard"] = In<BlackJackController, BlackJackCard>((game, x) => game.BlackJackCard(x)),
        ["BlackJackCheckBJ"] = In<BlackJackController, bool>((game, x) => game.BlackJackCheckBJ(x)),
        ["BlackJackChoice"] = In<BlackJackController, BlackJackChoiceInfo>((game, x) => game.BlackJackChoice(x)),
        ["BlackJackDealHoles"] = In<BlackJackController, BlackJackDealHoles>((game, x) => game.BlackJackDealHoles(x)),
        ["BlackJackDeck"] = In<BlackJackController, BlackJackDeckInfo>((game, x) => game.BlackJackDeck(x)),
        ["BlackJackInsurance"] = In<BlackJackController, BlackJackInsuranceInfo>((game, x) => game.BlackJackInsurance(x)),
        ["BlackJackInsuranceComplete"] = In<BlackJackController, int>((game, x) => game.BlackJackInsuranceStart(x)),
        ["BlackJackInsuranceStart"] = In<BlackJackController, int>((game, x) => game.BlackJackInsuranceStart(x)),
        ["BlackJackInsuranceWinners"] = In<BlackJackController, List<BlackJackInsuranceInfo>>((game, x) => game.BlackJackInsuranceWinners(x)),
        ["BlackJackMarkTurn"] = In<BlackJackController, BlackJackMarkTurn>((game, x) => game.BlackJackMarkTurn(x)),
        ["BlindProgression"] = At<BlindProgression>((room, x) => room.BlindProgression(x)),
        ["BuyIn"] = AtOptional<PlayerMinBuyIn>((room, x) => room.BuyIn(x)),
        ["CallOption"] = At<CallOptionInfo>((room, x) => room.CallOption(x)),
        ["ChangeAccessType"] = At<RoomAccessType>((room, x) => room.Hosting.SetAccessType(x)),
        ["Choice"] = At<TrioBetInfo>((room, x) => room.DealerTable?.Choice(x)),
        ["Clear"] = At(room => room.Clear()),
        ["DealerTip"] = At<DealerTipInfo>((room, x) => room.Gifts.DealerTipped(x)),
        ["DealHoles"] = At<DealHolesInfo>((room, x) => room.DealHoles(x)),
        ["DefaultWinner"] = At<DefaultWinnerInfo>((room, x) => room.Winners(x)),
        ["DragonTigerCard"] = In<DuelController, BlackJackCard>((game, x) => game.Deal(x)),
        ["DragonTigerDeck"] = In<DuelController, BlackJackDeckInfo>((game, x) => game.Shoe.DeckSet(x)),
        ["EarnedXp"] = At<XpEarneds>((room, x) => room.Prizes.EarnedXp(x)),
        ["Gift"] = At<RoomGiftSendInfo>((room, x) => room.Gifts.Gift(x)),
        ["HandsMissed"] = At<HandsMissed>((room, x) => room.HandsMissed(x)),
        ["HoldemBetCards"] = In<HoldemBetController, HoldemBetCardInfo>((game, x) => game.HoldemBetCards(x)),
        ["IReady"] = At<int>((room, x) => room.DealerTable?.IReady(x)),
        ["IsAutoTopOff"] = At<bool>((room, x) => room.Hosting.SetTopOff(x)),
        ["IsSpectorOff"] = At<bool>((room, x) => room.Hosting.SetSpectorOff(x)),
        ["IsStartGame"] = At<bool>((room, x) => room.IsStartGame(x)),
        ["JackPotBetWinner"] = In<HighCardFlushController, JackpotBetWinners>((game, x) => game.JackPotWinner(x)),
        ["JackPotWinner"] = At<JackpotWinnerInfo>((room, x) => room.Prizes.JackPotWinner(x)),
        ["Kicked"] = At<ErrorInfo>((_, x) => Connection.ShowKickError(x)),
        ["KingOfTheTable"] = At<long[]>((room, x) => room.Prizes.KingOfTheTable(x)),
        ["KingOfTheTableAnte"] = At<KingOfTableAnte>((room, x) => room.Prizes.KingOfTheTableAnte(x)),
        ["LevelUp"] = At<LevelUpInfo>((room, x) => room.LevelUp(x)),
        ["MakeJackPot"] = At(_ => { }),
        ["MakePot"] = At<List<long>>((room, x) => room.MakePot(x)),
        ["MakeTax"] = At<long>((room, x) => room.MakeTax(x)),
        ["MarkTurn"] = At<int>((room, x) => room.MarkTurn(x)),
        ["Multiplier"] = At<PayMultipliers>((room, x) => room.DealerTable?.PayMultiplier(x, animate: true)),
        ["NewRound"] = At<GameLogDto>((room, x) => room.NewRound(x)),
        ["OpenStore"] = At(_ => Viewers.ChipStore.Show(StoreType.Chip, "AutoChipShopView", forceOffers: true)),
        ["OverArena"] = At<OverArenaResult>((room, x) => room.OverArena(x)),
        ["OverBet"] = At<OverBetInfo>((room, x) => room.OverBet(x)),
        ["PA"] = At<PlayerActionInfo>((room, x) => room.SetAction(x)),
        ["PlayerUpdateChip"] = At<PlayerUpdateChipInfo>((room, x) => room.PlayerUpdateChip(x)),
        ["RaiseOption"] = At<RaiseOptionInfo>((room, x) => room.RaiseOption(x)),
        ["ReSit"] = At<ReSitInfo>((room, x) => room.ReSit(x)),
        ["SeedDeck"] = At<string[]>((room, x) => room.SeedDeck(x)),
        ["SeedInfo"] = At<SeedInfo>((room, x) => room.SeedInfo(x)),
        ["SendChips"] = At<SendChips>((room, x) => room.Gifts.SendChips(x)),
        ["SendedAlbumItem"] = At<SendedAlbumItem>(RoomAlbumGift.SendCard),
        ["SetJp"] = At<RoomJackpot>((room, x) => room.SetJp(x)),
        ["ShowCards"] = At<ShowCardsInfo>((room, x) => room.ShowCards(x)),
        ["SitJoined"] = At<SitJoinedInfo>((room, x) => room.SitJoined(x)),
        ["SitOut"] = At<SitOutInfo>((room, x) => room.SitOut(x)),
        ["SitState"] = At<SitState>((room, x) => room.SetSitState(x)),
        ["SpecialCardWinner"] = At<SpecialCardWinner>((room, x) => room.SpecialCardWinner(x)),
        ["SpecJoined"] = At<PlayerInfo>((room, x) => room.SpecJoined(x)),
        ["SpinStart"] = At<SpinStart>((room, x) => room.SpinStart(x)),
        ["TableCard"] = At<TableCardInfo>((room, x) => room.OpenTableCard(x)),
        ["TaxPayCollectable"] = At<long>((room, x) => room.Hosting.SetTax(x)),
        ["TurnChanged"] = At<int>((room, x) => room.TurnChanged(x, animate: true)),
        ["UpdateChips"] = At<List<UpdateChipsInfo>>((room, x) => room.UpdateChips(x)),
        ["UserLost"] = At<UserLostInfo>((room, x) => room.UserLost(x)),
        ["VellToVell"] = At(room => room.VellToVell()),
        ["VoteKick"] = At<VoteKickInfo>((room, x) => room.Votes.VoteKick(x)),
        ["VoteKickComplete"] = At(room => KickVoting.EndVote(delay: 0.6)),
        ["Winners"] = At<WinnersInfo>((room, x) => room.Winners(x)),
    };

    /// <summary>
    /// For names whose arrival is the whole message: the payload is ignored unread, so a missing or
    /// malformed one cannot make JoinLobby or RoomOut fail. The handler is stored when the table is
    /// built but runs per push, which is why GameModesClosed looks up Values.Scripts.Room inside
    /// its lambda, where it may be null or another room by then. That name is also in AlsoHeld, so
    /// a push that comes during set-up runs its handler on arrival and again in the replay.
    /// </summary>
    static Action<object?> On(Action handle) => _ => handle();
    /// <summary>
    /// Read runs before the handler, so a payload that fails there leaves the handler's state
    /// untouched. For a name in AlsoHeld the exception also skips the hold list: an EmojiUpdated
    /// that fails on arrival is not replayed. The payload is a JsonElement when it comes from the
    /// socket, but the client's own object when it comes from Connection.FakeMessage, so T has to
    /// suit both. The table writes T out because a lambda such as the one for OnlineFriends gives
    /// the compiler nothing to infer it from.
    /// </summary>
    static Action<object?> On<T>(Action<T> handle) => payload => handle(Read<T>(payload));
    /// <summary>
    /// The room is the one open when the message is handled, not when it arrived. A Clear that
    /// comes during set-up waits in Connection.RoomMessages and then acts on the new room, in its
    /// turn among the held messages. RoomInitComplete sets Values.Scripts.Room before it replays
    /// them, and with no room the dispatcher does not call the delegate, so handlers need no null
    /// check on the room itself. They do need one on DealerTable, as BetStop shows.
    /// </summary>
    static Action<Room, object?> At(Action<Room> handle) => (room, _) => handle(room);
    /// <summary>
    /// A held message keeps its raw payload and is read only in the replay, so a malformed
    /// TableCard that comes during set-up fails there, and the held messages behind it still run
    /// because each is caught on its own. The null check in Read works for records only, since an
    /// int or a bool cannot be null: a TurnChanged without a payload reaches the room as 0, just
    /// like a real 0, and an IsStartGame without one as false.
    /// </summary>
    static Action<Room, object?> At<T>(Action<Room, T> handle) => (room, payload) => handle(room, Read<T>(payload));
    /// <summary>
    /// Goes round Read, so that a missing record reaches the handler as null where At would throw
    /// and drop the message. BingoCard and BuyIn use it, so Bingo.CheckCard and Room.BuyIn must
    /// accept null. It makes a difference for reference types only: with an unconstrained T, T? is
    /// plain T for a number, and a missing one could not be told from 0.
    /// </summary>
    static Action<Room, object?> AtOptional<T>(Action<Room, T?> handle) => (room, payload) => handle(room, Use.Cast<T>(payload));

    /// <summary>For a message that one dealer game alone understands.</summary>
    static Action<Room, object?> In<TGame, T>(Action<TGame, T> handle) where TGame : IDealerTableController => At<T>((room, x) =>
    {
        // The pattern fails on a null DealerTable as well as on another game's controller, and the
        // message is then dropped without a report: a BlackJackCard does nothing while a
        // DuelController is open. The payload has already been read by At at this point, so a
        // malformed one still counts as a fault at the wrong table. The test knows only the
        // controller's type: BaccaratCard and DragonTigerCard both name DuelController and both
        // call Deal, so either one acts on whichever duel game is open.
        if (room.DealerTable is TGame game) handle(game, x);
    });

    /// <summary>A missing number is 0; a missing record fails here, before a handler can store it.</summary>
    static T Read<T>(object? payload) => Use.Cast<T>(payload) ?? throw new InvalidDataException($"The payload lacks its {typeof(T).Name}.");
}
