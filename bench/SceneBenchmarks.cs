/*
 * Puts a table under heavy load and measures it in two window sizes. Scene makes the room, passes
 * Play to the table sample for its seats, and adds turning cards, a wheel and confetti. All of
 * these motions repeat without end, so the load lasts through the whole measurement.
 */
using Avalonia;
using Vell.Client;
using Vell.Stage;

namespace Vell.Bench;

/// <summary>Far more at once than a real table ever shows, and without a pause.</summary>
static class SceneBenchmarks
{
    [Benchmark("scene: nine seats, chips, cards, a wheel and 200 particles in motion, 1280 x 720")]
    static void Small() => WindowBench.Measure(WindowBench.Small, Scene);

    [Benchmark("scene: nine seats, chips, cards, a wheel and 200 particles in motion, 1920 x 1080")]
    static void Large() => WindowBench.Measure(WindowBench.Large, Scene);

    static Room Scene()
    {
        var room = SeatSamples.Table(Play);
        room.After(0, () =>
        {
            foreach (var (index, card) in room.Content_TableCards.Children.OfType<CardObj>().Index())
            {
                // Read before the card is turned back, since each later turn needs the value to
                // show the same face again.
                var face = card.CardValue.Value;
                // Each card starts 0.15 s after its neighbour, the third one 0.3 s after the
                // first, so that they do not all turn in the same frame.
                card.Sequence().Call(0, () => card.TurnBack(isAnimate: true)).Call(0.4, () => card.SetCardValue(face, isAnimate: true))
                    .Wait(0.8).Delay(index * 0.15).Forever();
            }
        });

        var wheel = room.Canvas_Effects.Add(new WheelDisc
        {
            Width = 272, Height = 272, Of = "$50M 💎!, $100K 🍒, $250K 🎲, 10 🎟️, $500K 🍀, $150K 🔔, $5M 👑, $100K 🍋, $300K ⭐, 50 🪙, $1M 💰, $200K 🎁",
        }, new Point(800, -384));
        // A full turn in 3 s at even speed; any other easing would make the wheel slow down or
        // jerk where one turn meets the next.
        wheel.TurnBy(-360, 3).Ease(Ease.Linear).Forever();

        // 80 particles a second that live for 2.5 s make about 200 at once, and the endless
        // duration keeps it so.
        var confetti = room.Passing.Add(ParticlePresets.Confetti());
        (confetti.Duration, confetti.Lifetime, confetti.Rate) = (double.PositiveInfinity, 2.5, 80);
        confetti.Play();
        return room;
    }

    /// <summary>Dealt in, time running, bet, gathered, opened and paid out, every three seconds.</summary>
    static void Play(Sit sit, Pot pot)
    {
        var ring = sit.TurnRingArea.Add(new Ring { Thickness = 12, Stroke = Palette.Brush("ActionWin") });
        // Runs from full to empty in 3 s and starts again, as long as one round of the sequence
        // below.
        ring.To(Ring.ValueProperty, 0, 3).From(1).Ease(Ease.Linear).Forever();
        // The numbers are seconds from the start of a round. The delay shifts each seat by a third
        // of a second, seat 3 by a whole one, which spreads nine seats over the three seconds.
        sit.Sequence()
            .Call(0, () => sit.DealCards(0, 0.2, 2))
            .Call(0.6, () => pot.SetPot(sit.SitChip, ActionType.Raise))
            .Call(1.1, pot.MakePot)
            .Call(1.6, () => sit.OpenCard(["Ah", "Kd"], animate: true))
            .Call(2, () => pot.WinPot(486_500, TablePlaces.TablePot, sit.Position))
            .Call(3, sit.Clear)
            .Delay(sit.SitNo / 3.0).Forever();
    }
}
