/*
 * Drives a round of the machine and its buttons. Spin checks the stake, resets the screen and
 * starts the reels; once all of them turn, GetSpin asks the server. An accepted reply is booked at
 * once, then Played deals the board from the revealed seeds and schedules the stop. The landing
 * and win code shows the result and calls EndRound, which starts the next auto spin or the loop of
 * winning lines. IsPlaying guards the whole path, and Refresh brings the controls in line with it,
 * so call Refresh after changing it.
 */
namespace Vell.Client;

/// <summary>
/// Spin poker: five reels of cards whose lines are paid as poker hands. The board is dealt here, from the seeds that
/// the server reveals.
/// </summary>
public sealed partial class SpinPoker : MiniGamePage
{
    const int BoardCards = 25;

    /// <summary>What the server had announced of the last spin's seed.</summary>
    string? _announced;
    SpinPokerResponse _response = new();
    /// <summary>
    /// The lines as evaluated here from the dealt deck; the landing and the win display read them.
    /// </summary>
    List<SpinPokerHand> _spinResponse = [];
    Job? _nextSpin;

    public SpinPoker()
    {
        InitializeComponent();
        SetUp(MiniGameLook.SpinPoker, ClientActiveScreen.SpinPoker, FairPanel, keys: Helps.Children);
        BuildReels();
        Painting.Prepare<BigWinNight>(1920, 1080);
        this.WhenGone(Painting.Forget<BigWinNight>);
        // The page opens on the board of the last spin, dealt again from its seeds.
        Deal(Deck.GetCards(LastGameHash().Hash), golden: null);
        Golden.Show(Values.BonusState.LastSpinPoker.Hand);
        Pays.ShowHands(HandIds.OnePair, id => $"x{Config.WinRatio.ElementAtOrDefault(id)}");
        Stake.Bind(Choice);
        SpinBtn.Bind(Choice, "Minigames/SpinPoker/Spin", Spin);
        Stake.Changed += Refresh;
        LineCount.Spin += (_, spin) => LineSelect(spin.Direction == SpinDirection.Increase ? 1 : -1);
        StopBtn.Click += (_, _) => SpinStopClick();
        AutoBtn.Click += (_, _) => AutoToggle();
        JackpotBtn.Click += (_, _) => new SpinPokerJackpot().Open();
        WinnersBtn.Click += (_, _) => new SpinPokerJackpot { ShowsWinners = true }.Open();
        PayTableBtn.Click += (_, _) => new SpinPoker_PayTable().Open();
        WinCaption.Text = Localization.Text("Minigames/SpinPoker/Win");
        this.WhileShown(() => Enter(true), () => Enter(false));
        this.Every(6, Shine);
        AnalyticsEvents.EventSend("MGSpinPokerView");
    }

    /// <summary>
    /// Static, so a subscriber is kept alive until it removes its handler.
    /// </summary>
    public static event Action? JackpotChanged;

    /// <summary>Set while the machine is on show.</summary>
    public static Action<long>? SetJackpotAmount { get; private set; }
    public static long JackpotAmount { get; private set; }

    /// <summary>The last line that is played.</summary>
    public static int Selected_Line { get => MiniGameChoices.Own.LastLine; private set => MiniGameChoices.Own.LastLine = value; }

    public static StakeChoice Choice => MiniGameChoices.Own.SpinPoker;
    public static SpinPokerConfig Config => Values.SettingsOrDefaults.Mini.SpinPoker;

    public bool IsPlaying { get; private set; }
    public bool IsAuto { get; private set; }

    public static (string Server, string Player, string Hash) LastGameHash()
    {
        var last = Values.BonusState.LastSpinPoker;
        // The first entry of each list belongs to the spin that was played; the second, read
        // elsewhere, is for the next one.
        var (server, player) = (OrDash(last.Server), OrDash(last.Player));
        // The server seed goes first: "ab" and "cd" are hashed as "abcd". Swapping them would give
        // another deck.
        return (server, player, Use.Sha256(server + player));

        // A missing list, an empty list and an empty first seed all become a dash.
        static string OrDash(string?[] seeds) => seeds is [{ Length: > 0 } seed, ..] ? seed : "-";
    }

    public void Spin()
    {
        if (IsPlaying || !Choice.IsCovered) return;
        // A spin started by hand replaces the auto spin that is still waiting.
        _nextSpin?.Cancel();
        // Line and stake are fixed here, and the later booking uses this request and not the
        // current choice.
        var request = new SpinPokerRequest { Line = Selected_Line, PayType = Choice.PayType, PayAmount = Choice.PayAmount };
        BeginRound();
        var stake = Choice.IsGold ? Purse.HoldBack(this, chips: 0, request.PayAmount) : Purse.HoldBack(this, request.PayAmount);
        if (IsAuto) AutoArrow.TurnBy(-720, 0.8);
        // The request leaves only when the last reel has started, 0.5 s in, so the reply finds the
        // faces hidden.
        StartReels(() => GetSpin(request, stake));
        AnalyticsEvents.EventSend("Play_MGSpinPoker");
    }

    public void AutoToggle()
    {
        IsAuto = !IsAuto && Choice.IsCovered;
        AutoBtn.Classes.Set("go", IsAuto);
        AutoArrow.CompleteTweens();
        if (!IsAuto) return;
        AutoArrow.TurnBy(-360, 0.5);
        // During a round this returns at its first check, and EndRound carries on with auto play.
        Spin();
    }

    internal FairPage FairPanel()
    {
        var (server, player, hash) = LastGameHash();
        return new FairPage()
            .Judge(Values.BonusState.LastSpinPoker.Server.FirstOrDefault(), _announced)
            .Fact("Minigames/Fair/ServerSeed", server)
            .Fact("Minigames/Fair/PlayerSeed", player)
            .Fact("Minigames/Fair/BothHash", hash)
            .Cards(Deck.GetCards(hash), SpinPokerRules.GridCards)
            .Seeds(FairShuffleController.FairArea.SpinPoker);
    }

    internal void BeginRound()
    {
        IsPlaying = true;
        // The win loop must stop before the lines are hidden, or its next tick would light them
        // again.
        StopAllAnimation();
        HideLines(all: false);
        ShowWinAmount(null);
        // There is nothing to stop on until Played has dealt the board.
        StopBtn.IsEnabled = false;
        Refresh();
    }

    /// <summary>Deals an accepted spin behind the turning reels, and lets them stop on it.</summary>
    internal void Played(SpinPokerResponse response)
    {
        _response = response;
        // Reads the seeds from Values.BonusState, so the caller must have stored the new ones
        // first, as GetSpin does.
        var deck = Deck.GetCards(LastGameHash().Hash);
        Deal(deck, response.Golden?.Card);
        _spinResponse = SpinPokerRules.Eval(Config, deck, response.Line, response.Bet);
        StopBtn.IsEnabled = !IsAuto;
        // The first reel lands 1.2 to 2 s after the reply: 0.5 s here plus a drawn 0.7 to 1.5 s.
        // SpinStopClick cancels this job.
        _callStop = this.After(0.5, () => SpinStop(new Between(0.7, 1.5).Draw(), isErr: false), realTime: true);
    }

    internal void SetJackpot(long amount)
    {
        // Stored before the event is raised, because the event carries no amount and handlers have
        // to read it here.
        JackpotAmount = amount;
        Jackpot_AmountIcon.Text = amount.ToShortDollars();
        JackpotChanged?.Invoke();
    }

    protected override void Refresh()
    {
        // IsAuto is true here, so this call only switches it off and returns without spinning.
        if (IsAuto && !Choice.IsCovered) AutoToggle();
        Stake.IsEnabled = LineCount.IsEnabled = !IsPlaying;
        Stake.Refresh();
        SpinBtn.Refresh();
        StopBtn.IsVisible = IsPlaying || IsAuto;
        SpinBtn.IsVisible = !StopBtn.IsVisible;
        SelectedLine.Text = $"{Selected_Line + 1}";
        Line.Played = Selected_Line + 1;
    }

    void Enter(bool isIn)
    {
        // Outside callers reach the page through this delegate, which is null while the page is
        // hidden.
        SetJackpotAmount = isIn ? SetJackpot : null;
        Audio.SetVolume("Msc-Extra", "msc-ex", isIn ? Audio.Off : Audio.On, 1);
        Audio.SetVolume("Sfx-Extra", "sfx-ex", isIn ? Audio.On : Audio.Off, 1);
    }

    void GetSpin(SpinPokerRequest request, IDisposable stake)
    {
        Api.SpinPoker.Spin(request, response =>
        {
            if (response.Status != 1)
            {
                Failed();
                return;
            }
            // The stake is booked before its hold is released, so the two do not leave a moment in
            // which it seems unpaid.
            StakeChoice.Debit(request.PayType, request.PayAmount);
            stake.Dispose();
            var chips = Ledger.Chips(response.ChipAmount);
            // Has to come after the debit and before the new balance is stored. With 1000 chips, a
            // stake of 100 and a reply of 1400, 500 are held back until CountWin releases them.
            HoldChips(chips - Values.MyInfo.Chip);
            // Read before the next assignment to LastSpinPoker overwrites it: the second server
            // entry was announced for the spin just played.
            _announced = Values.BonusState.LastSpinPoker.Server.ElementAtOrDefault(1);
            // What is sent twice may be played twice, and the second seed was announced in the lost reply.
            if (ApiRequest.IsRepeated && Use.IsKept(response.LastSpinPoker.Server.FirstOrDefault() ?? "", _announced) == false) _announced = null;
            Values.BonusState.LastSpinPoker = response.LastSpinPoker;
            Values.MyInfo.Chip = chips;
            // The booking above is done even if the player has left; only the display needs the
            // page.
            if (!this.IsGone) Played(response);
        }, () =>
        {
            Failed();
            AskSeeds();
        });

        void Failed()
        {
            // The hold is released whether or not the page still exists.
            stake.Dispose();
            if (!this.IsGone) SpinError();
        }
    }

    /// <summary>The spin may have been played, and then its seeds are used up.</summary>
    static void AskSeeds()
    {
        var own = Values.BonusState.LastSpinPoker.Player.ElementAtOrDefault(1);
        Api.SpinPoker.SetSeed(Use.UsableSeed(own), last => Values.BonusState.LastSpinPoker = last);
    }

    void SpinError()
    {
        // The reels need something to land on, so they get a random board that belongs to no spin.
        Deal(Deck.GetCards(Use.Sha256(Use.RndmStr(10))), golden: null);
        ErrText.TranslationName = ApiRequest.IsRepeated ? "Minigames/SpinPoker/AnswerLost" : "Minigames/SpinPoker/Error";
        Err.KillTweens();
        Err.IsVisible = true;
        // Fades in for 0.5 s, begins to fade out at 3 s and is hidden at 3.5 s.
        Err.Sequence().Append(Err.FadeTo(1, 0.5).From(0)).Insert(3, Err.FadeTo(0, 0.5)).Call(() => Err.IsVisible = false);
        if (IsAuto) AutoToggle();
        SpinStop(0, isErr: true);
    }

    void EndRound(double pause)
    {
        // Must be cleared before the next Spin, which returns while a round is playing.
        IsPlaying = false;
        Refresh();
        // Refresh has just switched auto play off if the balance no longer covers the stake. A
        // pause of 0.7 starts the next spin after 1.7 s.
        if (IsAuto) _nextSpin = this.After(pause + 1, Spin);
        else StartWinLoop();
    }

    void LineSelect(int by)
    {
        Audio.PlayOneShot(Audio.Clip(by > 0 ? "slider_up" : "slider_down"));
        // Otherwise the loop would soon replace the preview of the chosen lines.
        _winLoop?.Cancel();
        Selected_Line = OnPointerPressedConverter.Next(Selected_Line, by, SpinPokerRules.LineCards.Count);
        HideLines(all: true);
        Refresh();
    }

    void HideLines(bool all)
    {
        Line.Show(Enumerable.Range(0, all ? Selected_Line + 1 : 0));
        Line.ClearLabels();
        Pays.Select(null);
        foreach (var card in _cards) card.ResetColor(isAnim: true);
    }

    void Shine()
    {
        Shiny.IsVisible = true;
        // Takes 2 s and is started every 6 s, so one sweep is over before the next.
        Shiny.MoveXTo(330, 2).From(-330).OnComplete(() => Shiny.IsVisible = false);
    }
}
