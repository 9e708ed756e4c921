/*
 * Plays the client with random presses against a local server and fails when something throws,
 * when a wait never ends or when the two sides disagree over chips and gold. The theory alternates
 * bursts of play with CalmDown: Roam, StayAtTable and StayOnScreen each hand Play a steering step
 * that comes before a random deed from Fidget. CalmDown then turns the mishaps off, finds the way
 * back to the lobby and compares the books. Random choices come from _dice, so a seed repeats its
 * choices as long as the game reacts alike, and _deeds keeps the trail that a failure prints.
 * Within this class only Pass steps the game's clock.
 */
using System.Diagnostics;
using Avalonia.Controls.Primitives;
using Avalonia.Headless;
using Avalonia.Input;
using Avalonia.Threading;
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

/// <summary>
/// Presses whatever can be pressed, twice and in mid-animation, in the lobby and at the tables, while news arrives, days pass,
/// requests fail, are refused or come late and the line is cut.
/// VELL_RESTLESS=100-140 plays those seeds in place of the usual few, and VELL_PRESSES says how long each plays.
/// </summary>
public class RestlessPlayerTests(ITestOutputHelper output) : OnlineTest
{
    /// <summary>
    /// A burst ends after 60 presses. As many deeds press nothing, the cap of 600 deeds makes it
    /// end even where hardly a key can be hit.
    /// </summary>
    const int PressesBetweenChecks = 60, MostDeedsBetweenChecks = 600;

    /// <summary>What a slow machine gets on top of the game's time.</summary>
    static readonly TimeSpan Grace = TimeSpan.FromSeconds(45);

    /// <summary>They end the program or the account.</summary>
    static readonly string[] Shunned = ["QuitGame/Leave", "ErrorBox/Quit"];

    /// <summary>What the game reports of a request that was made to fail, was refused or came with an old token.</summary>
    static readonly string[] Provoked =
        ["Api Error", "SendPurchase error", "Upload failed: 400 Bad Request", "Upload failed: 403 Forbidden", "Upload failed: 503 Service Unavailable"];

    static readonly string[] Riches =
        ["chips 20b", "gold 5000", "tickets 500", "tasks on", "rush 3000", "eventpoints 2000", "albumpack 1", "albumcards 30 4"];

    /// <summary>
    /// Lines for the server's console, drawn with equal chance. Tell fails the run if the reply
    /// contains "Fault", so an entry that the console cannot carry out breaks seeds at random.
    /// </summary>
    static readonly string[] News =
    [
        "event spin", "event step", "event pop", "event heatwave", "eventpoints 500", "eventpoint 40", "albumpack 2", "albumcards 24 3", "heatcards 20",
        "cardgift", "friends 3", "friendrequest", "tableinvite", "message", "voice", "inbox", "prize ChipGift", "referral", "bigwin", "say Hello",
        "booster Xp", "booster Vip 30", "chipbox 12 20m", "superbox 3", "cashbank 400m", "holiday on", "levelrewards 3", "specialcards 3 1 1", "videos 19",
        "levelup", "achieve 0 9", "taskdone Holdem", "rush 2500", "season LeagueUp", "race 0 60", "lottery win", "jackpot", "votebot", "expire",
        "votekick", "chatban 20", "level 12", "chips 5k", "chips 20b", "gold 0", "gold 5000", "tickets 0", "tickets 500",
    ];

    /// <summary>
    /// Typed into a text box once it was pressed: a negative number, markup with a format
    /// placeholder, right-to-left text with an emoji and the like, so that parsing and layout meet
    /// more than plain words.
    /// </summary>
    static readonly string[] Words = ["WEEKEND", "a", "1000000", "-1", "<b>{0}</size> /../%", "مرحبا 🎲", "ada@example.com"];

    readonly List<string> _deeds = [];
    /// <summary>
    /// Counted by the text that NameOf gives, so keys of the same name in the same kind of view
    /// share one count. A double press adds one here but two to _presses.
    /// </summary>
    readonly Dictionary<string, int> _timesPressed = [];
    int _presses;
    /// <summary>
    /// The theory replaces it with a seeded one. An added or dropped draw anywhere shifts all later
    /// choices of a seed.
    /// </summary>
    Random _dice = new();

    /// <summary>
    /// "1-6" is split into 1 and 6, and Range(1, 6) yields the seeds 1 to 6; a lone "7" fails the
    /// two-element pattern and is played by itself.
    /// </summary>
    public static TheoryData<int> Seeds => (Environment.GetEnvironmentVariable("VELL_RESTLESS") ?? "1-6").Split('-').Select(int.Parse).ToArray() switch
    {
        [var first, var last] => [.. Enumerable.Range(first, last - first + 1)],
        var seeds => [.. seeds],
    };

    /// <summary>
    /// Looked at between bursts only, so a run may overshoot: the default of 120 is usually reached
    /// after two bursts of 60.
    /// </summary>
    static int Presses => int.Parse(Environment.GetEnvironmentVariable("VELL_PRESSES") ?? "120");

    static bool IsInLobby =>
        Connection.Lobby is not null && PopupView.Top is null && Login.Instance is null && !Connection.Loader.IsUp && Connection.Socket.IsConnected;

    [AvaloniaTheory]
    [MemberData(nameof(Seeds))]
    public void Nothing_breaks_nothing_hangs_and_no_chip_is_lost(int seed)
    {
        _dice = new(seed);
        // The link opener is shared beyond this test, so it is silenced while keys are pressed at
        // random and put back in the finally block, even after a failure.
        var browser = WebLinks.Browser;
        WebLinks.Browser = _ => { };
        try
        {
            // Has to be set before signing in. Seeds divisible by 3 keep the tutorial, so of 1 to
            // 6 those are 3 and 6.
            Server.World.Switches.IsTutorialOff = seed % 3 > 0;
            SignIn();
            Array.ForEach(Riches, Command);
            while (_presses < Presses)
            {
                Any<Action>([Roam, StayAtTable, StayOnScreen])();
                CalmDown();
            }
            output.WriteLine($"{_presses} presses on {string.Join(' ', _timesPressed.Keys.Order())}");
        }
        catch (Exception fault)
        {
            // Assert.Fail throws a new exception, so the stack trace of the first is copied into
            // the message, along with the latest deeds and breadcrumbs.
            Assert.Fail($"{fault.Message}\n{fault.StackTrace}\nAfter: {string.Join(", ", _deeds.TakeLast(120))}\n"
                + string.Join('\n', Breadcrumbs.TakeLast(40).Select(line => line[..Math.Min(line.Length, 240)])));
        }
        finally
        {
            WebLinks.Browser = browser;
        }
    }

    void Roam() => Play(() =>
    {
        if (_dice.Next(12) == 0) Open(AnyScreen());
    });

    /// <summary>At the lowest stakes. Whether it comes to a seat is up to the house.</summary>
    void StayAtTable()
    {
        // Drawn once, so a whole burst aims at the same game. Items without stakes are left out
        // because Stakes[0] is read below.
        var game = Any([.. Values.LoginOk!.LobbyItems.Where(item => item.Mode >= 0 && item.Stakes.Any())]);
        Play(() =>
        {
            if (_dice.Next(2) == 0 && PopupView.Top is not (null or Buyin)) Escape();
            if (IsInLobby && _dice.Next(2) == 0)
            {
                _deeds.Add("join " + game.Mode);
                Connection.HyperJoin(game.Mode, game.Stakes[0].Stake, atTable: false, maxPlayers: -1, jackpotRatio: -1);
            }
            Pass(1.5);
        });
    }

    void StayOnScreen()
    {
        var screen = AnyScreen();
        // The popup that was on top after opening. It stays null if the screen could not be
        // opened, and then the next deed tries again; once it is closed it is opened anew.
        PopupView? home = null;
        Play(() =>
        {
            if (home is not { IsOpen: true })
            {
                Open(screen);
                Pass(0.5);
                home = PopupView.Top;
            }
            else if (PopupView.Top != home && _dice.Next(2) == 0)
            {
                Escape();
            }
        });
    }

    /// <param name="steer">Comes before each deed, and leads to where the player wants to be.</param>
    void Play(Action steer)
    {
        var pressedBefore = _presses;
        for (var deeds = 0; deeds < MostDeedsBetweenChecks && _presses < pressedBefore + PressesBetweenChecks; deeds++)
        {
            steer();
            Fidget();
        }
        Assert.True(_presses > pressedBefore, "There is nothing to press.");
    }

    void Fidget()
    {
        // Of 100 throws 66 press once and 12 twice. A case whose condition fails falls through to
        // the next that fits: 78 to 80 turn the wheel when no popup is open, and 84 tells news
        // outside a room.
        switch (_dice.Next(100))
        {
            case < 66: PressAnyKey(times: 1); break;
            case < 78: PressAnyKey(times: 2); break;
            case < 81 when PopupView.Top is not null: Escape(); break;
            case < 84: TurnTheWheel(); break;
            case 84 when Connection.Room is not null: Open(AnyScreen()); break;
            case < 89: Tell(Any(News)); break;
            // A bare "offer" is answered with a list of words; one is drawn, freed of its brackets
            // and sent back as the argument.
            case 89: Tell("offer " + Any(Server.Command("offer").Split(' ')).Trim('[', ']')); break;
            case < 92: Tell("failweb 1"); break;
            case < 94: Tell("refuse"); break;
            // The 0 stands twice among the four delays, so half of these deeds lift a delay again
            // instead of setting one.
            case < 97: Tell($"{Any(["slow", "late"])} {Any([0, 0, 300, 2500])}"); break;
            case 97: Tell(Any(["cut", "cut", "days 0.25", "days 1", "days 7"])); break;
            default: Pass(6); break;
        }
        Pass(Any([0.02, 0.1, 0.4, 0.4, 0.8, 1.5]));
    }

    /// <summary>
    /// Goes through the candidates until one has a point that can be hit. If none has, nothing
    /// happens and _presses stays as it is.
    /// </summary>
    void PressAnyKey(int times)
    {
        AvaloniaHeadlessPlatform.ForceRenderTimerTick();
        // A popup on top keeps the presses to itself, except for a SidePanel, with which the whole
        // window stays in play.
        Visual stage = PopupView.Top is null or SidePanel ? Window : PopupView.Top;
        var keys = stage.VisibleParts.Where(IsKey).ToArray();
        _dice.Shuffle(keys);
        var isCurious = _dice.Next(3) > 0;
        // OrderBy is stable, so the shuffle decides between equal counts. In two of three calls
        // the least pressed names come first; in the third all sort keys are 0 and the shuffled
        // order stands.
        foreach (var key in keys.OrderBy(key => isCurious ? _timesPressed.GetValueOrDefault(NameOf(key)) : 0))
        {
            var name = NameOf(key);
            if (Shunned.Contains(name) || Sight.Aim(key) is not { } point) continue;
            _deeds.Add(name + (times > 1 ? " twice" : ""));
            _timesPressed[name] = _timesPressed.GetValueOrDefault(name) + 1;
            // Both clicks go to the point found before the first, so the second may land on
            // whatever the first has brought up.
            for (var i = 0; i < times; i++) Window.Click(point);
            _presses += times;
            if (key is TextBox) Write(Any(Words));
            return;
        }
    }

    void Write(string words)
    {
        _deeds.Add($"write {words}");
        Window.KeyTextInput(words);
        // Enter is sent only while a text box still has the focus, since on a focused button it
        // would count as a press.
        if (Window.FocusManager?.GetFocusedElement() is TextBox && _dice.Next(2) == 0) Window.Press(PhysicalKey.Enter);
    }

    void TurnTheWheel()
    {
        _deeds.Add("wheel");
        Window.MouseWheel(new(Window.ClientSize.Width * _dice.NextDouble(), Window.ClientSize.Height * _dice.NextDouble()), new(0, Any([-20, -5, 5])));
    }

    string AnyScreen() => Any([.. ScreenOpeners.All.Where(known => !known.AtTable || Connection.Room is not null)]).Name;

    void Open(string screen)
    {
        // A popup may ignore Escape, so the number of tries is limited to the number of popups
        // open at the start.
        for (var open = PopupView.Opened.Length; open > 0 && PopupView.Top is not null; open--) Escape();
        if (!IsInLobby && Connection.Room is null || PopupView.Top is not null || Connection.Loader.IsUp) return;
        _deeds.Add("open " + screen);
        ScreenOpeners.Open([screen]);
    }

    void Escape()
    {
        _deeds.Add("Escape");
        Window.Press(PhysicalKey.Escape);
    }

    void Tell(string line)
    {
        _deeds.Add(line);
        Assert.DoesNotContain("Fault", Server.Command(line));
    }

    /// <summary>All waiting has to end, there has to be a way back to the lobby, and there the books have to agree.</summary>
    void CalmDown()
    {
        _deeds.Add("(calm)");
        // The delays and failures are lifted first; otherwise the waits below could run into
        // trouble that the test itself had ordered.
        foreach (var line in (string[])["slow 0", "late 0", "failweb 0", "refuse 0"]) Server.Command(line);
        Within(120, () => Waiting() is null, () => $"{Waiting()} never ends", AnswerStandIns);
        Within(600, () => IsInLobby, () => $"no way back from {PopupView.Top?.GetType().Name ?? Master.ActiveScene}", StepBack);

        // A show that is still on its way may open now, and keep its win out of the counters.
        Within(60, () => IsInLobby && ApiRequest.UnderWay == 0 && Books() == Server.Command("books") && IsAllShown(),
            () => $"the game has {Books()} and shows {Purse.Chips} {Purse.Gold}, the server has {Server.Command("books")}", StepBack);
        // A provoked report is let through only if its condition equals an entry exactly; a
        // changed wording in the game has to be changed in Provoked too.
        if (Reports.Find(report => !Provoked.Contains(report.condition)) is { } fault)
            Assert.Fail($"{fault.condition} {fault.customMessage} {fault.stackTrace}");
        Assert.DoesNotContain(ServerLog, line => line.StartsWith("Fault", StringComparison.Ordinal));

        // Both balances are compared as text, so the game's "balances" and the server's "books"
        // have to be formatted alike.
        static string Books() => GameConsole.Run("balances")!;

        static bool IsAllShown() => (Purse.Chips, Purse.Gold) == (Values.MyInfo.Chip, Values.MyInfo.Gold);
    }

    string? Waiting() =>
        Connection.Loader.IsUp ? "The loader"
        : Window.VisibleParts.FirstOrDefault(part => part is LoadingRing || part.IsLocked) is { } part ? NameOf(part)
        : null;

    /// <summary>The game rightly waits for as long as a question of the shop, of a provider or of the review is open.</summary>
    void AnswerStandIns()
    {
        // Leaves out the last entry, so a review counts only when another popup follows it in
        // Opened.
        var isRating = PopupView.Opened.SkipLast(1).Any(popup => popup is InAppReview);
        if (isRating || PopupView.Opened.Any(popup => popup is PurchaseSheet { CanDismiss: true } or ProviderPanel)) StepBack();
    }

    /// <summary>
    /// Tries Escape first and presses a random key if the same popup is still on top. Without a
    /// popup it clicks the first of the three named keys that can be hit.
    /// </summary>
    void StepBack()
    {
        AvaloniaHeadlessPlatform.ForceRenderTimerTick();
        var top = PopupView.Top;
        if (top is not null) Escape();
        if (top is not null && PopupView.Top == top) PressAnyKey(times: 1);
        else if (top is null && (Sight.Aim("Room/LobbyButton") ?? Sight.Aim("Login/PART_Close") ?? Sight.Aim("Login/continueAsGuesB")) is { } point)
            Window.Click(point);
    }

    /// <summary>The game's time races ahead of the network's threads; once it is up, it goes on at the pace of a real clock.</summary>
    void Within(int seconds, Func<bool> isDone, Func<string> complaint, Action? meanwhile = null)
    {
        // Starts only when the game's time is up. From then on each round sleeps half a real
        // second for half a second of game time, until Grace runs out.
        var overtime = new Stopwatch();
        for (var end = Clock.Now + seconds; !isDone(); Pass(0.5))
        {
            if (overtime.Elapsed > Grace) Assert.Fail(complaint());
            if (Clock.Now > end)
            {
                overtime.Start();
                Thread.Sleep(500);
            }
            meanwhile?.Invoke();
        }
    }

    /// <summary>The game's time goes on while the other threads get a moment for what is under way.</summary>
    void Pass(double seconds)
    {
        // Time goes in slices of at most a quarter second: 0.6 becomes 0.25, 0.25 and 0.1.
        for (var left = seconds; left > 0; left -= 0.25)
        {
            // One short sleep per slice is certain; up to 30 follow one another while a request,
            // the loader or a fetch is under way. Step(0) lets the game run without its time
            // moving on.
            for (var patience = 30; patience > 0 && (patience == 30 || ApiRequest.UnderWay > 0 || Connection.Loader.IsUp || Viewers.IsFetching); patience--)
            {
                Thread.Sleep(1);
                Clock.Step(0);
            }
            Clock.Step(Math.Min(left, 0.25));
            Dispatcher.UIThread.RunJobs();
            // Checked after each slice, so that the trail of deeds ends close to the cause.
            if (Failures.Count > 0) Assert.Fail(Failures[0]);
        }
    }

    /// <summary>
    /// The array must not be empty: Next(0) returns 0, and there is no element 0 to take.
    /// </summary>
    T Any<T>(T[] choices) => choices[_dice.Next(choices.Length)];

    static bool IsKey(Control part) =>
        part is Button or TabItem or TabStripItem or ListBoxItem or ComboBox or Slider or TextBox || part.IsSet(InputElement.CursorProperty);

    /// <summary>
    /// Gives for instance "QuitGame/Leave", and an unnamed control goes by its type. Shunned is
    /// written in this form, so renaming such a view or key would let the press through.
    /// </summary>
    static string NameOf(Control part) => $"{part.FindAncestorOfType<View>()?.GetType().Name}/{part.Name ?? part.GetType().Name}";
}
