using Avalonia.Controls.Shapes;
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>One stake level on a slider, with a marker over it for each challenge that is played there.</summary>
public sealed class StakeDotObj : Anchored
{
    const double Between = 4, OverTheKnob = 44;

    readonly Ellipse _dot = new() { IsHitTestVisible = false };
    readonly StackPanel _markers = new() { Orientation = Orientation.Horizontal, Spacing = Between, Y = OverTheKnob };

    public StakeDotObj(int index)
    {
        Index = index;
        Children.AddRange([_dot, _markers]);
    }

    public int Index { get; }
    public int GroupId { get; set; }
    public int MarkerCount => _markers.Children.Count;

    /// <summary>Red: too high for the player's chips.</summary>
    public bool IsOutOfReach { get => Classes.Contains("beyond"); set => Classes.Set("beyond", value); }

    /// <summary>Gives each running challenge of a game to the dot of its level.</summary>
    public static void PinChallenges(IReadOnlyList<StakeDotObj> dots, PokerMode mode)
    {
        foreach (var dot in dots) dot._markers.DestroyChildren();
        foreach (var challenge in Values.ChallengeInfov2.Unpack())
        {
            if (challenge.Status != ChallengeStatus.InProgress || challenge.Mode != PokerMode.Any && challenge.Mode != mode) continue;
            dots.FirstOrDefault(dot => challenge.GroupId == 0 || dot.GroupId == challenge.GroupId)?.Set(challenge);
        }
        SpreadMarkers(dots);
    }

    /// <summary>The markers stand over their dot, or as near to it as those of the dots beside it leave room.</summary>
    public static void SpreadMarkers(IReadOnlyList<StakeDotObj> dots)
    {
        if (dots is not [{ Parent: Control { Bounds.Width: > 0 and var track } }, ..]) return;

        var marked = dots.Where(dot => dot.MarkerCount > 0).ToList();
        var lefts = new double[marked.Count];
        var free = -ChallengePointer.Side / 2;
        foreach (var (place, dot) in marked.Index())
        {
            lefts[place] = Math.Max(free, CentreOf(dot) - dot.MarkersWidth / 2);
            free = lefts[place] + dot.MarkersWidth + Between;
        }
        var end = track + ChallengePointer.Side / 2;
        foreach (var (place, dot) in marked.Index().Reverse())
        {
            lefts[place] = Math.Min(lefts[place], end - dot.MarkersWidth);
            end = lefts[place] - Between;
            dot._markers.X = lefts[place] + dot.MarkersWidth / 2 - CentreOf(dot);
        }

        double CentreOf(StakeDotObj dot) => track * dot.Index / Math.Max(1, dots.Count - 1);
    }

    double MarkersWidth => MarkerCount * (ChallengePointer.Side + Between) - Between;

    public void Set(Challenge challenge) => _markers.Add(new ChallengePointer(challenge));

    /// <summary>Markers above the chosen level are dimmed; the chosen level's own dot lies under the knob.</summary>
    public void SetColor(int chosen) => (_markers.Opacity, _dot.IsVisible) = (Index > chosen ? 0.66 : 1, Index != chosen);
}
