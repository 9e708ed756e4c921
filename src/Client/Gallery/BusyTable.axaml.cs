/*
 * Sets a whole table moving when the view is created: seats with countdown rings, five flipping
 * board cards, a pulsing Call, a turning wheel, repeated deals and chips that fly to the pot. Sit
 * must have run for the seats before Deal and PayIn start, because both pick their places from
 * _seats by modulo. Some motions loop with Forever, while Deal and PayIn start themselves again
 * when their sequence completes.
 */
using Avalonia.Controls.Templates;
using Vell.Client.Studies;

namespace Vell.Client;

/// <summary>A full table with everything in motion at once and without end: the load that the frame rate is measured by.</summary>
public partial class BusyTable : View
{
    readonly List<Point> _seats = [];
    long _pot = 486_500;
    int _turn;

    public BusyTable() => InitializeComponent();

    protected override void OnCreated()
    {
        foreach (var seat in TableScreen.SeatsOf(won: false)) Sit(seat);
        foreach (var (index, card) in "Ah 9c Kd As 4h".Split(' ').Index()) Flip(card, index);
        Call.ScaleTo(1.05, 0.5).Ease(Ease.InOutSine).Forever(Loop.Yoyo);
        Wheel.TurnBy(-360, 3).Ease(Ease.Linear).Forever();
        Deal();
        PayIn();

        var confetti = Flying.Add(ParticlePresets.Confetti());
        (confetti.Duration, confetti.Lifetime, confetti.Rate) = (double.PositiveInfinity, 2.5, 80); // 200 in the air
        confetti.Play();
    }

    void Sit(Seat seat)
    {
        // Moves the origin to the centre and turns y upwards: a seat at (960, 540) becomes (0, 0).
        _seats.Add(new Point(seat.X - 960, 540 - seat.Y));
        Above.Add(new ContentControl { Content = seat, ContentTemplate = (IDataTemplate)Resources["Seat"]! }, new Point(seat.Left, -seat.Top));
        // One colour: a gradient costs a ring three times the time.
        var ring = Moving.Add(new Ring { Width = 136, Height = 136, Thickness = 11, Stroke = Brushes.LimeGreen }, _seats[^1]);
        // The new seat is already counted, so the rings take 6, 7, 8 seconds and so on and drift
        // out of step.
        ring.To(Ring.ValueProperty, 0, 5 + _seats.Count).From(1).Ease(Ease.Linear).Forever();
    }

    void Flip(string face, int index)
    {
        var card = Moving.Add(new PlayingCard { Width = 118, Height = 165, Of = face }, new Point(130 * (index - 2), 54));
        // The face is swapped at 90 degrees, when the card stands edge-on and the change can't be
        // seen.
        card.Sequence().Append(card.TurnYTo(90, 0.18).Ease(Ease.InQuad)).Call(() => card.Of = card.Of == null ? face : null).Append(card.TurnYTo(0, 0.18))
            .Wait(0.5).Delay(index * 0.15).Forever();
    }

    void Deal()
    {
        var deal = this.Sequence().OnComplete(Deal);
        for (var i = 0; i < 2 * _seats.Count; i++)
        {
            var (card, round) = (Flying.Add(new PlayingCard { Width = 52, Height = 73 }, new Point(0, 240)), i / _seats.Count);
            // With nine seats, card 10 goes to seat 1 in round 1: it starts at 0.8 s and lands 14
            // further right than the first card.
            deal.Insert(i * 0.08, card.MoveTo(_seats[i % _seats.Count] + new Point(70 + round * 14, 20), 0.45)).Join(card.TurnTo(-366 - round * 12, 0.45))
                .Insert(2.4, card.FadeTo(0, 0.2).OnComplete(card.Destroy));
        }
    }

    void PayIn()
    {
        var chips = Flying.Add(new ChipStack { Width = 84, Height = 74, Amount = 125_000 }, _seats[_turn++ % _seats.Count]);
        // Arguments are evaluated from left to right, so the first count runs from 486,500 to
        // 611,500.
        this.Sequence().Append(chips.MoveTo(0, 270, 0.6).Ease(Ease.InOutCubic)).Join(chips.TurnTo(360, 0.6))
            .Join(Pot.Count(_pot, _pot += 125_000, 0.6, amount => FormattableString.Invariant($"${amount:N0}")))
            .Call(chips.Destroy).OnComplete(PayIn);
    }
}
