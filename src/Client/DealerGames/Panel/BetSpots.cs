/*
 * Holds a key for each bet index and, beneath the keys, plain rings for the other seats. The keys
 * are made once and keep their state, whereas Lay places them anew and rebuilds the other rings
 * whenever the seats change.
 */
namespace Vell.Client;

/// <summary>The rings on the felt. Those of the seat in front carry their names and are pressed to bet.</summary>
public sealed class BetSpots : Anchored
{
    readonly BetSpot[] _spots;
    readonly Anchored _others = new() { IsHitTestVisible = false };

    public BetSpots(BetSpot[] spots, Action<int> press)
    {
        _spots = spots;
        this.Add(_others);
        Keys = [.. spots.Select(spot => this.Add(new BetSpotKey(spot)))];
        foreach (var (spot, key) in Keys.Index()) key.Click += (_, _) => press(spot);
    }

    /// <summary>By bet index.</summary>
    public IReadOnlyList<BetSpotKey> Keys { get; }

    public void Lay(int seats, Func<int, int, (Point Place, double Scale)> placeOf)
    {
        _others.DestroyChildren();
        foreach (var (spot, key) in Keys.Index().Where(each => _spots[each.Index].NameKey is not null))
        {
            // A shared field has one fixed place, so no rings are drawn for the seats.
            if (_spots[spot].Field is { } field)
            {
                key.Position = field.Middle;
                continue;
            }
            (key.Position, key.Scale) = placeOf(seats / 2, spot);
            // The seat in front is the middle slot, 3 of 7, and its key already stands there;
            // comparing places leaves that slot out. These rings take the scale in their size.
            foreach (var (place, scale) in Enumerable.Range(0, seats).Select(slot => placeOf(slot, spot)).Where(ring => ring.Place != key.Position))
                _others.Add(new BetRing { Width = BetSpotKey.RingWidth * scale, Height = BetSpotKey.RingHeight * scale, Opacity = 0.6 }, place);
        }
    }

    public void Offer(Func<int, bool> isOpen, Func<int, bool> invites, Func<int, bool> isTaken)
    {
        foreach (var (spot, key) in Keys.Index()) key.Offer(isOpen(spot), invites(spot), isTaken(spot));
    }
}
