/*
 * Seats Ann while the viewer is "me", so the seat is not the viewer's own unless a test makes it
 * so. Derived tests act on Sit, and read the results through Cards and Shown.
 */
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

/// <summary>One seat, on the right half of a table, with a player who has 1,000 chips.</summary>
public abstract class SeatTest : WidgetTest
{
    protected const int SitNo = 3;

    protected SeatTest()
    {
        Values.MyInfo.UserId = "me";
        Room = Show(new Room());
        Sit = Show(new Anchored()).Add(new Sit(Room, SitNo));
        Sit.SetPosition(new(540, -192));
        Sit.SitFill(new() { UInfo = new() { Id = "ann", Name = "Ann", Level = 7 }, SitChip = 1000 });
        Window.UpdateLayout();
    }

    protected Room Room { get; }
    protected Sit Sit { get; }
    protected List<CardObj> Cards => Room.CardPool.SitCards(SitNo);

    protected List<T> Shown<T>() where T : Control
    {
        // Runs the layout first, so that parts added since the last pass are found too.
        Window.UpdateLayout();
        return [.. Sit.GetVisualDescendants().OfType<T>().Where(part => part.IsShown)];
    }
}
