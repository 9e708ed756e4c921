/*
 * Plays the end of a season as one timed scene. Set takes the result, fills the texts, shows the
 * old shield, opens the popup and starts Play. Play brings the parts in, and Swap changes the
 * shield halfway. CloseButton stops whatever still runs, plays the way out and closes at its end;
 * a dismissal takes the same path. The tweens are kept in fields so that leaving can kill them.
 */
namespace Vell.Client;

/// <summary>Tells once how the season has ended: the old league's shield gives way to the new one.</summary>
public sealed partial class LeagueResultScreen : PopupView
{
    /// <summary>
    /// Step and Leaving are tween durations; Bob is how far the shield swings along Y.
    /// </summary>
    const double Step = 0.4, Bob = 50, Leaving = 0.5;

    LeagueResult _result = new();
    Tween? _sequenceAnim, _sequenceTypeIcon;
    /// <summary>
    /// Is not cleared again, so an instance serves for one showing.
    /// </summary>
    bool _isLeaving;

    public LeagueResultScreen()
    {
        InitializeComponent();
        Continue.Click += (_, _) => CloseButton();
    }

    public void Set(LeagueResult result)
    {
        _result = result;
        // The waiting result is taken away here, so that it is told once.
        Values.BonusState.LeagueResult = null;
        // The number of the zone chooses the translations and the glow. A CurrentId without a
        // league leaves null, which hides the bottom part.
        var (zone, league) = ((int)result.Zone, LeagueUpdater.LeaguesAll.ElementAtOrDefault(result.CurrentId));
        Title.Text = Localization.Text($"LeagueResult/Title/{zone}");
        // Index counts from zero: 2 is told as 3.
        Info.Text = Localization.Text("LeagueResult/Info", ("LeagueResultIndex", result.Index + 1),
            ("LeagueResultZone", Localization.Text($"LeagueResult/Zone/{zone}")));
        LeagueName.Text = LeagueUpdater.NameOf(league);
        LeagueTier.Text = LeagueUpdater.TierOf(league);
        Bottom.IsVisible = league is not null;
        GiftLimit.Content = $"{league?.GiftLimit}";
        SpecialBonus.Content = $"$ {league?.GiftBonus.ToGrouped()}";
        Use.ToLeagueObj(LeagueObj, result.OldId);

        var glow = Colors.LeagueResultColors.Ratio(zone);
        // The outer stop keeps the glow's own red, green and blue at zero opacity, so the edge
        // fades without changing hue.
        ColorParticle.Fill = new RadialGradientBrush { GradientStops = { new(glow, 0), new(new Color(0, glow.R, glow.G, glow.B), 1) } };
        (TypeIcon.Of, var ink) = result.Zone switch
        {
            LeagueTargetType.LeagueUp => ("caret-up-bold", "InkGain"),
            LeagueTargetType.LeagueDown => ("caret-down-bold", "InkLoss"),
            _ => ("shield-check", "InkGold"),
        };
        TypeIcon.SetValue(ForegroundProperty, Palette.Brush(ink));
        Open();
        Play();
    }

    public void CloseButton()
    {
        // The button and a dismissal can both arrive; a second call would start the way out again.
        if (_isLeaving) return;
        _isLeaving = true;
        Audio.PlayOneShot(Audio._audio.LuckyRewardSwoosh);
        // Without this, later steps of the entrance, such as Swap, would break into the way out.
        // The bobbing is a tween of its own, so the shield is stopped separately.
        _sequenceAnim?.Kill();
        _sequenceTypeIcon?.Kill();
        LeagueObj.KillTweens();

        var leaving = this.Sequence();
        foreach (var part in new Control[] { Bottom, TypeIcon, Info }) leaving.Insert(0, part.FadeTo(0, Leaving));
        foreach (var part in new Control[] { Continue, ColorParticle, Shine, Title, NameTier }) leaving.Insert(0, part.ScaleTo(0, Leaving));
        // The shield centres and swells from 0 to 0.5, then shrinks as the night fades from 0.6 to
        // 1.1; the popup closes after that.
        leaving.Insert(0, LeagueObj.MoveTo(0, 0, Leaving)).Join(LeagueObj.ScaleTo(1.2, Leaving))
            .Insert(0.6, LeagueObj.ScaleTo(0, Leaving)).Join(Night.FadeTo(0, Leaving))
            .OnComplete(Close);
    }

    protected override void OnDismissed() => CloseButton();

    void Play()
    {
        Audio.PlayOneShot(_result.Zone == LeagueTargetType.LeagueDown ? Audio.Clip("lose") : Audio._audio.LeagueUp);
        // The first number of each step is its time on the common clock. The old shield shrinks
        // from 2.4 to 2.8, so Swap changes the picture while it has no size, and the new one grows
        // from there. Swap also ends the bobbing, which is started again at 4. Moving one of these
        // times means moving the others.
        _sequenceAnim = this.Sequence()
            .Insert(0, Night.FadeTo(1, Step))
            .Insert(0.4, Title.ScaleTo(1, Step).Ease(Ease.OutBack))
            .Insert(0.8, Info.ScaleTo(1, Step))
            .Insert(1.2, Shine.ScaleTo(1, Step)).Join(LeagueObj.FadeTo(1, Step)).Call(1.2, StartBobbing)
            .Insert(2.4, LeagueObj.ScaleTo(0, Step))
            .Call(2.8, Swap)
            .Insert(2.8, LeagueObj.ScaleTo(1, 0.6).Ease(Ease.OutBack)).Join(ColorParticle.ScaleTo(1, 1))
            .Call(3.2, () => _sequenceTypeIcon = LoopZoneSymbol())
            .Insert(3.2, Continue.ScaleTo(1, Step).Ease(Ease.OutBack)).Join(NameTier.ScaleTo(1, Step)).Join(Bottom.FadeTo(1, Step))
            .Call(4, StartBobbing);
    }

    /// <summary>
    /// Runs to and fro without end, until KillTweens is called on the shield.
    /// </summary>
    void StartBobbing() => LeagueObj.MoveYTo(Bob, Step).Ease(Ease.InOutQuad).Forever(Loop.Yoyo);

    void Swap()
    {
        // The bobbing may stop anywhere between 0 and Bob, so the position is reset before the new
        // shield grows.
        LeagueObj.KillTweens();
        LeagueObj.Position = default;
        Use.ToLeagueObj(LeagueObj, _result.CurrentId);
        Audio.PlayOneShot(Audio._audio.VipSpecialIcon);
        Stage.Add(ParticlePresets.Flash(), new(0, 80)).PlayOnce();
        if (_result.Zone == LeagueTargetType.LeagueUp) Stage.Add(ParticlePresets.Confetti()).PlayOnce();
    }

    /// <summary>
    /// Gives back an endless sequence, kept by the caller so that leaving can kill it, or null for
    /// a zone without a symbol.
    /// </summary>
    Tween? LoopZoneSymbol()
    {
        if (_result.Zone is LeagueTargetType.LeagueUp or LeagueTargetType.LeagueDown)
        {
            var (from, to) = _result.Zone == LeagueTargetType.LeagueUp ? (0, 200) : (160, -40);
            TypeIcon.Y = from;
            // Fades out from 1 to 1.5, just as the movement ends, so the jump back to the start is
            // not seen.
            return this.Sequence().Append(TypeIcon.FadeTo(1, 0.5)).Join(TypeIcon.MoveYTo(to, 1.5)).Insert(1, TypeIcon.FadeTo(0, 0.5)).Forever();
        }
        if (_result.Zone != LeagueTargetType.LeagueNormal) return null;

        TypeIcon.Y = 70;
        TypeIcon.Scale = TypeIcon.Opacity = 0.5;
        return this.Sequence().Append(TypeIcon.FadeTo(1, 0.5)).Join(TypeIcon.ScaleTo(1, 1.5))
            .Append(TypeIcon.ScaleTo(0.5, 1.5)).Join(TypeIcon.FadeTo(0.5, 1)).Forever(Loop.Yoyo);
    }
}
