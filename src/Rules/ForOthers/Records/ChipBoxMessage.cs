/*
 * Pairs a user id with a ChipBox, neither of them null by default.
 */
namespace Vell.Rules;

public sealed class ChipBoxMessage
{
    public string UserId { get; set; } = "";
    public ChipBox ChipBox { get; set; } = new();
}
