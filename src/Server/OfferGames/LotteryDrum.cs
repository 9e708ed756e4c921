namespace Vell.Server;

sealed class LotteryDrum
{
    /// <summary>With its secret seed.</summary>
    public LotteryInfoResponse? Running { get; set; }

    /// <summary>The newest first.</summary>
    public List<LotteryInfoResponse> Drawn { get; set; } = [];
}
