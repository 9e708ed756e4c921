/*
 * Groups achievement, ticket, chat and gold settings under short JSON keys; a key left out keeps
 * its default, which for Achievement is an empty array.
 */
namespace Vell.Rules;

public sealed class Targets
{
    /// <summary>By achievement id, the count that completes it.</summary>
    [JsonPropertyName("a")] public int[] Achievement { get; set; } = [];

    [JsonPropertyName("t")] public int[] TicketCase { get; set; } = [5, 15, 30];
    [JsonPropertyName("lc")] public int LobyChatLevel { get; set; } = 100;
    [JsonPropertyName("c")] public int[] CashPayGold { get; set; } = [25, 50, 100, 250, 500, 1000];
}
