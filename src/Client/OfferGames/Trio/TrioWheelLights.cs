/*
 * Draws three rings, four twinkling stars and passing effects, none of which takes a click. The
 * constructor lays out the rings, unseen at first, and the stars, which a clock moves while this
 * is shown. Follow is told the state of the game: a spin turns the rings, a further wheel sends
 * out a wave, a win brings the burst. Waves and rays destroy themselves when their tweens end.
 */
namespace Vell.Client;

/// <summary>What plays around the trio wheel and changes nothing: circling lights, the wave of a spin that goes on, and the bursts of a win.</summary>
public sealed class TrioWheelLights : Anchored
{
    static readonly string[] RandomColors = ["InkSky", "InkRose", "InkGain", "InkPeach"];

    /// <summary>What goes on for ever moves seldom.</summary>
    const double StepSeconds = 0.1, TwinkleSeconds = 2.4, TwinkleDelay = 0.35;

    readonly Ring[] _circles = [Circle(984, "InkGold"), Circle(1008, "InkSky"), Circle(1032, "InkRose")];

    public TrioWheelLights()
    {
        IsHitTestVisible = false;
        // Unclipped, the corners of the turning squares would have the whole screen drawn in every frame.
        this.Add(new Anchored { Width = _circles[^1].Width, Height = _circles[^1].Height, ClipToBounds = true }).Children.AddRange(_circles);
        Point[] corners = [new(-400, 380), new(400, 380), new(400, -380), new(-400, -380)];
        Picture[] stars = [.. corners.Select(corner => this.Add(new Picture { Of = "✨", Width = 64, Height = 64 }, corner))];
        var time = 0.0;
        this.WhileShown(() => Clock.Every(StepSeconds, () =>
        {
            time += StepSeconds;
            // Opacity swings between 0.2 and 1 in 2.4 seconds, each star 0.35 seconds behind the
            // one before.
            foreach (var (index, star) in stars.Index())
                star.Opacity = 0.6 - 0.4 * Math.Cos((time - index * TwinkleDelay) / TwinkleSeconds * Math.Tau);
        }));
    }

    public void Follow(SpecialTrioWheel.GameState state)
    {
        // Other states start nothing, and stop nothing that still runs.
        switch (state)
        {
            case SpecialTrioWheel.GameState.FirstSpin or SpecialTrioWheel.GameState.SecondSpin or SpecialTrioWheel.GameState.ThirdSpin: TurnCircles(); break;
            case SpecialTrioWheel.GameState.SecondWheel or SpecialTrioWheel.GameState.ThirdWheel: Wave(); break;
            case SpecialTrioWheel.GameState.Win: Cheer(Values.BonusState.TrioWheel.Data); break;
        }
    }

    static Ring Circle(double diameter, string ink) =>
        new() { Width = diameter, Height = diameter, Thickness = 6, Value = 0.3, Stroke = Palette.Brush(ink), Track = Brushes.Transparent, Opacity = 0 };

    void TurnCircles()
    {
        foreach (var (index, circle) in _circles.Index())
        {
            var isMain = index == 0;
            if (!isMain) circle.Stroke = Palette.Brush(RandomColors[Random.Shared.Next(RandomColors.Length)]);
            // A spin may follow before the last eight seconds are over, so the old turn and fade
            // must end first.
            circle.KillTweens();
            circle.Angle = Random.Shared.Next(360);
            // The main ring makes five turns, the others 1000 to 1360 degrees either way.
            circle.TurnBy(isMain ? -1800 : (Random.Shared.Next(2) * 2 - 1) * Random.Shared.Next(1000, 1361), 8).Ease(Ease.OutCubic);
            // The curve itself ends at 0, so the ring is unseen at the end although the fade aims
            // at 1: full after about 1 second, gone after 7.
            circle.FadeTo(1, 7).From(0).Ease(Ease.Through((0, 0), (0.15, 1), (0.7, 0.8), (1, 0)));
        }
    }

    void Wave()
    {
        var wave = this.Add(new Ring { Width = 460, Height = 460, Value = 1, Thickness = 18, Stroke = Palette.Brush("InkGain") });
        wave.ScaleTo(2, 1.5).From(0).Ease(Ease.OutCubic);
        // Half a second's delay and one of fading end together with the growth of 1.5 seconds.
        wave.FadeTo(0, 1).Delay(0.5).OnComplete(wave.Destroy);
    }

    void Cheer(TrioWheelData packet)
    {
        foreach (var delay in (double[])[0, 1]) this.After(delay, () => this.Add(ParticlePresets.Flash(), new(0, 260)).PlayOnce());
        // With a MinValue of 100, a win of 120 gets the two flashes alone, and 121 the rays, sound
        // and popper too.
        if (packet.WinValue <= packet.MinValue * 1.2) return;
        Audio.PlayOneShot(Audio.Clip("win_big"));
        var burst = this.Add(new Rays { Width = 760, Height = 760 });
        burst.FadeTo(1, 3).From(0).Ease(Ease.Through((0, 0), (0.2, 1), (0.7, 1), (1, 0)));
        burst.TurnTo(720, 3).Ease(Ease.OutCubic).OnComplete(burst.Destroy);
        this.Add(ParticlePresets.Popper()).PlayOnce();
    }
}
