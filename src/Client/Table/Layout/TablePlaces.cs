namespace Vell.Client;

/// <summary>Lays the points of <see cref="RoomPos"/> and <see cref="Positions"/> on the canvas, from its middle with y up.</summary>
public static class TablePlaces
{
    public const int MostSeats = 9;

    /// <summary>A card at the scale 1 of the own-cards panel.</summary>
    const double OwnCardSize = 0.8;

    const double OwnBetX = -190;

    /// <summary>Where cards come from and where they go at the end of a hand.</summary>
    public static readonly Point DealSpot = new(0, 330);

    public static readonly Point TablePot = new(0, 238), Rake = new(200, 190), Prize = new(730, 390);
    public static readonly Point FoldLeft = new(-110, 250), FoldRight = new(110, 250);

    /// <summary>The middle of the dealer's picture at a table against the house; the table hides its lower edge.</summary>
    public static readonly Point Figure = new(0, 440);

    public static readonly Point Shoe = new(350, 320), BesideTray = new(400, 338);

    static readonly TableFrame Bets = new(0, 15), Rings = new(0, 25, 1.12, 1.12), DealersCards = new(0, 236, Wide: 1.37), Banner = new(0, -66);

    /// <summary>Where the dealer's chips come from and lost bets go.</summary>
    public static Point Tray => Rings[Positions.TrioBetFoldPosition];

    public static bool Has(PokerMode mode, int seats)
    {
        var isWhole = true;
        RoomPos.Position(seats - 1, seats, seats / 2, PositionType.Sit, mode, report: _ => isWhole = false);
        return isWhole;
    }

    /// <summary>The screen slot of a seat, clockwise from the top right, when the seat <paramref name="ringIndex"/> is at the bottom.</summary>
    public static int Slot(PokerMode mode, int sitNo, int seats, int ringIndex) => RoomPos.Position(sitNo, seats, ringIndex, PositionType.Sit, mode).Slot;

    public static SeatPlace Seat(PokerMode mode, int slot, int seats)
    {
        // A seat's point is the middle of face and plate together.
        TableFrame faces = mode.IsDealerTable() ? new(0, ModeFacts.Of(mode).HasBetFields ? 68 : 45, Wide: 1.1)
            : seats == 5 ? new(0, 26, 1.03, 0.94) // its upper seats lie under the keys of the top bar
            : new(0, 45, Wide: 1.02);
        var sit = faces[PointOf(PositionType.Sit, mode, slot, seats)];
        return new(sit, BetOf(mode, slot, seats), Bets[PointOf(PositionType.Dealer, mode, slot, seats)])
        {
            Win = slot == seats / 2 ? sit + new Point(-196, 50) : null,
        };
    }

    /// <summary>Beside the felt's name, and clear of the cards of the lower seats, which lie close where there are nine.</summary>
    static Point BetOf(PokerMode mode, int slot, int seats)
    {
        var bet = (seats == MostSeats ? Bets with { Wide = 0.92 } : Bets)[PointOf(PositionType.Pot, mode, slot, seats)];
        return slot == seats / 2 && !mode.IsDealerTable() ? bet.WithX(OwnBetX) : bet;
    }

    /// <summary>Where the chips of a slot lie on a bet spot of a dealer game.</summary>
    public static Point Spot(PositionType game, int slot, int seats, int spot)
    {
        var frame = game switch
        {
            PositionType.Baccarat => new(0, 0, Wide: 1.1),
            PositionType.DragonTiger => new(0, 26, Wide: 1.1),
            PositionType.Holdem357 => new(0, 24, Wide: 0.92),
            _ => Rings,
        };
        return frame[PointOf(game, PokerMode.Any, slot, seats, spot)];
    }

    /// <summary>Any point of any area that hold'em bet has for a bet.</summary>
    public static Point Scattered(int spot)
    {
        var (_, middle, reach) = Positions.BetPos.Where(area => area.Index == spot).Shuffle().First();
        return new TableFrame(0, -30, 0.95, 0.8)[(middle.X + reach.X * Either(), middle.Y + reach.Y * Either())];

        static double Either() => 2 * Random.Shared.NextDouble() - 1;
    }

    /// <summary>A card of the row in the middle, which lies lower when the dealer has two cards of his own above it.</summary>
    public static (Point Place, double Scale) BoardCard(PokerMode mode, int index)
    {
        var (frame, scale) = mode switch
        {
            _ when !mode.IsDealerTable() => (new TableFrame(0, 72, Wide: 0.94), 0.94),
            _ when ModeFacts.Of(mode).DealerHasHoleCards => (new(0, 42, Wide: 1.65), 0.85),
            PokerMode.Holdem357 => (new(0, 152, Wide: 1.3), 0.8),
            PokerMode.HighCardFlush => (new(0, 146, Wide: 1.52), 0.8),
            PokerMode.Ridem => (new(0, 146, Wide: 1.6), 1),
            PokerMode.Trio => (new(0, 146), 1),
            _ => (new(0, 146, Wide: 1.92), 1),
        };
        var places = RoomPos.BoardCards(mode);
        return (frame[places[Math.Min(index, places.Count - 1)]], scale);
    }

    public static (Point Place, double Angle) DealerCard(int index) => (DealersCards[Positions.DealerCardLocalMove[index]], Positions.DealerCardRotate[index]);

    public static Point DealerHandName(ModeFacts facts) => facts.DealerHasHoleCards ? new(230, DealersCards.Y) : new(0, 126);

    public static Point HandViewer(PokerMode mode) => Banner[Positions.HandViewer(mode)];

    /// <summary>The panel of the viewer's cards, moved aside far enough to clear the seat and its bet spots.</summary>
    public static TableFrame OwnCards(PokerMode mode)
    {
        TableFrame holder = mode switch
        {
            PokerMode.HighCardFlush => new(190, 0),
            PokerMode.Ultimate or PokerMode.WildCardStud => new(146, 16),
            PokerMode.Omaha => new(40, -62),
            _ => mode.IsDealerTable() ? new(44, 16) : new(64, -62),
        };
        var (origin, scale) = (holder[Positions.CurrentUser(mode)], Positions.CurrentUserScale(mode));
        return new(origin.X, origin.Y, scale, scale);
    }

    public static (Point Place, double Angle, double Scale) OwnCard(PokerMode mode, int index, int count)
    {
        var panel = OwnCards(mode);
        return (panel[Positions.CurrentUserCardLocalMove[count][index]], Positions.CurrentUserCardRotate[count][index], panel.Wide * OwnCardSize);
    }

    static TablePoint PointOf(PositionType type, PokerMode mode, int slot, int seats, int spot = 0) =>
        RoomPos.Position(slot, seats, seats / 2, type, mode, spot, fault => Logger.Log(fault, Environment.StackTrace, "")).Point;
}
