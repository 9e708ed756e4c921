/*
 * Joins achievements to their owner and counts them by group, with Group picking the ten states
 * that belong to one.
 */
namespace Vell.Rules;

public sealed class AchievementOwner
{
    public Achievement Achievement { get; set; } = new();
    public List<RingPoint> Rings { get; set; } = [];
    public List<int> Items { get; set; } = [];
    public string UserId { get; set; } = "-";
    public bool IsCurrentUser { get; set; }

    /// <summary>
    /// Counts Collectable and Collected alike.
    /// </summary>
    public int Complete(int group) => Group(group).Count(state => state != AchievementState.UnCollectable);
    public int Collectable(int group) => Group(group).Count(state => state == AchievementState.Collectable);
    public int CollectableForNotification(int group) => IsCurrentUser ? Collectable(group) : 0;

    /// <summary>
    /// Group 1 covers ids 10 to 19. A short State gives fewer entries, or none, instead of
    /// throwing.
    /// </summary>
    IEnumerable<AchievementState> Group(int group) => Achievement.State.Skip(group * 10).Take(10);
}
