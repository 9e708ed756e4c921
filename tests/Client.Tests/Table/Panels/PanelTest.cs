/*
 * Gives the panel tests a ready table whose state they can vary.
 */
namespace Vell.Client.Tests;

/// <summary>A hold'em table where "me" sits on seat 0 beside "ann" and "bob", and the rich "sue" watches.</summary>
public abstract class PanelTest : TableControlTest
{
    protected PanelTest() => (Values.Scripts.Room, Values.MyInfo.Gold) = (Room, 5);

    /// <summary>
    /// The change is applied to a fresh state before the table reads it, so a test can turn the
    /// viewer into the owner or alter the stakes. The viewer's balance is set to 1000 after it,
    /// which overrides a value set in the change.
    /// </summary>
    protected void Join(Action<TableState>? change = null)
    {
        var state = new TableState
        {
            RoomInfo = new() { RoomId = 1, MaxPlayers = 5, StartPlayers = 2, Stake = [50, 100, 1000, 10_000] },
            Turn = -1,
            Sits = [Seat(0, "me", 0), Seat(1, "ann", 5000), Seat(2, "bob", 9000)],
            Specs = [new() { Id = "sue", Name = "<b>sue", ChipAmount = 50_000, VipLevel = 1 }],
        };
        change?.Invoke(state);
        Values.MyInfo.Chip = 1000;
        Room.RoomInit(Values.TableState = state);

        static SitInfo Seat(int sitNo, string id, long balance) => new() { SitNo = sitNo, SitChip = 1000, UInfo = new() { Id = id, ChipAmount = balance } };
    }
}
