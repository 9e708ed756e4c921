namespace Vell.Client;

/// <summary>The picture of an achievement in the frame of its metal.</summary>
public sealed class AchievementBadge : Panel
{
    readonly SpriteView _icon = new(), _frame = new();
    ParticleView? _sparks;

    public AchievementBadge() => Children.AddRange([_icon, _frame]);

    public void Show(int id, bool isAchieved = true)
    {
        Use.ToAchievement(_icon, $"achievement_{id}");
        Use.ToAchievementFrame(_frame, Medals.GroupOf(id));
        _icon.Margin = new(Width * 0.05);
        _icon.Tint = _frame.Tint = isAchieved ? Colors.White : Colors.White066;
        _icon.Grey = isAchieved ? 0 : 0.6;
    }

    /// <summary>With sparks of its metal round it, for as long as it is shown.</summary>
    public void ShowSparkling(int id)
    {
        Show(id);
        _sparks ??= this.Add(ParticlePresets.Sparkles(Width * 1.1, Width * 1.1));
        _sparks.Tints = [Medals.Of(Medals.GroupOf(id)).Colour, Colors.White];
    }
}
