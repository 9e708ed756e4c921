namespace Vell.Server;

sealed class LotteryDrum
{
    /// <summary>With its secret seed.</summary>
    public LotteryInfoResponse? Running { get; set; }

    /// <summary>The newest first.</summary>
    public List<LotteryInfoResponse> Drawn { get; set; } = [];

    /// <summary>Won, and not yet in the winner's inbox: the chips by the draw's id.</summary>
    public Dictionary<string, Win> Wins { get; set; } = [];

    public sealed record Win(string UserId, long Chips);
}
