/*
 * Describes one entry of TokenResponse.Servers: its address and its number of connections.
 */
namespace Vell.Rules;

public sealed class ServerForClient
{
    public int Connections { get; set; }
    public string? Ip { get; set; }
    public string? Url { get; set; }
}
