/*
 * Plays one gain of experience and then destroys itself, so each gain needs a new instance. The
 * total in Values.MyInfo must include the gain beforehand, because the starting point is reckoned
 * backwards from it.
 */
using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>The experience bar beside the viewer's face. It counts in the points of one hand, which are booked already, and is gone.</summary>
public sealed partial class LevelViewer : View
{
    const double FadeSeconds = 0.3, CountSeconds = 1, Stay = 3;

    public LevelViewer(XpEarneds earned)
    {
        InitializeComponent();
        var (end, goal) = (Values.MyInfo.LevelInfo.Xp, Values.MyInfo.LevelInfo.EndXp);
        // The larger of the plain and boosted gain is taken off: a total of 120 with 30 and 60
        // starts at 60. A gain above the total starts at 0.
        var start = Math.Max(0, end - Math.Max(earned.XpEarned, earned.XpEarnedBoost));
        (XpIcon.IsVisible, AddedXp.Text, Added.Scale) = (earned.XpEarnedBoost > earned.XpEarned, $"+ {((long)earned.XpEarnedBoost).ToGrouped()} XP", 0);
        Filler.Value = Use.ToShare(start, goal);
        Write(start);
        // Bar and number count together from 0.3 to 1.3 seconds; the fade-out starts at 3, and the
        // view is destroyed after it.
        this.Sequence()
            .Append(this.FadeTo(1, FadeSeconds))
            .Append(Added.ScaleTo(1, FadeSeconds).Ease(Ease.OutBack))
            .Join(Filler.To(RangeBase.ValueProperty, Use.ToShare(end, goal), CountSeconds)).Join(Tween.Count(start, end, CountSeconds, Write))
            .Insert(Stay, this.FadeTo(0, 0.4))
            .Call(this.Destroy);

        void Write(long points) => Xp.Text = $"{points} / {goal}";
    }
}
