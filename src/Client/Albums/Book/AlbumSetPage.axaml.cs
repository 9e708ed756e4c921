/*
 * Shows one set at a time as an open book and moves between sets by key, bookmark or mouse wheel.
 * Ten card views are built once and refilled for the set in Selected. OpenSet goes straight to a
 * set, while TurnTo animates: it selects at once, then swaps the cards through Enter in the middle
 * of the turn. ShowSet can also be called by the AlbumScreen to refresh the page in place. New
 * cards that have been shown gather in _clearNews until ReportSeen has told the server.
 */
using Avalonia.Input;

namespace Vell.Client;

/// <summary>The open book: the ten cards of one set, what the set pays, and a bookmark for each of the others.</summary>
public sealed partial class AlbumSetPage : View
{
    const double CardWidth = 198, LegendScale = 1.13, TurnSeconds = 0.4, Slide = 120;

    /// <summary>
    /// Five places on the left of the fold, then five on the right. The order matters, as the nth
    /// card of a set goes to the nth place.
    /// </summary>
    static readonly Point[] CardPosList =
    [
        new(-578, 156), new(-360, 156), new(-142, 156), new(-578, -141), new(-360, -141),
        new(142, 156), new(360, 156), new(578, 156), new(142, -141), new(360, -141),
    ];

    readonly AlbumScreen _album;
    readonly List<(Button Key, AlbumCollectionItem Card)> _collectionItems = [];
    readonly HashSet<int> _clearNews = [];
    Sequence? _turn, _isNewSeq;

    public AlbumSetPage(AlbumScreen album)
    {
        InitializeComponent();
        _album = album;
        Scaled.KeepAsBitmap(CardPanel);
        foreach (var place in CardPosList) AddCard(place);
        for (var set = 0; set < Sets.Count; set++) AddMark(set);
        PreviousKey.Click += (_, _) => NextPrev(isNext: false);
        NextKey.Click += (_, _) => NextPrev(isNext: true);
        CollectKey.Click += (_, _) => album.OpenCollectionCollect(Selected);
    }

    public int Selected { get; private set; }

    static List<AlbumSet> Sets => Values.Album?.Sets ?? [];

    public void OpenSet(int set)
    {
        _turn?.Complete();
        Select(set);
        Enter();
    }

    public void NextPrev(bool isNext) => TurnTo(Selected + (isNext ? 1 : -1));

    /// <summary>Tells the server which new cards have been seen. Those that it has not heard of go with the next report.</summary>
    public void ReportSeen()
    {
        // Sends a snapshot. Only these indexes are removed on success, so cards seen while the
        // request is under way stay for the next report, and a failure keeps them all.
        List<int> seen = [.. _clearNews];
        if (seen.Count > 0) Api.Bonus.ClearNewAlbumItem(seen, () => _clearNews.ExceptWith(seen));
    }

    void ShowReward(AlbumUser mine)
    {
        // Three cases: a collected set shows the trophy and a text, a completed one the collect
        // key instead of the pill, and any other the reward still to be won.
        var state = mine.StateOf(Selected);
        RewardText.Text = state == AlbumState.Collected
            ? Localization.Text("General/Completed")
            : AlbumRules.SetReward(Sets[Selected].Reward, Values.MyInfo.Benefit()).ToDollars();
        Gift.Of = state == AlbumState.Collected ? "🏆" : "🎁";
        CollectKey.IsVisible = state == AlbumState.Completed;
        RewardPill.IsVisible = !CollectKey.IsVisible;
    }

    protected override void OnPointerWheelChanged(PointerWheelEventArgs e)
    {
        // Ignored while a page is turning, since one flick sends many wheel events and would run
        // through several sets.
        if (_turn is not { IsActive: true }) NextPrev(isNext: e.Delta.X + e.Delta.Y < 0);
    }

    void AddCard(Point place)
    {
        var card = new AlbumCollectionItem(CardWidth);
        var key = CardPanel.Add(new Button { Classes = { "bare" }, Content = card }, place);
        // Looks up the view's card at the click, because the same view holds another card after a
        // turn.
        key.Click += (_, _) => new AlbumCardInfo().Show(card.Card.Index);
        _collectionItems.Add((key, card));
    }

    void AddMark(int set)
    {
        var look = SetLook.Of(set);
        var mark = Marks.Add(new RadioButton
        {
            Classes = { "mark", "silent" },
            Background = new SolidColorBrush(look.Light),
            Content = new Picture { Of = look.Emblem },
            [ToolTip.TipProperty] = CardFacts.SetName(Sets[set]),
        });
        mark.Click += (_, _) => TurnTo(set);
    }

    void Enter()
    {
        ShowSet();
        AnalyticsEvents.EventSend($"a_c{Selected + 1}_enter");
    }

    void Select(int set)
    {
        Selected = set;
        ((RadioButton)Marks.Children[set]).IsChecked = true;
        PreviousKey.IsEnabled = set > 0;
        NextKey.IsEnabled = set < Sets.Count - 1;
        // Opening a set resets its count of duplicates, which the list shows as a badge.
        AlbumUser.GainItems[Math.Min(set, AlbumRules.Sets - 1)] = 0;
    }

    void TurnTo(int set)
    {
        // Stops the wheel at the first and last set, and a click on the bookmark of the set
        // already open.
        if (set == Selected || set < 0 || set >= Sets.Count) return;
        // Finishes an earlier turn before Selected changes, because its middle step calls Enter,
        // which reads Selected.
        _turn?.Complete();
        var (isNext, half) = (set > Selected, TurnSeconds / 2);
        var away = isNext ? -Slide : Slide;
        Select(set);
        Audio.PlayOneShot(Audio.Clip(isNext ? "page_turn" : "page_back"));
        _turn = this.Sequence()
            .Append(CardPanel.FadeTo(0, half)).Join(CardPanel.MoveXTo(away, half).Ease(Ease.InQuad))
            .Call(() =>
            {
                // The cards are faded out here, so the jump is not seen. Going forward they leave
                // to -120, reappear at 120 and slide back to 0.
                CardPanel.X = -away;
                Enter();
            })
            .Append(CardPanel.FadeTo(1, half)).Join(CardPanel.MoveXTo(0, half))
            .Insert(0, Tween.Value(isNext ? 0 : 1, isNext ? 1 : 0, TurnSeconds, Leaf.TurnTo).Ease(Ease.InOutSine));
    }

    /// <summary>Shows the selected set as the player now has it.</summary>
    public void ShowSet()
    {
        if (Values.AlbumUser is not { } mine) return;
        var set = Sets[Selected];
        var owned = mine.Owned(set.Items);
        _album.Header = Localization.Text("Album/Collection/Title");
        SetName.Text = CardFacts.SetName(set);
        Motto.Text = Localization.Text($"Album/Sets/Description/{Selected}", Markup.Literal(set.Description));
        TotalText.Text = $"{owned} / {AlbumRules.SetSize}";
        Filler.KillTweens();
        Filler.To(Ring.ValueProperty, Use.ToShare(owned, AlbumRules.SetSize), 0.3);
        ShowReward(mine);
        SetCollectionItems(set, mine);
    }

    void SetCollectionItems(AlbumSet set, AlbumUser mine)
    {
        // Brings bumps still running to their end, so that no card is left enlarged when the views
        // are refilled.
        _isNewSeq?.Complete();
        _isNewSeq = this.Sequence();
        // Counted from the start of this sequence, with 0.2 seconds between cards: three new ones
        // bump at 0.4, 0.6 and 0.8.
        var bumpAt = TurnSeconds;
        foreach (var ((key, view), card) in _collectionItems.Zip(set.Items))
        {
            // Remove both tests and clears the mark, so a card is shown as new once. Its index
            // then waits in _clearNews for the report.
            var (count, isNew) = (mine.CountOf(card.Index), mine.News.Remove(card.Index));
            view.Show(CardFacts.Of(card), count, isNew);
            key.IsEnabled = count > 0;
            key.Scale = card.Type == AlbumItemType.Legend ? LegendScale : 1;
            // Legends are drawn larger and new cards grow for a moment, so both lie above their
            // neighbours.
            key.ZIndex = isNew || card.Type == AlbumItemType.Legend ? 1 : 0;
            if (!isNew) continue;
            _clearNews.Add(card.Index);
            _isNewSeq.Insert(bumpAt, view.ScaleTo(1.2, 0.15)).Insert(bumpAt + 0.15, view.ScaleTo(1, 0.6).Ease(Ease.OutBack));
            bumpAt += 0.2;
        }
    }
}
