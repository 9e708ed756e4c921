using System.Collections.Concurrent;

namespace Vell.Server;

/// <summary>
/// Replies to claims, bets and moves that never reached the player. The same request, sent again, gets its reply, so that it is not
/// played twice. Whoever goes on without it asks for the balances anew.
/// </summary>
sealed class LostReplies
{
    readonly ConcurrentDictionary<(string Player, string Family), (string Request, WebReply Reply)> _kept = [];

    public void Keep(Step step, WebReply reply) => _kept[(step.Player.Id, step.Family)] = (step.Request, reply);

    /// <summary>Call at each request of the family.</summary>
    public WebReply? Take(Step step) =>
        _kept.TryRemove((step.Player.Id, step.Family), out var lost) && lost.Request == step.Request ? lost.Reply : null;

    /// <param name="Family">The first part of its path.</param>
    /// <param name="Request">All that it says: its path, its body and what it uploads.</param>
    public sealed record Step(Account Player, string Family, string Request);
}
