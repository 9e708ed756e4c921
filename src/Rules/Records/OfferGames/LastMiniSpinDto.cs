namespace Vell.Rules;

/// <summary>The mini slot's last spin. Of the seeds, [0] was used for it and [1] serves the next.</summary>
public sealed class LastMiniSpinDto
{
    public string?[] ServerSeed { get; set; } = new string?[2];
    public string?[] PlayerSeed { get; set; } = new string?[2];

    /// <summary>The chips on the reel, in order.</summary>
    public long[] Values { get; set; } = [];

    public List<PurchaseItem> Purchases { get; set; } = [];
    public Earnings? Earnings { get; set; }
}
