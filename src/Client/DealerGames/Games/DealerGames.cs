namespace Vell.Client;

/// <summary>The controller of each mode that is played against the dealer.</summary>
static class DealerGames
{
    static readonly DealerGame AnteAndCall = new(BetSpot.Ante, BetSpot.Bonus, BetSpot.Call)
    {
        BetLog = LogSetType.CasinoHoldem_Bet,
        ChoiceLog = LogT.Bet_3,
        WinnersLog = LogSetType.CasinoHoldem_Winners,
    };

    static readonly DealerGame Trio = new(BetSpot.Ante, new("Dealer/Spot/PairPlus", SpotKind.Side), new("Dealer/Spot/SixCard", SpotKind.Side), BetSpot.Play)
    {
        ChoiceSpot = 3,
        ChoiceFolds = [(0, 0), (1, 1)],
        CallFactor = 1,
        AutoAnteReserve = 1,
        HasMultiplierDial = true,
    };

    public static IDealerTableController Create(Room room, PokerMode mode) => mode switch
    {
        PokerMode.CasinoHoldem or PokerMode.CaribbeanStud => new DealerTableController(room, AnteAndCall),
        PokerMode.Trio => new DealerTableController(room, Trio),
        _ => throw new NotSupportedException($"There is no {mode} table."),
    };
}
