/*
 * Maps each mode played against the house to a seat count and a factory, so that a table's dealer
 * is found by looking up its mode in one list.
 */
namespace Vell.Server;

/// <summary>The games against the house that are on offer, in the lobby's order.</summary>
static class HouseGames
{
    /// <summary>
    /// The factories run once per dealer, so each duel dealer gets a rules object of its own.
    /// </summary>
    public static IReadOnlyList<(PokerMode Mode, int Seats, Func<World, GameTable, HouseDealer> NewDealer)> All { get; } =
    [
        (PokerMode.BlackJack, 3, (world, table) => new BlackJackDealer(world, table)),
        (PokerMode.Baccarat, 7, (world, table) => new DuelDealer(world, table, new BaccaratDuel())),
        (PokerMode.DragonTiger, 7, (world, table) => new DuelDealer(world, table, new DragonTigerDuel())),
        (PokerMode.CasinoHoldem, 3, DealCards),
        (PokerMode.Trio, 5, DealCards),
        (PokerMode.Ultimate, 3, DealCards),
        (PokerMode.CaribbeanStud, 3, DealCards),
        (PokerMode.HighCardFlush, 3, DealCards),
        (PokerMode.Holdem357, 7, (world, table) => new Holdem357Dealer(world, table)),
        (PokerMode.HoldemBet, 7, (world, table) => new HoldemBetDealer(world, table)),
        (PokerMode.HoldemBonus, 3, DealCards),
        (PokerMode.Ridem, 3, DealCards),
        (PokerMode.WildCardStud, 3, DealCards),
        (PokerMode.CaribbeanHoldem, 5, DealCards),
    ];

    /// <summary>
    /// A mode that is not in the list makes First throw, so a table needs a listed mode before it
    /// asks for its dealer.
    /// </summary>
    public static HouseDealer NewDealer(World world, GameTable table) => All.First(game => game.Mode == table.Info.Mode).NewDealer(world, table);

    /// <summary>
    /// Serves several entries, since it reads the mode from the table again to pick the card game.
    /// </summary>
    static CardGameDealer DealCards(World world, GameTable table) => new(world, table, CardGame.Of(table.Info.Mode, world.Settings.Mode));
}
