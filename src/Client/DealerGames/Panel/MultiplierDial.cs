/*
 * Turns a gauge, a needle and a counted number together to the factor of the round. SetMultiplier
 * builds one sequence for all of them and starts or ends the sound through UltimateAnnounce. A
 * raised factor waits through a suspense before it moves, while a return to 1 or below moves at
 * once.
 */
namespace Vell.Client;

/// <summary>The factor by which this round is paid: a gauge that fills under a needle, and glitters while it stands above 1.</summary>
public sealed class MultiplierDial : Anchored
{
    /// <summary>
    /// Seconds until a raised factor stands still: 1.5 of suspense and 2 of turning make 3.5.
    /// </summary>
    public const double RaisedAfter = Suspense + TurnSeconds;

    const double TurnSeconds = 2, Suspense = 1.5;

    /// <summary>
    /// Both tables are indexed by the factor, and 0 looks like 1. A factor of 5 fills the gauge to
    /// 0.86; from 6 up it is full, while the needle stays at the last angle.
    /// </summary>
    static readonly double[] Fill = [0.145, 0.145, 0.35, 0.5, 0.66, 0.86];
    static readonly double[] Angles = [200, 200, 150, 100, 50, 0];

    readonly Ring _gauge = new() { Width = 84, Height = 84, Thickness = 11, Stroke = Palette.Brush("Gold"), Track = Palette.Brush("Well"), Value = Fill[1] };
    readonly Border _needle = new()
    {
        Width = 40, Height = 7, CornerRadius = new(4), Background = Palette.Brush("Ink"), Pivot = new(0.1, 0.5), Angle = Angles[1],
    };
    readonly TextBlock _ratio = new() { Classes = { "title", "centred" }, Text = "x1", Foreground = Palette.Brush("InkFaint") };
    readonly ParticleView _sparkles = ParticlePresets.Sparkles(340, 170);
    readonly SoundSource _announcement;

    public MultiplierDial()
    {
        var name = new LocalizedText { TranslationName = "Dealer/Multiplier", Classes = { "title", "centred" }, FontSize = 24, Width = 128, MinFontSize = 16 };
        var words = new StackPanel { Spacing = -8, VerticalAlignment = Avalonia.Layout.VerticalAlignment.Center, Children = { name, _ratio } };
        var row = new StackPanel { Classes = { "row" }, Children = { new Anchored { Width = 84, Height = 84, Children = { _gauge, _needle } }, words } };
        _gauge.Angle = 180;
        this.Add(_sparkles).IsVisible = IsHitTestVisible = false;
        this.Add(new Border { Classes = { "pill", "precious" }, Height = 100, CornerRadius = new(50), Padding = new(8, 0, 24, 0), Child = row });
        _announcement = Audio.NewSource("Sfx", this);
        _announcement.Clip = Audio._audio.AllInSuspense;
    }

    public int Multiplier { get; private set; } = 1;
    public string? PayRatio => _ratio.Text;

    /// <summary>
    /// Multiplier changes at once, even while the dial is still turning, so readers get the new
    /// factor before it is seen.
    /// </summary>
    public void SetMultiplier(int multiplier, bool anim)
    {
        if (multiplier == Multiplier) return;
        // Takes a running turn to its end without its callbacks, so that an outdated one does not
        // switch the sparkles.
        this.CompleteTweens(callbacks: false);
        // The old factor is kept because the count below starts from it after Multiplier has been
        // overwritten.
        var (before, isRaised) = (Multiplier, multiplier > 1);
        Multiplier = multiplier;
        var start = isRaised ? Suspense : 0;
        var turn = this.Sequence()
            .Insert(start, _gauge.To(Ring.ValueProperty, multiplier < Fill.Length ? Fill[Math.Max(0, multiplier)] : 1, TurnSeconds).Ease(Ease.Linear))
            .Join(_needle.TurnTo(Angles[Math.Clamp(multiplier, 0, Angles.Length - 1)], TurnSeconds).Ease(Ease.Linear))
            .Join(_ratio.ColorTo(Palette.Color(isRaised ? "Ink" : "InkFaint"), TurnSeconds).Ease(Ease.Linear))
            .Join(Tween.Count(before, multiplier, TurnSeconds, step => _ratio.Text = $"x{step}").Ease(Ease.Linear))
            .Call(start, () => _sparkles.IsVisible = isRaised);
        // Without animation the same sequence is built and taken straight to its end, so both ways
        // reach the same picture.
        if (!anim) turn.Complete();
        UltimateAnnounce(anim && isRaised);
    }

    /// <summary>
    /// Fades the sound in from silence to half volume over 4 seconds. Turning it off fades it over
    /// 2 seconds and stops the source only then, and does nothing when it is not playing.
    /// </summary>
    public void UltimateAnnounce(bool isOn)
    {
        if (isOn)
        {
            _announcement.Volume = 0;
            _announcement.Play();
            _announcement.FadeTo(0.5, 4);
        }
        else if (_announcement.IsPlaying)
        {
            _announcement.FadeTo(0, 2, _announcement.Stop);
        }
    }
}
