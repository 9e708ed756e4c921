/*
 * Shows the viewer's league and plays its progress as a queue of steps. Earn books the profit at
 * once through LeagueLadder.Climb, then queues a Fill and, after a promotion, a Promote. Each step
 * calls Next when it completes, which starts the following one or lets Rest show the booked state.
 * Steps are taken only while the badge is shown and are dropped when it goes, so the display can
 * skip a win that the data keeps.
 */
namespace Vell.Client;

/// <summary>The viewer's league beside his plate. A won hand is booked at once; the badge then shows the wins one after another.</summary>
public sealed class LeagueBadge : Button
{
    readonly SpriteView _icon = new();
    readonly Ring _progress = new();
    readonly CircleSlider _safeZone = new() { Classes = { "safeZone" } };
    readonly Plaque _dial;
    readonly Anchored _effects = new();
    readonly Queue<Action> _steps = new();
    Tween? _step;

    public LeagueBadge()
    {
        Width = 64;
        Height = 64;
        IsVisible = Focusable = false;
        Classes.Add("bare");
        Click += (_, _) => Viewers.BigLeague.Show();
        _dial = new Plaque { Classes = { "leagueDial" }, Child = new Panel { Children = { _progress, _safeZone } } };
        Content = new Panel { Children = { _dial, _icon, _effects } };
        this.WhileShown(() =>
        {
            // Repairs what a killed step left half done and picks up wins booked while the badge
            // was hidden.
            Rest();
            VellEventHandler.OnLeagueImageChange += Announce;
        }, () =>
        {
            VellEventHandler.OnLeagueImageChange -= Announce;
            _steps.Clear();
            _step?.Kill();
            _effects.DestroyChildren();
        });
    }

    protected override Type StyleKeyOverride => typeof(Button);

    static League Mine => Values.MyInfo.League;
    static List<LeagueInfo> Leagues => Values.GameSettings?.League.Leagues ?? [];

    public void Earn(long profit)
    {
        // Must be read before Climb changes Id and CurrentChip. With 80 chips, a profit of 50 and
        // a target of 100, reached is 130 for the old league's ring, while Climb leaves 30 towards
        // the next.
        var (league, reached) = (Leagues.ElementAtOrDefault(Mine.Id), Mine.CurrentChip + profit);
        Mine.SeasonTotalChip += profit;
        var isPromoted = Mine.Climb(profit, Leagues);
        if (isPromoted) VellEventHandler.SetLeague();
        if (league is not null) Enqueue(() => Fill(league, reached));
        if (!isPromoted) return;
        Announce();
        VellEventHandler.OnBenefitChange?.Invoke();
    }

    /// <summary>
    /// A league that is missing or has no positive target counts as full; Climb stops at such a
    /// league too.
    /// </summary>
    static double Share(long chips, LeagueInfo? league) => league is { Target: > 0 } ? Use.ToShare(chips, league.Target) : 1;

    static ParticleView Glitter()
    {
        var glitter = ParticlePresets.Sparkles(84, 84);
        glitter.Size = (16, 34);
        glitter.Duration = 2.5;
        return glitter;
    }

    void Announce()
    {
        // Copied now, because a further promotion may change Mine.Id before the step runs.
        var leagueId = Mine.Id;
        Enqueue(() => Promote(leagueId));
    }

    void Rest()
    {
        Use.ToLeagueObj(_icon, Mine.Id);
        (_icon.Scale, _dial.Scale, _progress.Value) = (1, 0, Share(Mine.CurrentChip, Leagues.ElementAtOrDefault(Mine.Id)));
    }

    void Enqueue(Action step)
    {
        if (!this.IsShown) return;
        _steps.Enqueue(step);
        // A running step reaches the new one through its own OnComplete, so only an idle badge
        // needs a start here.
        if (_step is not { IsActive: true }) Next();
    }

    void Next()
    {
        if (_steps.TryDequeue(out var step)) step();
        else Rest();
    }

    void Fill(LeagueInfo league, long chips)
    {
        (_safeZone.IsVisible, _safeZone.Value) = (league.SafeZone > 0, Share(league.SafeZone, league));
        _effects.Add(Glitter()).PlayOnce();
        var filling = _progress.To(Ring.ValueProperty, Share(chips, league), 3)
            .OnUpdate(() => _progress.Classes.Set("safe", league.SafeZone > 0 && _progress.Value > Share(league.SafeZone, league)));
        var step = this.Sequence()
            .Append(filling).Join(_icon.ScaleTo(0.6, 1)).Join(_dial.ScaleTo(1, 1))
            .Append(_dial.ScaleTo(0, 1)).Join(_icon.ScaleTo(1, 1));
        // The icon goes back to the league passed in, not to Mine.Id, since a Promote for the
        // newer one may still be waiting.
        if (Use.BoostTimeLeft(BoostType.League) > 0)
            step.Call(() => Use.ToSideProductIcon(_icon, 9)).Append(_icon.ScaleTo(1.5, 1).Loops(2, Loop.Yoyo)).Call(() => Use.ToLeagueObj(_icon, league.Id));
        _step = step.OnComplete(Next);
    }

    void Promote(int leagueId)
    {
        Use.ToLeagueObj(_icon, leagueId);
        _progress.Value = 0;
        Audio.PlayOneShot(Audio._audio.LeagueUp);
        _effects.Add(ParticlePresets.Flash()).PlayOnce();
        _step = _icon.ScaleTo(1.5, 3).Loops(2, Loop.Yoyo).OnComplete(Next);
    }
}
