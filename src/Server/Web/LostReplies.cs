using System.Collections.Concurrent;

namespace Vell.Server;

/// <summary>
/// Replies to claims, bets and moves that never reached the player. The same request, sent again, gets its reply, so that it is not
/// played twice.
/// </summary>
sealed class LostReplies(World world)
{
    readonly ConcurrentDictionary<(string Player, string Family), (string Request, (string, string) Reply)> _kept = [];

    public void Keep(Step step, (string Text, string Type) reply) => _kept[(step.Player.Id, step.Family)] = (step.Request, reply);

    /// <summary>Call at each request of the family.</summary>
    public (string Text, string Type)? Take(Step step)
    {
        if (!_kept.TryRemove((step.Player.Id, step.Family), out var lost)) return null;
        if (lost.Request == step.Request) return lost.Reply;
        // The player has gone on without the reply, and cannot know what the step did to the balance.
        world.Sessions.Refresh(step.Player);
        return null;
    }

    /// <param name="Family">The first part of its path.</param>
    /// <param name="Request">Its path and body.</param>
    public sealed record Step(Account Player, string Family, string Request);
}
