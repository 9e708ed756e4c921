namespace Vell.Client;

/// <summary>All bet stacks of a dealer table. A spot has one; what is added to it flies there as a stack of its own and merges.</summary>
public sealed class BetController : Anchored
{
    readonly DealerTableController _table;
    readonly List<TrioBet> _bets = [];

    public BetController(DealerTableController table) => (_table, IsHitTestVisible) = (table, false);

    public IEnumerable<TrioBet> InUse => _bets.Where(bet => !bet.IsFree);

    /// <summary>A free stack, which is taken once it is shown.</summary>
    public TrioBet Get()
    {
        if (_bets.Find(bet => bet.IsFree) is not { } free) _bets.Add(free = this.Add(new TrioBet()));
        return free;
    }

    public TrioBet? First(int sitNo, int spot) => _bets.Find(bet => bet.Spot == (sitNo, spot));

    /// <summary>From the seat.</summary>
    public void Place(int sitNo, int spot, long chips, bool isAnim = true)
    {
        var flight = Fly(sitNo, spot, chips, _table.Room.PlaceOf(sitNo).Sit);
        if (!isAnim) flight.Complete();
    }

    /// <summary>From the dealer, as a bet that costs the seat nothing.</summary>
    public void FreeBet(int sitNo, int spot, long chips) =>
        Fly(sitNo, spot, chips, TablePlaces.Tray, isGranted: true).Call(() => Audio.PlayOneShot(Audio._audio.BetWinSound));

    /// <summary>From the dealer, as a win; or no chips but the mark of a returned bet.</summary>
    public void Pay(int sitNo, int spot, long chips)
    {
        var first = First(sitNo, spot);
        var staked = first?.Amount ?? 0;
        if (chips == PayoutTimeline.Returned)
        {
            first?.ShowRatio(chips, staked);
            return;
        }
        Fly(sitNo, spot, chips, TablePlaces.Tray).Call(() =>
        {
            Audio.PlayOneShot(Audio._audio.BetWinSound);
            first?.ShowRatio(chips, staked);
        });
    }

    /// <summary>To the seat: a bet that has won, or one that is pulled back.</summary>
    public void Collect(int sitNo, int spot) => First(sitNo, spot)?.WinBet(_table.Room.PlaceOf(sitNo).Sit);

    public void Fold(int sitNo, int spot) => First(sitNo, spot)?.Fold();

    /// <summary>The table has turned.</summary>
    public void SetBetsPosition()
    {
        foreach (var bet in _bets)
        {
            bet.CompleteTweens();
            if (bet.Spot is var (sitNo, spot)) bet.Lay(PlaceOf(sitNo, spot));
        }
    }

    public void Hide() => _bets.ForEach(bet => bet.Hide());

    Sequence Fly(int sitNo, int spot, long chips, Point from, bool isGranted = false)
    {
        var (first, (place, scale)) = (First(sitNo, spot), PlaceOf(sitNo, spot));
        var stack = Get().Show(chips, from, scale / 2, isGranted);
        var flight = stack.Land(place, scale);
        if (first is null)
        {
            stack.Spot = (sitNo, spot);
            return flight;
        }
        first.Amount += chips;
        first.IsGranted &= isGranted;
        return flight.OnComplete(() =>
        {
            first.ShowAmount();
            stack.Hide();
        });
    }

    (Point Place, double Scale) PlaceOf(int sitNo, int spot) => _table.SpotPlace(_table.Room.SlotOf(sitNo), spot);
}
