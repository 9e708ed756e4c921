/*
 * Remembers enough of an account to list it: its id, name, level, chips, picture, flag and VIP
 * level. The values are a snapshot and hold no password or token. Texts start empty, so a missing
 * key does not give null.
 */
namespace Vell.Rules;

/// <summary>An account that was played on this device.</summary>
public sealed class MyAccount
{
    [JsonPropertyName("i")] public string UserId { get; set; } = "";
    [JsonPropertyName("n")] public string UserName { get; set; } = "";
    [JsonPropertyName("l")] public int Level { get; set; }
    [JsonPropertyName("c")] public long ChipAmount { get; set; }
    [JsonPropertyName("p")] public string Picture { get; set; } = "";
    [JsonPropertyName("f")] public string Flag { get; set; } = "";
    [JsonPropertyName("v")] public int Vip { get; set; }
}
