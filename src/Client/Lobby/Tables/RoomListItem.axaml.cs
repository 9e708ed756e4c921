/*
 * Shows one table as a row that can be reused for another, and unfolds it to show the seated
 * players. A first tap toggles the row through SetSelected, which asks Connection for the seats;
 * SetPlayers takes the answer and replaces the loading ring with faces. A second tap within the
 * time limit goes to JoinRoom. Values.Scripts.LobbyItem remembers the row opened last, so that
 * opening one closes the other.
 */
using Avalonia.Input;

namespace Vell.Client;

/// <summary>One table of the list. A tap opens it to show who sits there, a double tap joins.</summary>
public sealed partial class RoomListItem : View
{
    public const double shortHeight = 114, longHeight = 270;
    const double DoubleTapSeconds = 0.25, PatienceSeconds = 5;

    /// <summary>
    /// Clock time up to which another tap counts as the second of a pair; 0 when none is awaited.
    /// </summary>
    double _doubleTapUntil;
    /// <summary>The server's list of seats does not say which table it is about.</summary>
    int? _askedRoomId;

    public RoomListItem()
    {
        InitializeComponent();
        Height = shortHeight;
        JoinButton.Click += (_, _) => JoinRoom();
        Owner.Click += (_, _) => Viewers.Profile.Show(RoomInfo.OwnerInfo!.UserId);
    }

    /// <summary>
    /// LobbyItem is not cleared when a row closes, so it counts only while that row is still
    /// selected.
    /// </summary>
    public static RoomListItem? currentSelected => Values.Scripts.LobbyItem is { IsSelected: true } row ? row : null;

    public RoomItemInfo RoomInfo { get; private set; } = new();
    public bool IsSelected { get; private set; }

    bool IsOwn => RoomInfo.OwnerInfo?.UserId == Values.MyInfo.UserId;

    public void Write(RoomItemInfo table)
    {
        // Compared before RoomInfo is replaced. A different table folds the row at once, so that
        // it does not show the players of the previous one; new data for the same open table asks
        // for its seats again.
        if (table.RoomId != RoomInfo.RoomId) Collapse();
        else if (IsSelected && table != RoomInfo) Connection.GetRoomInfo(table.RoomId);
        RoomInfo = table;
        (RoomName.Text, Stakes.Text, StakesLabel.TranslationName) = (TableNames.Of(table.Name, table.Mode), table.Stakes, ModeLook.StakesKey(table.Mode));
        Buyin.Text = table.Mode.IsTournaments() ? table.MinBuy.ToChipKMB() : table.Buyin;
        (IsKingIcon.IsVisible, AutoTopOff.IsVisible, SpectatorImg.IsVisible) = (table.Mode.IsKing(), table.IsAutoTopOff, table.IsSpectorOff);
        (Access.IsVisible, AccessPicture.Of) = (table.AccessType != RoomAccessType.Public, AccessPicker.PictureOf(table.AccessType));
        ToolTip.SetTip(Access, AccessPicker.NameOf(table.AccessType));
        Stripe.Classes.Set("vip", table.AccessType == RoomAccessType.Vip);

        (Owner.IsVisible, OwnerPic.Reference, OwnerFlag.Of) = (table.OwnerInfo is not null, table.OwnerInfo?.Picture, table.OwnerInfo?.Flag);
        ToolTip.SetTip(Owner, table.OwnerInfo?.Username);

        (Jackpot.IsVisible, JackpotAmount.Amount) = (table.JackpotRatio > 0, table.JackpotAmount);
        (JackpotRatio.IsVisible, JackpotRatio.Text) = (!table.Mode.IsDealerTable(), Use.ToPercentText(Math.Round(table.JackpotRatio, 4)));

        // A table by invitation can be entered from the list only by its owner.
        JoinButton.IsEnabled = table.AccessType != RoomAccessType.Invite || IsOwn;
        SetPlayersValue();
    }

    public void Click()
    {
        // A tap at 0 s toggles the row and one at 0.2 s joins. Clearing the deadline makes a third
        // tap start a new pair.
        if (Clock.RealNow < _doubleTapUntil)
        {
            _doubleTapUntil = 0;
            JoinRoom();
            return;
        }
        _doubleTapUntil = Clock.RealNow + DoubleTapSeconds;
        Audio.PlayOneShot(IsSelected ? Audio._audio.panelSwipeOut : Audio._audio.panelSwipeIn);
        SetSelected(!IsSelected);
    }

    public void SetSelected(bool selected)
    {
        if (selected == IsSelected) return;
        if (selected)
        {
            // Has to run before LobbyItem is overwritten, because currentSelected reads it to find
            // the row to close.
            currentSelected?.SetSelected(false);
            (Values.Scripts.LobbyItem, _askedRoomId, Seated.IsVisible) = (this, RoomInfo.RoomId, true);
            PlayersContainer.DestroyChildren();
            // The wait hangs on the ring: SetPlayers removes it when the seats arrive, otherwise
            // GiveUp folds the row after 5 seconds.
            PlayersContainer.Add(new LoadingRing { Width = 56, Height = 56 }).After(PatienceSeconds, GiveUp, realTime: true);
            Connection.GetRoomInfo(RoomInfo.RoomId);
        }
        Stripe.Classes.Set("own", IsSelected = selected);
        Seated.IsHitTestVisible = false; // the second half of a double tap must not hit a face that has just slid under the pointer
        // Stops a movement still under way, so that a quick reversal is not finished by the
        // earlier one's completion step.
        this.KillTweens();
        this.To(HeightProperty, selected ? longHeight : shortHeight, DoubleTapSeconds).Ease(Ease.OutCubic).OnComplete(selected ? ComeIntoSight : Collapse);
    }

    public void SetPlayers(List<RoomInfoSits> seats)
    {
        // Drops an answer that comes after the row has been given another table than the one it
        // asked about.
        if (_askedRoomId != RoomInfo.RoomId) return;
        RoomInfo.Players[0] = seats.Count;
        SetPlayersValue();
        // A folded row still takes the new count, but gets no faces.
        if (!IsSelected) return;

        PlayersContainer.DestroyChildren();
        if (seats.Count == 0) PlayersContainer.Add(NoBody());
        foreach (var (i, seat) in seats.Index())
        {
            var player = PlayersContainer.Add(new RoomListItemPlayer { Scale = 0 });
            player.Set(seat);
            // The faces appear one after another, each 0.03 s later: the third, with i = 2, starts
            // after 0.06 s.
            player.ScaleTo(1, 0.25).Delay(0.03 * i).Ease(Ease.OutBack);
        }
    }

    public void JoinRoom()
    {
        if (Values.Scripts.Loader.IsUp) return; // the keyboard still reaches what the loader covers
        // The owner passes without a password. Others get the prompt, with the row unfolded to
        // show who sits there.
        if (RoomInfo.AccessType == RoomAccessType.Private && !IsOwn)
        {
            Viewers.PrivateRoomPassword.Show(RoomInfo);
            SetSelected(true);
            return;
        }
        RoomListVAV.MakeWayForTable();
        Connection.JoinRoom(RoomInfo.RoomId, "", withLoader: Values.Scripts.Room is null);
    }

    protected override void OnPointerReleased(PointerReleasedEventArgs e)
    {
        // The pointer position is relative to the row, hence the rectangle at the origin; a press
        // that is released outside does not count.
        if (e.InitialPressMouseButton == MouseButton.Left && new Rect(Bounds.Size).Contains(e.GetPosition(this))) Click();
    }

    /// <summary>
    /// A hidden row folds without animation, so it comes back short and unselected.
    /// </summary>
    protected override void OnHidden() => Collapse();

    static StackPanel NoBody() => new()
    {
        Classes = { "row" },
        Children =
        {
            new Picture { Of = "🪑", Width = 88, Height = 88 },
            new LocalizedText { Classes = { "title", "centred" }, TranslationName = "RoomList/Nobody" },
        },
    };

    void SetPlayersValue()
    {
        var (taken, seats) = (RoomInfo.SitsFilled, RoomInfo.MaxPlayers);
        (Players.Text, PlayersFiller.Table) = ($"{taken} / {seats}", (ModeLook.Of(RoomInfo.Mode).Argb, taken, seats));
        var canPay = Values.MyInfo.Chip >= RoomInfo.MinBuy;
        Buyin.Classes.Set("loss", !canPay);
        JoinButton.Classes.Set("go", taken < seats && canPay);
        // "Join" needs a free seat and enough chips, or a table without spectators: 6 of 6 reads
        // "Watch", but "Join" where watching is off.
        JoinButton.Content = Localization.Text(taken < seats && canPay || RoomInfo.IsSpectorOff ? "RoomList/Join" : "RoomList/Watch");
    }

    /// <summary>The question for the seats, or its answer, was lost with the connection.</summary>
    void GiveUp()
    {
        SetSelected(false);
        Toast.Tell("📡", "RoomList/Failed");
    }

    void ComeIntoSight()
    {
        Seated.IsHitTestVisible = true;
        // Runs once the row has its full height. If its lower edge is past the list, the list
        // scrolls to its index: with FirstIndex 12, the third visible row is number 14.
        if (Parent is RecycledList list && Bounds.Top + longHeight > list.Bounds.Height)
            list.ScrollTo(list.FirstIndex + list.Rows.TakeWhile(row => row != this).Count(), align: 1, seconds: 0.25);
    }

    /// <summary>
    /// Puts the row into its final folded state at once; it is also the last step of the closing
    /// animation, when the faces can go unseen.
    /// </summary>
    void Collapse()
    {
        this.KillTweens();
        Stripe.Classes.Set("own", IsSelected = false);
        (Height, Seated.IsVisible) = (shortHeight, false);
        PlayersContainer.DestroyChildren();
    }
}
