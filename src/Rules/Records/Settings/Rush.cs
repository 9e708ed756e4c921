namespace Vell.Rules;

/// <summary>The rules of the rush pass.</summary>
public sealed class Rush
{
    [JsonPropertyName("p")] public double[] NextPoint { get; set; } = [6000, 0.005];
    [JsonPropertyName("x")] public int MaxLevel { get; set; } = 50;
    [JsonPropertyName("jl")] public int JackpotLevel { get; set; } = 51;
    [JsonPropertyName("jp")] public int JackpotPoint { get; set; } = 7500;
    [JsonPropertyName("cf")] public long Free_Chip { get; set; } = 55_000;
    [JsonPropertyName("r")] public double PackageRatio { get; set; } = 2;
    [JsonPropertyName("jt")] public double JackPotRatio { get; set; } = 0.21;
    [JsonPropertyName("s")] public double StartChipRatio { get; set; } = 1125;
}
