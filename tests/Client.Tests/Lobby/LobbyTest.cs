/*
 * Prepares the static Values that a lobby reads, and offers builders for games, offers and events.
 * The constructor runs before each test, so a derived test may still change Values, and it must do
 * so before Open when the lobby is to start with the change.
 */
namespace Vell.Client.Tests;

/// <summary>A lobby without a server. The player owns 1,000 chips; every game has the minimum buy-ins 10, 100, 1,000 and 10,000.</summary>
public abstract class LobbyTest : OnCanvasTest
{
    protected LobbyTest()
    {
        NetState.Reset();
        Values.MyInfo = new() { UserId = "me", Chip = 1000 };
        // Index 1 is Holdem in the order below, so the list opens on a game with neighbours on
        // both sides.
        Values.GameSettings = new() { Config = { FirstModeIndex = 1 } };
        // A ready state in which neither the daily reward nor a league result is due, so they
        // raise no popup over the lobby.
        Values.BonusState = new() { IsReady = true, Daily = 60, LeagueResult = null };
        Values.LoginOk = new() { LobbyItems = [Game(PokerMode.Omaha, 0), Game(PokerMode.Holdem, 1), Game(PokerMode.SitNGo, 2), Game(PokerMode.Turbo, 3)] };
    }

    protected static Lobby Lobby => Values.Scripts.Lobby!;

    protected static ModernLobbyGroupsVAV List => Lobby.modernLobbyGroupsVAV;

    /// <summary>
    /// The buy-in 1,000 gives the stake [100, 200, 1000, 10000]. The group number is the level's
    /// index, from 0 to 3.
    /// </summary>
    protected static GameMode Game(PokerMode mode, int order) => new()
    {
        Mode = mode, IsEnable = true, OrderIndex = order,
        Stakes = [.. ((long[])[10, 100, 1000, 10_000]).Select((buyIn, group) =>
            new StakeItem { Enable = true, HyperJoinAllowed = true, GroupId = group, Stake = [buyIn / 10, buyIn / 5, buyIn, buyIn * 10] })],
    };

    protected static OfferScheduleResult Offer(ProductType type, OfferShowArea area, long timeLeft = 60, bool collectable = false) => new()
    {
        Type = type, OfferId = $"{type}", ScheduleId = $"{type} now", TimeLeft = timeLeft,
        O = Json.ToElement(new DynamicOfferBonusResponse { ShowArea = [area], IsCollectable = collectable }),
    };

    protected static PokerEventScheduleResponse Event(short order = 0) =>
        new() { TimeLeft = 60, OrderIndex = order, Event = { Id = "hunt", LobbyButtonIcon = "null" } };

    protected static void Rest() => Clock.Step(1.5);

    protected void Open(LobbyScreens? screens = null)
    {
        Show(new Lobby(screens ?? new()));
        Rest();
    }
}
