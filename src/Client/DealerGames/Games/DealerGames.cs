/*
 * Gives each dealer mode a new table controller, and holds as data what sets the simpler tables
 * apart. Six modes share DealerTableController and differ only in the DealerGame record handed to
 * it. The others have a controller class of their own, except that the two duel modes share one
 * and are told apart by the record from a DuelGame factory. The records kept here are static, so
 * tables of the same mode share one instance.
 */
namespace Vell.Client;

/// <summary>The controller of each mode that is played against the dealer.</summary>
static class DealerGames
{
    static readonly DealerGame CasinoHoldem = new(BetSpot.Ante, new("History/Name/AcesBonus", SpotKind.Side), BetSpot.Call)
    {
        Places = PositionType.CasinoHoldem,
        RingScale = (0.92, 0.7),
        BetLog = LogSetType.CasinoHoldem_Bet,
        ChoiceLog = LogT.Bet_3,
        WinnersLog = LogSetType.CasinoHoldem_Winners,
    };

    /// <summary>
    /// The copy keeps the ring scale and the three log settings of CasinoHoldem, so a change there
    /// reaches this table too. Static fields are initialised in textual order: placed above its
    /// source, this would copy from null and throw.
    /// </summary>
    static readonly DealerGame CaribbeanStud = CasinoHoldem with
    {
        Spots = [BetSpot.Ante, new("History/Name/FivePlusOne", SpotKind.Side), BetSpot.Call],
        Places = PositionType.CaribbeanStud,
    };

    /// <summary>
    /// ChoiceSpot counts from zero through the spots, so 3 is Play. A spot put in before it shifts
    /// the number.
    /// </summary>
    static readonly DealerGame Trio = new(BetSpot.Ante, new("History/Name/PairPlus", SpotKind.Side), new("History/Name/SixCard", SpotKind.Side), BetSpot.Play)
    {
        Places = PositionType.TrioPot,
        RingScale = (0.8, 0.52),
        ChoiceSpot = 3,
        ChoiceFolds = [(0, 0), (1, 1)],
        AutoAnteReserve = 1,
        HasMultiplierDial = true,
    };

    static readonly DealerGame CaribbeanHoldem = new(BetSpot.Ante, BetSpot.Call)
    {
        Places = PositionType.CaribbeanHoldem,
        RingScale = (0.78, 0.66),
        BetEntries = 1,
        PressEntries = 3,
        ChoiceSpot = 1,
        ChoiceFolds = [(0, 0)],
        BetLog = LogSetType.CaribbeanHoldem_Bet,
        ChoiceLog = LogT.Bet_2,
        WinnersLog = LogSetType.CaribbeanHoldem_Winners,
        HasMultiplierDial = true,
    };

    static readonly DealerGame WildCardStud = new(
        BetSpot.Ante, new("History/Name/Blind", SpotKind.Matched), new("History/Name/Trips", SpotKind.Side), BetSpot.Play)
    {
        Places = PositionType.WildCardStud,
        RingScale = (0.88, 0.7),
        ChoiceSpot = 3,
        ChoiceFolds = [(0, 0), (1, 0), (2, 0)],
    };

    /// <summary>
    /// Takes the spots, ring scale, ChoiceSpot and ChoiceFolds from WildCardStud, and so has to
    /// stay below it.
    /// </summary>
    static readonly DealerGame Ultimate = WildCardStud with
    {
        Places = PositionType.Ultimate,
        LastStep = 3,
        FoldStep = 3,
        CollectAfter = 2.5,
        HasMultiplierDial = true,
    };

    /// <summary>
    /// A mode without an arm throws here, before any table is built.
    /// </summary>
    public static IDealerTableController Create(Room room, PokerMode mode) => mode switch
    {
        PokerMode.CasinoHoldem => new DealerTableController(room, CasinoHoldem),
        PokerMode.CaribbeanStud => new DealerTableController(room, CaribbeanStud),
        PokerMode.Trio => new DealerTableController(room, Trio),
        PokerMode.CaribbeanHoldem => new DealerTableController(room, CaribbeanHoldem),
        PokerMode.WildCardStud => new DealerTableController(room, WildCardStud),
        PokerMode.Ultimate => new DealerTableController(room, Ultimate),
        PokerMode.HoldemBonus => new HoldemBonusController(room),
        PokerMode.Ridem => new RidemController(room),
        PokerMode.HighCardFlush => new HighCardFlushController(room),
        PokerMode.Holdem357 => new Holdem357Controller(room),
        PokerMode.HoldemBet => new HoldemBetController(room),
        PokerMode.BlackJack => new BlackJackController(room),
        PokerMode.Baccarat => new DuelController(room, DuelGame.Baccarat()),
        PokerMode.DragonTiger => new DuelController(room, DuelGame.DragonTiger()),
        _ => throw new NotSupportedException($"There is no {mode} table."),
    };
}
