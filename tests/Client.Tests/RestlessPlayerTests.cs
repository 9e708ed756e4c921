using Avalonia.Controls.Primitives;
using Avalonia.Headless;
using Avalonia.Input;
using Avalonia.Threading;
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

/// <summary>
/// Presses whatever can be pressed, twice and in mid-animation, while requests fail, are refused or come late and the line is cut.
/// VELL_RESTLESS=100-140 plays those seeds in place of the usual few, and VELL_PRESSES says how long each plays.
/// </summary>
public class RestlessPlayerTests : OnlineTest
{
    const int PressesBetweenChecks = 60;

    /// <summary>They end the program or the account.</summary>
    static readonly string[] Shunned = ["QuitGame/Leave", "ErrorBox/Quit"];

    readonly List<string> _deeds = [];
    Random _dice = new();

    public static TheoryData<int> Seeds => (Environment.GetEnvironmentVariable("VELL_RESTLESS") ?? "1-6").Split('-').Select(int.Parse).ToArray() switch
    {
        [var first, var last] => [.. Enumerable.Range(first, last - first + 1)],
        var seeds => [.. seeds],
    };

    static int Presses => int.Parse(Environment.GetEnvironmentVariable("VELL_PRESSES") ?? "120");

    static bool IsInLobby => Connection.Lobby is not null && PopupView.Top is null && !Connection.Loader.IsUp && Connection.Socket.IsConnected;

    [AvaloniaTheory]
    [MemberData(nameof(Seeds))]
    public void Nothing_breaks_nothing_hangs_and_no_chip_is_lost(int seed)
    {
        _dice = new(seed);
        var browser = WebLinks.Browser;
        WebLinks.Browser = _ => { };
        try
        {
            SignIn();
            foreach (var line in (string[])["chips 20b", "gold 5000", "tickets 500", "eventpoints 2000", "albumpack 1", "albumcards 30 4", "tasks on", "rush 3000"]) Command(line);
            for (var presses = 0; presses < Presses; presses += PressesBetweenChecks)
            {
                for (var done = 0; done < PressesBetweenChecks;) done += Fidget();
                CalmDown();
            }
        }
        catch (Exception fault)
        {
            Assert.Fail($"{fault.Message}\n{fault.StackTrace}\nAfter: {string.Join(", ", _deeds.TakeLast(40))}");
        }
        finally
        {
            WebLinks.Browser = browser;
        }
    }

    /// <summary>Does one thing, and gives the number of presses that it took.</summary>
    int Fidget()
    {
        var presses = 0;
        switch (_dice.Next(100))
        {
            case < 66: presses = PressAnyKey(times: 1); break;
            case < 78: presses = PressAnyKey(times: 2); break;
            case < 84 when PopupView.Top is not null: Escape(); break;
            case < 90: OpenAnyScreen(); break;
            case < 92: Trouble("failweb 1"); break;
            case < 94: Trouble("refuse"); break;
            case < 97: Trouble($"slow {Any([0, 0, 300, 2500])}"); break;
            case 97 when _dice.Next(3) == 0: Trouble("cut"); break;
            default: Pass(6); break;
        }
        Pass(Any([0.02, 0.1, 0.4, 0.4, 0.8, 1.5]));
        return Math.Max(presses, _dice.Next(10) == 0 ? 1 : 0);
    }

    int PressAnyKey(int times)
    {
        AvaloniaHeadlessPlatform.ForceRenderTimerTick();
        var keys = Sight.Inside((Visual?)PopupView.Top is SidePanel or null ? Window : PopupView.Top).Where(IsKey).ToArray();
        _dice.Shuffle(keys);
        foreach (var key in keys)
        {
            if (Shunned.Contains(NameOf(key)) || Sight.Aim(key) is not { } point) continue;
            _deeds.Add(NameOf(key) + (times > 1 ? " twice" : ""));
            for (var i = 0; i < times; i++) Window.Click(point);
            return times;
        }
        return 0;
    }

    void OpenAnyScreen()
    {
        if (!IsInLobby && Connection.Room is null || PopupView.Top is not null || Connection.Loader.IsUp) return;
        var screen = Any([.. ScreenOpeners.All.Where(known => !known.AtTable || Connection.Room is not null)]).Name;
        _deeds.Add("open " + screen);
        ScreenOpeners.Open([screen]);
    }

    void Escape()
    {
        _deeds.Add("Escape");
        Window.Press(PhysicalKey.Escape);
    }

    void Trouble(string line)
    {
        _deeds.Add(line);
        Server.Command(line);
    }

    /// <summary>All waiting has to end, there has to be a way back to the lobby, and there the books have to agree.</summary>
    void CalmDown()
    {
        _deeds.Add("(calm)");
        foreach (var line in (string[])["slow 0", "failweb 0", "refuse 0"]) Server.Command(line);
        Within(120, () => Waiting() is null, () => $"{Waiting()} never ends");
        Within(600, () => IsInLobby, () => $"no way back from {PopupView.Top?.GetType().Name ?? Master.ActiveScene}", StepBack);
        Within(60, () => ApiRequest.UnderWay == 0 && Books() == Server.Command("books") && (Purse.Chips, Purse.Gold) == (Values.MyInfo.Chip, Values.MyInfo.Gold),
            () => $"the game has {Books()} and shows {Purse.Chips} {Purse.Gold}, the server has {Server.Command("books")}");
        if (Reports.Find(report => report.condition is not ("Api Error" or "SendPurchase error")) is { } fault)
            Assert.Fail($"{fault.condition} {fault.customMessage} {fault.stackTrace}");
        Assert.DoesNotContain(ServerLog, line => line.StartsWith("Fault", StringComparison.Ordinal));

        static string Books() => GameConsole.Run("balances")!;
    }

    string? Waiting() => Connection.Loader.IsUp ? "The loader" : Sight.Inside(Window).FirstOrDefault(part => part is LoadingRing || part.IsLocked) is { } part ? NameOf(part) : null;

    void StepBack()
    {
        AvaloniaHeadlessPlatform.ForceRenderTimerTick();
        var top = PopupView.Top;
        if (top is not null) Escape();
        if (top is not null && PopupView.Top == top) PressAnyKey(times: 1);
        else if (top is null && (Sight.Aim("Room/LobbyButton") ?? Sight.Aim("Login/continueAsGuesB")) is { } point) Window.Click(point);
    }

    void Within(int seconds, Func<bool> isDone, Func<string> complaint, Action? meanwhile = null)
    {
        for (var end = Clock.Now + seconds; !isDone(); Pass(0.5))
        {
            if (Clock.Now > end) Assert.Fail(complaint());
            meanwhile?.Invoke();
        }
    }

    /// <summary>The game's time goes on while the other threads get a moment for what is under way.</summary>
    void Pass(double seconds)
    {
        for (var left = seconds; left > 0; left -= 0.25)
        {
            for (var patience = 30; patience > 0 && (patience == 30 || ApiRequest.UnderWay > 0 || Connection.Loader.IsUp || Viewers.IsFetching); patience--)
            {
                Thread.Sleep(1);
                Clock.Step(0);
            }
            Clock.Step(Math.Min(left, 0.25));
            Dispatcher.UIThread.RunJobs();
            if (Failures.Count > 0) Assert.Fail(Failures[0]);
        }
    }

    T Any<T>(T[] choices) => choices[_dice.Next(choices.Length)];

    static bool IsKey(Control part) => part is Button or TabItem or TabStripItem or ListBoxItem or ComboBox or Slider || part.IsSet(InputElement.CursorProperty);

    static string NameOf(Control part) => $"{part.FindAncestorOfType<View>()?.GetType().Name}/{part.Name ?? part.GetType().Name}";
}
