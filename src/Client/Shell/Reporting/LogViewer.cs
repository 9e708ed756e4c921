/*
 * Offer puts a round key on a panel; pressing it, or naming "LogViewer" to the console's "open",
 * builds a new popup from the lines the crash file holds at that moment.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>Shows testers the last lines of the crash log.</summary>
sealed class LogViewer : PopupView
{
    const string KeyName = "LogViewerKey";

    public LogViewer(IEnumerable<string> lines)
    {
        (Header, FrameWidth, ZIndex) = ("Log", 1600, Depth.Quit);
        // Newest first: the lines a, b, c are shown as c, b, a.
        var text = new TextBlock { Classes = { "caption" }, Text = string.Join('\n', lines.Reverse()), TextWrapping = TextWrapping.Wrap };
        Content = new Surface { Classes = { "well" }, Padding = new(24), Child = new ScrollViewer { Height = 700, Content = text } };
    }

    [Opens("LogViewer")]
    static void OpenTrail() => new LogViewer((Logger.Crashes as CrashFile)?.Trail ?? []).Open(GameWindow.Current!.Root);

    public static void Offer(Panel root)
    {
        // The name marks the key, so a second offer on the same root adds none.
        if (root.Children.Any(child => child.Name == KeyName)) return;
        var key = new Button
        {
            Name = KeyName,
            Classes = { "round", "small" },
            Content = new Icon { Of = "scroll" },
            HorizontalAlignment = HorizontalAlignment.Left,
            VerticalAlignment = VerticalAlignment.Center,
            ZIndex = Depth.Quit,
        };
        key.Click += (_, _) => OpenTrail();
        root.Children.Add(key);
    }
}
