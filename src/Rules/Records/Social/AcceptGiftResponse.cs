/*
 * Answers the acceptance of gifts with one state for the whole list.
 */
namespace Vell.Rules;

public sealed class AcceptGiftResponse
{
    /// <summary>
    /// Without its key this reads as GiftNotExist, the member numbered 0.
    /// </summary>
    [JsonPropertyName("s")] public AcceptGiftState State { get; set; }
    [JsonPropertyName("a")] public List<AcceptGift> AcceptGifts { get; set; } = [];
}
