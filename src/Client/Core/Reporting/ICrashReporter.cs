/*
 * Receives what Logger reports: the keys first, then the event.
 */
namespace Vell.Client;

public interface ICrashReporter
{
    void SetUserId(string userId);
    void SetKey(string key, string value);
    void Breadcrumb(string line);
    void NonFatal(string message);
}
