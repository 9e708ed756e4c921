namespace Vell.Server;

/// <summary>The games on offer, with their stake levels.</summary>
static class ModeCatalogue
{
    const int FirstEliteGroup = 5;

    /// <summary>At a dealer table the small blind is the least bet on a spot, and the big blind, this many of them, the most.</summary>
    const int SpotLimit = 20;

    static readonly long[] SmallBlinds =
        [100_000, 500_000, 2_500_000, 10_000_000, 25_000_000, 50_000_000, 100_000_000, 500_000_000, 2_500_000_000, 10_000_000_000];

    // In spite of its name, the last is played with two cards and without a crown: that is all the table screen has for it.
    static readonly PokerMode[] LobbyOrder =
    [
        PokerMode.Turbo, PokerMode.Joker, PokerMode.Royal, PokerMode.Omaha, PokerMode.Holdem, PokerMode.SitNGo, .. HouseGames.All.Select(game => game.Mode),
        PokerMode.Vell, PokerMode.VellRoyal, PokerMode.KingOfTable, PokerMode.KingVell, PokerMode.KingRoyal, PokerMode.KingVellRoyal, PokerMode.KingOfOmaha,
    ];

    /// <summary>The lobby opens on hold'em, with other games on both sides.</summary>
    public static int FirstModeIndex => Array.IndexOf(LobbyOrder, PokerMode.Holdem);

    public static List<GameMode> Create() =>
    [
        .. LobbyOrder.Select((mode, order) => new GameMode
        {
            Mode = mode,
            IsEnable = true,
            OrderIndex = order,
            Stakes = [.. Enumerable.Range(0, mode.IsTournaments() ? FirstEliteGroup : SmallBlinds.Length).Select(group => Level(mode, group))],
        }),
    ];

    public static int Groups => SmallBlinds.Length;

    public static StakeItem Level(PokerMode mode, int group)
    {
        var (blind, isRaked) = (SmallBlinds[group], !mode.IsTournaments() && !mode.IsDealerTable());
        return new()
        {
            Enable = true,
            HyperJoinAllowed = true,
            GroupId = group,
            IsElite = group >= FirstEliteGroup,
            Stake = mode.IsTournaments() ? [blind, 2 * blind, 100 * blind, 100 * blind]
                : mode.IsVellRules() ? [blind, 2 * blind, 20 * blind, 100 * blind]
                : [blind, (mode.IsDealerTable() ? SpotLimit : 2) * blind, 40 * blind, 400 * blind],
            MaxPlayers = mode.IsTournaments() ? [5, RoomInfo.SpinSeats]
                : mode.IsDealerTable() ? [HouseGames.All.First(game => game.Mode == mode).Seats]
                : mode.IsKing() ? [7] : [5, 9, 7, 3],
            TaxRatio = !isRaked ? 0 : group < FirstEliteGroup ? 0.03 : 0.02,
            JackpotRatio = JackpotRules.Of(mode) is null ? 0 : 0.01,
            SpecialCardRatio = isRaked ? 10 : 0,
            SpecialCardType = group < 2 ? SpecialCard.Bronze : group < FirstEliteGroup ? SpecialCard.Silver : SpecialCard.Gold,
        };
    }
}
