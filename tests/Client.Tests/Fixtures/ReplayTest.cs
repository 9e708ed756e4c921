using Avalonia.VisualTree;

namespace Vell.Client.Tests;

/// <summary>A table screen without a server, fed with recorded or single messages.</summary>
public abstract class ReplayTest : ClientTest
{
    protected HandReplay Replay { get; private set; } = null!;

    protected Room Room => Replay.Room;

    protected IEnumerable<CardObj> ShownCards => Room.GetVisualDescendants().OfType<CardObj>().Where(card => card.IsShown);

    protected void ShowTable()
    {
        Window.Root.Children.Add(Replay = new([]));
        Window.UpdateLayout();
    }
}
