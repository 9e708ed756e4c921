/*
 * Carries a failed request's record; address and error form the message.
 */
namespace Vell.Stage;

public sealed class ContentHostException(WebRequestResult result, Exception? cause = null) : Exception($"{result.Url}: {result.Error}", cause)
{
    public WebRequestResult Result => result;
}
