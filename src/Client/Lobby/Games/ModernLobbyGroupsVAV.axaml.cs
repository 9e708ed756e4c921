/*
 * Keeps the lobby's list of games and everything that follows its middle cell: stake slider, hint,
 * play button and sit-and-go panel. AddItems rebuilds Data and matches cells to it, then Select
 * makes the middle cell current, and Changed tells others. Select also runs when the carousel
 * settles and when the chips change. The slider's start comes from StakeAdvisor, first by chips
 * and later by the tables the server reports, until the player takes hold of it. While the list
 * scrolls, currentItem is still the last settled cell, so several methods check IsScrolling before
 * they act on it.
 */
namespace Vell.Client;

/// <summary>The lobby's list of games, with the stake slider and the play button that follow the one in the middle.</summary>
public sealed partial class ModernLobbyGroupsVAV : View
{
    /// <summary>
    /// How near the middle a cell must come to tick, in the units of Pitch, and the shortest time
    /// between two ticks.
    /// </summary>
    const double TickDistance = 75, TickSeconds = 0.06;

    readonly StakeAdvisor _advisor = new();
    int _lastItemIndex;
    double _nextTickAt;
    /// <summary>The player has taken hold of the slider since this game was selected, so no advice moves it any more.</summary>
    bool _hasChosenStake;

    public ModernLobbyGroupsVAV()
    {
        InitializeComponent();
        snapper.Moved += OnMoved;
        snapper.Settled += Select;
        Stakes.Changed += OnStakeValueChanged;
        // Set on the press, before the value changes, so that an answer about tables arriving just
        // then cannot move the slider under the finger.
        SliderGrip.OnPointerDownEvent = _ => _hasChosenStake = true;
        LowerButton.Click += (_, _) => Stakes.Step(-1);
        HigherButton.Click += (_, _) => Stakes.Step(1);
        PlayButton.Click += (_, _) => PlayNow();
        TablesButton.Click += (_, _) => currentItem?.ShowRoomList();
        SelectorButton.Click += (_, _) => Viewers.HyperCreator.Show(GetCurrentMod(), isHyperCreator: false);
    }

    /// <summary>Another cell has come to rest in the middle, or the cells have been made anew.</summary>
    public event Action? Changed;

    public static ModernLobbyGroupsVAV? Instance => Values.Scripts.Lobby?.modernLobbyGroupsVAV;

    public List<LobbyGroupModel> Data { get; private set; } = [];
    public List<GlobalJackPotCandidateResponse> TopCandiditeList { get; private set; } = [];
    /// <summary>Made when the sit-and-go first comes to the middle.</summary>
    public SitNGoInfo? SitNGoPanel { get; private set; }

    public LobbyButtonItem? currentItem { get; private set; }
    /// <summary>
    /// Means something only beside Levels: an entry without stakes has an index too, but
    /// SelectedLevel is then null.
    /// </summary>
    public int SelectedIndex => Stakes.Index;
    public bool IsScrolling => snapper.IsMoving;

    LobbyGroupModel? Selected => currentItem?.Model;
    StakeItem? SelectedLevel => Selected?.Levels.ElementAtOrDefault(SelectedIndex);
    static int FirstModeIndex => Values.SettingsOrDefaults.Config.FirstModeIndex;

    public PokerMode GetCurrentMod() => Selected?.Mode ?? PokerMode.Any;

    public GameMode? GetStake() => Selected?.GameMode;

    /// <summary>Builds the list anew. The selected game stays in the middle, wherever it stands now.</summary>
    public void AddItems()
    {
        var (before, index) = (Selected, snapper.Index);
        Data = [.. LobbyGroupModel.Build(Values.LoginOk?.LobbyItems ?? [], Values.BonusState), .. SideGroupModel.All];
        // Games are found again by mode, mini games and the video by record equality. Events and
        // offers turn null under the cast, and IndexOf then gives -1.
        var kept = before?.GameMode is null ? Data.IndexOf((before as SideGroupModel)!) : Data.FindIndex(group => group.Mode == before.Mode);
        // When the selected game has gone, its old place is kept if a game stands there now. In
        // all other cases without a match, the first build among them, the list starts at the
        // configured game.
        if (kept < 0 && (before?.GameMode is null || Data.ElementAtOrDefault(index)?.GameMode is null)) index = PlaceOfFirstGame();

        var spare = snapper.Children.Cast<LobbyButtonItem>().ToList();
        foreach (var (place, group) in Data.Index())
        {
            // A cell of the same kind and mode is used again. Events share one key, as do mini
            // games, so they take spare cells in turn; removing each from the spares keeps two
            // groups from getting the same cell.
            var cell = spare.Find(cell => (cell.Model.modelType, cell.Model.Mode) == (group.modelType, group.Mode)) ?? snapper.Add(NewCell(group));
            spare.Remove(cell);
            cell.SiblingIndex = place;
            cell.Initialize(group, place);
        }
        // What no group has claimed belongs to entries that are no longer listed.
        spare.ForEach(cell => cell.Destroy());

        snapper.GoTo(kept < 0 ? index : kept, instant: true);
        // Needed even when the same cell stays in the middle, since its new model may have other
        // levels.
        Select();
    }

    /// <summary>Brings a cell to the middle.</summary>
    public void OnClick(int index) => snapper.GoTo(index);

    /// <summary>Takes the latest word on some of the jackpot races.</summary>
    public void Learn(params List<GlobalJackPotCandidateResponse> races)
    {
        // UnionBy keeps the first of each level, so new races replace old ones while levels not
        // mentioned stay: new {2} with known {1, 2} gives the new 2 and the old 1.
        TopCandiditeList = [.. races.UnionBy(TopCandiditeList, race => race.JackpotLevel)];
        foreach (var cell in snapper.Children.OfType<SitNGoItem>()) cell.ShowRace();
        ShowStake();
    }

    /// <summary>Brings a neighbour of the selected game to the middle.</summary>
    public void Step(int places) => snapper.GoTo(snapper.Index + places);

    /// <summary>Shows the running challenges over the stakes anew.</summary>
    public void MarkDots() => currentItem?.MarkDots(Stakes.Dots);

    public void PlayNow()
    {
        // In the middle of a swipe the current item is not the one the player sees arriving, so
        // the press is dropped.
        if (IsScrolling || currentItem is null) return;
        Audio.PlayOneShot(Audio._audio.PlayNowButton);
        currentItem.PlayNow();
    }

    protected override void OnCreated()
    {
        // These events are static and outlive the view, so each one added here has to be removed
        // in OnGone.
        Bonuses.Renewed += AddItems;
        VellEventHandler.OnGamesChanged += AddItems;
        VellEventHandler.OnChallengesChanged += MarkDots;
        VellEventHandler.OnAmountChanged += UpdateChipSliderValue;
        Localization.OnLocalizationChanged += ShowStake;
        AddItems();
        Api.Bonus.GlobalJackpot(JackpotType.SitNGo, Learn).CancelWith(this);
    }

    protected override void OnGone()
    {
        Bonuses.Renewed -= AddItems;
        VellEventHandler.OnGamesChanged -= AddItems;
        VellEventHandler.OnChallengesChanged -= MarkDots;
        VellEventHandler.OnAmountChanged -= UpdateChipSliderValue;
        Localization.OnLocalizationChanged -= ShowStake;
    }

    /// <summary>The setting counts games alone, whatever events and offers stand before them.</summary>
    int PlaceOfFirstGame() => Data.Index().Where(group => group.Item.GameMode is not null).Take(FirstModeIndex + 1).LastOrDefault().Index;

    LobbyButtonItem NewCell(LobbyGroupModel group) => group.modelType switch
    {
        LobbyGroupModelType.Standard => new StandardModItem(this),
        LobbyGroupModelType.SitNGo => new SitNGoItem(this),
        LobbyGroupModelType.PokerEvent => new LobbyPokerEventItem(this),
        LobbyGroupModelType.MiniGame => new MiniGameItem(this),
        LobbyGroupModelType.Video => new VideoWatchItem(this),
        _ => new LobbyDynamicOfferItem(this),
    };

    void OnMoved()
    {
        if (IsScrolling) currentItem?.ArrangeInfo(false);
        if (IsScrolling) LoadSitNGoPanel();
        var nearest = (int)Math.Round(snapper.Place);
        // At a Pitch of 388, place 2.15 is 58 from cell 2 and ticks, while 2.25 is 97 away and
        // does not yet.
        if (nearest == _lastItemIndex || Math.Abs(snapper.Place - nearest) * snapper.Pitch >= TickDistance) return;
        _lastItemIndex = nearest;
        // The cell is already noted as passed, so a tick dropped in a fast swipe is not made up
        // for later.
        if (currentItem is null || Clock.RealNow < _nextTickAt) return;
        _nextTickAt = Clock.RealNow + TickSeconds;
        Audio.PlayOneShot(Audio.Clip("card_deal2"));
    }

    void Select()
    {
        var cell = (LobbyButtonItem?)snapper.Children.ElementAtOrDefault(snapper.Index);
        // The player's own stake is forgotten only when the cell changes; a rebuild or new chips
        // under the same cell leave it alone.
        if (cell != currentItem)
        {
            currentItem?.ArrangeInfo(false);
            (currentItem, _hasChosenStake) = (cell, false);
        }

        var levels = Selected?.Levels ?? [];
        Desk.IsVisible = cell is not null;
        StakeRow.IsVisible = TablesButton.IsVisible = SelectorButton.IsVisible = levels.Count > 0;
        Hint.IsVisible = levels.Count == 0;
        Hint.TranslationName = Selected switch
        {
            { modelType: LobbyGroupModelType.MiniGame } => "Lobby/MiniGames",
            { modelType: LobbyGroupModelType.Video } => "ModernLobby/VidText3",
            _ => "Lobby/LimitedTime",
        };
        // The slider learns the number of levels before the dots are marked and an index is set,
        // as both refer to them.
        Stakes.SetLevels(levels.Count);
        cell?.MarkDots(Stakes.Dots);
        SetChipSlider();
        cell?.ArrangeInfo(true);
        Changed?.Invoke();
    }

    void UpdateChipSliderValue()
    {
        // New chips may change both the advised stake and the button text. During a swipe nothing
        // is lost, because settling calls Select anyway.
        if (!IsScrolling && Selected?.GameMode is not null) Select();
    }

    void SetChipSlider()
    {
        // Only standard games get advice; tournaments start at their first level.
        if (!_hasChosenStake) Stakes.Index = Selected is StandartGroupModel game ? Advise(game) : 0;
        ShowStake();
    }

    int Advise(StandartGroupModel game)
    {
        // Without a fresh answer the tables are asked for, and the advice by chips serves
        // meanwhile. When they arrive, SetChipSlider comes back here and finds them known.
        if (_advisor.ByTables(game.Mode, game.Levels) is { } known) return known;
        Connection.GetRoomList(game.Mode, null, tables =>
        {
            // Learn runs before the scroll check, so the answer is stored even if the slider may
            // not move now. It is false for an empty list, which makes tables[0] valid, and the
            // mode is compared because the player may have gone on to another game.
            if (!this.IsGone && _advisor.Learn(tables) && !IsScrolling && GetCurrentMod() == tables[0].Mode) SetChipSlider();
        });
        return StakeAdvisor.ByChips(game.Levels);
    }

    void OnStakeValueChanged()
    {
        _hasChosenStake = true;
        ShowStake();
    }

    void ShowStake()
    {
        // A level can only come from the current item's model, so currentItem is not null here.
        if (SelectedLevel is { } level) currentItem!.StakeChanged(level);
        (LowerButton.IsEnabled, HigherButton.IsEnabled) = (SelectedIndex > 0, SelectedIndex < Stakes.Dots.Count - 1);
        SetPlayText();
        LoadSitNGoPanel();
    }

    void LoadSitNGoPanel()
    {
        // Null, for another group or a moving list, is passed on to a panel that exists but does
        // not cause one to be made.
        var stake = Selected is SitNGoGroupModel && !IsScrolling ? SelectedLevel : null;
        if (stake is not null) SitNGoPanel ??= ((Panel)Content!).Add(new SitNGoInfo(this) { Opacity = 0 });
        SitNGoPanel?.LoadSitNGoPanel(stake);
    }

    void SetPlayText()
    {
        // Standard games fall through to the comparison of chips: with 5000 chips a MinBuy of 2000
        // offers play, one of 8000 offers chips. Without a level the comparison with null is
        // false, which also leads to buying chips.
        var (key, look) = Selected?.modelType switch
        {
            LobbyGroupModelType.SitNGo => ("SitNGo/Banner/Buyin", "gold"),
            LobbyGroupModelType.PokerEvent => ("General/EnterEvent", "go"),
            LobbyGroupModelType.DynamicOffer => ("General/Inspect", "go"),
            LobbyGroupModelType.MiniGame => ("ModernLobby/PlayNow", "gold"),
            LobbyGroupModelType.Video => ("Minigames/Watch", "go"),
            _ when Values.MyInfo.Chip >= SelectedLevel?.MinBuy => ("ModernLobby/PlayNow", "gold"),
            _ => ("General/BuyChips", "go"),
        };
        PlayButton.Content = Localization.Text(key, style: Selected is SitNGoGroupModel ? Style.Default : Style.ToUpper);
        PlayButton.Classes.Set("gold", look == "gold");
        PlayButton.Classes.Set("go", look == "go");
    }
}
