/*
 * Fans four keys out from one point of an arc around a seat, each growing from nothing while it
 * slides to its place.
 */
namespace Vell.Client;

/// <summary>The keys of <see cref="ProfileAction"/> on their arc.</summary>
public sealed partial class SeatKeys : View
{
    // Degrees count clockwise from the top.
    const double Radius = 112, Step = 42, Span = 3 * Step;

    public SeatKeys() => InitializeComponent();

    public void Unfold(Sit sit)
    {
        this.Position = sit.Position;
        IsVisible = IsHitTestVisible = true;
        Opacity = 1;
        var first = -Span / 2;
        bg.Angle = -first;
        var unfolding = this.Sequence().Append(bg.To(Ring.ValueProperty, Span / 360, 0.5).From(0)).Join(bg.FadeTo(1, 0.3).From(0));
        foreach (var (i, key) in new[] { Btn_SendChips, Btn_SendEmoji, Btn_SendAlbumItem, Btn_Close }.Index())
        {
            // With Span at 126 the keys all start at -63 degrees and end at -63, -21, 21 and 63;
            // the last sets off at once, the first 0.15 seconds later.
            key.Scale = 0;
            unfolding.Insert(0.05 * (3 - i), key.ScaleTo(1, 0.5).Ease(Ease.OutBack))
                .Join(Tween.Value(first, first + i * Step, 0.5, degrees => key.Position = OnArc(degrees)));
        }
    }

    static Point OnArc(double degrees) => new Point(double.SinPi(degrees / 180), double.CosPi(degrees / 180)) * Radius;
}
