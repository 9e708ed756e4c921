namespace Vell.Rules;

public sealed class EventDaily
{
    [JsonPropertyName("t")] public long Time { get; set; }
    /// <summary>
    /// Both arrays start with ten zeros, but an array read from JSON replaces them, whatever its
    /// length.
    /// </summary>
    [JsonPropertyName("l")] public int[] Level { get; set; } = new int[10];
    [JsonPropertyName("c")] public long[] Current { get; set; } = new long[10];
}
