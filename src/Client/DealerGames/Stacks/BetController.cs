namespace Vell.Client;

/// <summary>
/// All bet stacks of a dealer table. A spot has one; what is added to it flies there as a stack of its own and merges, or, where the game
/// scatters its chips, stays beside it.
/// </summary>
public sealed class BetController : Anchored
{
    /// <summary>Of scattered stacks on one spot; the oldest makes room.</summary>
    const int MostStrays = 5;

    readonly DealerTableController _table;
    readonly List<TrioBet> _bets = [];

    /// <summary>Scattered stacks, whose chips are counted by the seat's first.</summary>
    readonly List<(int SitNo, int Spot, TrioBet Stack)> _strays = [];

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
        var (first, from) = (First(sitNo, spot), _table.Room.PlaceOf(sitNo).Sit);
        var flight = first is not null && _table.StrayPlace(sitNo, spot) is { } place
            ? Scatter(first, chips, from, place)
            : Fly(sitNo, spot, chips, from);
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
    public void Collect(int sitNo, int spot) => Leaving(sitNo, spot).ForEach(bet => bet.WinBet(_table.Room.PlaceOf(sitNo).Sit));

    public void Fold(int sitNo, int spot) => Leaving(sitNo, spot).ForEach(bet => bet.Fold());

    /// <summary>The table has turned.</summary>
    public void SetBetsPosition()
    {
        foreach (var bet in _bets)
        {
            bet.CompleteTweens();
            if (bet.Spot is var (sitNo, spot)) bet.Lay(PlaceOf(sitNo, spot));
        }
    }

    public void Hide()
    {
        _strays.Clear();
        _bets.ForEach(bet => bet.Hide());
    }

    List<TrioBet> Leaving(int sitNo, int spot)
    {
        List<TrioBet> leaving = [.. _bets.Where(bet => bet.Spot == (sitNo, spot)), .. _strays.Where(IsThere).Select(stray => stray.Stack)];
        _strays.RemoveAll(IsThere);
        return leaving;

        bool IsThere((int SitNo, int Spot, TrioBet Stack) stray) => (stray.SitNo, stray.Spot) == (sitNo, spot);
    }

    Sequence Scatter(TrioBet first, long chips, Point from, Point place)
    {
        var (sitNo, spot) = first.Spot!.Value;
        first.Amount += chips;
        var stray = Get().Show(chips, from, TrioBet.HeapScale / 2);
        _strays.Add((sitNo, spot, stray));
        if (_strays.Count(each => each.Spot == spot) > MostStrays)
        {
            var oldest = _strays.Find(each => each.Spot == spot);
            _strays.Remove(oldest);
            oldest.Stack.Free();
        }
        return stray.Land(place, TrioBet.HeapScale);
    }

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
