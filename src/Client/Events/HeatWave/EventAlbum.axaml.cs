/*
 * Sends the player's actions to the server and redraws machine, ladder, pot and panel from the run
 * that comes back. Every action goes through Send, which refuses while IsPlaying holds; Request
 * stores the new run before it shows anything, while OpenCollect books the winnings itself. The
 * paths meet in OpenStepScreen, which turns the run's state into what is on screen and calls
 * EndMove. Ticks from the server come in through SetPoints.
 */
namespace Vell.Client;

/// <summary>The heat wave: a run of picks whose pot may be collected or risked. The run's state is the server's; each action asks for the next.</summary>
[ScreenAddress("AlbumEvent")]
public sealed partial class EventAlbum : EventPage
{
    const double Fade = 0.5, AlarmSeconds = 2, LoadsAfter = 0.4;

    readonly SoundClip? _hwMusic;

    public EventAlbum() : base(PokerEventType.AlbumEvent)
    {
        // Kept before SetAmbiance can swap the clip for the heartbeat, so that the music can be
        // put back after a shutdown.
        _hwMusic = Music.Clip;
        InitializeComponent();
        Machine.Picked += PickBall;
        Panels.EnterKey.Click += (_, _) => EnterGame();
        CollectGoButton.Click += (_, _) => CollectGo();
        Panels.StayKey.Click += (_, _) => Panels.Hide();
        Panels.CollectKey.Click += (_, _) => OpenCollect();
        Panels.FreeKey.Click += (_, _) => Request(AlbumEventAction.UseFree, _ => ContinueGame());
        Panels.DiscardKey.Click += (_, _) => Request(AlbumEventAction.Discard, _ => OpenStepScreen());
        CardsKey.Click += (_, _) => GoCollection([]);
        this.WhileShown(() => VellEventHandler.OnAlbumEventTick += Tick, () => VellEventHandler.OnAlbumEventTick -= Tick);
        this.WhileShown(() => AlbumPacks.Changed += ShowCardCount, () => AlbumPacks.Changed -= ShowCardCount);
        foreach (var (place, card) in new[] { 6, 18, 19 }.Index())
        {
            // The three cards stand at -84, 0 and 84 and lean by 10, 0 and -10 degrees, with the
            // middle one 8 higher.
            var view = CardFan.Add(new AlbumCollectionItem(100).Show(CardFacts.OfHeatWave(card)), new Point((place - 1) * 84, place == 1 ? 4 : -4));
            view.Angle = (1 - place) * 10;
        }
    }

    BoxUserEvent Data => HeatRun.Of(Schedule);

    public void EnterGame() => Request(AlbumEventAction.StartGame, _ => OpenStepScreen());

    public void PickBall(int ball)
    {
        // A panel over the machine bars picking, so a ball can't be opened while the player still
        // has to stay, collect or pay.
        if (IsPlaying || Panels.Shown is not null) return;
        // The ball is singled out before the request leaves, so that the wait for the reply is
        // filled.
        Machine.SingleOut(ball);
        Request(AlbumEventAction.OpenBox, Reveal, ball);

        // Request has stored the new run by now, so Punch, called in the middle of the show, finds
        // the new pot and state in Data. OpenStepScreen has to wait for the end, as it would take
        // the tubes away or start the next level.
        void Reveal(EventBoxResponse reply) =>
            Machine.Reveal(reply.Items, ball, () => Punch(reply.Items.ElementAtOrDefault(ball))).Call(OpenStepScreen);
    }

    public void CollectGo()
    {
        if (!IsPlaying && Schedule.Level > 0) Panels.Show(AlbumEventPanel.StayOrGo, Schedule);
    }

    public void OpenCollect()
    {
        // ToArray makes a copy, so a push that arrives during the request can't change the counts
        // reckoned from.
        var before = Values.AlbumUser?.EventItems.ToArray() ?? [];
        Send(AlbumEventAction.Collect, 0, reply =>
        {
            // A push may have brought the new counts already, so they are reckoned from those before the request.
            List<int> cards = [.. reply.EventItems.Where(card => card >= 0 && card < before.Length)];
            // A card that was won twice is counted twice: with one owned before, it ends at three.
            cards.ForEach(card => before[card]++);
            Values.AlbumUser?.EventItems = before;
            var won = reply.Rewards ?? new();
            won.EventPoint = 0;
            // Booked before the check for a closed page, so that leaving during the request loses
            // the flight but not the booking.
            var reveal = Book(reply.Event, won);
            if (this.IsGone) return;
            Machine.StopTubes(0.3);
            Panels.Hide();
            Fly(Reward.Of(won), Pot, reveal, () =>
            {
                OpenStepScreen();
                if (cards.Count > 0) GoCollection(cards);
            });
        });
    }

    /// <summary>While no run can be had there are only the cards to look at.</summary>
    protected override void Begin()
    {
        OpenStepScreen();
        // OpenStepScreen must come first: for a completed run it shows the entry panel, and that
        // sets EnterKey.IsEnabled. Closing the cards then closes this page too.
        if (Data.State == BoxStatus.Completed && !Panels.EnterKey.IsEnabled) GoCollection([], closed: Close);
    }

    protected override void AddInfoPages(EventInfo info)
    {
        info.AddPage("HeatWave/Info/A", () => EventInfo.Group("🌞", "🔥", "⏰"));
        info.AddPage("HeatWave/Info/B", () => EventInfo.Group("🔮", "💰", "Side_Product_1"));
        info.AddPage("HeatWave/Info/C", () => EventInfo.Group("💣", "🥵", "🧊"));
        info.AddPage("HeatWave/Info/D", () => EventInfo.Group("🌋", "🌴", "🌞"));
        info.AddPage("HeatWave/Info/E", () => EventInfo.Group("💰", "✋", "🪙"));
        info.AddPage("HeatWave/Info/F", () => EventInfo.Group("🏆", "Side_Product_4", "Side_Product_3"));
    }

    /// <summary>A bought continue comes with the new progress.</summary>
    protected override void SetPoints()
    {
        // IsPlaying keeps a tick from continuing the game while an action of the player is still
        // under way, which would bring up the next step too early.
        if (!IsPlaying && Panels.Shown == AlbumEventPanel.Shutdown && Data.State != BoxStatus.Shotdown) ContinueGame();
        else Panels.ShowEntry(Schedule);
    }

    protected override void OnDismissed()
    {
        // Backing out of the question whether to stay means staying; from elsewhere, or during a
        // move, it leaves the page.
        if (Panels.Shown == AlbumEventPanel.StayOrGo && !IsPlaying) Panels.Hide();
        else Close();
    }

    protected override void OnGone()
    {
        Painting.Forget<HeatMachineArt>();
        Painting.Forget<HeatBallArt>();
    }

    [Opens(ViewerType.AlbumEvent)]
    static void OpenEvent() => RunningEvents.Open(PokerEventType.AlbumEvent);

    void Tick(string scheduleId, long time, bool free, bool paid, bool shotDown)
    {
        if (scheduleId == Schedule.ScheduleId) SetPoints();
    }

    /// <summary>
    /// Counts the different cards owned, not the copies: counts of 3, 0 and 1 make 2.
    /// </summary>
    void ShowCardCount() => CardsTotal.Text = $"{Values.AlbumUser?.EventItems.Count(count => count > 0)} / {AlbumRules.HeatCardStars.Length}";

    void GoCollection(List<int> fresh, Action? closed = null)
    {
        // The cards open over this page alone, so a second call while they lie on top does
        // nothing.
        if (IsPlaying || Top != this) return;
        var cards = new HeatCollection();
        cards.Closed += closed;
        cards.Show(fresh);
    }

    /// <summary>An action whose reply only moves the run on.</summary>
    void Request(AlbumEventAction action, Action<EventBoxResponse> show, int ball = 0) => Send(action, ball, reply =>
    {
        // The run is stored even if the page has gone, so that the next opening starts from the
        // server's state.
        RunningEvents.Store(Schedule, reply.Event);
        if (!this.IsGone) show(reply);
    });

    void Send(AlbumEventAction action, int ball, Action<EventBoxResponse> take)
    {
        if (IsPlaying) return;
        var request = new AlbumEventRequest { EventId = Schedule.Event.Id, ActionType = action, BoxIndex = ball };
        // Nothing here turns the button on again; OpenStepScreen does so from the run's state and
        // level.
        CollectGoButton.IsEnabled = false;
        SetLoading(true);
        Play<EventBoxResponse>((reply, failed) => Api.Events.Box(request, reply, failed), reply =>
        {
            SetLoading(false);
            // A status of -1 is a refusal: the reply isn't taken, and Play is told false.
            if (reply.Status != -1) take(reply);
            return reply.Status != -1;
        }, OpenStepScreen);
    }

    /// <summary>The keys wait for the server; when that takes a while, a ring takes their place.</summary>
    void SetLoading(bool isOn)
    {
        Panels.Buttons.IsEnabled = !isOn;
        // Kills a ring still waiting for its delay; its OnStart would otherwise hide the buttons
        // after the reply had brought them back.
        LoadRing.KillTweens();
        LoadRing.Opacity = 0;
        LoadRing.IsVisible = isOn;
        Panels.Buttons.Opacity = 1;
        // A reply within 0.4 seconds leaves the buttons in view, so quick answers don't flicker.
        if (isOn) LoadRing.FadeTo(1, 0.3).Delay(LoadsAfter).OnStart(() => Panels.Buttons.Opacity = 0);
    }

    /// <summary>Shows the run as it stands.</summary>
    void OpenStepScreen()
    {
        SetLoading(false);
        var (run, level) = (Data, Schedule.Level);
        var isOn = run.State == BoxStatus.InProgress;
        CollectGoButton.IsEnabled = isOn && level > 0;
        Pot.Set(run.Rewards);
        // Before and after a run, -1 clears the ladder; in a shutdown or a won run the level
        // reached stays lit.
        Ladder.Show(run.State is BoxStatus.Ready or BoxStatus.Completed ? -1 : level, isOffered: isOn);
        // Comes before the music is faded, since a changed clip starts a fade-in of its own, which
        // would work against the fade-out for a won run.
        SetAmbiance(run.State == BoxStatus.Shotdown);
        if (run.State == BoxStatus.Collectable) ScreenMusic.FadeOut(Music, Fade);
        else ScreenMusic.FadeIn(Music, Fade);
        ShowCardCount();
        if (isOn)
        {
            Panels.Hide();
            Machine.StartTubes(level);
        }
        else
        {
            Machine.StopTubes(0.3);
            var panel = run.State switch
            {
                BoxStatus.Shotdown => AlbumEventPanel.Shutdown,
                BoxStatus.Collectable => AlbumEventPanel.Won,
                _ => AlbumEventPanel.EntryPanel,
            };
            Panels.Show(panel, Schedule);
        }
        EndMove();
    }

    void ContinueGame()
    {
        Audio.PlayOneShot(Audio.Clip("whoosh_gift"));
        OpenStepScreen();
    }

    void Punch(EventLevelReward? won)
    {
        Pot.Set(Data.Rewards);
        if (won is not null) Pot.Punch(won.Type);
        // The alarm starts here, at the moment the ball opens, and not when the reply arrives,
        // which would give the result away.
        if (Data.State != BoxStatus.Shotdown) return;
        Stage.ShakePosition(20, 10, 1);
        SetAmbiance(isShutdown: true);
    }

    /// <summary>In a shutdown all turns red, and a heartbeat takes the music's place.</summary>
    void SetAmbiance(bool isShutdown)
    {
        var clip = isShutdown ? Audio.Clip("heartbeat") : _hwMusic;
        // The clip doubles as the record of the present mood. Punch and then OpenStepScreen both
        // ask for the shutdown, and the second call stops here instead of starting the fades over.
        if (Music.Clip == clip) return;
        Music.Clip = clip;
        Music.Volume = 0;
        ScreenMusic.FadeIn(Music, Fade);
        Machine.SetAmbiance(isShutdown);
        CollectGoButton.IsVisible = !isShutdown;
        PotCaption.ColorTo(Palette.Color(isShutdown ? "InkLoss" : "Ink"), AlarmSeconds);
        foreach (var alarm in (Control[])[Alarm, Ladder.Alarm, Machine.Alarm, PotAlarm])
        {
            // An earlier fade must go with its OnComplete, or a calm begun just before a shutdown
            // would hide the alarm again.
            alarm.KillTweens();
            alarm.IsVisible = true;
            alarm.FadeTo(isShutdown ? 0.7 : 0, AlarmSeconds).OnComplete(() => alarm.IsVisible = isShutdown);
        }
    }
}
