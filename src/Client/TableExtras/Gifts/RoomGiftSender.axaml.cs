/*
 * Offers the gifts by tab and sends one to a target, either by a press on a cell or by dragging it
 * onto a drop zone. Show takes a snapshot of the offer, which ShowTab and Fill filter until the
 * next Show. A drag starts in BeginDrag, runs through the pointer overrides and ends in Send or
 * Dismiss. The state of the drag lives in _dragged and the children of Zones, both cleared in
 * OnDismissed.
 */
using Avalonia.Input;

namespace Vell.Client;

/// <summary>The tray of gifts at the foot of the table. It only asks: the server takes the price, and tells everybody of the gift.</summary>
public sealed partial class RoomGiftSender : PopupView
{
    const double SlideSeconds = 0.2, Away = -480;

    /// <summary>
    /// Ids of gifts whose change of favourite is still unanswered.
    /// </summary>
    readonly HashSet<int> _changing = [];
    List<EmojieModel> _offered = [];
    Room _room = null!;
    int _targetSitNo;
    (EmojieModel Gift, SpriteView Picture)? _dragged;

    public RoomGiftSender()
    {
        InitializeComponent();
        Gifts.Row<EmojieModel, GiftItemDragDrop>(() => new(this), (cell, gift) => cell.Set(gift, _room.Gifts.Purse));
        Tabs.SelectionChanged += (_, _) => ShowTab();
        NotOwnedButton.Click += (_, _) => Fill();
        CloseButton.Click += (_, _) => Dismiss();
        // A change of the amount can make gifts affordable or not, so the cells are set again, but
        // only while the tray is shown.
        this.WhileShown(() => VellEventHandler.OnAmountChanged += Gifts.Refresh, () => VellEventHandler.OnAmountChanged -= Gifts.Refresh);
    }

    /// <summary>
    /// With no tab selected the index is -1, which counts as the first tab.
    /// </summary>
    RoomGiftType Tab => (RoomGiftType)Math.Max(0, Tabs.SelectedIndex);

    IEnumerable<RoomGiftDrop> Drops => Zones.Children.OfType<RoomGiftDrop>();

    /// <summary>Closes the tray without making one first.</summary>
    public static void Withdraw()
    {
        if (!Viewers.IsNull(ViewerType.RoomGiftSender)) Viewers.RoomGiftSender.Dismiss();
    }

    /// <param name="targetSitNo">Who gets a gift that is pressed.</param>
    public void Show(Room room, int targetSitNo)
    {
        (_room, _targetSitNo, _offered) = (room, targetSitNo, EmojieModel.Offered());
        Localization.SetToken("giftReceiver", Markup.Isolated(room.Sits[targetSitNo].Player?.Name));
        Receiver.Text = Localization.Text(targetSitNo == room.CurrentUserSitNo ? "Room/Gifts" : "Gifts/For");
        EventTab.IsVisible = _offered.Exists(gift => gift.Type == RoomGiftType.Event);
        // A hidden tab must not stay selected, or its list would show with no tab to match.
        if (!EventTab.IsVisible && Tab == RoomGiftType.Event) Tabs.SelectedIndex = 0;
        ShowTab();
        // An earlier drag may have left the tray at Away or still sliding there; the slide has to
        // end before the position is reset.
        Tray.KillTweens();
        Tray.Y = 0;
        Classes.Remove("beside");
        Audio.PlayOneShot(Audio._audio.panelOpen);
        Audio.PlayOneShot(Audio._audio.panelSwipeIn);
        Open();
    }

    internal void Send(EmojieModel gift) => Send(gift, _targetSitNo);

    internal void SetFavorite(EmojieModel gift, bool isFavorite)
    {
        // Until the answer comes, a second press on the same gift is ignored. The callback removes
        // the id after a failure too, so the star never stays locked.
        if (!_changing.Add(gift.Id)) return;
        gift.SetFavorite(isFavorite, () =>
        {
            _changing.Remove(gift.Id);
            if (IsOpen) Fill(keepPlace: true);
        });
    }

    /// <summary>The tray makes way, and all who can take the gift are marked.</summary>
    internal void BeginDrag(EmojieModel gift, PointerEventArgs pointer)
    {
        // With the capture here, moves and the release reach the overrides below even when the
        // pointer is far from the tray.
        pointer.Pointer.Capture(this);
        Tray.MoveYTo(Away, SlideSeconds);
        Classes.Add("beside"); // the table is in full view, and a call back to it would hide the dealer
        YouTurnBackToGame.Withdraw();
        // The player's own seat is among them, so it can be a target and counts in the price for
        // everyone.
        Sit[] taken = [.. _room.Sits.Where(sit => !sit.IsFree)];
        foreach (var sit in taken) Zones.Add(new RoomGiftDrop(sit.SitNo), sit.Position);
        if (_room.DealerTip.IsVisible) Zones.Add(new RoomGiftDrop(GiftTarget.Dealer), _room.DealerTip.Position);
        // Five taken seats and a price of 200 make 1000; the plate appears only if the purse holds
        // that much.
        var total = taken.Length * gift.Price;
        var round = $"{Localization.Text("Gifts/Everyone")}\n<size=26>{total.ToDollars()}</size>";
        if (taken.Length > 1 && _room.Gifts.Purse >= total) Zones.Add(new RoomGiftDrop(GiftTarget.Everyone, "🥂", round), new Point(0, 54));
        if (!gift.IsFavorite) Zones.Add(new RoomGiftDrop(GiftTarget.Favorites, "⭐", Localization.Text("Gifts/Keep")), new Point(-740, -440));
        foreach (var drop in Drops) drop.ScaleTo(1, 0.3).From(0).Ease(Ease.OutBack);
        // Added after the drops, so that the picture is drawn above them. Drag does nothing until
        // _dragged is set.
        _dragged = (gift, Zones.Add(new SpriteView { Width = 110, Height = 110 }));
        Use.ToRoomGiftSprite(_dragged.Value.Picture, gift.Type, gift.Id, gift.Name);
        Drag(pointer);
    }

    protected override void OnPointerMoved(PointerEventArgs e) => Drag(e);

    protected override void OnPointerReleased(PointerReleasedEventArgs e)
    {
        if (_dragged is not var (gift, _)) return;
        // A release outside every drop gives nothing and closes the tray.
        if (Drag(e) is { } drop) Send(gift, drop.TargetId);
        else Dismiss();
    }

    protected override void OnPointerCaptureLost(PointerCaptureLostEventArgs e)
    {
        // Once OnDismissed has cleared _dragged, losing the capture after a normal release does
        // nothing more.
        if (_dragged is not null) Dismiss();
    }

    protected override void OnDismissed()
    {
        _dragged = null;
        Zones.DestroyChildren();
        Audio.PlayOneShot(Audio._audio.swipeClose);
        Audio.PlayOneShot(Audio._audio.panelSwipeOut);
        Close();
    }

    protected override void PutAway(Control body) => body.Y = Away;

    protected override Sequence Move(Sequence easing, Control body, bool isIn) => easing.Append(body.MoveYTo(isIn ? 0 : Away, SlideSeconds));

    /// <summary>Returns the place that the gift is over.</summary>
    RoomGiftDrop? Drag(PointerEventArgs pointer)
    {
        if (_dragged is not var (_, picture)) return null;
        // Measured from the centre of Zones, with Y turned to point upwards: in a 1920 by 1080
        // area the pointer at (960, 1000) gives (0, -460).
        var at = pointer.GetPosition(Zones) - new Rect(Zones.Bounds.Size).Center;
        picture.Position = at.WithY(-at.Y);
        // Where the reach of two drops overlaps, the one added first wins: seats, then the dealer,
        // then the plates.
        var over = Drops.FirstOrDefault(drop => drop.Takes(picture.Position));
        foreach (var drop in Drops) drop.Classes.Set("over", drop == over);
        return over;
    }

    void Send(EmojieModel gift, int target)
    {
        if (!IsOpen) return;
        Dismiss();
        // Favorites is a target only within the client; it changes the star and sends no gift.
        if (target == GiftTarget.Favorites)
        {
            SetFavorite(gift, true);
            return;
        }
        // Given rises when the table reports a gift of the player's. If it has risen by the time a
        // refusal arrives, the player is not told that the gift was refused.
        var given = _room.Gifts.Given;
        Connection.RoomGift(gift.Type, gift.Id, target, isSent =>
        {
            if (!isSent && _room.Gifts.Given == given) Toast.Tell("🎁", "Gifts/Refused");
        });
    }

    void ShowTab()
    {
        // The selection can change before the first Show has set a room.
        if (_room is null) return;
        var ofEvents = _offered.FindAll(gift => gift.Type == RoomGiftType.Event);
        // Starts on the gifts still to be won if no event gift is usable. The switch itself is
        // shown only when there are both kinds.
        NotOwnedButton.IsChecked = !ofEvents.Exists(gift => gift.IsUsable);
        NotOwnedButton.IsVisible = Tab == RoomGiftType.Event && ofEvents.DistinctBy(gift => gift.IsUsable).Count() > 1;
        // Forgotten before AreSomeNew is read, so the sticker goes at once. The banners stay,
        // because the snapshot in _offered keeps its IsNew.
        if (Tab == RoomGiftType.Event) EmojieModel.ForgetNew();
        NewSticker.IsVisible = EventTab.IsVisible && EmojieModel.AreSomeNew;
        Fill();
    }

    void Fill(bool keepPlace = false)
    {
        // On the event tab the unchecked switch lists usable gifts, the checked one those not yet
        // won.
        var shown = _offered.FindAll(gift => Tab switch
        {
            RoomGiftType.Favorites => gift.IsFavorite,
            RoomGiftType.Event => gift.Type == Tab && gift.IsUsable != NotOwnedButton.IsChecked,
            _ => gift.Type == Tab,
        });
        NoFavorites.IsVisible = Tab == RoomGiftType.Favorites && shown is [];
        Gifts.Show(shown, keepPlace);
    }
}
