namespace Vell.Rules;

public sealed class GlobalJackpot
{
    [JsonPropertyName("r")] public int[] Ratio { get; set; } = [];
}
