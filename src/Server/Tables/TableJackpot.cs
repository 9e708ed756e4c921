namespace Vell.Server;

/// <summary>
/// A table's progressive jackpot. It grows by a share of every raked pot and by the side bet, a small blind a hand, of the players who have switched it on.
/// Those win a part of it with a rare hand: in poker by showing a full house or better that the board alone does not make.
/// </summary>
sealed class TableJackpot(GameTable table)
{
    /// <summary>How long the table screen celebrates a win.</summary>
    public const double ShowSeconds = 4.6;

    public const int FloorInSmallBlinds = 2000;

    const int FullInSmallBlinds = 10_000;

    readonly JackpotRules _rules = JackpotRules.Of(table.Info.Mode)!;

    /// <summary>The house never lets it sink below its floor.</summary>
    public long Chips
    {
        get => Math.Max(table.Record.Jackpot, FloorInSmallBlinds * table.Info.SmallBlind);
        set => table.Record.Jackpot = value;
    }

    /// <summary>What a table of the house starts with: each its own.</summary>
    public static long Opening(TableRecord record) =>
        JackpotRules.Of(record.Info.Mode) is { } rules ? (rules.Opening + new Random(record.Info.RoomId).Next(FloorInSmallBlinds)) * record.Info.SmallBlind : 0;

    public RoomJackpot State() => new()
    {
        Payout = [.. _rules.Permille.Select(permille => JackpotRules.Share(Chips, permille))],
        PayoutMini = [.. _rules.MiniPermille.Select(permille => JackpotRules.Share(Chips, permille))],
        Fill = Math.Min(1, (float)Chips / (FullInSmallBlinds * table.Info.SmallBlind)),
    };

    public void Announce() => table.Push("SetJp", State());

    /// <summary>Returns the seats that play for the jackpot in this hand.</summary>
    public List<TableSeat> CollectBets(List<TableSeat> playing)
    {
        var bet = table.Info.SmallBlind;
        var seats = playing.FindAll(seat => (seat.Temper is { } temper ? temper.Caution < 0 : seat.Account.Settings.Jackpot) && seat.CanSpend(bet));
        if (seats.Count == 0) return seats;
        seats.ForEach(seat => seat.Chips -= bet);
        Chips += bet * seats.Count * _rules.FeedPercent / 100;
        table.Push("BetJp", new BetJackpot { Jackpot = Chips, Bet = seats.ConvertAll<long[]>(seat => [seat.SitNo, bet, seat.Chips, seat.Balance]) });
        return seats;
    }

    /// <summary>The pot's share comes out of what the house keeps of the rake.</summary>
    public void Feed(long pot, long rake) => Chips += Math.Min(rake, (long)(pot * table.Record.JackpotRatio));

    /// <summary>The best kind of hand among those shown takes its payout; hands of the same kind share it.</summary>
    public List<(TableSeat Seat, long Chips)> Award(List<(TableSeat Seat, HandResponse Hand)> shown, IReadOnlyList<Card> board)
    {
        var best = shown.Select(each => each.Hand.Id).DefaultIfEmpty().Max();
        if (_rules.Permille[best] == 0 || HandEvaluate.Evaluate(board).Id == best) return [];
        var winners = shown.Where(each => each.Hand.Id == best).Select(each => each.Seat).ToList();
        var share = State().Payout[best] / winners.Count;
        var reward = share * winners.Count;
        Chips -= reward;
        int[] sits = [.. winners.Select(seat => seat.SitNo)];
        table.Push("JackPotWinner", new JackpotWinnerInfo { RoomJackpot = State(), Jackpot = Chips, Reward = reward, Sits = sits });
        return winners.ConvertAll(seat => (seat, share));
    }

    /// <summary>Takes the prize of a hand at a dealer table out of the jackpot, and announces it if the winner is still there.</summary>
    public long Award(JackpotHand hand, TableSeat? winner)
    {
        var reward = _rules.Prize(hand, Chips);
        Chips -= reward;
        if (reward == 0 || winner is null) return reward;
        if (hand.Cards is null)
            table.Push("JackPotWinner", new JackpotWinnerInfo { RoomJackpot = State(), Jackpot = Chips, Reward = reward, Sits = [winner.SitNo] });
        else table.Push("JackPotBetWinner", new JackpotBetWinners
        {
            RoomJackpot = State(),
            Jackpot = Chips,
            Reward = reward,
            Sits = [new() { SitNo = winner.SitNo, Reward = reward, Cards = string.Join(',', hand.Cards) }],
        });
        return reward;
    }
}
