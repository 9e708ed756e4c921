/*
 * Holds the table's views and state, wires them up once and empties them between hands and between
 * tables. Clear ends a hand; RoomClear empties the whole table and marks it as awaiting SetUp, and
 * ClearHand is the part they share. Sits and _pots are both indexed by seat number and have one
 * entry for each seat of the largest table, so seats beyond the current size are hidden, not
 * removed. Outside events are followed only while the screen is shown.
 */
namespace Vell.Client;

/// <summary>The table screen. It takes the table's messages in their order, books what they say, and has its views show it.</summary>
public partial class Room : View
{
    /// <summary>
    /// Indexed like Sits: _pots[3] holds the bet of seat 3.
    /// </summary>
    readonly Pot[] _pots;
    readonly Pot _tablePot = new();
    readonly TurnRing _turnRing = new();
    readonly HandReader _reader;
    readonly SoundSource _effects, _ticking, _suspense;

    /// <summary>Cleared for another table, whose messages are being held.</summary>
    bool _awaitsSetUp;

    public Room()
    {
        Rehearsal.Begin();
        InitializeComponent();
        (CardPool, Motion, _reader) = (new(Canvas_BackCards), new(this), new(this));
        (Board, DealerHand) = (new(this, Content_TableCards), new(this, Content_TableCards));
        DealerTip = Canvas_Room_HUD.Add(new DealerTip(this));
        // The position in the list is the seat number, which other code relies on when it writes
        // Sits[sitNo]. Seats start hidden until SetUp knows the table's size.
        Sits = [.. Enumerable.Range(0, TablePlaces.MostSeats).Select(sitNo => Canvas_Sits.Add(new Sit(this, sitNo) { IsVisible = false }))];
        foreach (var sit in Sits) sit.SitAsked += Sit_Click;
        // Built from Sits, so it must come after it to have the same length and order.
        _pots = [.. Sits.Select(_ => Canvas_Pots.Add(new Pot()))];
        Canvas_Pots.Add(_tablePot).SetPosition(TablePlaces.TablePot);
        ActionController = Canvas_Room_HUD.Add(new PlayerActionButtonController(this));
        Btn_Bingo = Canvas_Room_HUD.Add(new BingoKey(this), new Point(-894, -268));
        (_effects, _ticking, _suspense) = (NewSource(), NewSource(Audio._audio.TurnTicking), NewSource(Audio._audio.AllInSuspense));
        (Gifts, Prizes) = (new(this), new(this));
        Prize.Children.AddRange([Prizes.JackPotIcon, Prizes.King, Prizes.FirstPrize]);
        Chat.emojiButton.Click += (_, _) => OpenEmojies();
        Bar.MenuButton.Click += (_, _) => RoomOption.Show();
        Bar.ChallengesButton.Click += (_, _) => Viewers.Challenges.Open();
        ChallengesProgress.TicketTarget = Bar.ChallengesButton;
        ChallengesProgress.Beneath = Chat;
        VipButton.Click += (_, _) => Viewers.VipCenter.Show();
        Bar.PlayersButton.Click += (_, _) => muteKickBox.Show();
        Players.Changed += () => Bar.buttonPlayersText.Content = Players.Data.Count;
        // These pairs name the same handler twice. If the second differed from the first, the room
        // would stay subscribed after it is no longer shown, and could not be collected while the
        // source lives.
        this.WhileShown(() => VellEventHandler.OnRoomChatBan += ChatBan, () => VellEventHandler.OnRoomChatBan -= ChatBan);
        this.WhileShown(() => ChatPushes.PrivateArrived += PubMsgPrivate, () => ChatPushes.PrivateArrived -= PubMsgPrivate);
        this.WhileShown(() => SocialPushes.LooksChanged += UpdatePublicValues, () => SocialPushes.LooksChanged -= UpdatePublicValues);
        this.WhileShown(() => SettingsPanel.Changed += FollowSettings, () => SettingsPanel.Changed -= FollowSettings);
        this.WhileShown(() => PopupView.TopChanged += FollowCovers, () => PopupView.TopChanged -= FollowCovers);
        this.WhileShown(() => Localization.OnLocalizationChanged += Translate, () => Localization.OnLocalizationChanged -= Translate);
        this.WhileShown(() => GameWindow.Current?.PropertyChanged += ReportReturn, () => GameWindow.Current?.PropertyChanged -= ReportReturn);
    }

    /// <summary>The table has been set up, or shows its texts in another language.</summary>
    public event Action? Renewed;

    /// <summary>The player enters the table, as opposed to being moved from another.</summary>
    public bool first { get; set; } = true;

    /// <summary>By seat number; those beyond the table's size are hidden.</summary>
    public IReadOnlyList<Sit> Sits { get; }

    public CardPool CardPool { get; }
    public BingoKey Btn_Bingo { get; }
    public DealerTip DealerTip { get; }
    public RoomGifts Gifts { get; }
    public RoomPrizes Prizes { get; }
    public PlayerActionButtonController ActionController { get; }
    public Queueq queue { get; } = new();
    /// <summary>
    /// Made on first use and kept from then on, as are the other popups and helpers written with
    /// field.
    /// </summary>
    public ProfileAction ProfileAction => field ??= new(this);
    public RoomOption RoomOption => field ??= new(this);
    public MuteKickVAV muteKickBox => field ??= new(this);
    public RoomPlayerMigrator RoomPlayerMigrator => field ??= new(this);
    public Roster Players { get; } = new();
    public TableHosting Hosting => field ??= new(this);
    public KickVoting Votes => field ??= new(this);
    /// <summary>
    /// The first read creates the counter and puts it at the viewer's place, so asking for it is
    /// not free of effects.
    /// </summary>
    public EventCounter EventCounter => _eventCounter ?? PlaceEventCounter();
    public IDealerTableController? DealerTable { get; private set; }

    internal HandMotion Motion { get; }
    internal BoardCards Board { get; }
    internal DealerHand DealerHand { get; }

    public void PlaySound(SoundClip clip) => _effects.PlayOneShot(clip);

    /// <summary>
    /// Does nothing when the queue has no screen to give.
    /// </summary>
    public void ShowNextScreen() => queue.Get()?.Invoke();

    /// <summary>A queued screen has closed. The wait for the next one outlasts a change of table.</summary>
    public void CompleteScreen(double delay, string screen) => CoroutineDictionary.PlayNewCoroutine("ShowNextAlbumPack", () =>
    {
        // The queue is told even when the room is gone, so that it does not hang on this screen;
        // the next one needs a room to appear in.
        queue.Complete(screen);
        if (!this.IsGone) ShowNextScreen();
    }, delay);

    /// <summary>The player has changed a switch.</summary>
    public void FollowSettings()
    {
        OwnHand.FollowSetting();
        Chat.ShowButtons(CurrentUserIsSit);
        foreach (var sit in Sits)
        {
            sit.ShowLeague();
            if (!Values.PlayerSettings.HandMeter) sit.PlayerHandMeter.Hide();
        }
        // This setting only has to be acted on when it is off: hints and possible hands already on
        // show are taken away.
        if (Values.PlayerSettings.PossibleHand) return;
        Board.ShowHint(null);
        foreach (var sit in Sits) sit.PlayerPossibleHand.Hide();
    }

    /// <summary>Empties the table before it is set up again.</summary>
    public void RoomClear()
    {
        // Stays true until RoomInit succeeds or GiveUpSetUp runs; in the meantime Translate does
        // nothing.
        _awaitsSetUp = true;
        CoroutineDictionary.CancelAllCoroutines("Room");
        // The controller is still the previous table's here, because ChooseDealerTable runs after
        // the clearing.
        DealerTable?.Clear(isAll: true);
        DealerLayer.IsVisible = DealerKeys.IsVisible = false;
        ClearHand();
        CardPool.CardsClear();
        _effects.Stop();
        // ClearHand has ended the hand; this also frees the seat. It leaves RingIndex as it was,
        // and the middle seat is chosen further down.
        GiveUpSeat();
        foreach (var sit in Sits)
        {
            sit.ResetAll();
            sit.IsVisible = false;
        }
        Players.ClearList();
        ProfileAction.HideFast();
        NextBlinds.Clear();
        BuyInScreenViewer.Hide();
        SitNGoPrize.Clear(this);
        KickVoting.EndVote(0);
        Prizes.Clear();
        DealerTip.Clear();
        ChatPubMsgController.Hide();
        Dealer.IsVisible = false;
        ShowWaiting(false);
        Status.Text = null;
        // Without a table there is no size to choose a seat from, and no earlier chat to remove.
        if (Info is null) return;
        // Whole-number division: 9 players give seat 4, and 6 give seat 3. TakeSeat overrides it
        // if the viewer is seated.
        RingIndex = Info.MaxPlayers / 2;
        // On first entry the panel and the chat are left as they are; a move from another table
        // closes the one and empties the other.
        if (first) return;
        RoomPanelOrganizer.HideRoomPanel();
        Chat.Clear();
    }

    /// <summary>The hand is over: the cards are gathered, and the table is ready for the next.</summary>
    public void Clear()
    {
        DealerTable?.Clear(isAll: false);
        ClearHand();
        PlaySound(Audio._audio.Clear);
        Prizes.JackPotIcon.Bounce();
        Connection.CheckServerRestartConnect();
    }

    protected override void OnCreated() => Connection.SetNotificationAction();

    protected override void OnGone()
    {
        Motion.Stop();
        // A room closed during set-up would otherwise leave the connection holding messages for
        // it.
        if (_awaitsSetUp) GiveUpSetUp();
    }

    /// <summary>
    /// Shared by Clear and RoomClear. Motion and turn stop first and card animations are completed
    /// before the sweep, so that nothing moves cards that have been gathered.
    /// </summary>
    void ClearHand()
    {
        Motion.Stop();
        EndTurn();
        _suspense.Stop();
        foreach (var sit in Sits) sit.CompleteCardAnimation();
        CardPool.Sweep();
        foreach (var sit in Sits) sit.Clear();
        HideChips();
        Passing.DestroyChildren();
        Banners.DestroyChildren();
        Board.Clear();
        DealerHand.Clear();
        OwnHand.Clear();
        _reader.Clear();
        IsHandCounted = false;
        Scenery.DoVell(false);
        HandViewer.Hide();
        Reveal(Shine, false);
        ShowCardsButton.Withdraw();
        ProfileAction.ForgetSends();
        (CurrentUserIsInRound, CurrentUserIsAllIn, _ownWin) = (false, false, 0);
        GamePot = 0;
        RoundStep = 0;
        CurrentUserPot = 0;
        MyRoundActionStep = -1;
        // A new hand opens with the big blind as the bet to match, or 0 while no table is known.
        RoundPot = Info?.BigBlind ?? 0;
    }

    /// <summary>The texts that stay; those of a hand are written anew with the next.</summary>
    void Translate()
    {
        if (Info is null || _awaitsSetUp) return;
        Bar.Show(Info);
        Scenery.Show(Info);
        foreach (var sit in Sits) sit.Label.Translate();
        // Renews the text alone; whether the notice is visible stays as it was.
        WriteWaiting(Sits.Count(sit => !sit.IsFree));
        ShowStatus();
        _reader.CurrentUserHandResponse();
        Renewed?.Invoke();
    }

    void HideChips()
    {
        foreach (var pot in _pots) pot.HideAll();
        _tablePot.HideAll();
    }

    SoundSource NewSource(SoundClip? clip = null)
    {
        // A source without a clip is meant for PlayOneShot, which brings its own; the ticking and
        // the suspense get a fixed one.
        var source = Audio.NewSource("Sfx", this);
        source.Clip = clip;
        return source;
    }

    static void ReportReturn(object? window, AvaloniaPropertyChangedEventArgs change)
    {
        if (change.Property == WindowBase.IsActiveProperty && change.NewValue is true) AnalyticsEvents.EventSend("OnApplicationFocus");
        // Looks at the old value, so this is sent when the window comes back from being minimized,
        // not when it goes down.
        if (change.Property == Window.WindowStateProperty && change.OldValue is WindowState.Minimized) AnalyticsEvents.EventSend("OnApplicationPause");
    }

    static void Reveal(Control view, bool show)
    {
        if (show) view.FadeIn(0.3);
        else if (view.IsVisible) view.FadeOut(0.3);
    }
}
