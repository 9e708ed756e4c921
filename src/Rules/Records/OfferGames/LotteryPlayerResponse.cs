/*
 * Describes one entry of LotteryInfoResponse.Players: the player, a seed of their own, the lottery
 * type and the win. Some keys change meaning between the two classes: i is the user here and the
 * draw there, and e is the type here and the end time there.
 */
namespace Vell.Rules;

public sealed class LotteryPlayerResponse
{
    [JsonPropertyName("i")] public string UserId { get; set; } = "";
    [JsonPropertyName("p")] public string Picture { get; set; } = "";
    [JsonPropertyName("n")] public string UserName { get; set; } = "";
    [JsonPropertyName("f")] public string Flag { get; set; } = "";
    [JsonPropertyName("l")] public int Level { get; set; }
    [JsonPropertyName("v")] public int VipLevel { get; set; }
    [JsonPropertyName("s")] public string Seed { get; set; } = "";
    [JsonPropertyName("e")] public LotteryType Type { get; set; }

    /// <summary>Above 0 for the winner alone.</summary>
    [JsonPropertyName("w")] public long WinAmount { get; set; }

    [JsonPropertyName("t")] public long Time { get; set; }
    [JsonPropertyName("c")] public SideProductModel? SideProductModel { get; set; }
}
