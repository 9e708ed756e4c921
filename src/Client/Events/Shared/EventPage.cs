using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The base of the events' screens: theme, music, the player's points, the time left, the rules and the way to more points.</summary>
public abstract class EventPage : PageView
{
    readonly AmountText _points = new() { Prefix = "" };
    readonly RichText _timeLeft = new() { Classes = { "number", "centred" }, FontSize = 26 };
    readonly VipLeagueMultiplier _vlMultiplier = new() { type = MultiplierType.Event, VerticalAlignment = VerticalAlignment.Center };
    PokerEventScheduleResponse _schedule = new();

    /// <param name="music">Of the screen below, if that goes on playing.</param>
    protected EventPage(PokerEventType type, SoundSource? music = null)
    {
        EventTheme = EventTheme.Of(type);
        Artwork.Prepare(EventPrizes.Pictures.Append(EventTheme.Point).Append(EventTheme.Item));
        Backdrop = new EventBackdrop(EventTheme);
        Music = music ?? ScreenMusic.Source(this, EventTheme.Music);
        if (music is null) ScreenMusic.Play(this, Music);

        PointsKey = new() { Picture = EventTheme.Point, Content = _points, [ToolTip.TipProperty] = EventTheme.Hint };
        PointsKey.Click += (_, _) => OpenOffer(gameIn: false);
        InfoKey.Click += (_, _) => OpenInfo();
        Keys.AddRange([PointsKey, InfoKey]);
        var timer = new Border { Classes = { "pill" }, VerticalAlignment = VerticalAlignment.Center };
        timer.Child = new StackPanel { Classes = { "row" }, Spacing = 8, Children = { new Icon { Of = "timer", Width = 26 }, _timeLeft } };
        var facts = new StackPanel { Classes = { "row" }, Margin = new(400, 0, 0, 0), HorizontalAlignment = HorizontalAlignment.Left };
        facts.Children.AddRange([timer, _vlMultiplier]);
        Middle.Add(facts);
        this.WhileShown(Subscribe, Unsubscribe);
        Bonuses.WhenRenewed(this, () => PointsChanged(Schedule, hasRisen: false));
        if (type is PokerEventType.Spin or PokerEventType.Pop)
            this.WhileShown(() => OpenScreens.Add(ClientActiveScreen.EventSpin), () => OpenScreens.Remove(ClientActiveScreen.EventSpin));
        this.WhenGone(Painting.Forget<EventBackdrop>);
    }

    /// <summary>As the bonus state has it now; once the event has ended, as it last was.</summary>
    public PokerEventScheduleResponse Schedule => _schedule = RunningEvents.Find(_schedule.Event.Id) ?? _schedule;

    public EventTheme EventTheme { get; }
    public SoundSource Music { get; }
    public Balance PointsKey { get; }
    public Button InfoKey { get; } = new() { Name = "InfoKey", Classes = { "round" }, Content = new Icon { Of = "question" } };

    /// <summary>A move is under way, from its request to the end of its show.</summary>
    public bool IsPlaying { get; protected set; }

    protected UserEvent Mine => Schedule.UserEvent;
    protected EventLevel Level => Schedule.CurrentLevel ?? new();

    /// <summary>Points that a move has won and its show has yet to reveal.</summary>
    long Unrevealed { get; set; }

    public static long RaisedChips(long chips) => EventRules.RaisedChips(chips, Values.MyInfo.Benefit());

    public void Show(PokerEventScheduleResponse schedule)
    {
        _schedule = schedule;
        Header = EventTheme.NameOf(schedule.Event);
        _vlMultiplier.IsVisible = schedule.Event.IsVipAndLeagueMultiplier;
        _points.Amount = schedule.UserEvent.Point;
        _timeLeft.Text = VellEventHandler.TimeText(schedule.TimeLeft);
        Open();
        Begin();
    }

    /// <summary>The event's own offer, or else the store with a word on how points are earned for nothing.</summary>
    public void OpenOffer(bool gameIn)
    {
        var game = Schedule.Event;
        var offer = Values.BonusState.Offers.Find(offer =>
            gameIn ? offer.OfferId == game.GameInOfferId && !offer.AutoShow : offer.EventId == game.Id && offer.AutoShow);
        if (offer is not null)
        {
            OfferDoors.Open(offer, isUserCall: true);
            return;
        }
        Toast.Show(EventTheme.Point, EventTheme.Hint);
        if (game.Type != PokerEventType.AlbumEvent) Viewers.ChipStore.Show(StoreType.Chip, "ShopChipClick");
    }

    public void OpenInfo()
    {
        var info = new EventInfo { Header = Header };
        AddInfoPages(info);
        Ask(info);
    }

    /// <summary>Shows the event as it stands.</summary>
    protected abstract void Begin();

    protected abstract void AddInfoPages(EventInfo info);

    /// <summary>The points have changed, or a move has ended.</summary>
    protected virtual void SetPoints() { }

    protected void AddEarningPage(EventInfo info) => info.AddPage("Event/Info/Earn", () => EventInfo.Group(EventTheme.Point, "🃏", "redChip"));

    /// <summary>Sends a move. <paramref name="played"/> says whether the reply was one; after a refusal or a failure the player is told.</summary>
    protected void Play<T>(Question<T> move, Func<T, bool> played, Action denied)
    {
        IsPlaying = true;
        move(reply =>
        {
            if (!played(reply)) Deny("🤷", Schedule.TimeLeft < 1 ? "Event/Ended" : "Request/Refused");
        }, () => Deny("📡", "Request/Failed"));

        void Deny(string picture, string key)
        {
            Toast.Tell(picture, key);
            // The server may have played a move whose reply was lost.
            RunningEvents.Renew(() =>
            {
                if (!this.IsGone) denied();
            });
        }
    }

    /// <summary>Books a move's rewards and the new progress at once. The counters show them when the result is called.</summary>
    protected Action Book(UserEvent? progress, params SideProductModel?[] rewards)
    {
        var reward = rewards.OfType<SideProductModel>().Aggregate(new Reward(), (sum, part) => sum + Reward.Of(part));
        var hold = Purse.HoldBack(this, reward.Chips, reward.Gold);
        Books.Grant(reward);
        Unrevealed = reward.EventPoints;
        RunningEvents.Store(Schedule, progress);
        return () =>
        {
            hold.Dispose();
            Unrevealed = 0;
            _points.CountTo(Mine.Point);
        };
    }

    /// <summary>Presents what a finished level has paid; <paramref name="collected"/> follows its flight and its pack.</summary>
    /// <param name="item">What the level was about, if not the event's one item.</param>
    protected AlbumPrizePanel ShowLevelReward(SideProductModel paid, Action reveal, Action collected, string? item = null)
    {
        var (panel, hasItem) = (new AlbumPrizePanel(), !string.IsNullOrEmpty(paid.ProfileItemId));
        var headline = Localization.Text(hasItem ? "General/Congratulations" : "General/LevelUp");
        ScreenMusic.FadeOut(Music, 0.3);
        panel.Show(hasItem ? $"Profile_Items_{paid.ProfileItemId}" : item ?? EventTheme.Item, headline, Reward.Of(paid), () =>
        {
            if (this.IsGone) return;
            ScreenMusic.FadeIn(Music, 0.3);
            Fly(Reward.Of(paid), null, reveal, collected);
        });
        return panel;
    }

    /// <summary>A booked reward flies into the counters.</summary>
    protected void Fly(Reward reward, Control? from, Action reveal, Action? done = null)
    {
        RewardShow.Play(reward with { EventPoints = 0 }, from, () =>
        {
            if (!this.IsGone) done?.Invoke();
        });
        reveal();
    }

    protected void EndMove()
    {
        IsPlaying = false;
        SetPoints();
    }

    void Subscribe()
    {
        VellEventHandler.OnPokerEventTimeTick += TimeTracker;
        VellEventHandler.OnPokerEventPointUpdate += PointsChanged;
    }

    void Unsubscribe()
    {
        VellEventHandler.OnPokerEventTimeTick -= TimeTracker;
        VellEventHandler.OnPokerEventPointUpdate -= PointsChanged;
    }

    void TimeTracker(PokerEventType type, string time, string id, string schedule, bool isEnd)
    {
        if (schedule == Schedule.ScheduleId) _timeLeft.Text = time;
    }

    void PointsChanged(PokerEventScheduleResponse running, bool hasRisen)
    {
        if (running.Event.Id != Schedule.Event.Id) return;
        _points.CountTo(Mine.Point - Unrevealed);
        if (!IsPlaying) SetPoints();
    }
}
