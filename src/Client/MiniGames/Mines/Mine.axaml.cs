/*
 * Plays one Mines game at a time against the server. StartGame, OpenRequest and CashOut go through
 * Send with two callbacks: book moves the player's money, show puts the reply on the page. _game
 * holds the running game until EndGame swaps it for an empty one, leaving _checked for the
 * fairness panel and _lastWin for the texts. Result redraws everything from a whole game, as after
 * loading or a refusal, while ShowOpened animates just the cells of one reply. KeepFullBoard,
 * SetRatios and Refresh read _game, so it has to be set before they are called.
 */
namespace Vell.Client;

/// <summary>
/// Mines: every diamond found raises the multiplier, a mine takes the stake, and the player may stop at any time.
/// </summary>
public sealed partial class Mine : MiniGamePage
{
    /// <summary>
    /// Divided by the diamonds found plus one, this gives the seconds between two beats: nine found
    /// make 31.2 / 10 = 3.12.
    /// </summary>
    const double RatioBeatRate = 31.2;

    readonly SoundSource _openAudioSource;
    MineGame _game = new();
    /// <summary>The running or the last game, for the check.</summary>
    MineState _checked = new();
    /// <summary>What became of the last game: 0 when it was lost, null when none has been played here.</summary>
    long? _lastWin;

    public Mine()
    {
        InitializeComponent();
        SetUp(MiniGameLook.Mines, ClientActiveScreen.Mine, FairPanel);
        _openAudioSource = Audio.NewSource(owner: this);
        // MineSelect lets the count go no lower than one mine, so the ladder needs at most one
        // step fewer than there are cells.
        Ladder.Build(MineRules.Cells - 1);
        Stake.Bind(Choice);
        Btn_Start.Bind(Choice, "Minigames/Start", StartGame);
        Stake.Changed += Refresh;
        MineCount.Spin += (_, spin) => MineSelect(spin.Direction == SpinDirection.Increase ? 1 : -1);
        Board.Asked += OpenRequest;
        Btn_Random.Click += (_, _) => OpenRandomly();
        Btn_CashOut.Click += (_, _) => CashOut(isBigWin: false);
        Btn_CashOut2.Click += (_, _) => CashOut(isBigWin: true);
        SetRatios();
        RatioHeartBeat();
    }

    /// <summary>
    /// Kept with the player's choices and not in the page. Diamonds and the ladder are worked out
    /// from it, so during a game it has to equal that game's own count; Result sees to that.
    /// </summary>
    static int Mine_Count { get => MiniGameChoices.Own.MineCount; set => MiniGameChoices.Own.MineCount = value; }
    static StakeChoice Choice => MiniGameChoices.Own.Mines;
    static MineConfig Config => Values.SettingsOrDefaults.Mini.Mine;

    bool IsRunning => _game.Step == MineStep.Choice;
    int Found => _game.State.Opened.Count(cell => cell == MineRules.Diamond);
    int Diamonds => MineRules.Cells - Mine_Count;
    /// <summary>
    /// False while running means that every diamond is found and cashing out is all that is left.
    /// </summary>
    bool IsSearching => IsRunning && Found < Diamonds;

    public void StartGame()
    {
        if (IsWaitResponse || IsRunning) return;
        var request = new MineRequest
        {
            Step = MineStep.Start, PayType = Choice.PayType, PayAmount = Choice.PayAmount, Mine = Mine_Count,
        };
        Send(request, book: game =>
        {
            // A refused start comes back in another step and costs nothing. The stake is taken
            // from the reply, not from the choice on the page.
            if (game.Step == MineStep.Choice) StakeChoice.Debit(game.State.PayType, game.State.PayAmount);
        }, show: game =>
        {
            if (game.Step != MineStep.Choice) TellRefused();
            Result(game);
        });
        AnalyticsEvents.EventSend("MGMine");
    }

    public void OpenRandomly() =>
        OpenRequest([.. Board.Btns.Where(cell => !cell.IsOpen).Select(cell => cell.Index).Shuffle().Take(1)]);

    public void OpenRequest(int[] choice)
    {
        if (IsWaitResponse || !IsSearching) return;
        // Rises by a fifteenth for each diamond: the first single cell sounds at 15 / 15 = 1, and
        // from the thirteenth on it stays at 27 / 15 = 1.8. It is worked out before sending, while
        // Found still lacks the new cells.
        var pitch = Math.Min((Found + choice.Length - 1 + 15) / 15.0, 1.8);
        Send(new() { Step = MineStep.Choice, Choice = choice }, book: null, show: game => ShowOpened(game, pitch));
    }

    public void CashOut(bool isBigWin)
    {
        if (IsWaitResponse || !IsRunning) return;
        Send(new() { Step = MineStep.CashOut }, book: game =>
        {
            // A reply still in the Choice step means the game goes on, so nothing is paid yet.
            if (game.Step != MineStep.Choice) Values.MyInfo.Chip += game.State.Payout;
        }, show: game =>
        {
            if (game.Step == MineStep.Choice || game.State.Payout == 0) TellRefused();
            if (game.Step == MineStep.Choice) Result(game);
            else CashedOut(game, isBigWin ? coutPayOutText : Txt_Payout);
        });
    }

    internal FairPage FairPanel()
    {
        var board = new MineBoard(cellSize: 92) { IsHitTestVisible = false };
        // A running game has no seed yet, and the small board then stays covered.
        if (_checked.Seed is { Length: > 0 } seed)
        {
            foreach (var (cell, isMine) in board.Btns.Zip(MineRules.MineShuffle(Use.Sha256(seed), _checked.Mine)))
                cell.Set(isMine ? MineRules.Exploded : MineRules.Diamond);
        }
        return FairPage.Of(_checked.Seed, _checked.Hash).Proof("Minigames/Mines/Proof", board);
    }

    /// <summary>Shows a game as it stands.</summary>
    internal void Result(MineGame game)
    {
        _game = game;
        _checked = game.State;
        _lastWin = null;
        foreach (var cell in Board.Btns) cell.Set(game.State.Opened.ElementAtOrDefault(cell.Index));
        // Only a game that is over tells its seed.
        if (game.Step != MineStep.Start && string.IsNullOrEmpty(game.State.Seed)) KeepFullBoard();
        // Has to come before SetRatios, which reads Mine_Count through Diamonds. A game loaded
        // from the server may have another stake and mine count than the page has selected.
        if (IsRunning)
        {
            Choice.Adopt(game.State.PayType, game.State.PayAmount);
            Mine_Count = game.State.Mine;
        }
        SetRatios();
        Refresh();
    }

    internal void ShowOpened(MineGame game, double pitch)
    {
        // A reply that opened no cell is a refusal; the board is then redrawn from the state that
        // came with it.
        if (game.Game.Choice.Count == 0)
        {
            ShowRefusal(game);
            return;
        }

        _game = game;
        var isBlown = false;
        foreach (var item in game.Game.Choice)
        {
            // Stays true from the first mine on, so neither that cell nor those after it in the
            // same drag show a ratio.
            isBlown |= item.IsMine;
            var cell = Board.Btns.ElementAtOrDefault(item.Index);
            cell?.Open(item.IsMine, isPassive: false);
            if (!isBlown) cell?.ShowRatio(item.Ratio);
        }
        _openAudioSource.Pitch = pitch;
        _openAudioSource.PlayOneShot(Audio.Clip(isBlown ? "explosion" : "sparkle"));
        if (isBlown) Blow();
        else
        {
            KeepFullBoard();
            Rect_NextPayout.ShakeScale(0.3, 0.5, vibrato: 8);
            SetRatios();
        }
    }

    protected override void State() =>
        Load<MineGame>((reply, failed) => Api.Mine.Game(new() { Step = MineStep.State }, reply, failed), Result);

    protected override void Refresh()
    {
        // Without a running game an empty state stands in, which brings the payout and the next
        // payout to nothing and so disables both cash-out buttons.
        var state = IsRunning ? _game.State : new();
        selectorsTab.IsEnabled = Btn_Start.IsEnabled = !IsRunning && !IsWaitResponse;
        Stake.Refresh();
        Btn_Start.Refresh();
        Btn_Start.IsVisible = !IsRunning;
        Btn_Random.IsVisible = Btn_CashOut.IsVisible = IsRunning;
        Btn_Random.IsEnabled = IsSearching && !IsWaitResponse;
        Btn_CashOut.IsEnabled = Btn_CashOut2.IsEnabled = state.Payout > 0 && !IsWaitResponse;
        Board.IsHitTestVisible = IsSearching;
        Board.Opacity = IsRunning || _lastWin is not null ? 1 : 0.6;
        Txt_Mine.Text = $"💣 {Mine_Count}";

        // The result of the last game goes before the running payout. Result clears _lastWin, so
        // the two don't mix once a new game has started.
        Txt_Payout.Amount = _lastWin ?? state.Payout;
        Txt_Payout.IsVisible = Txt_Payout.Amount > 0;
        Txt_NextPayout.Amount = state.NextPayout;
        Rect_NextPayout.IsVisible = state.NextPayout > 0;
        Emblem.IsVisible = !IsRunning;
        Emblem.Of = _lastWin switch { null => "💎", 0 => "💥", _ => "💰" };
        Advice.Classes.Set("loss", _lastWin == 0);
        // The order matters: a finished game is named first, then the idle page, and the last arm
        // is left for a running game, with or without something to cash out.
        Advice.Text = Localization.Text(_lastWin switch
        {
            0 => "Minigames/Mines/Lost",
            > 0 => "Minigames/YouWon",
            _ when !IsRunning => "Minigames/Mines/Motto",
            _ => state.Payout > 0 ? "Minigames/YoursNow" : "Minigames/Mines/Pick",
        });
    }

    void ShowLadder(int lit) => Ladder.Show([.. Enumerable.Range(1, Diamonds).Select(RatioText)], lit);

    /// <summary>
    /// The invariant culture keeps the point as decimal sign, as in x1.50, whatever the player's
    /// language.
    /// </summary>
    static string RatioText(int diamonds) => FormattableString.Invariant($"x{MineRules.Pay(Config, Mine_Count, diamonds):0.00}");

    void Send(MineRequest request, Action<MineGame>? book, Action<MineGame> show) =>
        Exchange((reply, failed) => Api.Mine.Game(request, reply, failed), book, show);

    void ShowRefusal(MineGame game)
    {
        TellRefused();
        Result(game);
    }

    void MineSelect(int by)
    {
        Audio.PlayOneShot(Audio.Clip(by > 0 ? "slider_up" : "slider_down"));
        // Next is given a position that starts at zero while mines are counted from one, hence the
        // minus one going in and the plus one coming out.
        Mine_Count = 1 + OnPointerPressedConverter.Next(Mine_Count - 1, by, MineRules.MostMines);
        SetRatios();
        Refresh();
    }

    void SetRatios()
    {
        Collected.Text = $"{Found} / {Diamonds}";
        Filler.KillTweens();
        Filler.To(ProgressBar.ValueProperty, Use.ToShare(Found, Diamonds), 0.3);
        ShowLadder(lit: Found);

        cOutPanel.KillTweens();
        // Shown when the game is running and no diamond is left to find. The method ends here
        // otherwise, so the fanfare belongs to a full board.
        cOutPanel.IsVisible = IsRunning && !IsSearching;
        if (!cOutPanel.IsVisible) return;
        cOutRatioText.Text = RatioText(Diamonds);
        coutPayOutText.Amount = _game.State.Payout;
        cOutPanel.ScaleTo(1, 0.5).From(0).Ease(Ease.OutElastic);
        Audio.PlayOneShot(Audio.Clip("win_big"));
    }

    /// <summary>Once all diamonds are found the win has still to be cashed out, whatever the server calls that step.</summary>
    void KeepFullBoard()
    {
        // Takes the mine count from the game and not from Mine_Count, because Result calls this
        // before it has adopted the new count. With 25 cells and 3 mines the board is full at 22
        // diamonds.
        if (_game.State.Payout > 0 && Found == MineRules.Cells - _game.State.Mine) _game.Step = MineStep.Choice;
    }

    void Blow()
    {
        Bg.KillTweens();
        Bg.IsVisible = true;
        Bg.Opacity = 1;
        Bg.FadeTo(0, 0.3).Delay(0.5).OnComplete(() => Bg.IsVisible = false);
        Board.ShakePosition(14, 14, 0.4, vibrato: 24);
        // Zero, not null: Refresh tells a lost game from none played by that difference.
        EndGame(won: 0);
    }

    void CashedOut(MineGame game, Control payout)
    {
        _game = game;
        ShowWin(game.State.Payout, payout);
        Use.BumpAnim(Txt_Payout, 1.3, 1, 1.8);
        if (cOutPanel.IsVisible) cOutPanel.ScaleTo(0, 0.3).Delay(1.8).OnComplete(() => cOutPanel.IsVisible = false);
        // A payout of zero becomes null, so that it doesn't read as a loss.
        EndGame(game.State.Payout > 0 ? game.State.Payout : null);
    }

    void EndGame(long? won)
    {
        // Zip pairs each cell with its content by position and stops at the shorter list, so a
        // reply without OpenAll uncovers nothing. Cells the player opened keep their look.
        foreach (var (cell, content) in Board.Btns.Zip(_game.Game.OpenAll ?? []).Where(cell => !cell.First.IsOpen))
            cell.Open(isMine: content > 0, isPassive: true);
        // Has to be read before _game is replaced, or the fairness panel would lose the seed of
        // the game just ended.
        _checked = _game.State;
        _lastWin = won;
        _game = new();
        Refresh();
    }

    /// <summary>Faster and louder the more there is to lose.</summary>
    void RatioHeartBeat()
    {
        var beatMultiplier = Found + 1;
        if (IsSearching)
        {
            // The division is between whole numbers, so the volume goes up in steps: 0.4 at first,
            // 0.6 from 5 diamonds, 0.8 from 11 and 1.0 from 17.
            Audio.Sfx.PlayOneShot(Audio.Clip("heartbeat"), 0.4 + 0.2 * Math.Min(beatMultiplier / 6, 3));
            Ladder.Current?.PunchScale(0.75, 1, vibrato: 3);
        }
        // Sets itself off again whether or not a game is running. Up to six diamonds the pause is
        // held at 4 s; seven give 31.2 / 8 = 3.9 s.
        this.After(Math.Clamp(RatioBeatRate / beatMultiplier, 1.1, 4), RatioHeartBeat, realTime: true);
    }
}
