namespace Vell.Client;

/// <summary>Crash reporting into a local file. Breadcrumbs wait in memory, and are written with the report that they lead up to.</summary>
public sealed class CrashFile(RotatingFile file) : ICrashReporter
{
    const int MostBreadcrumbs = 64, LongestBreadcrumb = 400;

    readonly OrderedDictionary<string, string> _keys = [];
    readonly Queue<string> _breadcrumbs = [];

    public IEnumerable<string> Trail => _breadcrumbs;

    public void SetUserId(string userId) => SetKey("User", userId);

    public void SetKey(string key, string value) => _keys[key] = value;

    public void Breadcrumb(string line)
    {
        if (_breadcrumbs.Count == MostBreadcrumbs) _breadcrumbs.Dequeue();
        _breadcrumbs.Enqueue(line.Length > LongestBreadcrumb ? line[..LongestBreadcrumb] : line);
    }

    public void NonFatal(string message)
    {
        Write([message, .. _keys.Select(key => $"{key.Key}: {key.Value}")]);
        Breadcrumb("Reported: " + message);
    }

    /// <summary>From any thread, as the process ends.</summary>
    public void Fatal(string fault) => Write(["Fatal: " + fault]);

    void Write(string[] report) => file.Append(string.Join("\n  ", [.. report, "Before it:", .. _breadcrumbs.ToArray()]));
}
