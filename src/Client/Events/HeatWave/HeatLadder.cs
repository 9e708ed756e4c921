/*
 * Draws the levels of a run as a column of steps in three bands and lights those reached. The
 * constructor lays a dark well under each coloured step and a number over it, so hiding or fading
 * a step uncovers the well. Show is given the level and redraws all steps and lamps, so calls need
 * no order; on the first level of a band it also has PushZoneEffect announce the band.
 */
namespace Vell.Client;

/// <summary>The fifteen levels of a run, from the bottom up, with a lamp beside each band.</summary>
public sealed class HeatLadder : Anchored
{
    const double Pitch = 54;
    static readonly string[] BandColours = ["ActionWin", "ActionRaise", "ActionAllIn"], BandPictures = ["🌴", "🌞", "🌋"];

    static readonly SoundClip[] ZoneSfxFemale = [Audio.Clip("zone_safe"), Audio.Clip("zone_challenge"), Audio.Clip("zone_heat")];

    readonly List<Border> _steps = [];
    readonly List<Control> _lamps = [];

    public HeatLadder()
    {
        var ground = this.Add(new Anchored { Width = 420, Height = 920, [Scaled.AsBitmapProperty] = true });
        ground.Add(new Pane { Width = 380, Height = 880 });
        // Added before the wells and steps, so that the red lies behind them and the numbers stay
        // readable.
        ground.Add(Alarm);
        for (var level = 0; level < EventRules.HeatLevels; level++)
        {
            // Level 0 is lowest: with fifteen levels it stands 7 * 54 = 378 below the middle, and
            // the last as far above.
            var place = new Point(-96, (level - EventRules.HeatLevels / 2) * Pitch);
            ground.Add(Step("Well"), place);
            // There are three colours, so HeatLevels may not exceed three times HeatBand, or the
            // index runs out of range.
            _steps.Add(this.Add(Step(BandColours[level / EventRules.HeatBand]), place));
            this.Add(new TextBlock { Classes = { "title" }, FontSize = 26, Text = $"{level + 1}" }, place);
        }
        foreach (var (band, picture) in BandPictures.Index())
        {
            var lamp = new StackPanel { Width = 170, [Scaled.AsBitmapProperty] = true, Children = { new Picture { Of = picture, Width = 130, Height = 130 } } };
            lamp.Add(new LocalizedText { Classes = { "title", "centred" }, MinFontSize = 20, TranslationName = $"HeatWave/Zone/{band}" });
            _lamps.Add(this.Add(lamp, new Point(82, (band - 1) * EventRules.HeatBand * Pitch)));
        }
    }

    /// <summary>Makes the ladder red while it is seen.</summary>
    public Pane Alarm { get; } = new() { Width = 380, Height = 880, Background = Palette.Brush("DangerDeep"), Opacity = 0, IsVisible = false };

    /// <param name="level">Below 0 while no run is on.</param>
    /// <param name="isOffered">Its balls wait to be picked: its step blinks, and a new band is announced.</param>
    public void Show(int level, bool isOffered)
    {
        foreach (var (index, step) in _steps.Index())
        {
            // Ends the blinking of the step offered before and restores its opacity, which may
            // have stopped halfway.
            step.KillTweens();
            step.Opacity = 1;
            step.IsVisible = index <= level;
        }
        // A lamp lights when its band's first level is reached: with bands of five, level 7 lights
        // two lamps and leaves the third at 0.3.
        foreach (var (band, lamp) in _lamps.Index()) lamp.Opacity = band * EventRules.HeatBand <= level ? 1 : 0.3;
        if (!isOffered) return;
        _steps.ElementAtOrDefault(level)?.FadeTo(0, 0.25).Forever(Loop.Yoyo);
        if (level % EventRules.HeatBand == 0) PushZoneEffect(level / EventRules.HeatBand);
    }

    static Border Step(string colour) => new() { Width = 140, Height = 44, CornerRadius = new(12), Background = Palette.Brush(colour) };

    void PushZoneEffect(int band)
    {
        // Returns for a band without a lamp before ZoneSfxFemale is indexed with it.
        if (_lamps.ElementAtOrDefault(band) is not { } lamp) return;
        Audio.PlayOneShot(ZoneSfxFemale[band]);
        this.PunchAngle(2, 1, vibrato: 2);
        lamp.PunchScale(0.9, 1, vibrato: 2);
        lamp.ShakeAngle(20, 1, vibrato: 4);
    }
}
