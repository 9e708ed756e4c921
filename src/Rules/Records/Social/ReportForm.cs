namespace Vell.Rules;

/// <summary>A complaint about another player.</summary>
public sealed class ReportForm
{
    public string UserId { get; set; } = "";
    public int[] Reasons { get; set; } = [];
    public string Message { get; set; } = "";

    /// <summary>The host name of the reporter's game server.</summary>
    public string SocketUrl { get; set; } = "";

    public RoomInfo? Room { get; set; }
}
