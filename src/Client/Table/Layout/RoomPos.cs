namespace Vell.Client;

/// <summary>The fixed places of the table screen, measured from the table's centre.</summary>
public static partial class RoomPos
{
    /// <summary>A seat's screen slot and the place of one of its things, with seat <paramref name="ringIndex"/> turned to the bottom.</summary>
    /// <param name="potIndex">The bet index; read for bet spots only.</param>
    /// <param name="report">Told when the table has no such place; the answer is then slot 0 and the centre.</param>
    public static (int Slot, TablePoint Point) Position(
        int sitNo, int maxPlayers, int ringIndex, PositionType type, PokerMode mode, int potIndex = 0, Action<string>? report = null)
    {
        if (!Enum.IsDefined(type)) return (-1, default);
        try
        {
            var slot = (sitNo + maxPlayers + maxPlayers / 2 - ringIndex) % maxPlayers;
            var king = mode is PokerMode.KingOfTable or PokerMode.KingVellRoyal or PokerMode.KingRoyal or PokerMode.KingVell;
            return (slot, type switch
            {
                PositionType.Sit => (king ? Sit_KingOfTable[maxPlayers] : Seats(mode, maxPlayers))[slot],
                PositionType.Dealer => (king ? Dealer_KingOfTable : Dealer)[maxPlayers][slot],
                PositionType.Pot => (king ? Pot_KingOfTable : Pot)[maxPlayers][slot],
                _ => BetSpots(type)[slot][potIndex],
            });
        }
        catch (Exception failure) when (failure is KeyNotFoundException or ArgumentOutOfRangeException or IndexOutOfRangeException or DivideByZeroException)
        {
            report?.Invoke($"sitNo:{sitNo} maxPlayers:{maxPlayers} ringIndex:{ringIndex} type:{type} mode:{mode} potIndex:{potIndex} ex:{failure.Message}");
            return default;
        }
    }

    /// <summary>The places of a mode's board cards.</summary>
    public static IReadOnlyList<TablePoint> BoardCards(PokerMode mode) => mode switch
    {
        PokerMode.Trio => TrioTableCard,
        PokerMode.HighCardFlush => HighCardFlushCard,
        PokerMode.Ultimate or PokerMode.HoldemBonus => UltimateCard,
        PokerMode.CasinoHoldem => CasinoHoldemCard,
        PokerMode.WildCardStud => WildCardStudCard,
        PokerMode.CaribbeanStud => CaribbeanStudCard,
        PokerMode.CaribbeanHoldem => CaribbeanHoldemCard,
        PokerMode.Ridem => RidemCard,
        PokerMode.Holdem357 => Holdem357TableCard,
        _ => TableCard,
    };

    static IReadOnlyList<TablePoint> Seats(PokerMode mode, int maxPlayers) => mode switch
    {
        PokerMode.Trio or PokerMode.CaribbeanHoldem => SitForTrio,
        PokerMode.Holdem357 => Sit_Holdem357[maxPlayers],
        PokerMode.DragonTiger => Sit_DragonTiger[maxPlayers],
        PokerMode.Baccarat => Sit_Baccarat[maxPlayers],
        _ => Sit[maxPlayers],
    };

    static IReadOnlyList<IReadOnlyList<TablePoint>> BetSpots(PositionType type) => type switch
    {
        PositionType.TrioPot => TrioPot,
        PositionType.HighCardFlush => HighCardFlushPot,
        PositionType.Ultimate => UltimatePot,
        PositionType.HoldemBonus => HoldemBonusPot,
        PositionType.Ridem => RidemPot,
        PositionType.BlackJack => BlackJackPot,
        PositionType.CasinoHoldem => CasinoHoldemPot,
        PositionType.CaribbeanStud => CaribbeanStudPot,
        PositionType.CaribbeanHoldem => CaribbeanHoldemPot,
        PositionType.WildCardStud => WildCardStudPot,
        PositionType.Holdem357 => Holdem357Pot,
        PositionType.DragonTiger => DragonTigerPot,
        _ => BaccaratPot,
    };
}
