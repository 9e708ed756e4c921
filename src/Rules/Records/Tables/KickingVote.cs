/*
 * Pairs a user id with a choice, which starts as Pending.
 */
namespace Vell.Rules;

public sealed class KickingVote
{
    public string UserId { get; set; } = "";
    public KickChoice Choice { get; set; }
}
