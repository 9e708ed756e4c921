/*
 * Plays a run for a stake on one card slot. StartGame, Choice and CashOut send their step to the
 * server; a reply is either laid out whole by Result or, after a guess, played out card by card in
 * Guessed. _game holds the run on show, and Refresh sets the keys, buttons and texts from it, from
 * IsWaitResponse and from _isCardMoving. Cards already guessed on gather in DeadCardParent. A
 * reply that does not fit the step goes to ShowRefusal, which lays out the state it brought.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>
/// Hi-lo for a stake: each right guess on the next card climbs a ladder, a wrong one takes all, and the player may stop
/// in between.
/// </summary>
public sealed partial class Hilo2 : MiniGamePage
{
    const double DeadCardWidth = 87, LookSeconds = 0.7, MoveSeconds = 0.5;

    static readonly string[] Sound_True = ["meter_up1", "meter_up3", "meter_up5", "meter_up7", "win_small"];

    Hilo2Game _game = new();
    /// <summary>
    /// True from the turn of a card until it has settled; meanwhile no guess or cash-out is taken.
    /// </summary>
    bool _isCardMoving;

    public Hilo2()
    {
        InitializeComponent();
        SetUp(MiniGameLook.Hilo, ClientActiveScreen.Hilo, FairPanel);
        Ladder.Build(Ladder.Columns);
        Stake.Bind(Chosen);
        Stake.Changed += Refresh;
        Btn_Start.Bind(Chosen, "Minigames/Start", StartGame);
        Btn_CashOut.Click += (_, _) => CashOut();
        foreach (var key in GuessKeys) key.Click += (_, _) => Choice(key.Guess);
        Result(_game);
        AnalyticsEvents.EventSend("MGHiloView");
    }

    static StakeChoice Chosen => MiniGameChoices.Own.Hilo;
    static Hilo2Config Config => Values.SettingsOrDefaults.Mini.Hilo2;

    GuessKey[] GuessKeys => [Btn_Hi, Btn_Lo, Btn_Red, Btn_Black];
    Hilo2Result Run => _game.Game;
    bool IsRunning => _game.Step == Hilo2Step.Choice;
    bool IsActive => IsRunning && !IsWaitResponse && !_isCardMoving;

    public void StartGame()
    {
        if (IsWaitResponse || IsRunning) return;
        Send(new() { Step = Hilo2Step.Start, PayType = Chosen.PayType, PayAmount = Chosen.PayAmount }, book: game =>
        {
            // The stake is debited as the reply states it, and only if the run has really started,
            // not by what is chosen on the page by then.
            if (game.Step == Hilo2Step.Choice) StakeChoice.Debit(game.Game.PayType, game.Game.PayAmount);
        }, show: game =>
        {
            if (game.Step == Hilo2Step.Choice) ShowSpent(game.Game.PayType, game.Game.PayAmount);
            else TellRefused();
            Result(game, isDealt: true);
            AnalyticsEvents.EventSend("Play_MGHilo");
        });
    }

    public void Choice(Hilo2Choice choice)
    {
        if (IsActive) Send(new() { Step = Hilo2Step.Choice, Choice = choice }, book: null, show: Guessed);
    }

    public void CashOut()
    {
        if (!IsActive) return;
        Send(new() { Step = Hilo2Step.CashOut }, book: game =>
        {
            if (IsCashedOut(game)) Values.MyInfo.Chip += game.Game.Payout;
        }, show: game =>
        {
            if (!IsCashedOut(game))
            {
                ShowRefusal(game);
                return;
            }
            // A repeated sending may be answered with Start. Set to End, the run with its payout
            // reads as won in Refresh.
            game.Step = Hilo2Step.End;
            _game = game;
            ShowWin(game.Game.Payout, Txt_Payout);
            Use.BumpAnim(Txt_Payout, 1.3, 1, 1.8);
        });
    }

    /// <summary>
    /// Without a seed no deck is handed over. After five dealt cards the count is 5, before the
    /// first it is the full 52.
    /// </summary>
    internal FairPage FairPanel() =>
        FairPage.Of(Run.Seed, Run.Hash).Cards(
            Run.Seed is { Length: > 0 } seed ? Hilo2Rules.DeckOf(seed) : null,
            Run.Cards.Count > 0 ? Run.Cards.Count : 52);

    /// <summary>Shows a run as it stands.</summary>
    internal void Result(Hilo2Game game, bool isDealt = false)
    {
        _game = game;
        DeadCardParent.DestroyChildren();
        // A card marked Wait has had no guess made on it and lies in the slot alone. Each of the
        // others is put in front, so going through them in order leaves the latest first.
        foreach (var dead in Run.Cards.Where(card => card.Choice != Hilo2Choice.Wait)) AddDeadCard(dead);
        Slot.Lay(Run.Cards.LastOrDefault()?.Card, isDealt);
        if (isDealt && IsRunning) Audio.PlayOneShot(Audio.Clip("card_flip"));
        Bg.Opacity = 0;
        // The controls take over the stake that the run was played for; 0 means there was none,
        // and the player's choice stays.
        if (Run.PayAmount > 0) Chosen.Adopt(Run.PayType, Run.PayAmount);
        SetRatios();
        Refresh();
    }

    internal void Guessed(Hilo2Game game)
    {
        // A guess that was played adds exactly one card: with 3 on show the reply must bring 4.
        if (game.Game.Cards.Count != Run.Cards.Count + 1)
        {
            ShowRefusal(game);
            return;
        }

        // A right guess goes on or completes the run, and any other takes all.
        if (game.Step is not (Hilo2Step.Choice or Hilo2Step.Complete)) (game.Step, game.Game.Payout) = (Hilo2Step.End, 0);
        // Replaced only after the counts were compared; from here on Run is the new run.
        _game = game;
        var turned = Slot.Turn(Run.Cards[^1].Card);
        BgAnim(isRight: game.Step != Hilo2Step.End);
        _isCardMoving = true;
        // Only a run that goes on moves its cards along. At the end the turned card stays beside
        // the one that was guessed on.
        if (IsRunning) RetireCard();
        this.After(IsRunning ? LookSeconds + MoveSeconds : LookSeconds, () =>
        {
            // Lowered before Refresh, which would otherwise stop halfway and leave the buttons and
            // the payout as they were.
            _isCardMoving = false;
            if (game.Step == Hilo2Step.End) turned.WinOrUnWin(false);
            if (game.Step == Hilo2Step.Complete) Celebrate();
            SetRatios();
            Refresh();
        });
    }

    protected override void State() => Load<Hilo2Game>((reply, failed) => Api.Hilo2.Game(new() { Step = Hilo2Step.State }, reply, failed), game =>
    {
        Result(game);
        AnalyticsEvents.EventSend("Play_MGHilo");
    });

    protected override void Refresh()
    {
        string[] dealt = [.. Run.Cards.Select(card => card.Card)];
        var isOpen = IsActive && dealt.Length > 0;
        foreach (var key in GuessKeys)
        {
            // isOpen is asked first, because dealt[^1] throws when no card has been dealt.
            key.IsEnabled = isOpen && Hilo2Rules.CanGuess(key.Guess, new(dealt[^1]));
            // Left alone while a running game waits for a reply or a card, so that the chances do
            // not blink between guesses.
            if (isOpen || !IsRunning) key.Chance = isOpen ? Hilo2Rules.Chance(key.Guess, dealt) : null;
        }
        Btn_CashOut.IsEnabled = IsActive && Run.Level > 0;
        // The run already holds the new payout and step, and the lines below would tell the result
        // before the card has been seen.
        if (_isCardMoving) return;

        Btn_CashOut.IsVisible = IsRunning;
        Btn_Start.IsVisible = !IsRunning;
        Stake.IsEnabled = Btn_Start.IsEnabled = !IsRunning && !IsWaitResponse;
        Stake.Refresh();
        Btn_Start.Refresh();
        NoDeadCards.IsVisible = DeadCardParent.Children.Count == 0;

        Txt_Payout.Amount = Run.Payout;
        Txt_Payout.IsVisible = Run.Payout > 0;
        Txt_NextPayout.IsVisible = Run.NextPayout > 0;
        Txt_NextPayout.Text =
            $"{Localization.Text("Minigames/Hilo/NextPayout")} <#6AAB81>{Markup.Isolated($"$ {Run.NextPayout.ToGrouped()}")}</color>";
        Advice.IsVisible = !(IsRunning && Run.Payout > 0);
        Advice.Classes.Set("loss", _game.Step == Hilo2Step.End && Run.Payout == 0);
        Advice.Text = Localization.Text(_game.Step switch
        {
            Hilo2Step.Choice => "Minigames/Hilo/Guess",
            Hilo2Step.End or Hilo2Step.Complete => Run.Payout > 0 ? "Minigames/YouWon" : "Minigames/Hilo/Lost",
            _ => "Minigames/Hilo/Motto",
        });
    }

    /// <summary>The second sending may find that the first has closed the run.</summary>
    static bool IsCashedOut(Hilo2Game game) =>
        game.Step == Hilo2Step.End || (ApiRequest.IsRepeated && game is { Step: Hilo2Step.Start, Game.Payout: > 0 });

    void Send(Hilo2Request request, Action<Hilo2Game>? book, Action<Hilo2Game> show) =>
        Exchange((reply, failed) => Api.Hilo2.Game(request, reply, failed), book, show);

    void ShowRefusal(Hilo2Game game)
    {
        TellRefused();
        Result(game);
    }

    /// <summary>The latest stands first, marked with the guess that was made on it.</summary>
    Control AddDeadCard(Hilo2Selected dead)
    {
        var sign = dead.Choice switch { Hilo2Choice.High => "🔼", Hilo2Choice.Low => "🔽", Hilo2Choice.Red => "🔴", _ => "⚫" };
        var mark = new Picture
        {
            Of = sign, Width = 36, Height = 36, Margin = new(-4), HorizontalAlignment = HorizontalAlignment.Right,
            VerticalAlignment = VerticalAlignment.Top,
        };
        var slot = new Panel { Width = DeadCardWidth, Height = 122, Children = { new PlayingCard { Of = dead.Card }, mark } };
        DeadCardParent.Children.Insert(0, slot);
        return slot;
    }

    void RetireCard()
    {
        // Taken before Advance, which makes the turned card the current one. Advance removes the
        // old card at 0.7 + 0.3 + 0.2 = 1.2, just as its flight from 0.7 ends, so a longer
        // MoveSeconds would be cut short.
        var old = Slot.Current;
        Slot.Advance(LookSeconds);
        this.After(LookSeconds, () =>
        {
            // The last card is the one just turned; the guess was made on the one before it.
            var slot = AddDeadCard(Run.Cards[^2]);
            NoDeadCards.IsVisible = false;
            // Holds the place unseen until the flying card arrives, while the row slides in from
            // one card's width to the left.
            slot.Opacity = 0;
            DeadCardParent.MoveXTo(0, MoveSeconds).From(-DeadCardWidth);
            old.ScaleTo(DeadCardWidth / old.Width, MoveSeconds);
            // The offset counts from the middle of the row to the centre of its first card: in a
            // row 500 wide, (87 - 500) / 2 = -206.5.
            old.MoveToWorld(DeadCardParent.ToWorld(new((DeadCardWidth - DeadCardParent.Bounds.Width) / 2, 0)), MoveSeconds);
            slot.After(MoveSeconds, () => slot.Opacity = 1);
        });
    }

    void SetRatios()
    {
        // An earlier fill may still be running and would pull the bar towards the old level.
        Filler.KillTweens();
        Filler.To(ProgressBar.ValueProperty, Run.Level, 0.3);
        // The invariant format writes x1.5 with a point in every language, and 2 as x2.
        Ladder.Show([.. Config.PayoutRatio.Select(ratio => FormattableString.Invariant($"x{ratio:0.##}"))], Run.Level);
    }

    void BgAnim(bool isRight)
    {
        Audio.PlayOneShot(Audio.Clip(isRight ? Sound_True.Ratio((Run.Level - 1) / 4) : "loss"), 0.35);
        var colour = Palette.Color(isRight ? "InkGain" : "InkLoss");
        // The same colour with no opacity, so that the gradient fades out without a tint of
        // another colour.
        var clear = new Color(0, colour.R, colour.G, colour.B);
        // A flash from the guess before may still be running and would overwrite this one.
        Bg.KillTweens();
        Bg.Sequence().Call(0.5, () =>
        {
            Bg.Background = new RadialGradientBrush { GradientStops = { new(colour, 0.3), new(clear, 1) } };
            Bg.Opacity = 0.9;
        }).Insert(0.8, Bg.FadeTo(0.3, 0.3));
    }
}
