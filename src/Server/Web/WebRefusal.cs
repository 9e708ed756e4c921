namespace Vell.Server;

/// <summary>Ends a request with a status other than success.</summary>
sealed class WebRefusal(int status, string reason) : Exception(reason)
{
    public int Status => status;
}
