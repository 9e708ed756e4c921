namespace Vell.Client;

/// <summary>Usage events stay on this computer: a line each in a local file.</summary>
sealed class AnalyticsFile(RotatingFile file) : IAnalytics
{
    Task _written = Task.CompletedTask;

    public void Flush() => _written.Wait(TimeSpan.FromSeconds(1));

    public void Send(AnalyticsService service, string name, string? data)
    {
        var line = Secrets.Mask($"{service} {name} {data}");
        _written = _written.ContinueWith(_ => file.Append(line), TaskScheduler.Default);
    }
}
