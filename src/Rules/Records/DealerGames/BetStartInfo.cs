namespace Vell.Rules;

/// <summary>A betting window opens.</summary>
public sealed class BetStartInfo
{
    /// <summary>Seconds.</summary>
    [JsonPropertyName("t")] public int TimeLeft { get; set; }

    /// <summary>0 for the opening bets, from 1 the game's decisions.</summary>
    [JsonPropertyName("s")] public int Step { get; set; }
}
