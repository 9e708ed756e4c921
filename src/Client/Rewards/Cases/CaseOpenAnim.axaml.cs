/*
 * Plays the opening of cases that are already paid for and booked. TriggerAnim resets the stage,
 * then lays shaking, burst, rising labels, exact total and keys on one timeline, kept in _show.
 * Prepare may be called earlier to have the pictures ready. CutAnimShort jumps to the total, and
 * Clear brings everything back to the start. Labels run on sequences of their own, apart from
 * _show.
 */
namespace Vell.Client;

/// <summary>A case shakes in the light, bursts open, and its chips rise out of it as labels that add up to the total.</summary>
public sealed partial class CaseOpenAnim : UserControl
{
    const double BurstAt = 2.5, LabelPace = 0.1, FramePace = 0.04;

    static readonly Point Rest = new(0, 130);

    Sequence? _show;

    public CaseOpenAnim() => InitializeComponent();

    /// <summary>The parts grow evenly; cutting them to whole chips leaves their sum a little off.</summary>
    public static long[] MakeChipsList(int parts, long chips) =>
        [.. Enumerable.Range(1, parts).Select(part => (long)((float)part / (parts * (parts + 1) / 2) * chips))];

    /// <summary>Has the frames of a grade painted while the server is asked.</summary>
    public void Prepare(int grade)
    {
        for (var frame = 0; frame <= CaseArt.LastFrame; frame++)
            Painting.Prepare(new CaseArt { Grade = grade, Frame = frame, Width = Case.Width, Height = Case.Height, MayLag = true });
    }

    /// <param name="shakes">False opens the case at once.</param>
    public void TriggerAnim(RedeemRewardResult result, PlayerRequestType video, bool shakes)
    {
        // Ends a show that may still run, whose later steps would otherwise mix with this one.
        Clear();
        Case.Grade = result.Case;
        GoldText.Text = $"<sprite name=gold> {result.Gold}";
        WatchButton.Offer(video);
        IsVisible = true;
        if (!shakes) Audio.PlayOneShot(Audio.Clip("pop_up"));
        else if (result.Case == RewardRules.Grades - 1) Audio.PlayOneShot(Audio.Clip("legendary"));
        else Audio.Sfx.PlayOneShot(Audio.Clip("suspense"), 0.5);

        var burstAt = shakes ? BurstAt : 0.3;
        // With shaking the case bursts at 2.5 seconds and the labels start at 4. Without, it
        // bursts at 0.3 and they start at 1.
        var labelsAt = burstAt + (shakes ? 1.5 : 0.7);
        _show = this.Sequence().Insert(0, Case.ScaleTo(1, 0.3).Ease(Ease.OutBack));
        if (shakes) Shake(_show);
        Burst(_show, burstAt, result.Case);

        // At least one label rises, even for a count of 0, and never more than MostAtOnce.
        var labels = MakeChipsList(Math.Clamp(result.Count, 1, RewardRules.MostAtOnce), result.Chip);
        foreach (var (i, chips) in labels.Index()) _show.Call(labelsAt + i * LabelPace, () => Rise(chips, i, labels.Length));
        // Comes one step after the last label and replaces the rounded sum with the true total.
        _show.Call(labelsAt + labels.Length * LabelPace, () => ShowTotal(result.Chip))
            .Call(labelsAt, () => TotalBonus.IsVisible = true)
            .Call(labelsAt + 1, () =>
            {
                GoldText.IsVisible = result.Gold > 0;
                // Clear has disabled the keys, and they come back only here, a second after the
                // first label.
                Keys.IsEnabled = true;
                Keys.FadeIn(0.3);
            });
    }

    /// <summary>Ends the labels that are still to come.</summary>
    public void CutAnimShort(long total)
    {
        // Labels already rising go on, but they added their chips when they appeared, so they
        // can't change the total set next.
        _show?.Kill();
        ShowTotal(total);
    }

    public void Clear()
    {
        _show?.Kill();
        Labels.DestroyChildren();
        IsVisible = TotalBonus.IsVisible = GoldText.IsVisible = false;
        Keys.Opacity = Sunrise.Scale = Case.Angle = 0;
        Keys.IsEnabled = false;
        Case.Scale = 0.6;
        Case.Position = Rest;
        Case.Frame = 0;
        totalBonusChipText.Amount = 0;
    }

    void ShowTotal(long total)
    {
        totalBonusChipText.Amount = total;
        Use.BumpAnim(totalBonusChipText, 1.2, 1, 0.5);
    }

    void Shake(Sequence show) => show
        .Insert(0.2, Sunrise.ScaleTo(0.8, 1))
        .Insert(0.3, Case.ShakeAngle(14, 2)).Join(Case.ShakePosition(50, 30, 2));

    void Burst(Sequence show, double at, int grade)
    {
        show.Insert(at, Sunrise.ScaleTo(1, 0.5).Ease(Ease.OutBounce))
            .Insert(at, Tween.Value(1.4, 1, 0.5, scale => Case.Scale = scale))
            .Call(at, () =>
            {
                Audio.PlayOneShot(Audio._audio.LuckyRewardOpen);
                Labels.Add(ParticlePresets.Flash()).PlayOnce();
                Labels.Add(ParticlePresets.Fountain("redChip")).PlayOnce();
                if (grade == RewardRules.Grades - 1) Labels.Add(ParticlePresets.Popper()).PlayOnce();
            });
        // Five frames, 0.04 seconds apart, so the case is wide open 0.2 seconds after the burst.
        foreach (var frame in Enumerable.Range(1, CaseArt.LastFrame)) show.Call(at + frame * FramePace, () => Case.Frame = frame);
    }

    void Rise(long chips, int place, int count)
    {
        Audio.PlayOneShot(Audio.Clip(count > 1 ? "chip_single" : "chip_stack"));
        totalBonusChipText.Amount += chips;

        var text = new TextBlock { Classes = { "number", "centred" }, FontSize = 40, Text = "+" + chips.ToShortDollars() };
        var label = Labels.Add(new Border { Classes = { "pill" }, Height = 64, CornerRadius = new(32), Opacity = 0, Child = text });
        // Spreads labels over five lanes. Places 0 to 4 give -340, 0, 340, -170 and 170, so
        // neighbours in time start for lanes at least 340 apart. A single label stays in the
        // middle.
        var side = count == 1 ? 0 : (place * 2 % 5 - 2) * 170;
        label.Sequence()
            .Append(label.MoveTo(side + Random.Shared.Next(-30, 30), Random.Shared.Next(120, 260), 0.8)).Join(label.FadeTo(1, 0.3))
            .Insert(0.51, label.FadeTo(0, 0.3))
            .OnComplete(label.Destroy);
    }
}
