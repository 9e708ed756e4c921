using System.Diagnostics;

namespace Vell.Stage;

/// <summary>Opens web addresses in the browser, and nothing else: any other text handed to the system could start a program.</summary>
public static class WebLinks
{
    /// <summary>What is done with an accepted address.</summary>
    public static Action<Uri> Browser { get; set; } = address => Task.Run(() =>
        Faults.Guard("Opening the browser", () => Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose()));

    /// <summary>False when the text is not an absolute http or https address.</summary>
    public static bool Open(string? address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
            return false;
        Browser(uri);
        return true;
    }
}
