/*
 * Log is the main entry: it drops plain logs and warnings, then passes a fault to Crashes, Post
 * and the error console, each of which its caller can switch off. Guard feeds it from code that
 * may throw. The static properties are set from outside; while Crashes or Post is null, that route
 * does nothing. Text goes through Safe, which masks and shortens it.
 */
namespace Vell.Client;

/// <summary>The one way by which faults become known: to crash reporting, to the server's log and to the console. Secrets are masked here.</summary>
public static class Logger
{
    const int LongestText = 4000;
    /// <summary>
    /// True while Log is at work; a report made meanwhile is dropped.
    /// </summary>
    static bool _reporting;

    public static ICrashReporter? Crashes { get; set; }
    public static Action<VellException>? Post { get; set; }
    public static Func<DeviceInfo?> Device { get; set; } = () => null;
    public static Func<string> ActiveScene { get; set; } = () => "Main";

    public static void Log(string condition, Exception fault) => Log(condition, fault.StackTrace, fault.Message, "Exception");

    public static void Log(string condition, string? stackTrace, string? customMessage, string? logType = null,
        bool logKibana = true, bool logCrashlytics = true, bool logWarning = true)
    {
        // A null type passes, so callers that give none are still reported.
        if (logType is "Log" or "Warning" || _reporting) return;
        _reporting = true; // a fault while reporting would report itself for ever
        try
        {
            if (logCrashlytics) LogCrashlytics(condition, stackTrace, customMessage, logType);
            if (logKibana) LogKibana(condition, stackTrace, customMessage, logType);
            if (logWarning) Console.Error.WriteLine($"{Safe(condition)} CustomMessage: {Safe(customMessage)}");
        }
        catch (Exception fault) { Console.Error.WriteLine($"Logger: {Safe(fault.ToString())}"); }
        finally { _reporting = false; }
    }

    /// <summary>A line for whoever watches the terminal, about something that is no fault of the game's.</summary>
    public static void Note(string text) => Console.WriteLine(Safe(text));

    /// <summary>Runs code that is not ours to trust; its failure is reported and goes no further.</summary>
    public static void Guard(string condition, Action? action)
    {
        // Lets a loop over listeners go on when one throws. Only what is thrown before the action
        // returns is caught, not the later failure of a task it started.
        try { action?.Invoke(); }
        catch (Exception fault) { Log(condition, fault); }
    }

    public static void CrashlyticsSendLog(string logMessage) => Crashes?.Breadcrumb(Safe(logMessage));

    public static void LogCrashlytics(string condition, string? stackTrace, string? customMessage, string? logType)
    {
        if (Crashes is not { } crashes) return;
        if (Player?.UserId is { } userId) crashes.SetUserId(userId);
        // The keys are set before the event is sent at the end, so that they describe this fault
        // and not the previous one.
        crashes.SetKey("Active scene", ActiveScene());
        crashes.SetKey("Stack Trace", Safe(stackTrace));
        crashes.SetKey("CurrentUserInfo", Safe(Use.ToJson(Player)));
        crashes.SetKey("Device Info", Safe(Use.ToJson(Device())));
        crashes.SetKey("LogType", logType ?? "LogCrashlytics");
        crashes.SetKey("Custom Message", Safe(customMessage));
        crashes.SetKey("Condition", Safe(condition));
        // Type "info" leaves only a breadcrumb; anything else, null included, counts as a
        // non-fatal fault.
        if (logType == "info") crashes.Breadcrumb(Safe(condition));
        else crashes.NonFatal(Safe(condition));
    }

    /// <summary>
    /// The device record goes through JSON text and back so that masking reaches its fields too.
    /// </summary>
    public static void LogKibana(string condition, string? stackTrace, string? customMessage, string? logType) => Post?.Invoke(new VellException
    {
        condition = Safe(condition),
        customMessage = customMessage is null ? null : Safe(customMessage),
        stackTrace = Safe(stackTrace),
        type = logType,
        currentUserInfo = Player,
        deviceInfo = Use.ToDeSerialize<DeviceInfo>(Safe(Use.ToJson(Device()))),
        activeScene = ActiveScene(),
    });

    /// <summary>
    /// Null until a user id is known, so that reports from before login carry no blank player.
    /// </summary>
    static CurrentUserInfo? Player => string.IsNullOrEmpty(Values.MyInfo.UserId) ? null : Values.MyInfo;

    /// <summary>
    /// Masks first and cuts afterwards: a secret that straddles character 4000 would otherwise lose
    /// its end, no longer match and leave its beginning in the log.
    /// </summary>
    static string Safe(string? text) => Secrets.Mask(text) is var masked && masked.Length > LongestText ? masked[..LongestText] : masked;
}
