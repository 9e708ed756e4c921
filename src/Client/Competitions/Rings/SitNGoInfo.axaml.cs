/*
 * Fills and animates two side panels from one StakeItem, which LoadSitNGoPanel receives and keeps
 * in _currentInfo. A different GroupId goes through ChangeRing, which sets _currentRingLevel,
 * recolours the view and puts both wings back to their main parts; the texts are then filled for
 * that level. ShowLeft and ShowRight swap the parts of a wing and remember the visible one in
 * _left and _right. Opening the detailed list asks JackPotData for the ring's race, which is
 * served from _candidates once it has been fetched.
 */
using Avalonia.Input;

namespace Vell.Client;

/// <summary>Two wings beside the lobby's sit-and-go: on the left the ring of the chosen stake, on the right the race for its jackpot.</summary>
public sealed partial class SitNGoInfo : View
{
    const double FadeSeconds = 0.5, SwapSeconds = 0.3, EmblemBob = 14;

    /// <summary>
    /// Set only by the constructor that takes the list. The handlers wired in the other constructor
    /// read the field at the click, so it may be assigned after them.
    /// </summary>
    readonly ModernLobbyGroupsVAV _list = null!;

    /// <summary>The races whose full list has been fetched, by ring.</summary>
    readonly Dictionary<int, GlobalJackPotCandidateResponse> _candidates = [];
    StakeItem _currentInfo = new();
    /// <summary>
    /// Starts at -1 so that a first stake with GroupId 0 also counts as a change and runs
    /// ChangeRing.
    /// </summary>
    int _currentRingLevel = -1;
    Control _left, _right;
    bool _isSet;

    public SitNGoInfo()
    {
        InitializeComponent();
        (_left, _right) = (cgMainLeft, cgMainRight);
        LeftInfoButton.Click += (_, _) => ShowLeft(_left == cgInfoLeft ? cgMainLeft : cgInfoLeft);
        RightInfoButton.Click += (_, _) => ShowRight(_right == cgInfoRight ? cgMainRight : cgInfoRight);
        ListButton.Click += (_, _) => ShowRight(_right == cgDetailed ? cgMainRight : cgDetailed);
        WinnersButton.Click += (_, _) => Viewers.SitNGoJackpotWinners.Show();
        PreviousButton.Click += (_, _) => _list.Step(-1);
        NextButton.Click += (_, _) => _list.Step(1);
        Racers.Row<LeaderLine, LeaderItem>((row, line) => row.Show(line));
        ringIcon.MoveYTo(EmblemBob, 2).Ease(Ease.InOutSine).Forever(Loop.Yoyo);
    }

    public SitNGoInfo(ModernLobbyGroupsVAV list) : this() => _list = list;

    static SitNGoConfig Config => Values.SettingsOrDefaults.Mini.SitNGo;

    Color RingColour => Colors.SitnGoColorsText.Ratio(_currentRingLevel);

    /// <summary>Shows the ring of a stake level; none fades the wings away.</summary>
    public void LoadSitNGoPanel(StakeItem? stake)
    {
        // Compares _isSet with (stake is not null), so a fade starts only when the wings come or
        // go, not with each stake. Going takes 0.5 / 3, about 0.17 seconds.
        if (_isSet != stake is not null) _ = stake is null ? this.FadeOut(FadeSeconds / 3) : this.FadeIn(FadeSeconds);
        _isSet = stake is not null;
        if (stake is null) return;

        _currentInfo = stake;
        // This must precede the calls below, which read _currentRingLevel. Another stake of the
        // same ring skips it, so an opened info or list stays open.
        if (_currentRingLevel != stake.GroupId) ChangeRing(stake.GroupId);
        UpdateLeftPanel();
        LoadTopJackPotUsers();
        NameNeighbour(PreviousButton, PreviousName, -1);
        NameNeighbour(NextButton, NextName, 1);
    }

    protected override void OnPointerWheelChanged(PointerWheelEventArgs e)
    {
        // Steps only while both wings show their main part, so that scrolling within another part
        // doesn't change the stake.
        if (_left == cgMainLeft && _right == cgMainRight) _list.Step(e.Delta.X + e.Delta.Y > 0 ? -1 : 1);
    }

    /// <summary>
    /// Returns the part now shown, for the caller to store. If it is shown already nothing moves;
    /// otherwise it starts transparent and 30 lower, and rises while it fades in.
    /// </summary>
    static Control Swap(Control from, Control to)
    {
        if (from == to) return to;
        from.FadeOut(SwapSeconds);
        to.Opacity = 0;
        to.Y = 30;
        to.FadeIn(FadeSeconds);
        to.MoveYTo(0, FadeSeconds).Ease(Ease.OutCubic);
        (to as ScrollViewer)?.ScrollToHome();
        return to;
    }

    void NameNeighbour(Button key, TextBlock name, int side)
    {
        // An index of -1, or one past the last group, yields null, which hides the key at that end
        // of the list.
        var group = _list.Data.ElementAtOrDefault(_list.snapper.Index + side);
        key.IsVisible = group is not null;
        name.Text = group?.GameMode is null ? Localization.Text("General/Inspect") : ModeLook.Name(group.Mode);
    }

    void ChangeRing(int ring)
    {
        _currentRingLevel = ring;
        // The clip and the icon get an index held within 0 to Rings - 1, while name and colour are
        // looked up with the ring as it came.
        var art = Math.Clamp(ring, 0, RingChoice.Rings - 1);
        videoController.SetupVideo($"{art}");
        Use.ToRing(ringIcon, art);
        ringTextIcon.Text = Use.ToRingName(ring);

        var colour = new SolidColorBrush(RingColour);
        lWinsSlider.Foreground = rPointSlider.Bar.Foreground = colour;
        // Lightened moves each channel a third of the way to 255: 0 becomes 85, 120 becomes (240 +
        // 255) / 3 = 165, and 255 stays.
        leftProgressInfo.Foreground = rPointSlider.Figures.Foreground = jackpotText.Foreground = new SolidColorBrush(Lightened(RingColour));
        maskBg.Background = new SolidColorBrush(RingColour, 0.14);
        ShowLeft(cgMainLeft);
        ShowRight(cgMainRight);
    }

    /// <summary>The darker rings' colours are hard to read on violet.</summary>
    static Color Lightened(Color colour) =>
        Color.FromRgb((byte)((2 * colour.R + 255) / 3), (byte)((2 * colour.G + 255) / 3), (byte)((2 * colour.B + 255) / 3));

    void UpdateLeftPanel()
    {
        // Stake is read at 0 to 3, the first pair for the blinds line and the second for the
        // buy-in line, so it must hold at least four entries.
        var (own, stake) = (Values.MyInfo.GetRing((RingPointType)_currentRingLevel), _currentInfo.Stake);
        leftProgressInfo.Text = $"{own.CurrentPoint} / {own.TargetPoint}";
        lWinsSlider.Value = Use.ToShare(own.CurrentPoint, own.TargetPoint);
        prizeText.Content = HouseRules.FirstPrize(_currentInfo.MinBuy).ToDollars();
        buyInText.Text = Localization.Text("SitNGo/BuyInLine", ("SitngoBuyin", Use.ToChipRange(stake[2], stake[3])));
        playersCountText.Text = Localization.Text("SitNGo/PlayersLine", ("SitPlayerCount", _currentInfo.MaxPlayers.FirstOrDefault()));
        minutesText.Text = Localization.Text("SitNGo/BlindsLine", ("SitStart", Use.ToChipRange(stake[0], stake[1]).Replace(" ", "")));
    }

    void LoadTopJackPotUsers()
    {
        // Null if the list has no race for this ring. It then counts as 0 points without racers,
        // and NoRacers stays hidden, because only a known race can be called empty.
        var race = _list.TopCandiditeList.Find(race => race.JackpotLevel == _currentRingLevel);
        var prizes = Config.Ratio.Select((_, place) => Config.Jackpot(_currentInfo.MinBuy, place)).ToList();
        jackpotText.Text = prizes.Sum().ToGrouped();
        ListButton.Content = Localization.Text(_right == cgDetailed ? "General/HideList" : "General/ShowList");
        ShowRace(race);

        var best = Lines(race);
        if (_right == cgDetailed) Racers.Show(best);
        NoRacers.IsVisible = race is not null && best is [];
        foreach (var (place, slot) in jackpotTopThreeItems.Children.Cast<LeaderItem>().Index())
        {
            slot.IsVisible = place < best.Count;
            // The copy moves the racer's points into Note and puts the prize of the place into
            // Figure, so the lines given to Racers keep their points. A place beyond the prizes
            // shows 0.
            if (slot.IsVisible) slot.Show(best[place] with { Note = best[place].Figure, Figure = prizes.ElementAtOrDefault(place).ToChipKMB() });
        }
    }

    void ShowRace(GlobalJackPotCandidateResponse? race) =>
        rPointSlider.Show(Use.ToShare(race?.Current ?? 0, Config.Target), $"{race?.Current ?? 0}/{Config.Target}", 0.3);

    List<LeaderLine> Lines(GlobalJackPotCandidateResponse? race) => [.. (race?.Users ?? []).Select((racer, place) => LeaderLine.Of(racer, place + 1) with
    {
        Colour = "#FBDB8B",
        Figure = Localization.Text("PointsShort", ("count", $"<color=#{Lightened(RingColour).ToUInt32() & 0xFFFFFF:X6}>{racer.RingPoint.ToGrouped()}</color>")),
    })];

    void ShowLeft(Control part)
    {
        _left = Swap(_left, part);
        LeftInfoIcon.Of = part == cgInfoLeft ? "x-bold" : "question";
    }

    void ShowRight(Control part)
    {
        _right = Swap(_right, part);
        RightInfoIcon.Of = part == cgInfoRight ? "x-bold" : "question";
        ListButton.Content = Localization.Text(part == cgDetailed ? "General/HideList" : "General/ShowList");
        if (part == cgDetailed) JackPotData(_currentRingLevel);
    }

    void JackPotData(int ring)
    {
        if (_candidates.TryGetValue(ring, out var known)) cgDetailed.Show(() => ShowList(known));
        else cgDetailed.Load<GlobalJackPotCandidateResponse>((reply, failed) => Api.Bonus.GlobalJackpot(JackpotType.SitNGo, ring, reply, failed), ShowList);

        void ShowList(GlobalJackPotCandidateResponse race)
        {
            _candidates[ring] = race;
            _list.Learn(race);
            // A reply may arrive after the ring has changed. It is still stored under the ring it
            // was asked for, but not drawn, since Racers then belongs to another ring.
            if (ring != _currentRingLevel) return;
            Racers.Show(Lines(race), keepPlace: false);
        }
    }
}
