/*
 * Plays a run on several card slots, with the server deciding each step. Buy, Choice, Collect and
 * UseLife build a request and give it to Send, which books gold or chips and shows the step if
 * isDone accepts the reply, and otherwise reports a refusal and shows the state that came back.
 * _game holds the state on show: ProcessResult lays it out whole, while Guessed turns a single
 * card. Refresh works out from _game, IsWaitResponse and _isCardTurning what can be pressed.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>
/// Hi-lo on three slots, bought by the packet: twenty right guesses, paid by level, with lives to buy and risk points
/// for the jackpot.
/// </summary>
public sealed partial class Hilo : MiniGamePage
{
    const double LookSeconds = 1.2, ResultDelay = 2;

    readonly List<(CardSlot Cards, Button Higher, Button Lower)> _slots = [];
    /// <summary>
    /// A blank game, since PacketSelect in the constructor already reads the run before any reply
    /// has come.
    /// </summary>
    HiloGame _game = new() { Step = HiloStep.State };
    HiloPacket _selectedPacket;
    /// <summary>
    /// True from the turn of a guessed card until its result is told.
    /// </summary>
    bool _isCardTurning;

    public Hilo()
    {
        InitializeComponent();
        SetUp(MiniGameLook.HiloTrio, ClientActiveScreen.Hilo);
        // Counted from 1, because the sign of the number tells higher from lower and 0 has none.
        for (var slot = 1; slot <= HiloRules.Slots; slot++) AddSlot(slot);
        Packets.Describe(packet => $"x{Config.Ratio.ElementAtOrDefault(packet).ToChipKMB()} · ❤️ {Metal.InGold(Config.Life.ElementAtOrDefault(packet))}");
        Packets.Chosen += packet => PacketSelect((HiloPacket)packet);
        BuyButton.Click += (_, _) => Buy();
        ResultCollectButton.Click += (_, _) => Collect();
        ExtraLifeBtn.Click += (_, _) => UseLife();
        RiskButton.Click += (_, _) => new RiskTable().Open();
        PacketSelect(HiloPacket.Bronze);
        AnalyticsEvents.EventSend("MGHiloView");
    }

    static HiloConfig Config => Values.SettingsOrDefaults.Mini.Hilo;

    HiloState Run => _game.State;
    /// <summary>
    /// Rests on the order of HiloStep: whatever ranks above Buy is a running game, so the place of
    /// a new step in the enum matters.
    /// </summary>
    bool IsRunning => _game.Step > HiloStep.Buy;
    /// <summary>
    /// A packet that the settings do not list costs 0 here instead of throwing.
    /// </summary>
    int Price => Config.Golds.ElementAtOrDefault((int)_selectedPacket);
    int LifePrice => Config.Life.ElementAtOrDefault((int)_selectedPacket);

    public void Buy()
    {
        // Kept from before the request, so that the sum booked is the one that HasGold checked,
        // whatever is selected when the reply comes.
        var price = Price;
        if (IsRunning || !HasGold(price)) return;
        var request = new HiloRequest { Step = HiloStep.Buy, Packet = _selectedPacket };
        Send(request, isDone: game => game.Step == HiloStep.Choice, book: _ => Values.MyInfo.Gold -= price, ProcessResult);
    }

    /// <param name="choice">1 to 3 is higher on that slot, -1 to -3 lower.</param>
    public void Choice(int choice)
    {
        var request = new HiloRequest { Step = HiloStep.Choice };
        // -2 sets the second entry to -1, lower on the second slot; 3 sets the third to 1.
        request.Choice[Math.Abs(choice) - 1] = Math.Sign(choice);
        Send(request, isDone: game => game.Game.Card != "", book: game =>
        {
            if (!IsPaid(game)) return;
            HoldChips(game.State.Payout);
            Values.MyInfo.Chip += game.State.Payout;
        }, show: Guessed);
    }

    public void Collect()
    {
        // Both are read before the request, since the run is replaced later. isPaid keeps a full
        // run from being paid a second time.
        var (won, isPaid) = (Run.Payout, IsPaid(_game));
        var request = new HiloRequest { Step = HiloStep.Collect };
        Send(request, isDone: game => game.Step is HiloStep.Buy or HiloStep.Complete, book: game =>
        {
            if (!isPaid) Values.MyInfo.Chip += game.State.Payout;
        }, show: _ =>
        {
            ShowWin(won, ResultCollectButton);
            // A blank game takes the place of the finished run, not the reply, which clears the
            // cards, the level and the payout.
            ProcessResult(new());
            Race.GetJackpotData();
        });
    }

    public void UseLife()
    {
        var price = LifePrice;
        if (!HasGold(price)) return;
        var request = new HiloRequest { Step = HiloStep.Life };
        Send(request, isDone: game => game.Step == HiloStep.Choice, book: _ => Values.MyInfo.Gold -= price, ProcessResult);
    }

    internal void ProcessResult(HiloGame game)
    {
        _game = game;
        // The slots listed in ExtraSlots lie open with their latest card; the others show a back.
        foreach (var (index, slot) in _slots.Index())
            slot.Cards.Lay(Run.ExtraSlots.Contains(index) ? CardOn(index) : null, isAnimated: true);
        if (IsRunning) Audio.PlayOneShot(Audio.Clip("card_flip"));
        Cards.ScaleTo(IsRunning ? 1 : 0.8, 0.3);
        // A running game dictates its packet; otherwise the player's selection stands.
        // PacketSelect ends in Refresh, so the keys are brought up to date here too.
        PacketSelect(IsRunning ? Run.Packet : _selectedPacket);
        ShowProgress();
        ToggleResult();
    }

    protected override void State()
    {
        Race.GetJackpotData();
        Load<HiloGame>((reply, failed) => Api.Hilo.Game(new() { Step = HiloStep.State }, reply, failed), ProcessResult);
    }

    protected override void Refresh()
    {
        Packets.IsVisible = BuyButton.IsVisible = !IsRunning;
        Desk.IsVisible = IsRunning;
        Packets.IsEnabled = BuyButton.IsEnabled = ResultCollectButton.IsEnabled = !IsWaitResponse;
        ExtraLifeBtn.IsEnabled = !IsWaitResponse && Run.Life > 0;
        var canGuess = _game.Step == HiloStep.Choice && !IsWaitResponse && !_isCardTurning;
        foreach (var (index, slot) in _slots.Index())
        {
            SetRiskPoint(slot.Higher, index, isHigher: true);
            SetRiskPoint(slot.Lower, index, isHigher: false);
        }

        void SetRiskPoint(Button key, int slot, bool isHigher)
        {
            // A slot without a card is worth 0 points, and a direction worth 0 cannot be pressed.
            var points = CardOn(slot) is { } card ? HiloRules.Points(new Card(card).Rank1, isHigher) : 0;
            key.IsEnabled = canGuess && points > 0;
            // While a card turns the old number stays, as the points of the new card would give it
            // away early.
            if (!_isCardTurning) ((Panel)key.Content!).Children.OfType<TextBlock>().Single().Text = $"{points}";
        }
    }

    /// <summary>A full run is paid with its last guess, any other when it is collected.</summary>
    static bool IsPaid(HiloGame game) => game is { Step: HiloStep.Complete, State.Level: >= HiloRules.Levels };

    /// <summary>
    /// The last card of the slot's pile, or null if the slot has no pile or an empty one.
    /// </summary>
    string? CardOn(int slot) => Run.DeadCard.GetValueOrDefault(slot)?.LastOrDefault();

    /// <param name="isDone">Tells a step that was played from one that was refused.</param>
    void Send(HiloRequest request, Func<HiloGame, bool> isDone, Action<HiloGame> book, Action<HiloGame> show) =>
        Exchange<HiloGame>((reply, failed) => Api.Hilo.Game(request, reply, failed), book: game =>
        {
            if (isDone(game)) book(game);
        }, show: game =>
        {
            // After a refusal the whole state from the reply is laid out, so that the page agrees
            // with the server again.
            if (!isDone(game)) TellRefused();
            (isDone(game) ? show : ProcessResult)(game);
        });

    void AddSlot(int number)
    {
        var cards = new CardSlot { CardWidth = 150 };
        // Laid at once, so that the slot has a Current card before the first Advance.
        cards.Lay(null);
        // Slot 2 gets the choices 2 for higher and -2 for lower.
        _slots.Add((cards, Key(number, "caret-up-bold"), Key(-number, "caret-down-bold")));
        _slots[^1].Higher.Classes.Add("go");
        Cards.Children.Add(new StackPanel { Spacing = 36, Children = { _slots[^1].Higher, cards, _slots[^1].Lower } });

        Button Key(int choice, string icon)
        {
            // Must hold exactly one TextBlock as a direct child: Refresh finds the points with
            // Single, which throws on none or several.
            var face = new StackPanel
            {
                Classes = { "row" }, Children = { new Icon { Of = icon, Width = 48, Height = 48 }, new TextBlock() },
            };
            var key = new Button
            {
                Name = $"{(choice > 0 ? "Higher" : "Lower")}{number}", Classes = { "big" }, Width = 280, Content = face,
                HorizontalAlignment = HorizontalAlignment.Center,
            };
            key.Click += (_, _) => Choice(choice);
            return key;
        }
    }

    void PacketSelect(HiloPacket packet)
    {
        // Set first, because Price below reads it.
        _selectedPacket = packet;
        Packets.Select((int)packet);
        Race.Select((int)packet);
        BuyButtonText.Text = $"{Localization.Text("Minigames/Buy")}\n{Metal.InGold(Price)}";
        Payouts.Show(Config.PayOuts.Select((_, row) => HiloRules.LevelOf(Config, row))
            .Select(level => (level, Localization.Text("Minigames/Level", ("level", level)), HiloRules.Payout(Config, packet, level).ToShortDollars())));
        Refresh();
    }

    void Guessed(HiloGame game)
    {
        // Compared before _game is replaced: from level 4 to 5 the guess was right, from 4 to 4 it
        // was not.
        var isRight = game.State.Level > Run.Level;
        // A slot number out of range falls on the nearest slot instead of throwing.
        var cards = _slots[Math.Clamp(game.Game.Slot, 0, _slots.Count - 1)].Cards;
        _game = game;
        _isCardTurning = true;
        // Turn has to come before Advance, which moves the card that Turn has put on the deck.
        cards.Turn(game.Game.Card);
        cards.Advance(LookSeconds);
        Audio.PlayOneShot(Audio.Clip("card_flip"));
        this.After(0.6, () =>
        {
            // The division is whole: of twenty levels, level 1 plays meter_up0, level 10 meter_up3
            // and level 20 meter_up7.
            Audio.PlayOneShot(Audio.Clip(isRight ? $"meter_up{Run.Level * 7 / HiloRules.Levels}" : "loss"));
            if (!isRight) cards.ShakePosition(12, 0, 0.4);
            // A wrong guess that leaves the run at Choice has been forgiven, and the player
            // guesses on.
            if (!isRight && game.Step == HiloStep.Choice) Toast.Tell("❤️", "Minigames/HiloTrio/Forgiven");
            if (game.Step == HiloStep.Complete) Celebrate();
            _isCardTurning = false;
            ShowProgress();
            Refresh();
        });
        // Waits for the card, which slides from 1.2 to 1.5, before the result covers the desk.
        if (game.Step != HiloStep.Choice) this.After(ResultDelay, ToggleResult);
    }

    void ShowProgress()
    {
        Levels.SetLevel(Run.Level);
        // Picks the highest paid level reached so far, which needs rows in rising order: with 5,
        // 10 and 15, level 12 selects 10 and level 3 gives 0.
        Payouts.Select(Config.PayOuts.Select((_, row) => HiloRules.LevelOf(Config, row)).LastOrDefault(level => level <= Run.Level));
        Hearts.Text = $"❤️ x{Run.Life}";
        FreeLife.IsVisible = Run.FreeLife > 0 && Run.Level < HiloRules.FreeLifeLevels;
        RiskPoint.Text = ResultRiskPoint.Text =
            $"{Localization.Text("Minigames/RiskPoint")}: <#EAD129>{Run.TotalPoint.ToGrouped()}</color>";
        TotalWinChipText.CountTo(Run.Payout, 0.3);
    }

    void ToggleResult()
    {
        if (_game.Step is not (HiloStep.CollectOrLife or HiloStep.Complete))
        {
            if (Result.IsVisible) Result.FadeOut(0.5);
            return;
        }
        ResultSign.Of = _game.Step == HiloStep.Complete ? "🏆" : "💔";
        ResultChipText.Amount = Run.Payout;
        // A lost run can be carried on with a life; a complete one can only be collected.
        ExtraLifeBtn.IsVisible = _game.Step == HiloStep.CollectOrLife;
        ExtraLifeButtonText.Text = $"{Localization.Text("Minigames/HiloTrio/GoOn")} ❤️ x{Run.Life} · {Metal.InGold(LifePrice)}";
        Result.FadeIn(0.5);
    }
}
