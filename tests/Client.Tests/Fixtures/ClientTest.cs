using System.Diagnostics;
using System.Runtime.CompilerServices;
using Avalonia.Threading;

namespace Vell.Client.Tests;

/// <summary>A fresh client that talks to a server, with ways to wait for what the network brings.</summary>
public abstract class ClientTest : WindowTest, ICrashReporter
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(90);

    // Nobody looks at the window, and the canvas is the same at any size: few pixels are quickly drawn.
    protected ClientTest() : base(new Size(320, 180))
    {
        NetState.Reset();
        (Logger.Post, Logger.Crashes) = (Reports.Add, this);
    }

    /// <summary>The crash reporter's log: a line for every push, request and reply.</summary>
    protected List<string> Breadcrumbs { get; } = [];

    protected static ErrorMessageCode? ShownError => Viewers.IsNull(ViewerType.ErrorBox) ? null : Viewers.ErrorBox.Code;

    protected static bool IsReconnectPanelUp => !Viewers.IsNull(ViewerType.AutoReconnecting) && Viewers.AutoReconnecting.IsVisible;

    /// <summary>The payloads, as JSON, of the pushes of this name that have arrived.</summary>
    protected IEnumerable<string> Pushed(string name) =>
        Breadcrumbs.Where(line => line.StartsWith(name + " ", StringComparison.Ordinal)).Select(line => line[(name.Length + 1)..]);

    /// <summary>For the report of a failure. The marks of a test's own <see cref="OnlineTest.CatchUp"/> tell nothing.</summary>
    protected string LastHeard() =>
        $"Last heard:\n{string.Join('\n', Breadcrumbs.Where(line => !line.StartsWith("OnlineFriends", StringComparison.Ordinal)).TakeLast(15))}";

    /// <summary>Handles what the network brings until the condition holds. The client's time stands still.</summary>
    protected void Until(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "") => Pump(condition, what, () => Clock.Step(0));

    /// <summary>Like <see cref="Until"/>, while the client's time runs, much faster than real time.</summary>
    protected void RunUntil(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "") => Pump(condition, what, () => Clock.Step());

    /// <summary>Makes a call with a reply and a failure action, and gives the reply.</summary>
    protected T Ask<T>(Action<Action<T>, Action> call)
    {
        List<T> replies = [];
        call(replies.Add, () => Failures.Add("The call failed."));
        Until(() => replies.Count > 0);
        return replies[0];
    }

    protected void Pump(Func<bool> condition, string what, Action step)
    {
        for (var waited = Stopwatch.StartNew(); !condition(); Thread.Sleep(1))
        {
            if (waited.Elapsed > Patience) Assert.Fail($"Waited in vain for {what}. {LastHeard()}");
            step();
            Dispatcher.UIThread.RunJobs();
            if (Failures.Count > 0) Assert.Fail(Failures[0]);
        }
    }

    public override void Dispose()
    {
        NetState.Reset();
        Logger.Crashes = null;
        base.Dispose();
    }

    void ICrashReporter.Breadcrumb(string line) => Breadcrumbs.Add(line);
    void ICrashReporter.SetUserId(string userId) { }
    void ICrashReporter.SetKey(string key, string value) { }
    void ICrashReporter.NonFatal(string message) { }
}
