/*
 * Install sets up the crash and event files, then ties the sources of uncaught faults to them.
 * Faults of the window, of unobserved tasks and those given to Faults.Report meet in Report, which
 * posts them to the clock and passes them to the Logger. A fatal one goes straight to the crash
 * file.
 */
using Avalonia.Threading;

namespace Vell.Client;

/// <summary>Gives the reports their files, and leads every fault that nobody caught to the <see cref="Logger"/>.</summary>
static class Reporting
{
    static (string Condition, double At) _last;

    public static void Install()
    {
        var crashes = new CrashFile(new(DataFolder.PathOf(Path.Combine("logs", "crashes.log"))));
        (Logger.Crashes, Logger.Device, Logger.ActiveScene) = (crashes, Master.GetDeviceInfo, () => Master.ActiveScene);
        var events = new AnalyticsFile(new(DataFolder.PathOf(Path.Combine("logs", "events.log"))));
        AnalyticsEvents.Services = events;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => events.Flush();

        Faults.Report = Report;
        Dispatcher.UIThread.UnhandledException += (_, unhandled) =>
        {
            // Without this the dispatcher would rethrow and the game would end.
            unhandled.Handled = true;
            Report("Window", unhandled.Exception);
        };
        TaskScheduler.UnobservedTaskException += (_, unobserved) => Report("Task", unobserved.Exception.GetBaseException());
        // Written directly: the process is ending, and a posted report might not get its turn.
        AppDomain.CurrentDomain.UnhandledException += (_, fatal) => crashes.Fatal(Secrets.Mask(fatal.ExceptionObject.ToString()));
    }

    /// <summary>From any thread. What fails in every frame is reported once a second.</summary>
    internal static void Report(string place, Exception fault) => Clock.Post(() =>
    {
        var condition = $"{place}: {fault.GetType().Name}: {fault.Message}";
        // The same condition at 10.0 and 10.4 is reported once; at 11.0 it passes again, because a
        // dropped report does not move the time.
        if (condition == _last.Condition && Clock.RealNow - _last.At < 1) return;
        _last = (condition, Clock.RealNow);
        Console.Error.WriteLine(Secrets.Mask($"{place}: {fault}"));
        Logger.Log(condition, fault.StackTrace, null, "Exception", logWarning: false);
    });
}
