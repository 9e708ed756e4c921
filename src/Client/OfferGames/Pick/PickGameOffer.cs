/*
 * Keeps the course of a picking game in Entries and state. Initialize sets both from the response
 * and draws the boxes. A click runs PickPopItem, whose reply goes to Picked; that replaces
 * Entries, books the reward if this was the last pick, and has Play animate the box. Reveal then
 * frees the boxes for the next pick or moves to Collect, where the collect panel takes over. An
 * entry's Id tells whether its box is closed (Collectable), won or lost.
 */
namespace Vell.Client;

/// <summary>
/// What boxes and cups share: a packet buys some picks, the server tells box by box what each holds, and all is booked with the last pick.
/// A subclass lays out the packets and the boxes, and says how a box opens.
/// </summary>
public abstract class PickGameOffer : DynamicPartialOffer
{
    protected const int BoxCount = 6;

    const double ShakeSeconds = 1.5, LostDelay = 4, MusicFade = 0.5;

    readonly PickCollectPanel _collect = new() { ZIndex = 1 };
    readonly Balance _points = new() { Classes = { "earned" }, Content = new AmountText { Prefix = "" }, IsHitTestVisible = false };
    readonly SoundSource _music;
    IDisposable? _hold;
    Reward _won = new();
    int _rewLimitCount;

    protected PickGameOffer(Func<Control> cover)
    {
        Content = Stage;
        Boxes = [.. Enumerable.Range(0, BoxCount).Select(_ => Stage.Add(new PickBox(cover())))];
        foreach (var (index, box) in Boxes.Index()) box.Key.Click += (_, _) => PickPopItem(index);
        Stage.Add(Hint);
        Stage.Add(_collect);
        Stage.Add(_points, new(560, 446));
        var balances = Stage.Add(new Balances { Classes = { "earned" }, IsHitTestVisible = false }, new(0, 584));
        Purse.Follow(this, () => balances.Show(Purse.Chips, Purse.Gold));
        _music = ScreenMusic.Source(this, "music_pick");
        ScreenMusic.Play(this, _music);
        _collect.collectButton.Click += (_, _) => CollectButton();
        _collect.spinButton.Click += (_, _) => OpenEventMap();
    }

    public enum GameState { Purchase, Pick, Collect }

    public GameState state { get; private set; }

    protected OfferStage Stage { get; } = new();
    protected PickBox[] Boxes { get; }
    protected LocalizedText Hint { get; } = new() { Classes = { "title", "centred" }, Width = 900, MinFontSize = 22 };
    protected OfferScheduleResult offerSchedule { get; private set; } = new();

    /// <summary>One for each box once a packet is bought.</summary>
    protected List<KeyValue<OfferRandomWinType, SideProduct>> Entries { get; private set; } = [];

    /// <summary>The id of the packet that is being played.</summary>
    protected string? Bought => Entries.FirstOrDefault()?.Value?.ProductId;

    /// <summary>No box can be picked meanwhile.</summary>
    protected bool IsBusy
    {
        get;
        set
        {
            // Works out each box anew even if the value is unchanged, so it has to be set again
            // after Entries changes for the boxes to follow.
            field = value;
            foreach (var (index, box) in Boxes.Index()) box.Key.IsHitTestVisible = !value && IsClosed(index);
        }
    }

    PokerEventScheduleResponse? Event => Values.BonusState.Events.Find(running => running.Event?.Id == offerSchedule.EventId);

    /// <summary>
    /// Its count is also the number of picks used, which WriteHint and Picked measure against
    /// _rewLimitCount.
    /// </summary>
    List<SideProduct> Wins => [.. Entries.Where(entry => entry.Id == OfferRandomWinType.Win).Select(entry => entry.Value).OfType<SideProduct>()];

    public sealed override void Initialize(DynamicOfferResponse response, OfferScheduleResult offerScheduleResult, bool purchaseSuccess)
    {
        offerSchedule = offerScheduleResult;
        Entries = Use.Cast<List<KeyValue<OfferRandomWinType, SideProduct>>>(response.Model) ?? [];
        // No entries means that no packet has been bought; a game broken off comes back with its
        // entries and goes on in Pick.
        state = Entries.Count > 0 ? GameState.Pick : GameState.Purchase;
        _rewLimitCount = response.RewardLimitCount;
        _hold?.Dispose();
        _collect.IsVisible = false;
        _points.IsVisible = Event is not null;
        _points.Picture = Event is { } running ? EventTheme.Of(running.Event.Type).Point : null;
        ((AmountText)_points.Content!).Amount = response.Point;

        // Stops a show still running from the game before, which would otherwise open boxes or the
        // collect panel over the new one.
        Stage.KillTweens();
        Stage.Dress(offerSchedule);
        foreach (var (index, box) in Boxes.Index())
        {
            box.Lay(PrizeIn(index));
            ShowCover(box, isOpen: state == GameState.Pick && !IsClosed(index));
        }
        // Comes after Entries and state are set, because the setter asks IsClosed about each box.
        IsBusy = false;
        WriteHint();
        // Last, so that a subclass finds state, Entries and the boxes ready.
        Arrange(response);
    }

    /// <summary>Shows the packets, and whatever comes before the first pick.</summary>
    protected abstract void Arrange(DynamicOfferResponse response);

    protected abstract void ShowCover(PickBox box, bool isOpen);

    protected sealed override void FreeKeys() => IsBusy = false;

    /// <summary>
    /// A box without an entry gives null here, which is not Collectable, so before a purchase no
    /// box can be picked.
    /// </summary>
    protected bool IsClosed(int box) => Entries.ElementAtOrDefault(box)?.Id == OfferRandomWinType.Collectable;

    protected void WriteHint()
    {
        Hint.IsVisible = state != GameState.Collect;
        Hint.TranslationName = state == GameState.Purchase ? "OfferGames/Pick/Buy" : "OfferGames/Pick/Left";
        // With a limit of 3 and one win, 2 picks are left.
        Hint.With(("picks", _rewLimitCount - Wins.Count));
    }

    /// <summary>
    /// Gives null for a closed box, so nothing lies under a cover that has yet to be picked.
    /// </summary>
    RandomPrizeItem? PrizeIn(int box) => Entries.ElementAtOrDefault(box) is { Id: not OfferRandomWinType.Collectable, Value: { } prize } entry
        ? RandomPrizeItem.Of(prize.Type, prize.Model, offerSchedule.EventId, isWin: entry.Id == OfferRandomWinType.Win)
        : null;

    void PickPopItem(int collectIndex)
    {
        // One request at a time: IsBusy holds from here until Reveal or FreeKeys clears it.
        if (state != GameState.Pick || IsBusy || !IsClosed(collectIndex)) return;
        IsBusy = true;
        Audio.PlayOneShot(Audio.Clip("pop_down"));
        Api.Products.CollectRandomOffer(offerSchedule.OfferId, offerSchedule.ScheduleId, collectIndex, reply => Picked(collectIndex, reply), Denied);
    }

    void Picked(int picked, OfferRandomModel reply)
    {
        // An empty list is taken as a refusal, and the entries already known are kept.
        if (reply.Model.Count == 0)
        {
            Denied();
            return;
        }
        // The reply holds the whole list, not just the picked box, so it also brings the outcome
        // of earlier picks whose replies were lost.
        Entries = reply.Model;
        if (Event is { UserEvent: { } mine } running)
        {
            mine.Point = reply.Point;
            VellEventHandler.OnPokerEventPointUpdate?.Invoke(running, true);
        }
        var isOver = Wins.Count == _rewLimitCount;
        // Booking does not depend on the page being shown; only the animation does.
        if (isOver) UpdateCollected();
        if (this.IsShown) Play(picked, isOver);
    }

    /// <summary>Packs and boosters come by the server's own messages.</summary>
    void UpdateCollected()
    {
        _won = OfferRules.Picked(Wins) with { AlbumPacks = [] };
        // The hold is taken before the grant and let go in CollectButton, which also shows the
        // _won kept here.
        _hold = Purse.HoldBack(this, _won.Chips, _won.Gold);
        Books.Grant(_won);
    }

    void Play(int picked, bool isOver)
    {
        foreach (var (index, box) in Boxes.Index())
        {
            // A pick whose reply was lost has opened it.
            if (index != picked && box.IsEmpty && Entries.ElementAtOrDefault(index)?.Id == OfferRandomWinType.Win) Uncover(index, "sparkle");
        }

        var cover = Boxes[picked].Cover;
        var show = Stage.Sequence()
            .Append(cover.ShakePosition(8, 3, ShakeSeconds, 18)).Join(cover.ScaleTo(0.8, ShakeSeconds))
            .Call(() => Reveal(picked, isOver));
        // Before the last pick the show ends with Reveal; what follows opens the lost boxes and
        // then the panel.
        if (!isOver) return;

        var lost = Enumerable.Range(0, BoxCount).Where(box => Entries.ElementAtOrDefault(box)?.Id == OfferRandomWinType.Lost);
        // The offsets run 4, 4.3, 4.6 and so on. With one win among six boxes the fifth lost one
        // comes at 5.2, still before the panel at 5.5.
        foreach (var (turn, box) in lost.Index()) show.Call(LostDelay + 0.3 * turn, () => Uncover(box, "pop_up"));
        show.Call(ShakeSeconds + LostDelay, () =>
        {
            ScreenMusic.FadeOut(_music, MusicFade);
            _collect.SetupCollectPanel(Wins, offerSchedule.EventId);
        });
    }

    void Reveal(int picked, bool isOver)
    {
        Uncover(picked, Entries.ElementAtOrDefault(picked)?.Value?.Type switch
        {
            SideProductType.Chip => "chip_stack",
            SideProductType.Gold => "coins_short",
            SideProductType.Factor => "sparkle_high",
            _ => "sparkle",
        });
        Boxes[picked].Add(ParticlePresets.Popper()).PlayOnce();
        // Set before WriteHint, which hides the hint in Collect. After the last pick IsBusy stays
        // true, so the boxes remain shut to clicks.
        if (isOver) state = GameState.Collect;
        IsBusy = isOver;
        WriteHint();
    }

    void Uncover(int box, string sound)
    {
        Audio.PlayOneShot(Audio.Clip(sound));
        ShowCover(Boxes[box], isOpen: true);
        // PrizeIn reads Entries, so these must already hold the reply; where it gives no view, Lay
        // returns null and the animation is skipped.
        Boxes[box].Lay(PrizeIn(box))?.ScaleTo(1, 0.4).From(0).Ease(Ease.OutBack);
    }

    void CollectButton()
    {
        // Hidden at once, so that a second click cannot play the reward again.
        _collect.collectButton.IsVisible = false;
        ScreenMusic.FadeIn(_music, MusicFade);
        RewardShow.Play(_won, _collect);
        _hold?.Dispose();
        // With an event the points count up to the total stored by Picked and the panel stays,
        // with spinButton as the way on. Without one the panel fades and the offer is loaded
        // again.
        if (Event?.UserEvent is { } mine)
        {
            ((AmountText)_points.Content!).CountTo(mine.Point, 1.5);
            _collect.spinButton.FadeIn(0.3);
        }
        else
        {
            Stage.Sequence().Wait(2).Append(_collect.FadeTo(0, 0.5)).Call(() => DynamicOffer.Instance?.LoadPurchase(LoadPurchaseType.CloseLoader));
        }
    }

    void OpenEventMap()
    {
        // Read before the page closes, and tested afterwards because the event may have gone from
        // the list by now.
        var running = Event;
        DynamicOffer.Instance?.Close();
        if (running is not null) RunningEvents.Open(running);
    }
}
