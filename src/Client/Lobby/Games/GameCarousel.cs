namespace Vell.Client;

/// <summary>The cells of the game list on the stage: the one in the middle in front, the others smaller and darker the further back they stand.</summary>
public sealed class GameCarousel : SnapStrip
{
    /// <summary>In places from the middle: where a cell can no longer be seen, and the way over which it fades.</summary>
    const double Gone = 2.8, Fading = 0.6;

    /// <summary>Where a cell stands that is 0, 1, 2 and 3 places from the middle.</summary>
    static readonly (double X, double Y, double Scale)[] Stations = [(0, 0, 1), (388, -44, 0.74), (636, -66, 0.53), (690, -76, 0.36)];

    double _spread = 1;

    public GameCarousel() => (Pitch, SnapSeconds, ClipToBounds) = (Stations[1].X, 0.3, false);

    /// <summary>The cells come out from behind the middle one.</summary>
    public void Unfold(double delay) => Tween.Value(_spread = 0, 1, 0.55, spread =>
    {
        _spread = spread;
        InvalidateArrange();
    }).Ease(Ease.OutBack).Delay(delay).On(this).OnComplete(PrepareNext);

    protected override void PlaceChild(Control child, double offset, double step)
    {
        var distance = Math.Min(Math.Abs(offset), Gone);
        child.Opacity = Math.Min(1, (Gone - distance) / Fading);
        child.IsHitTestVisible = distance < Gone;
        child.IsVisible |= distance < Gone;

        var (near, far, share) = (Stations[(int)distance], Stations[(int)distance + 1], distance % 1);
        child.Position = new(Math.Sign(offset) * double.Lerp(near.X, far.X, share) * _spread, double.Lerp(near.Y, far.Y, share));
        (child.Scale, child.ZIndex) = (double.Lerp(near.Scale, far.Scale, share), -(int)(distance + 0.5));
        ((LobbyButtonItem)child).PerspectiveUpdate(distance);
    }

    // Far cells are laid out and painted one by one while the list rests, unseen: not all at the start, and not in the middle of a swipe.
    void PrepareNext()
    {
        if (Children.FirstOrDefault(cell => !cell.IsVisible) is not { } next) return;
        next.IsVisible = !IsMoving;
        this.After(0.1, PrepareNext);
    }
}
