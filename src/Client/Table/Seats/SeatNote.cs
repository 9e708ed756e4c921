namespace Vell.Client;

/// <summary>A gain or a loss that rises over a seat, stays for a moment and is gone.</summary>
sealed class SeatNote : Border
{
    const double MoveSeconds = 0.3, Rise = 60;

    /// <summary>Beyond it lie the experience bar and the viewer's cards.</summary>
    const double TextWidth = 156;

    public SeatNote(string text, bool isGain, double seconds, Point place)
    {
        (Text, Opacity, this.Position) = (text, 0, place.WithY(place.Y - Rise));
        Child = new RichText { Classes = { "number", "centred", isGain ? "gain" : "loss" }, Text = text, MaxWidth = TextWidth, MinFontSize = 16 };
        this.Sequence()
            .Append(this.FadeTo(1, MoveSeconds)).Join(this.MoveYTo(place.Y, MoveSeconds).Ease(Ease.OutBack))
            .Insert(seconds, this.FadeTo(0, MoveSeconds))
            .Call(this.Destroy);
    }

    public string Text { get; }
}
