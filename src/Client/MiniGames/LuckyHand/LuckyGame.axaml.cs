/*
 * Runs a round of lucky hand through its states: packets are bought until the board is full, the
 * cards are shuffled, five slots are opened, and the hand is claimed or dealt back for another
 * try. The server decides the cards and prizes, and _game mirrors its answers. The player's moves
 * go through Step, which books money and shows the result, or reloads on a refusal. Fill rebuilds
 * the page from the server's state, and Refresh derives from _game and IsIdle which keys are shown
 * and enabled.
 */
namespace Vell.Client;

/// <summary>Lucky hand: twenty cards are dealt and shuffled, and the five that the player opens are paid as a poker hand.</summary>
public sealed partial class LuckyGame : MiniGamePage
{
    /// <summary>
    /// FullBoard is the count at which ResetAll moves on to the shuffle. Lives is only the total
    /// shown on the reselect button; the lives left come from the server.
    /// </summary>
    const int SlotCount = MiniGameCard.Columns * MiniGameCard.Rows, FullBoard = 19, HandSize = 5, Lives = 2;

    readonly MiniGameCard[] _cards;
    LuckyHandGame _game = new();
    /// <summary>While it runs the keys wait.</summary>
    Sequence? _currentSequence;

    public LuckyGame()
    {
        InitializeComponent();
        SetUp(MiniGameLook.LuckyHand, null);
        _cards = [.. Enumerable.Range(0, SlotCount).Select(slot => deckHolder.Add(new MiniGameCard(slot)))];
        foreach (var (slot, card) in _cards.Index()) card.Click += (_, _) => SelectCard(slot);
        shuffleButton.Click += (_, _) => Shuffle();
        claimButton.Click += (_, _) => ClaimReward();
        reSelectButton.Click += (_, _) => ReselectCards();
    }

    /// <summary>
    /// Step refuses to send anything while this is false, so it covers both an open request and a
    /// running animation.
    /// </summary>
    public bool IsIdle => !IsWaitResponse && _currentSequence is null;

    /// <summary>The packets on sale. They are kept on disk, since a server may leave them out as long as a board is being filled.</summary>
    static List<MiniGameMode> Offers
    {
        get => StoredList.Read<MiniGameMode>("LuckyHandOffers");
        set => StoredList.Write("LuckyHandOffers", value);
    }

    public void GameStart(MiniGameMode mode)
    {
        // Checks the gold held here before asking; it is debited only once the server has
        // accepted.
        if (!HasGold(mode.Price)) return;
        Step<LuckyHandGame>((reply, failed) => Api.LuckHand.Start(mode.PayType, reply, failed), book: _ =>
        {
            Values.MyInfo.Gold -= mode.Price;
            // The used free packet leaves the stored offers, so that ShowPackets, called from
            // ResetAll, does not offer it again.
            if (mode.PayType == PayType.DailyFree) Offers = Offers.FindAll(offer => offer.PayType != PayType.DailyFree);
        }, show: game =>
        {
            ResetAll(game);
            // Comes after ResetAll, which would kill the sequence begun here and put the slots
            // back.
            DealAnim(Metal.Of(mode.PayType));
        }, "Start");
    }

    /// <summary>
    /// The answer carries no game, so the next state is set here. The deck is emptied because from
    /// now on it lists only the slots the player has opened.
    /// </summary>
    public void Shuffle() => Step<bool>((reply, failed) => Api.LuckHand.Shuffle(reply, failed), book: null, show: _ =>
    {
        _game.Deck = [];
        _game.State = LuckyHandState.WaitSelect;
        ShuffleAnim();
    });

    public void SelectCard(int slot)
    {
        // Ignores slots that are already open, which would otherwise count twice towards the five.
        if (_game.State != LuckyHandState.WaitSelect || _game.Deck.Exists(card => card.Index == slot)) return;
        // Only the slot is sent; the card's value comes back in the answer.
        Step<string>((reply, failed) => Api.LuckHand.SelectCard(slot, reply, failed), book: null, show: card =>
        {
            // A blank card is a refusal within a successful answer: the slot stays closed and the
            // deck is unchanged.
            if (card == "")
            {
                TellRefused();
                return;
            }
            _game.Deck.Add(new() { Index = slot, Value = card });
            _cards[slot].Card.SetCardValue(card, isAnimate: true);
            Audio.PlayOneShot(Audio.Clip("card_flip"));
            SetPlayerPayout();
            if (_game.Deck.Count < HandSize) return;
            // Set before the animation, whose closing Refresh shows the claim and reselect keys by
            // this state.
            _game.State = LuckyHandState.WaitClaim;
            SelectCardAnim();
        });
    }

    public void ClaimReward() => Step<long>((reply, failed) => Api.LuckHand.Claim(reply, failed), book: prize => Values.MyInfo.Chip += prize, show: prize =>
    {
        Master.Log($"prize {prize.ToChipKMB()}", "white");
        // Without a prize there is nothing to show, so the next round is loaded at once.
        if (prize == 0)
        {
            Reload();
            return;
        }
        selectHandText.Text = Localization.Text("Minigames/Lucky/Reward", ("chips", Markup.Isolated(prize.ToDollars())));
        selectHandText.FadeTo(1, 0.3).From(0);
        ShowWin(prize, selectHandText);
        // Keeps the keys waiting while the prize is on show, then loads the next round.
        Begin().Call(3, Reload);
    }, nameof(ClaimReward));

    public void ReselectCards()
    {
        if (!HasGold(_game.LifePrice)) return;
        Step<LuckyHandGame>((reply, failed) => Api.LuckHand.ReSelect(reply, failed), book: game => Values.MyInfo.Gold -= game.LifePrice, show: game =>
        {
            // Replaced without ResetAll, which would snap the slots home, so that ReselectAnim can
            // move them from where they lie.
            _game = game;
            ReselectAnim();
        }, "ReSelect");
    }

    internal void Fill(LuckyHandGameResult state)
    {
        var (modes, free) = (state.Modes.Mods, state.Modes.DailyFree);
        // An answer without modes leaves the stored offers alone. The free packet is kept only if
        // it is available with less than 1 left to wait.
        if (modes.Count > 0) Offers = modes.FindAll(mode => mode.PayType != PayType.DailyFree || free is { Available: true, TimeLeft: < 1 });
        // With no game under way the page offers the modes, and picking one starts the first
        // packet.
        if (state.Game is not { } game)
        {
            ModeItem.Fill(Mods, state.Modes, "LuckyDailyFree", GameStart);
            Mods.IsVisible = true;
            Game.IsVisible = false;
            return;
        }

        ResetAll(game);
        Master.Log(Use.ToJson(game), "white");
        // Relies on the enum's order. Before selection only the slots already dealt are visible;
        // from then on all twenty are, and those in the deck lie face up.
        var isDealing = game.State < LuckyHandState.WaitSelect;
        foreach (var slot in _cards) slot.IsVisible = !isDealing;
        foreach (var (order, card) in game.Deck.Where(card => card.Index is >= 0 and < SlotCount).Index())
        {
            _cards[card.Index].IsVisible = true;
            // For a finished hand the values are set without animation, because SelectCardAnim
            // below looks each slot's card up at once.
            _cards[card.Index].Card.SetCardValue(card.Value, isAnimate: game.State != LuckyHandState.WaitClaim, order * 0.1);
        }
        if (!isDealing) SetPlayerPayout();
        // An empty sequence that holds the shuffle key back for a moment, leaving time to see the
        // full board.
        if (game.State == LuckyHandState.WaitShuffle) Begin().Call(2, () => { });
        if (game.State == LuckyHandState.WaitClaim) SelectCardAnim(isInstant: true);
        Refresh();
    }

    /// <summary>
    /// A reply that fails or lacks a result is logged and passed on as a failure, so Fill only gets
    /// a state that exists.
    /// </summary>
    protected override void State() => Load<LuckyHandGameResult>((reply, failed) => Api.LuckHand.State<LuckyHandGameResult>(answer =>
    {
        if (answer is { Success: true, Result: { } state })
        {
            reply(state);
            return;
        }
        LogRefusal("State", answer);
        failed();
    }, failed), Fill);

    protected override void Refresh()
    {
        var state = _game.State;
        Mods.IsEnabled = !IsWaitResponse;
        packets.IsVisible = state == LuckyHandState.WaitPurchase;
        packets.IsEnabled = IsIdle;
        shuffleButton.IsVisible = state == LuckyHandState.WaitShuffle;
        claimButton.IsVisible = reSelectButton.IsVisible = state == LuckyHandState.WaitClaim;
        shuffleButton.IsEnabled = claimButton.IsEnabled = IsIdle;
        reSelectButton.IsEnabled = IsIdle && _game.Life > 0;
        // With no life left the price is dropped and the key disabled; the count still reads 0/2.
        var price = _game.Life > 0 ? $" {Metal.InGold(_game.LifePrice)} " : "";
        reselectButtonText.Text = $"{Localization.Text("Minigames/Lucky/ReSelect")}{price} {_game.Life}/{Lives}";
        // Slots don't look at the open request, but a press during one is still dropped by Step.
        foreach (var slot in _cards)
            slot.IsHitTestVisible =
                slot.Focusable = state == LuckyHandState.WaitSelect && _currentSequence is null && !slot.Card.IsFaceUp;
        cardsUntilNextGame.Text = state switch
        {
            LuckyHandState.WaitPurchase => CardsUntil(SlotCount - _game.Deck.Count),
            LuckyHandState.WaitShuffle => Localization.Text("Minigames/Lucky/Remember"),
            LuckyHandState.WaitSelect => Localization.Text("Minigames/Lucky/Open", ("cards", HandSize - _game.Deck.Count)),
            _ => Localization.Text("Minigames/Lucky/Decide"),
        };
    }

    static string CardsUntil(int cards) => Localization.Text("Minigames/Lucky/UntilNext", ("cards", cards));

    static void LogRefusal(string step, object reply) => Logger.CrashlyticsSendLog($"LuckHand {step} : {Use.ToJson(reply)}");

    /// <summary>A refusal changes nothing, so the game is asked for anew.</summary>
    /// <param name="name">Under which a refusal is logged, if it is.</param>
    void Step<T>(Question<MiniGameResponse<T>> question, Action<T>? book, Action<T> show, string? name = null)
    {
        // A press that comes while the page is busy is dropped, not queued.
        if (!IsIdle) return;
        Exchange(question, book: reply =>
        {
            // Money is touched only for a successful answer that has a result, the same test that
            // decides below what is shown.
            if (reply is { Success: true, Result: { } result }) book?.Invoke(result);
        }, show: reply =>
        {
            if (reply is { Success: true, Result: { } result })
            {
                show(result);
                return;
            }
            if (name is not null) LogRefusal(name, reply);
            TellRefused();
            Reload();
        });
    }

    void ResetAll(LuckyHandGame game)
    {
        _currentSequence?.Kill();
        // Cleared by hand so that the page doesn't wait for a sequence that was cut off.
        _currentSequence = null;
        _game = game;
        // Cards without a value go first, so that the count below covers only those dealt.
        game.Deck.RemoveAll(card => card.Value == "");
        // A board still open for purchase with 19 or more cards goes on to the shuffle. This must
        // precede the next line, which builds the packets only if more can be bought.
        if (game.State == LuckyHandState.WaitPurchase && game.Deck.Count >= FullBoard) game.State = LuckyHandState.WaitShuffle;
        if (game.State == LuckyHandState.WaitPurchase) ShowPackets();
        foreach (var slot in _cards)
        {
            // Running tweens are killed before the slot is put back, or they would carry on moving
            // and fading it.
            slot.KillTweens();
            slot.Card.ResetCard();
            slot.Position = slot.Home;
            slot.Opacity = 1;
        }
        Mods.DestroyChildren();
        Mods.IsVisible = CardNeon.IsVisible = selectHandText.IsVisible = Packet.IsVisible = false;
        Game.IsVisible = true;
        payouts.Select(null);
        payouts.ShowHands(HandIds.HighCard, PrizeText);
    }

    /// <summary>One packet may fill only a part of the board.</summary>
    void ShowPackets()
    {
        packets.DestroyChildren();
        foreach (var mode in Offers)
        {
            var price = mode.Price > 0 ? $" {Metal.InGold(mode.Price)}" : "";
            packets.Add(new Button
            {
                Name = $"Next{mode.PayType}", Classes = { "go" }, HorizontalAlignment = Avalonia.Layout.HorizontalAlignment.Stretch,
                Content = new RichText { Text = Metal.Of(mode.PayType).Name + price },
            }).Click += (_, _) => GameStart(mode);
        }
    }

    /// <summary>
    /// The pattern always matches and merely names the value; a hand without a listed prize gives
    /// zero. Only the royal flush is written out in full.
    /// </summary>
    string PrizeText(int handId) =>
        _game.Prizes.ElementAtOrDefault(handId) is var prize && handId == HandIds.RoyalFlush
            ? prize.ToDollars()
            : prize.ToShortDollars();

    /// <summary>
    /// Takes the cards in slot order, not in the order they were opened.
    /// </summary>
    HandResponse Ranked() => HandEvaluate.Evaluate(_game.Deck.OrderBy(card => card.Index).Select(card => new Card(card.Value)));

    void SetPlayerPayout()
    {
        if (_game.Deck.Count > HandSize) Logger.CrashlyticsSendLog($"currentCardCount = {_game.Deck.Count}");
        // One card is not ranked, so no row is marked; from the second card on, the marked row
        // follows the hand so far.
        payouts.Select(_game.Deck.Count > 1 ? Ranked().Id : null);
    }
}
