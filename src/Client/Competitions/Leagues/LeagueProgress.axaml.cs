/*
 * Draws the player's standing from Values.MyInfo.League and the leagues of the settings.
 * GetLeagueData redraws it on showing and at each tick of the league timer while the view is
 * shown, handing the bar to ShowWay and the safe zone to ShowSafeZone. The ladder is built once in
 * the constructor, and later only its selection changes. Three keys share one bubble, which
 * SetInfoBuble moves and fills.
 */
using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>The player's league, the way to the next one, and what keeps the player in it.</summary>
public sealed partial class LeagueProgress : View
{
    static readonly string[] BubleColors = ["InkPeach", "InkSoft", "InkGold", "InkGain", "InkSky", "InkRose"];

    Tween? _bubble;
    /// <summary>
    /// The share the bar was last sent to; null before the first drawing, so that one always moves
    /// the bar.
    /// </summary>
    double? _share;

    public LeagueProgress()
    {
        InitializeComponent();
        PlayOffButton.Click += (_, _) => PlayOffAsked?.Invoke();
        // The position in this array becomes the number in LeagueProfile/ToolTip/{n}, so the order
        // must follow the translations.
        foreach (var (index, key) in new[] { SafeTip, FloorTip, PrizeTip }.Index()) key.Click += (_, _) => SetInfoBuble(index, key);
        // Takes the first league of each metal, ids 0, 5, 10 and so on, and adds the highest
        // first.
        foreach (var first in LeagueUpdater.LeaguesAll.Where(league => league.Id % LeagueUpdater.TiersPerMetal == 0).Reverse()) AddRung(first);
        this.WhileShown(() => VellEventHandler.OnLeagueTimeLeft += GetLeagueData, () => VellEventHandler.OnLeagueTimeLeft -= GetLeagueData);
    }

    public Action? PlayOffAsked { get; init; }

    static League Mine => Values.MyInfo.League;

    public void GetLeagueData(long timeLeft)
    {
        var all = LeagueUpdater.LeaguesAll;
        // Leagues are looked up by position, which works because position and id agree. The metal
        // is a whole division: id 7 gives metal 1. Past the last league, next is null.
        var (league, next, metal) = (all.ElementAtOrDefault(Mine.Id), all.ElementAtOrDefault(Mine.Id + 1), Mine.Id / LeagueUpdater.TiersPerMetal);
        LeagueName.Text = $"{LeagueUpdater.NameOf(league)} {LeagueUpdater.TierOf(league)}";
        Use.ToLeagueObj(leagueIcon, metal, main: true);
        Use.ToLeagueObj(CurrentLeagueBackImage, metal, panel: true);
        Use.ToLeagueObj(progressCurrentLeagueIcon, Mine.Id);
        Use.ToLeagueObj(progressNextLeagueIcon, Mine.Id + 1);
        Use.ToLeagueObj(LeagueSafenessIcon, all.ElementAtOrDefault(Mine.MaxLeagueId)?.MinId ?? 0);
        progressNextLeagueIcon.IsVisible = next is not null;
        BubleObj.BorderBrush = Palette.Brush(BubleColors.Ratio(metal));
        // Tag holds a boxed number, so Equals is needed to compare values; == would compare
        // references.
        foreach (var rung in Ladder.Children.Cast<ColumnTab>()) rung.SetSelected(Equals(rung.Tag, metal));

        // The prize follows the highest league on record, not the present one: with MaxLeagueId 7
        // and Id 5 it is that of league 8. A player who has dropped is not promised the same prize
        // again.
        var unpaid = all.ElementAtOrDefault(Mine.MaxLeagueId + 1);
        NextPrize.Text = Told(unpaid?.Reward);
        WithPack.IsVisible = unpaid is not null && BenefitItems.PackOf(unpaid) is not null;
        SeasonChips.Content = Told(Mine.SeasonTotalChip);
        ShowWay(league ?? new());
        ShowSafeZone(league ?? new(), timeLeft);
    }

    protected override void OnShown() => GetLeagueData(Mine.TimeLeft);

    /// <summary>Not every server names each sum.</summary>
    static string Told(long? chips) => chips > 0 ? chips.Value.ToShortDollars() : "-";

    void AddRung(LeagueInfo first)
    {
        var (crest, metal) = (new SpriteView(), first.Id / LeagueUpdater.TiersPerMetal);
        Use.ToLeagueObj(crest, metal, main: true);
        var rung = Ladder.Add(new ColumnTab(crest, 120) { Tag = metal, IsHitTestVisible = false, Focusable = false });
        rung.Label.Text = LeagueUpdater.NameOf(first);
        rung.Label.FontSize = 36;
        // Metals not yet reached are faint: with 7 as the highest id, the rungs starting at 0 and
        // 5 are full and the one at 10 is at 0.6. This is settled when the rung is built.
        rung.Opacity = first.Id <= Mine.MaxLeagueId || first.Id <= Mine.Id ? 1 : 0.6;
    }

    /// <summary>
    /// A league without a target counts as the top: the bar is full, the chips stand alone and the
    /// advice changes.
    /// </summary>
    void ShowWay(LeagueInfo league)
    {
        var share = league.Target > 0 ? Use.ToShare(Mine.CurrentChip, league.Target) : 1;
        NextTier.Text = league.Target > 0 ? $"{Mine.CurrentChip.ToDollars()} / {league.Target.ToDollars()}" : Mine.CurrentChip.ToDollars();
        Advice.TranslationName = league.Target > 0 ? "League/Advice" : "League/AtTheTop";
        // Ticks come here with an unchanged share too; without this return each would kill the
        // running tween and start it anew.
        if (_share == share) return;
        _share = share;
        leaguePointFiller.KillTweens();
        leaguePointFiller.To(RangeBase.ValueProperty, share, 1);
    }

    void ShowSafeZone(LeagueInfo league, long timeLeft)
    {
        var isSafe = league.SafeZone > 0 && Mine.CurrentChip > league.SafeZone;
        SliderHandeImg.IsVisible = league is { SafeZone: > 0, Target: > 0 };
        SliderHandeImg.Classes.Set("done", isSafe);
        // The mark is placed by its share of the target, the same measure that fills the bar, so
        // the two can be compared by eye.
        Anchored.SetAnchor(SliderHandeImg, new(Use.ToShare(league.SafeZone, league.Target), 0.5));
        leaguePointFiller.Classes.Set("go", isSafe);
        SafetyLine.Text = league.SafeZone.ToChipKMB();

        var time = timeLeft >= TimeTexts.Day ? Use.ToReadableTime(timeLeft, isShort: true, take: 2) : TimeTexts.Span(timeLeft);
        SafetyLineTimeText.Text = $"{Localization.Text("LeagueProfile/TimeLeftToSafeZone")} {time}";
    }

    void SetInfoBuble(int buttonId, Control key)
    {
        // An earlier bubble's sequence would otherwise go on to shrink and hide the new one.
        _bubble?.Kill();
        // The amount is read from the line that ShowSafeZone has written, so it matches what the
        // player sees.
        ToolTipText.Text = Localization.Text($"LeagueProfile/ToolTip/{buttonId}", ("SafeChipAmount", SafetyLine.Text ?? ""));
        BubleObj.IsVisible = true;
        // The bubble has just become visible with a new text; it is laid out now so that the
        // position set next rests on current bounds.
        UpdateLayout();
        BubleObj.WorldPosition = key.WorldPosition + new Point(0, 30);
        BubleObj.Scale = 0;
        // Grows for 0.3, stays for 3, shrinks for 0.3, and is hidden after 3.6 seconds.
        _bubble = this.Sequence().Append(BubleObj.ScaleTo(1, 0.3).Ease(Ease.OutBack)).Wait(3).Append(BubleObj.ScaleTo(0, 0.3))
            .OnComplete(() => BubleObj.IsVisible = false);
    }
}
