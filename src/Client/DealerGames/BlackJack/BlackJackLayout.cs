namespace Vell.Client;

/// <summary>Where the cards and the bet spots of blackjack lie. Slot 0 is the seat on the right, 1 the one in front, 2 the one on the left.</summary>
static class BlackJackLayout
{
    public static readonly Point Dealer = new(0, 224), Rules = new(0, 133);

    const int Front = 1;
    const double SideX = 545;

    // By bet spot: the main bet between the stakes that join it later, and the side bets around them.
    static readonly Point[] FrontSpots = [new(0, -132), new(-372, -116), new(-224, -128), new(224, -128), new(372, -116), new(112, -138), new(-112, -138)];
    static readonly Point[] SideSpots = [new(0, 46), new(-126, -28), new(-42, -28), new(42, -28), new(126, -28), new(84, 46), new(-84, 46)];

    public static (Point Place, double Scale) Spot(int slot, int spot) => slot == Front
        ? (FrontSpots[spot], spot is BlackJackSpot.Main ? 1 : 0.9)
        : (SideSpots[spot] + new Point(X(slot), 0), spot is BlackJackSpot.Main ? 0.7 : 0.54);

    public static (Point Place, double Scale, double SplitScale) Cards(int slot) => slot == Front ? (new(0, 30), 1, 1) : (new(X(slot), 186), 0.8, 0.64);

    static double X(int slot) => (Front - slot) * SideX;
}
