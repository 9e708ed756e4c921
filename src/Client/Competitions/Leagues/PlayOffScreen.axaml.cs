/*
 * Shows the play-off's prizes and standings. The constructor turns the bands of the settings into
 * a prize for each place and a list of prizes. OnShown asks for the leaders; Show spreads the
 * answer over the top three, the player's own figures and the list, then starts a timer that
 * reloads it. OnHidden stops that timer, so the asking lasts only while the screen is shown.
 */
using Avalonia.Controls.Primitives;
using static Vell.Rules.Leaders;

namespace Vell.Client;

/// <summary>The week's play-off: who leads it, what each place wins, and on request all the standings.</summary>
public sealed partial class PlayOffScreen : View
{
    /// <summary>
    /// The grace is added to the time left, so that the next request comes after the period has run
    /// out.
    /// </summary>
    const int Slots = 101, RefreshGrace = 2;
    const string RefresherName = "PlayOffScreenRefresher";

    /// <summary>
    /// Index 0 is place 1. Bands are laid end to end, so they must be in order and without gaps:
    /// [0, 0, 900] and [1, 2, 500] give 900, 500, 500 and then zeros up to 101 entries.
    /// </summary>
    readonly long[] _playOffReward = PrizesByPlace(Bands);

    public PlayOffScreen()
    {
        InitializeComponent();
        ToggleList.Click += (_, _) => ShowList(!PlayOffVAV.IsVisible);
        TotalReward.Content = $"$ {_playOffReward.Sum().ToGrouped()}";
        // A band holds its first place, last place and prize, with places counted from zero: [3,
        // 9, 500] is shown as 4-10. Shorter bands are passed over.
        foreach (var band in Bands.Where(band => band.Length >= 3)) AddPrize(first: band[0] + 1, last: band[1] + 1, chips: band[2]);
        ShowList(false);
    }

    static List<long[]> Bands => Values.SettingsOrDefaults.League.PlayOffReward;

    /// <summary>From the first place on; what the bands have beyond the last slot is left out.</summary>
    public static long[] PrizesByPlace(List<long[]> bands) =>
    [
        .. bands.Where(band => band.Length >= 3).SelectMany(band => Enumerable.Repeat(band[2], (int)Math.Clamp(band[1] - band[0] + 1, 0, Slots)))
            .Concat(new long[Slots]).Take(Slots),
    ];

    protected override void OnShown()
    {
        Loading.Load(Leaderboards.Ask<List<LeaderPlayer>>(new() { Type = LeadersType.PlayOff }), Show);
        Top3.Blade.TurnBy(30, 6).Ease(Ease.OutSine);
    }

    protected override void OnHidden()
    {
        Timer.StopAndRemove(RefresherName);
        Top3.Blade.KillTweens();
    }

    static string RewardLabel(string places) => $"{places}. {Localization.Text("Ach/Reward")}";

    /// <summary>
    /// The last place of the band decides whether there is a medal. Otherwise the number of the
    /// chip picture falls with the prizes already added: the fourth gets 7 - 3 = 4, and it stops at
    /// 0.
    /// </summary>
    void AddPrize(long first, long last, long chips) => Prizes.Add(new HeaderedContentControl
    {
        Classes = { "prize" },
        FontSize = 24,
        Header = RewardLabel(first == last ? $"{first}" : $"{first}-{last}"),
        Tag = chips.ToChipKMB(),
        Content = LeaderItem.MedalOf((int)last) is { } medal
            ? new Picture { Of = medal }
            : new SpriteView { Sprite = $"Product_Chip_{Math.Max(0, 7 - Prizes.Children.Count)}" },
    });

    void ShowList(bool isShown)
    {
        PlayOffVAV.IsVisible = isShown;
        Left.IsVisible = !isShown;
        ToggleList.Content = Localization.Text(isShown ? "General/HideList" : "General/ShowList");
    }

    internal void Show(LeadersData<List<LeaderPlayer>> res)
    {
        var lines = LeaderLine.Of(res.Data, res.CurrentUser, LeadersType.PlayOff);
        // A player without points has no place to show, and both own figures become a dash.
        var own = lines.Find(line => line is { IsOwn: true, Amount: > 0 });
        Top3.Show(lines);
        OwnPlace.Content = own is null ? "-" : own.IsAdded ? "100+" : $"{own.Rank}";
        OwnChips.Content = own?.Amount?.ToShortDollars() ?? "-";
        PlayoffTimeLeft.Text = Use.ToReadableTime(res.TimeLeftPlayOff, isShort: true, take: 3);
        // The first three already stand in Top3 and are left out. An added line is kept even
        // there, as when few players have points.
        PlayOffVAV.SetContent([.. lines.Where((line, place) => place >= 3 || line.IsAdded).Select(WithPrize)], ownRowRides: true, keepPlace: true);
        // The answer can arrive after the screen was hidden; a timer started then would have
        // missed OnHidden.
        if (this.IsShown) Refresher.Start(RefresherName, res.TimeLeft + RefreshGrace, Loading.Reload);
    }

    LeaderLine WithPrize(LeaderLine line)
    {
        // Rank 1 reads index 0; a rank outside the table gives a prize of 0.
        var prize = _playOffReward.ElementAtOrDefault(line.Rank - 1);
        return line with { Badge = null, Note = $"{Localization.Text("Ach/Reward")} <{Palette.Hex("InkGain")}>{prize.ToChipKMB()}" };
    }
}
