namespace Vell.Rules;

/// <summary>The steps from the three seeds of a coin flip to its winner.</summary>
public sealed record CoinFlipProof(string Hash)
{
    public string Hex => Hash[..5];
    public int Number => Convert.ToInt32(Hex, 16);

    /// <summary>0 is the left side, 1 the right.</summary>
    public int WinnerIndex => Number % 2;

    public static CoinFlipProof Of(string server, string? left, string? right) => new(Use.Sha256(server + left + right));
}
