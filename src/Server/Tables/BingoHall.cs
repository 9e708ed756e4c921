namespace Vell.Server;

/// <summary>Sells the cards of table bingo, follows them through their owners' hands, and pays them. A card is kept in its account.</summary>
sealed class BingoHall(World world)
{
    const int FreePacket = 0, HashLength = 64;

    /// <summary>Takes the place of the player's card, prize and all. Null when it is refused.</summary>
    public BingoCard? Sell(Account account, int packet, string? hash)
    {
        var config = world.Settings.Mini.Bingo;
        if (packet < 0 || packet >= config.Golds.Length || hash?.Length != HashLength || !hash.All(char.IsAsciiHexDigit)) return null;
        if (packet == FreePacket ? account.FreeBingoDue > world.Now : world.Cashier.Charge(account, gold: config.Golds[packet]) is not null) return null;
        if (packet == FreePacket) account.FreeBingoDue = world.Now + world.Settings.Config.Times.BingoFreeCardsNextEligibleSecond;

        account.Bingo = new() { Cards = BingoRules.Draw(hash), Life = config.Life[packet], CardPrize = config.CardReward(packet) };
        Score(account.Bingo);
        Save(account);
        return account.Bingo;
    }

    /// <summary>The chips paid, or -1 when there is no complete card.</summary>
    public long Collect(Account account)
    {
        if (account.Bingo is not { State: BingoCardState.Complete, Prize: var prize }) return -1;
        account.Bingo = new();
        world.Cashier.Pay(account, prize);
        Save(account);
        return prize;
    }

    /// <summary>A hand has ended for a player who took part in it.</summary>
    /// <param name="logFor">The hand as that player saw it.</param>
    public void Follow(Account account, Func<Account, GameLogDto> logFor, bool hasSixCardBet = false)
    {
        if (account.Bingo.State != BingoCardState.InProgress) return;
        var log = logFor(account);
        var own = Parse(log.Sits.Find(sit => sit.UserId == account.Id)?.Cards ?? []);
        var middle = Parse([log.Cards, log.Type is PokerMode.Baccarat or PokerMode.DragonTiger ? log.DealerCards : ""]);
        Play(account.Bingo, BingoRules.Counted(log.Type, own, middle, hasSixCardBet));
        Tell(account);
    }

    public void Tell(Account account)
    {
        world.Accounts.Save(account);
        account.Push("BingoCard", account.Bingo);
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

    static List<Card> Parse(IEnumerable<string?> rows) => [.. rows.SelectMany(Card.Split).Where(code => code != Card.Hidden).Select(code => new Card(code))];

    // The client books price and prize by the reply. Should that be lost, the lobby puts it right.
    void Save(Account account)
    {
        world.Accounts.Save(account);
        account.Session?.IsStale = true;
    }
}
