using Avalonia.Headless;
using Avalonia.Input;
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

/// <summary>A rich player who goes to the local server's tables and plays there with the mouse.</summary>
public abstract class AtTableTest : OnlineTest
{
    protected AtTableTest()
    {
        SignIn();
        Command("chips 50b");
        Until(() => Values.MyInfo.Chip == 50_000_000_000);
    }

    protected static Room Room => Connection.Room!;

    protected void Watch(PokerMode mode)
    {
        var tables = Ask<List<RoomItemInfo>>((reply, failed) => Connection.GetRoomList(mode, null, reply, failed));
        var smallest = tables.Where(table => table.SitsFilled > (mode.IsDealerTable() ? 0 : 1) && table.SitsFilled < table.MaxPlayers)
            .MinBy(table => (table.MinBuy, table.MaxPlayers))!;
        Connection.JoinRoom(smallest.RoomId, null, withLoader: true);
        GoOnUntil(() => Connection.Room?.Info?.RoomId == smallest.RoomId && !Connection.RoomMessagesAdder);
    }

    protected void Join(PokerMode mode, int seats = -1)
    {
        // A rare game is open only in some weeks.
        if (Values.LoginOk!.LobbyItems.Exists(game => game.Mode == mode && !game.IsEnable)) Command($"openmode {mode}");
        AskForSeat(mode, seats);
        GoOnUntil(() => Connection.Room is { CurrentUserIsSit: true } room && room.Info!.Mode == mode && !Connection.RoomMessagesAdder);
    }

    /// <summary>At the lowest stakes, from the lobby or from another table.</summary>
    protected static void AskForSeat(PokerMode mode, int seats = -1) =>
        Connection.HyperJoin(mode, Values.LoginOk!.LobbyItems.Single(game => game.Mode == mode).Stakes[0].Stake, Connection.Room is not null, seats, -1);

    /// <summary>A bot may be quicker to the seat.</summary>
    protected void SitDown() => GoOnUntil(() => Room.CurrentUserIsSit, () =>
    {
        if (PopupView.Top is Buyin buyIn) Click(buyIn.BuyinSit);
        else if (PopupView.Top is { } refusal) refusal.Close();
        else if (Room.Sits.FirstOrDefault(sit => sit.SitButton.IsShown) is { } free) Click(free.SitButton);
    });

    protected void Leave()
    {
        GoOnUntil(() => Click(Room.Bar.LobbyButton));
        GoOnUntil(() => Connection.Lobby is not null);
        Assert.Equal(ChipsOnServer, Values.MyInfo.Chip);
    }

    /// <summary>Clicks a key as soon as it has been drawn, and hears what the server says to it.</summary>
    protected void Press(Control key)
    {
        Until(() => Click(key));
        CatchUp();
    }

    /// <summary>With the mouse, unless something lies over it.</summary>
    protected bool Click(Control control)
    {
        Window.UpdateLayout();
        var middle = Window.MiddleOf(control);
        Window.MouseMove(middle); // draws what has changed since, which the hit test goes by
        if (Window.InputHitTest(middle) is not Visual hit || hit != control && !control.IsVisualAncestorOf(hit)) return false;
        Window.Click(middle);
        return true;
    }
}
