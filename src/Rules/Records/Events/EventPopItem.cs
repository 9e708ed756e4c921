namespace Vell.Rules;

/// <summary>A box of the pop event.</summary>
public sealed class EventPopItem : EventLevelReward
{
    [JsonPropertyName("i")] public int Id { get; set; }
    [JsonPropertyName("o")] public bool IsOpen { get; set; }
}
