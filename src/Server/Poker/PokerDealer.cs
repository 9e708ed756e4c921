namespace Vell.Server;

/// <summary>Deals hand after hand to players who play against each other.</summary>
sealed class PokerDealer(World world, GameTable table) : Dealer(world, table)
{
    int _button = -1, _handCount;

    /// <summary>The hand on the table, until it is cleared away.</summary>
    public TableHand? Hand { get; private set; }

    public void Act(TableSeat seat, ActionType action, long amount)
    {
        if (Hand?.Act(seat, action, amount) == true) Step();
    }

    /// <summary>The seat has chips in an open hand and nothing more to decide.</summary>
    public override bool AwaitsOutcome(TableSeat seat) =>
        Hand is { IsSettled: false } hand && seat.InHand is { IsFolded: false } part && (part.IsAllIn || hand.Rules.IsBettingOver);

    public override void Reoffer(TableSeat seat) => Hand?.Reoffer(seat);

    /// <summary>A seat that only awaits the outcome gets it first, unless a person must still decide.</summary>
    public override void Release(TableSeat seat)
    {
        if (Hand is not { } hand) return;
        var othersDecide = !hand.Rules.IsBettingOver && Table.Seats.Exists(other => !other.Account.IsBot && other.InHand is { IsFolded: false, Stack: > 0 });
        if (AwaitsOutcome(seat) && !othersDecide)
        {
            while (!hand.IsSettled) Step();
        }
        if (hand.Abandon(seat)) Step();
    }

    public override void Describe(TableState state, Account viewer)
    {
        base.Describe(state, viewer);
        state.Dealer = Math.Max(_button, 0);
        Hand?.Describe(state, viewer);
    }

    protected override void CallOff()
    {
        Hand?.CallOff();
        Hand = null;
    }

    protected override IEnumerable<double> Play()
    {
        yield return 1.5;
        if (Table.Tournament is { } tournament)
        {
            if (!tournament.IsFull) yield break;
            SetDealing(true);
            yield return tournament.Begin();
        }
        for (Table.TidySeats(); Table.Seats.Count >= 2; Table.TidySeats())
        {
            SetDealing(true);
            Hand = NextHand();
            foreach (var seconds in Hand.Play()) yield return seconds;
            Hand = null;
            yield return 0.7;
        }
        SetDealing(false);
        Table.Tournament?.Reset();
    }

    TableHand NextHand()
    {
        var seats = Table.Seats;
        _button = (seats.Find(seat => seat.SitNo > _button) ?? seats[0]).SitNo;
        var blind = Table.Tournament?.SmallBlindForNextHand() ?? Table.Info.SmallBlind;
        return new(World, Table, ++_handCount, blind, [.. seats.OrderBy(seat => seat.SitNo <= _button)]);
    }
}
