namespace Vell.Server;

/// <summary>The games against the house that are on offer, in the lobby's order.</summary>
static class HouseGames
{
    public static IReadOnlyList<(PokerMode Mode, int Seats, Func<World, GameTable, HouseDealer> NewDealer)> All { get; } =
    [
        (PokerMode.CasinoHoldem, 3, Dealing(pays => new CasinoHoldem(pays.CasinoHoldem))),
    ];

    public static HouseDealer NewDealer(World world, GameTable table) => All.First(game => game.Mode == table.Info.Mode).NewDealer(world, table);

    static Func<World, GameTable, HouseDealer> Dealing(Func<ModeConfig, CardGame> game) =>
        (world, table) => new CardGameDealer(world, table, game(world.Settings.Mode));
}
