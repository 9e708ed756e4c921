namespace Vell.Server;

/// <summary>
/// A table's progressive jackpot. It grows by a share of every raked pot and by the side bet, a small blind a hand, of the players who have switched it on.
/// Those win a part of it with a rare hand: in poker by showing a full house or better that the board alone does not make.
/// </summary>
sealed class TableJackpot(GameTable table)
{
    /// <summary>How long the table screen celebrates a win.</summary>
    public const double ShowSeconds = 4.6;

    readonly JackpotRules _rules = JackpotRules.Of(table.Info.Mode)!;

    /// <summary>The house never lets it sink below its least amount, and keeps what it can no longer take in.</summary>
    public long Chips
    {
        get => Math.Clamp(table.Record.Jackpot, _rules.Least * Bet, _rules.Most * Bet);
        set => table.Record.Jackpot = value;
    }

    long Bet => table.Info.SmallBlind;

    /// <summary>What a table of the house starts with: each its own.</summary>
    public static long Opening(TableRecord record) =>
        JackpotRules.Of(record.Info.Mode) is { } rules ? new Random(record.Info.RoomId).NextInt64(rules.Least, rules.Most) * record.Info.SmallBlind : 0;

    public RoomJackpot State() => new()
    {
        Payout = [.. _rules.Permille.Select(permille => _rules.Share(permille, Chips, Bet))],
        PayoutMini = [.. _rules.MiniPermille.Select(permille => _rules.Share(permille, Chips, Bet))],
        Fill = (float)Chips / (_rules.Most * Bet),
    };

    public void Announce() => table.Push("SetJp", State());

    /// <summary>Returns the seats that play for the jackpot in this hand.</summary>
    public List<TableSeat> CollectBets(List<TableSeat> playing)
    {
        var seats = playing.FindAll(seat => (seat.Temper is { } temper ? temper.Caution < 0 : seat.Account.Settings.Jackpot) && seat.CanSpend(Bet));
        if (seats.Count == 0) return seats;
        seats.ForEach(seat => seat.Chips -= Bet);
        if (playing.Exists(seat => !seat.Account.IsBot)) Chips += Bet * seats.Count * JackpotRules.FeedPercent / 100;
        table.Push("BetJp", new BetJackpot { Jackpot = Chips, Bet = seats.ConvertAll<long[]>(seat => [seat.SitNo, Bet, seat.Chips, seat.Balance]) });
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
        var reward = _rules.Prize(hand, Chips, Bet);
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
