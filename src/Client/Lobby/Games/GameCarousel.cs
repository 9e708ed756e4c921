namespace Vell.Client;

/// <summary>The cells of the game list on the stage: the one in the middle in front, the others smaller and darker the further back they stand.</summary>
public sealed class GameCarousel : SnapStrip
{
    /// <summary>Where a cell stands that is 0, 1, 2 and 3 places from the middle.</summary>
    static readonly (double X, double Y, double Scale)[] Stations = [(0, 0, 1), (388, -44, 0.74), (636, -66, 0.53), (690, -76, 0.36)];

    double _spread = 1;

    public GameCarousel() => (Pitch, SnapSeconds, ClipToBounds) = (Stations[1].X, 0.3, false);

    /// <summary>The cells come out from behind the middle one.</summary>
    public void Unfold(double delay) => Tween.Value(_spread = 0, 1, 0.55, spread =>
    {
        _spread = spread;
        InvalidateArrange();
    }).Ease(Ease.OutBack).Delay(delay).On(this);

    protected override void PlaceChild(Control child, double offset, double step)
    {
        var distance = Math.Abs(offset);
        child.IsVisible = distance < Stations.Length - 1.2;
        if (!child.IsVisible) return;

        var (near, far, share) = (Stations[(int)distance], Stations[(int)distance + 1], distance % 1);
        child.Position = new(Math.Sign(offset) * double.Lerp(near.X, far.X, share) * _spread, double.Lerp(near.Y, far.Y, share));
        (child.Scale, child.ZIndex) = (double.Lerp(near.Scale, far.Scale, share), -(int)(distance + 0.5));
        ((LobbyButtonItem)child).PerspectiveUpdate(distance);
    }
}
