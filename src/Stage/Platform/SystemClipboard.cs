using Avalonia.Controls.ApplicationLifetimes;
using Avalonia.Input.Platform;

namespace Vell.Stage;

/// <summary>The system's clipboard, reached through the window of <c>from</c> or else the main window.</summary>
public static class SystemClipboard
{
    public static async void Copy(string text, Visual? from = null)
    {
        try
        {
            if (Of(from) is { } clipboard)
                await clipboard.SetTextAsync(text);
        }
        catch (Exception fault)
        {
            Faults.Report("Copying to the clipboard", fault);
        }
    }

    static IClipboard? Of(Visual? from) =>
        (TopLevel.GetTopLevel(from) ?? (Application.Current?.ApplicationLifetime as IClassicDesktopStyleApplicationLifetime)?.MainWindow)?.Clipboard;
}
