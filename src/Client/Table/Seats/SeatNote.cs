namespace Vell.Client;

/// <summary>A gain or a loss that rises over a seat, stays for a moment and is gone.</summary>
sealed class SeatNote : Border
{
    const double MoveSeconds = 0.3;

    public SeatNote(string text, bool isGain, double seconds)
    {
        (Text, Opacity, this.Y) = (text, 0, 40);
        Child = new RichText { Classes = { "number", "centred", isGain ? "gain" : "loss" }, Text = text };
        this.Sequence()
            .Append(this.FadeTo(1, MoveSeconds)).Join(this.MoveYTo(108, MoveSeconds).Ease(Ease.OutBack))
            .Insert(seconds, this.FadeTo(0, MoveSeconds))
            .Call(this.Destroy);
    }

    public string Text { get; }
}
