/*
 * Shows a banner for a ChipSended and asks the server to hand out its chips. Show fills the banner
 * and calls Accept when there is a request to collect; the reply is booked through Book, which the
 * other collecting views share. Replies come later, when the banner may already tell of something
 * else, so _sended is compared before the text is touched or the banner hidden. What fails is
 * added to the inbox counts in Values.
 */
using Avalonia.Input;
using Avalonia.Interactivity;

namespace Vell.Client;

/// <summary>
/// Tells of a prize or a gift, and collects it. Who is away finds it on returning; who goes on playing has seen it, so that it
/// leaves with a press anywhere.
/// </summary>
public sealed partial class ChipReceive : TopBanner
{
    /// <summary>
    /// HalfFlip is the time for one narrowing or widening of the coin. SeenAfter is measured
    /// against Clock.RealNow.
    /// </summary>
    const double HalfFlip = 0.15, SeenAfter = 4;

    /// <summary>
    /// Set anew by each Show that fills the banner, so a second prize restarts the wait of
    /// LeaveOnceSeen.
    /// </summary>
    double _shownAt;

    ChipSended? _sended;
    InboxKind _kind = InboxKind.Of(PlayerRequestType.VellGift, null);

    public ChipReceive()
    {
        InitializeComponent();
        CloseKey.Click += (_, _) => Hide();
        Tapped += (_, _) => Hide();
        // Tunnelling lets the banner see a press before the control beneath does. The handler sits
        // on the window, which would go on calling a hidden banner if it were not removed.
        this.WhileShown(
            () => GameWindow.Current?.AddHandler(PointerPressedEvent, LeaveOnceSeen, RoutingStrategies.Tunnel),
            () => GameWindow.Current?.RemoveHandler(PointerPressedEvent, LeaveOnceSeen));
    }

    /// <summary>Books chips that were collected, wherever the player is.</summary>
    public static Reward Book(IEnumerable<AcceptGift> gifts)
    {
        // An empty list books a reward of 0. The room gets the player's whole balance, not this
        // sum, hence after the grant.
        var reward = new Reward { Chips = gifts.Sum(gift => gift.Earnings.GrantedReward) };
        Books.Grant(reward);
        Values.Scripts.Room?.Players.UpdateChips(Values.MyInfo.UserId, Values.MyInfo.Chip);
        return reward;
    }

    public void Show(ChipSended chips)
    {
        // When LotteryWinner takes the chips no banner appears, yet they must still be collected.
        // TakeChips is not asked for other kinds.
        if (chips.Type == PlayerRequestType.Lottery && Viewers.LotteryWinner.TakeChips())
        {
            if (!string.IsNullOrEmpty(chips.RequestId)) Accept(chips);
            return;
        }
        _sended = chips;
        _shownAt = Clock.RealNow;
        _kind = InboxKind.Of(chips.Type, chips.SenderId);
        Emblem.Of = _kind.Picture;
        // A VellGift from a desk that InboxKind knows has a Source and so counts as winnings, with
        // the message of its kind instead of the gift text.
        var isGift = chips.Type is PlayerRequestType.Gift or PlayerRequestType.VellGift && _kind.Source is null;
        Words.TranslationName = isGift ? "Inbox/ChipsFrom" : _kind.Message;
        Write(chips.Chip);
        // The flip repeats forever, so one left from an earlier prize has to be stopped before
        // another begins.
        Fliper.KillTweens();
        Fliper.IsVisible = chips.Type == PlayerRequestType.CoinFlip;
        Emblem.IsVisible = !Fliper.IsVisible;
        if (Fliper.IsVisible) FlipAnimate(chips.Picture);
        IsVisible = false;
        SlideIn();
        if (!string.IsNullOrEmpty(chips.RequestId)) Accept(chips);
        Audio.PlayOneShot(Audio._audio.Notification);
    }

    public void Hide()
    {
        Fliper.KillTweens();
        SlideOut();
    }

    void LeaveOnceSeen(object? sender, PointerPressedEventArgs press)
    {
        if (Clock.RealNow - _shownAt > SeenAfter) Hide();
    }

    /// <summary>
    /// Reads _sended and _kind, which must be set first. It runs with the offered chips in Show,
    /// and again with the booked sum once the server has answered.
    /// </summary>
    void Write(long chips)
    {
        var sender = _sended?.Type == PlayerRequestType.VellGift ? "Tindarel" : Markup.Isolated(_sended?.Username);
        Words.With(("ChipSenderUsername", $"<b><{Palette.Hex("InkSky")}>{sender}</color></b>"), _kind.SourceName, InboxKind.Amount(chips.ToDollars()));
    }

    /// <summary>What cannot be collected now waits in the inbox.</summary>
    void Accept(ChipSended chips) => Api.Bonus.AcceptVellGift(chips.RequestId, reply =>
    {
        if (reply.State == AcceptGiftState.Success)
        {
            var reward = Book(reply.AcceptGifts);
            if (chips.Type == PlayerRequestType.Gift) Values.BonusState.GiftCollected += reply.AcceptGifts.Count;
            // The chips are booked whatever is on display, but the text is rewritten only while it
            // still tells of this prize.
            if (_sended == chips && !this.IsGone) Write(reward.Chips);
            RewardShow.Play(reward, this);
        }
        else if (reply.State != AcceptGiftState.GiftNotExist)
        {
            // GiftNotExist does not come here: with nothing left to collect, the inbox count must
            // not rise.
            LeaveInInbox(chips.Type);
        }
    }, () =>
    {
        LeaveInInbox(chips.Type);
        if (_sended == chips) Hide();
    });

    static void LeaveInInbox(PlayerRequestType kind)
    {
        if (kind == PlayerRequestType.Gift) Values.InboxGiftsCount++;
        else Values.InboxBonusCount++;
        Toast.Tell("📬", "Inbox/Waits");
    }

    /// <summary>The coin has the loser's face on one side and the player's on the other.</summary>
    void FlipAnimate(string picture)
    {
        Fliper_Front.Reference = picture;
        Fliper_Back.Reference = Values.MyInfo.PictureUrl;
        // A flip stopped halfway may have left the coin narrowed.
        Fliper.ScaleX = 1;
        // The side changes at ScaleX 0, where the coin has no width and the swap can't be seen.
        // One round takes 0.15 + 0.15 = 0.3, so both sides take 0.6.
        Fliper.Sequence()
            .Append(Fliper.ScaleXTo(0, HalfFlip).Ease(Ease.Linear))
            .Call(() => Fliper_Front.IsVisible = !Fliper_Front.IsVisible)
            .Append(Fliper.ScaleXTo(1, HalfFlip).Ease(Ease.Linear))
            .Forever();
    }
}
