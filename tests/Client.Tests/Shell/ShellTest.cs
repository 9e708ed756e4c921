using Avalonia.Headless;
using Avalonia.Input;
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

/// <summary>The program from its first moment, against the local server, with the hands of a player.</summary>
public abstract class ShellTest : OnlineTest
{
    /// <summary>What the player has before their eyes, once something other than the loader is there.</summary>
    protected string? Seen => PopupView.Top switch
    {
        ErrorBox box => $"Error {(int)box.Code!} {string.Join('+', OfferedBy(box))}",
        UpdateBox box => $"Update {string.Join('+', OfferedBy(box))}",
        BannedScreen screen => $"Ban {string.Join('+', OfferedBy(screen))}",
        ProviderPanel => "Provider",
        _ when Master.StartupError is not null => "StartupError",
        _ when Find<DownloaderPanel>() is { DownloaderError.IsVisible: true } => "DownloadError",
        _ => Master.Loader.IsVisible || Master.ActiveScene == "Main" ? null : Master.ActiveScene,
    };

    protected int SignInRequests => Breadcrumbs.Count(line => line.StartsWith("API GET") && line.EndsWith("/OAUTH"));

    protected static SN? Remembered => Master.HasLogin() ? (SN)LocalSettings.GetInt("entryChoice") : null;

    protected void Start(SN? remembered = null)
    {
        if (remembered is { } kind) LocalSettings.Set("entryChoice", (int)kind);
        Master.Start(Window);
    }

    protected void Expect(string seen)
    {
        RunUntil(() => Seen is not null);
        Assert.Equal(seen, Seen);
    }

    /// <summary>With the mouse, once all has come to rest: whatever lies over it gets the click.</summary>
    protected void Click(Control control)
    {
        Clock.Step(0.5);
        Window.UpdateLayout();
        AvaloniaHeadlessPlatform.ForceRenderTimerTick();
        Window.Click(control);
    }

    protected void Escape() => Window.Press(PhysicalKey.Escape);

    protected void AnswerProvider(string? name)
    {
        Expect("Provider");
        Clock.Step(0.5);
        var panel = (ProviderPanel)PopupView.Top!;
        panel.Who.Text = name;
        if (name is null) Escape();
        else panel.Confirm();
    }

    protected T? Find<T>() where T : Control => Window.Root.GetVisualDescendants().OfType<T>().FirstOrDefault();

    static IEnumerable<string?> OfferedBy(PopupView dialog) =>
        ((Panel)((Panel)dialog.Content!).Children[^1]).Children.Where(button => button.IsVisible).Select(button => button.Name);
}
