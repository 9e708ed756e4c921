/*
 * Runs the game as a loop between the server's step and the screen. ButtonClick sends the request
 * that fits Result.Step through Get, whose booking part settles gold and chips and whose showing
 * part hands the reply to FillScreen. FillScreen stores it in Result, builds the show in _show and
 * refreshes the controls, and the end of the show refreshes them once more. Opening the page takes
 * the same path through State, without animation. IsIdle guards the main button: it is false while
 * a reply is awaited or a show is running.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>
/// Video poker by the packet: deal, hold, draw, on up to five hands at once. What a packet wins is paid when it ends.
/// </summary>
public sealed partial class VideoPoker : MiniGamePage
{
    static readonly string[] Audio_Win = ["meter_up3", "meter_up4", "meter_up5", "meter_up6", "meter_up7"];

    /// <summary>
    /// Indexed by card place, like _selectedCardsIcon; Hold and ClearHolds change the two together.
    /// </summary>
    readonly bool[] _selectedCards = new bool[VideoPokerRules.HandSize];
    readonly List<Control> _selectedCardsIcon = [];
    /// <summary>The main hand first.</summary>
    readonly List<VideoPokerHand> _hands = [];
    VideoPokerPacket _selectedPacket;
    /// <summary>The deal or draw that is being shown.</summary>
    Sequence? _show;

    public VideoPoker()
    {
        InitializeComponent();
        SetUp(MiniGameLook.VideoPoker, ClientActiveScreen.VideoPoker);
        // Hand 0 is the main one, and ShowProgress reaches for hands 3 and 4 by index, so
        // VideoPokerRules.Hands must be at least five.
        _hands.Add(Cards.Add(new VideoPokerHand(cardWidth: 180)));
        while (_hands.Count < VideoPokerRules.Hands) _hands.Add(ExtraHands.Add(new VideoPokerHand(cardWidth: 84)));
        foreach (var (place, seat) in _hands[0].Seats.Index()) AddHoldKey(seat, place);
        Packets.Describe(packet => Localization.Text("Minigames/Deals", ("count", Config.Deals.ElementAtOrDefault(packet).ToChipKMB()))
            + $" · x{Config.Ratio.ElementAtOrDefault(packet).ToChipKMB()}");
        Packets.Chosen += packet => PacketSelect((VideoPokerPacket)packet);
        DealDrawButton.Click += (_, _) => ButtonClick();
        PayoutButton.Click += (_, _) => new VideoPokerPaytable(this).Open();
        PacketSelect(VideoPokerPacket.Bronze);
        AnalyticsEvents.EventSend("MGVideopokerView");
    }

    /// <summary>The game or what may be done in it has changed.</summary>
    public event Action? Changed;

    public static VideoPokerConfig Config => Values.SettingsOrDefaults.Mini.VideoPoker;

    /// <summary>
    /// Until the first reply the step is State, which shows the packets but keeps the main button
    /// disabled.
    /// </summary>
    public VideoPokerResult Result { get; private set; } = new() { Step = VideoPokerStep.State };

    public bool IsIdle => !IsWaitResponse && _show is not { IsActive: true };

    /// <summary>
    /// A copy, because ClearHolds empties the array in place and a request must keep the holds it
    /// was made with.
    /// </summary>
    internal bool[] Held => [.. _selectedCards];

    int Price => Config.Golds.ElementAtOrDefault((int)_selectedPacket);

    public int LevelOf(int handId) => Result.PlayerLevel.ElementAtOrDefault(handId);

    public long PayoutOf(int handId, int levelsMore = 0) =>
        VideoPokerRules.Payout(Config, _selectedPacket, handId, LevelOf(handId) + levelsMore);

    public void ButtonClick()
    {
        if (!IsIdle) return;
        switch (Result.Step)
        {
            case VideoPokerStep.Buy: Buy(); break;
            case VideoPokerStep.Deal:
                MiniCardsReset();
                Get(new() { Step = VideoPokerStep.Deal });
                break;
            case VideoPokerStep.Draw:
                // The cards to be replaced are reset before the reply comes, while the held ones
                // stay as they are.
                foreach (var card in _hands[0].Cards.Where((_, place) => !_selectedCards[place])) card.ResetCard();
                Get(new() { Step = VideoPokerStep.Draw, Draw = Held });
                break;
        }
    }

    public void SelectCard(int place)
    {
        // This tests the wait for a reply and not IsIdle, so cards can be held while the deal is
        // still being shown.
        if (Result.Step != VideoPokerStep.Draw || IsWaitResponse) return;
        Audio.PlayOneShot(Audio.Clip(_selectedCards[place] ? "toggle_off" : "toggle_on"));
        Hold(place, !_selectedCards[place]);
    }

    public void Upgrade(int handId)
    {
        // The level before the request is kept for comparison: gold is taken and the sound played
        // just when the reply shows a higher one.
        var level = LevelOf(handId);
        var price = VideoPokerRules.LevelPrice(Config, level);
        if (!HasGold(price, "AutoGoldShopView")) return;
        var request = new VideoPokerRequest { Step = VideoPokerStep.LevelUp, Level = handId };
        Exchange<VideoPokerResult>((reply, failed) => Api.VideoPoker.Game(request, reply, failed), book: reply =>
        {
            if (reply.PlayerLevel.ElementAtOrDefault(handId) > level) Values.MyInfo.Gold -= price;
        }, show: reply =>
        {
            // Only the levels are taken over from the reply, so the step and cards of a running
            // packet stay as they are.
            Result.PlayerLevel = reply.PlayerLevel;
            if (LevelOf(handId) > level) Audio.PlayOneShot(Audio.Clip("complete"));
            else TellRefused();
            SetPaytable();
        });
    }

    internal void FillScreen(VideoPokerResult reply, bool animate)
    {
        _show?.Kill();
        // Set before the calls below, since PacketSelect, the fill methods and Refresh read Result
        // and not the reply.
        Result = reply;
        if (!animate) MiniCardsReset();
        // At the buying step the player's own choice stays; during a packet the reply decides
        // which one is shown.
        PacketSelect(reply.Step == VideoPokerStep.Buy ? _selectedPacket : reply.State.Packet);
        Cards.KillTweens();
        Cards.ScaleTo(reply.Step == VideoPokerStep.Buy ? 0.92 : 1, animate ? 0.3 : 0);

        // Refresh reads IsIdle, which depends on this show, so it is put off until after the
        // completion callback instead of running inside it.
        _show = this.Sequence().OnComplete(() => this.After(0, Refresh));
        if (reply.Step == VideoPokerStep.Draw) FillDeal(_show, animate);
        else if (reply.Step != VideoPokerStep.Buy && reply.Game.Cards.Count > 0) FillDraw(_show, animate);
        // An animated draw calls ShowProgress at its own end instead, so the final total does not
        // appear before the hands that make it up.
        if (!animate || reply.Game.Cards.Count == 0) ShowProgress(animate);
        // Has to come after the fill methods, because it runs the steps they have added.
        if (!animate) _show.Complete();
        Refresh();
    }

    protected override void State()
    {
        Race.GetJackpotData();
        Load<VideoPokerResult>(
            (reply, failed) => Api.VideoPoker.Game(new() { Step = VideoPokerStep.State }, reply, failed),
            reply => FillScreen(reply, animate: false));
    }

    protected override void Refresh()
    {
        var isBuying = Result.Step is VideoPokerStep.Buy or VideoPokerStep.State;
        Packets.IsVisible = isBuying;
        Packets.IsEnabled = !IsWaitResponse;
        Desk.IsVisible = !isBuying;
        // The or patterns all belong to the one is test, so idleness is required for each of the
        // three steps. At State and Complete both buttons stay disabled.
        DealDrawButton.IsEnabled = PayoutButton.IsEnabled =
            IsIdle && Result.Step is VideoPokerStep.Buy or VideoPokerStep.Deal or VideoPokerStep.Draw;
        DealDrawButton.Content = Result.Step switch
        {
            VideoPokerStep.Draw => Localization.Text("General/Draw"),
            VideoPokerStep.Deal or VideoPokerStep.Complete when Result.State.Deals > 0 => $"{Localization.Text("General/Deal")} ({Result.State.Deals})",
            VideoPokerStep.Deal or VideoPokerStep.Complete => Localization.Text("General/Deal"),
            _ => new RichText
            {
                Text = $"{Localization.Text("Minigames/Buy")}\n{Metal.InGold(Price)}",
                TextAlignment = TextAlignment.Center,
            },
        };
        Advice.Text = Result.Step == VideoPokerStep.Draw
            ? Localization.Text("Minigames/VideoPoker/HoldAdvice")
            : Localization.Text("Minigames/VideoPoker/DealsLeft", ("deals", Result.State.Deals));
        // Raised last, so that listeners such as the pay table read the new state.
        Changed?.Invoke();
    }

    void AddHoldKey(Panel seat, int place)
    {
        var mark = new ContentControl
        {
            Classes = { "total", "best" }, Content = Localization.Text("Minigames/VideoPoker/Held"),
            Margin = new(0, -24), IsVisible = false,
            HorizontalAlignment = HorizontalAlignment.Center, VerticalAlignment = VerticalAlignment.Bottom,
        };
        // The transparent brush gives the key an area that can be clicked; a border with no brush
        // at all would let the pointer through.
        var key = new Button
        {
            Name = $"Hold{place}", Classes = { "bare", "silent" },
            Content = new Border { Width = 180, Height = 252, Background = Brushes.Transparent },
        };
        key.Click += (_, _) => SelectCard(place);
        seat.Children.AddRange([mark, key]);
        _selectedCardsIcon.Add(mark);
    }

    void PacketSelect(VideoPokerPacket packet)
    {
        _selectedPacket = packet;
        Packets.Select((int)packet);
        PacketSign.Of = Metal.Packets.Ratio((int)packet).Picture;
        Race.Select((int)packet);
        SetPaytable();
        Refresh();
    }

    void SetPaytable()
    {
        var ratio = Config.Ratio.ElementAtOrDefault((int)_selectedPacket);
        TableRatio.Text = ratio > 1 ? $"x{ratio}" : "";
        Pays.ShowHands(HandIds.OnePair, id => PayoutOf(id).ToDollars());
    }

    void Buy()
    {
        MiniCardsReset();
        if (!HasGold(Price, "ShopGoldClick")) return;
        Audio.PlayOneShot(Audio.Clip("coins_short"));
        Get(new() { Step = VideoPokerStep.Buy, Packet = _selectedPacket });
    }

    void Get(VideoPokerRequest request)
    {
        // Taken when the request is made, because Price follows _selectedPacket and would
        // otherwise be worked out again at the reply.
        var price = Price;
        Exchange<VideoPokerResult>((reply, failed) => Api.VideoPoker.Game(request, reply, failed), book: reply =>
        {
            // A purchase counts only if the reply has moved past Buy; otherwise no gold is taken.
            if (request.Step == VideoPokerStep.Buy && reply.Step != VideoPokerStep.Buy)
            {
                Values.MyInfo.Gold -= price;
                AnalyticsEvents.EventSend("Play_MGVideopoker");
            }
            if (request.Step != VideoPokerStep.Draw) return;
            // A last draw that is sent twice finds no packet any more.
            if (reply is { Step: VideoPokerStep.Buy, Game.Cards.Count: > 0 }) reply.Step = VideoPokerStep.Complete;
            if (!IsOver(reply)) return;
            HoldChips(reply.State.Payout.Sum());
            Values.MyInfo.Chip += reply.State.Payout.Sum();
        }, show: reply =>
        {
            // A reply that stays at the requested step, or falls back to Buy, is a refusal: Deal
            // answered by Deal is refused, Deal answered by Draw is accepted. The reply is still
            // drawn, without animation, so the screen matches the server's state again.
            var isRefused = reply.Step == request.Step || reply.Step == VideoPokerStep.Buy;
            if (isRefused) TellRefused();
            FillScreen(reply, animate: !isRefused);
        });
    }

    /// <summary>The last draw may also be answered like any other, with no deals left.</summary>
    static bool IsOver(VideoPokerResult game) => game.Step == VideoPokerStep.Complete || (game.Step == VideoPokerStep.Deal && game.State.Deals < 1);

    void MiniCardsReset()
    {
        _hands.ForEach(hand => hand.Reset());
        ClearHolds();
        Pays.Select(null);
    }

    void ClearHolds()
    {
        Array.Clear(_selectedCards);
        _selectedCardsIcon.ForEach(mark => mark.IsVisible = false);
    }

    void Hold(int place, bool isHeld)
    {
        _selectedCards[place] = _selectedCardsIcon[place].IsVisible = isHeld;
        if (isHeld) _selectedCardsIcon[place].ScaleTo(1, 0.3).From(0).Ease(Ease.OutBack);
        // Extra hands in play mirror the holds of the main one. With 1 and 2 in ExtraHands,
        // holding place 0 puts the main hand's first card at place 0 in both, and letting go
        // resets it there.
        foreach (var hand in _hands.Where((_, index) => index > 0 && Result.State.ExtraHands.Contains(index)))
        {
            if (isHeld) hand.Cards[place].SetCardValue(Result.State.Cards.ElementAtOrDefault(place) ?? "");
            else hand.Cards[place].ResetCard();
        }
    }

    /// <summary>The packet's winnings, and the locks of the last two hands.</summary>
    void ShowProgress(bool animate)
    {
        TotalWinChipText.CountTo(Result.State.Payout.Sum(), 0.3);
        var third = Localization.Text("Minigames/VideoPoker/Hand3", ("VPHand3UnlockReq", PayList.HandName(Config.Hand3)));
        // Hand 3 is all or nothing, 0 of 1 until the best hand reaches Config.Hand3, while hand 4
        // counts deals towards Config.Hand4.
        _hands[3].SetUnlockReq(third, Result.PlayerMaxHandId >= Config.Hand3 ? 1 : 0, 1, animate);
        _hands[4].SetUnlockReq(
            Localization.Text("Minigames/VideoPoker/Hand4", ("VPHand4UnlockReq", Config.Hand4)),
            Result.PlayerTotalDeals, Config.Hand4, animate);
    }
}
