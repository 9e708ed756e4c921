namespace Vell.Server;

/// <summary>One coin flip, with what is still secret of it.</summary>
sealed class Flip
{
    /// <summary>Seconds that a decided game stays among the open ones; the coin is thrown after the first ten.</summary>
    public const int ListedFor = 60;

    public string Id { get; set; } = Use.RndmStr(16);
    public long Amount { get; set; }
    public string Seed { get; set; } = FairSeeds.NewSecret();
    public string Hash { get; set; } = "";
    /// <summary>Left and right.</summary>
    public CoinFlipPlayer?[] Sides { get; set; } = new CoinFlipPlayer?[2];
    public long StartTime { get; set; }
    public long EndTime { get; set; }
    /// <summary>When somebody from town will join it, or the winner be paid; 0 when nothing is to come.</summary>
    public long Due { get; set; }

    public bool IsComplete => EndTime > 0;
    public CoinFlipPlayer? Winner => Array.Find(Sides, side => side?.Win > 0);

    public bool Has(string userId) => Array.Exists(Sides, side => side?.UserId == userId);

    public CoinFlipDto Tell(long now) => new()
    {
        Id = Id, Amount = Amount, Hash = Hash, Left = Sides[0], Right = Sides[1], IsComplete = IsComplete,
        StartTime = StartTime, EndTime = EndTime,
        Seed = IsComplete ? Seed : "",
        TimeLeft = IsComplete ? Math.Max(0, EndTime + ListedFor - now) : 0,
        WinUserId = Winner?.UserId ?? "",
        LossUserId = IsComplete ? Array.Find(Sides, side => side != Winner)!.UserId : "",
    };
}
