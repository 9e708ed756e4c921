namespace Vell.Server;

/// <summary>Sells the cards of table bingo, follows them through their owners' hands, and pays them.</summary>
sealed class BingoHall(World world) : Feature
{
    public const long NoPrize = -1;

    const int FreePacket = 0, HashLength = 64;

    /// <summary>Bingo is always on: each sign-in hears that it has this long to run.</summary>
    const int Period = 30 * 86_400;

    // A card returns from half its gold's worth, where a hand shows two cards, to a third more than it. BingoTests measures that.
    public override void Configure(GameSettings settings, Catalogues catalogues)
    {
        settings.Mini.Bingo.GoldReward = 35_000_000;
        settings.Mini.Bingo.CardRatio = 0.08;
        settings.Config.Times.BingoFreeCardsNextEligibleSecond = 12 * 3600;
    }

    public override void AddCommands(Commands commands)
    {
        commands.Begin("Bingo");
        commands.Add("bingo", "HANDS", "sets the hands that the bingo card has left", line =>
        {
            var card = line.Account.State<BingoPlayer>().Card;
            card.Life = (int)Math.Clamp(line.Number(0), 1, 999);
            line.Account.Push("BingoCard", card);
        });
    }

    public override void AddToState(Account account, BonusStateResponse state)
    {
        state.Bingo = Period;
        state.FreeBingo = (int)world.Gifts.SecondsUntil(account.State<BingoPlayer>().FreeDue);
    }

    public override void HandFinished(FinishedHand hand)
    {
        if (hand.Account.State<BingoPlayer>().Card is not { State: BingoCardState.InProgress } card) return;
        var hasSixCardBet = hand.Stakes.ElementAtOrDefault(BingoRules.SixCardSpot) > 0;
        Play(card, BingoRules.Counted(hand.Mode, hand.Cards, hand.Board, hasSixCardBet));
        hand.Account.Push("BingoCard", card);
    }

    /// <summary>Takes the place of the player's card, prize and all. Null when it is refused.</summary>
    public BingoCard? Sell(Account account, int packet, string? hash)
    {
        var (config, player) = (world.Settings.Mini.Bingo, account.State<BingoPlayer>());
        if (packet < 0 || packet >= config.Golds.Length || hash?.Length != HashLength || !hash.All(char.IsAsciiHexDigit)) return null;
        if (packet == FreePacket ? player.FreeDue > world.Gifts.Now : world.Cashier.Charge(account, gold: config.Golds[packet]) is not null) return null;
        if (packet == FreePacket) player.FreeDue = world.Gifts.Now + world.Settings.Config.Times.BingoFreeCardsNextEligibleSecond;

        player.Card = new() { Cards = BingoRules.Draw(hash), Life = config.Life[packet], CardPrize = config.CardReward(packet) };
        Score(player.Card);
        MendInLobby(account);
        return player.Card;
    }

    /// <summary>The chips paid, or <see cref="NoPrize"/> when there is no complete card.</summary>
    public long Collect(Account account)
    {
        var player = account.State<BingoPlayer>();
        if (player.Card is not { State: BingoCardState.Complete, Prize: var prize }) return NoPrize;
        player.Card = new();
        world.Cashier.Grant(account, new() { Chips = prize });
        MendInLobby(account);
        return prize;
    }

    public static void Play(BingoCard card, IEnumerable<string> dealt)
    {
        card.Cards = Array.ConvertAll(card.Cards, code => dealt.Contains(code) ? BingoRules.Covered : code);
        card.Life--;
        Score(card);
    }

    static void Score(BingoCard card)
    {
        var rewards = BingoRules.LeastRewards + BingoRules.FullLines(card.Cards).Length;
        card.Prize = rewards * card.CardPrize;
        card.State = card.Life > 0 && rewards < BingoRules.MostRewards ? BingoCardState.InProgress : BingoCardState.Complete;
    }

    // The client books price and prize by the reply. Should that be lost, the lobby puts it right.
    static void MendInLobby(Account account) => account.Session?.IsStale = true;
}
