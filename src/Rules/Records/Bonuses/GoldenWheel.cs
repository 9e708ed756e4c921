namespace Vell.Rules;

public sealed class GoldenWheel
{
    public string[] ServerSeed { get; set; } = [];
    public string[] PlayerSeed { get; set; } = [];

    /// <summary>Golden spins owned.</summary>
    public int Count { get; set; }

    /// <summary>The slice where the last spin stopped.</summary>
    public int Index { get; set; }

    public long Amount { get; set; }

    /// <summary>Purchases in the current streak.</summary>
    public long Spin { get; set; }

    public string LastPurchase { get; set; } = "";
    public Earnings? Earnings { get; set; }
}
