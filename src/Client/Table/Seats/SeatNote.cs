namespace Vell.Client;

/// <summary>A gain or a loss that lies over the name on a seat's plate for a moment, clear of the face and of the hand's name.</summary>
sealed class SeatNote : Border
{
    const double MoveSeconds = 0.3, Rise = 20, Rest = -60;

    /// <summary>Beyond it lie the experience bar and the viewer's cards.</summary>
    const double TextWidth = 156;

    public SeatNote(string text, bool isGain, double seconds)
    {
        (Text, Opacity, this.Position) = (text, 0, new(0, Rest - Rise));
        Child = new RichText { Classes = { "number", "centred", isGain ? "gain" : "loss" }, Text = text, MaxWidth = TextWidth, MinFontSize = 16 };
        this.Sequence()
            .Append(this.FadeTo(1, MoveSeconds)).Join(this.MoveYTo(Rest, MoveSeconds).Ease(Ease.OutBack))
            .Insert(seconds, this.FadeTo(0, MoveSeconds))
            .Call(this.Destroy);
    }

    public string Text { get; }
}
