/*
 * Keeps one card, one count and one sheen of light for its whole life and refills them on each
 * Show. Show first calls Stop to drop a run still in progress, then plays a single sequence that
 * ends in Stop again. Stop may therefore come at any moment and has to leave the parts ready for
 * the next run.
 */
namespace Vell.Client;

/// <summary>"+2" beside a card of bronze, silver or gold, over the seat that has won with such cards.</summary>
public sealed class SpecialCardCollected : Border
{
    readonly PlayingCard _card = new() { Of = "As", Width = 36, Height = 50, Angle = 10, Margin = new(0, -12) };
    readonly TextBlock _count = new() { Classes = { "number", "centred" } };
    readonly CardSheen _light = new();

    public SpecialCardCollected()
    {
        (IsVisible, IsHitTestVisible) = (false, false);
        Child = new Panel { Children = { new StackPanel { Classes = { "row" }, Spacing = 10, Children = { _card, _count } }, _light } };
    }

    public void Show(int count, SpecialCard type)
    {
        Stop();
        _count.Foreground = Sheen(type);
        _card.Metal = type;
        _count.Text = $"+{count}";
        IsVisible = true;
        Opacity = 0;
        this.Y = -80;
        // Fades in by 0.3 seconds, punches the card at 0.6 while the light sweeps, fades out from
        // 4.8 and stops at 5.1.
        this.Sequence()
            .Append(this.FadeTo(1, 0.3)).Join(this.MoveYTo(-20, 0.3))
            .Insert(0.6, _card.PunchScale(0.3, 0.6, vibrato: 4)).Join(_light.Sweep(1.5))
            .Insert(4.8, this.FadeTo(0, 0.3))
            .Call(Stop);
    }

    static LinearGradientBrush Sheen(SpecialCard type)
    {
        var brush = new LinearGradientBrush { StartPoint = new(0, 0, RelativeUnit.Relative), EndPoint = new(0.3, 1, RelativeUnit.Relative) };
        var colours = PlayingCard.PaperOf(type);
        // Spreads the colours evenly: three get the offsets 0, 0.5 and 1. The 1.0 keeps the
        // division from being done in integers.
        brush.GradientStops.AddRange(colours.Select((colour, place) => new GradientStop(Color.FromUInt32(colour), place / (colours.Length - 1.0))));
        return brush;
    }

    public void Stop()
    {
        this.KillTweens();
        IsVisible = _light.IsVisible = false;
        // A punch killed halfway would otherwise leave the card at an odd size for the next show.
        _card.Scale = 1;
    }
}
