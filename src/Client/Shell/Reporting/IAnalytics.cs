namespace Vell.Client;

public interface IAnalytics
{
    /// <param name="data">JSON, or none for a bare event.</param>
    void Send(AnalyticsService service, string name, string? data);
}
