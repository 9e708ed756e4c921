/*
 * Pairs a gift type with prices, an empty array until set.
 */
namespace Vell.Rules;

public sealed class RoomGiftItem
{
    public long[] Price { get; set; } = [];
    public RoomGiftType Type { get; set; }
}
