namespace Vell.Client;

/// <summary>
/// Offers a livelier hold'em table while this one waits for players, and after a move to lower stakes the way back up.
/// It also tells that the table's game has closed.
/// </summary>
public sealed class RoomPlayerMigrator(Room room)
{
    const int LowSeconds = 8, HighSeconds = 3, MostReminders = 5;

    TableOffer? _view;
    Job? _search;

    /// <summary>The table that the offer leads to.</summary>
    RoomItemInfo? _offered;

    /// <summary>The stakes that the player left, while the way back is watched.</summary>
    long[]? _desiredStake;

    int _reminders;
    ClosedModeNotice? _closedNotice;

    public bool isWaitingForHigh => _desiredStake is not null;

    internal TableOffer View => _view ??= MakeView();

    internal Action<Action<List<RoomItemInfo>>> GetRoomList { get; set; } = answered => Connection.GetRoomList(PokerMode.Holdem, null, answered);

    string Kind => isWaitingForHigh ? "high" : "low";

    /// <summary>An open table with players and a free seat, at the highest stakes that are not above the present ones.</summary>
    public static RoomItemInfo? LowerTable(IEnumerable<RoomItemInfo> tables, RoomInfo here) => tables
        .Where(table => IsLively(table) && table.SitsFilled < table.MaxPlayers && table.SmallBlind <= here.SmallBlind && table.RoomId != here.RoomId)
        .MaxBy(table => table.SmallBlind);

    public void SitJoined(bool isEmptyRoom)
    {
        if (room.Info!.Mode != PokerMode.Holdem) Clear();
        else if (isEmptyRoom) SitOut(isEmpty: true);
        else if (!isWaitingForHigh) Clear();
    }

    public void SitOut(bool isEmpty)
    {
        if (isEmpty && _closedNotice is null && !isWaitingForHigh && room.Info!.Mode == PokerMode.Holdem) SearchLower();
    }

    /// <summary>What was on offer at the table before holds no longer, unless the player has taken that offer.</summary>
    public void Arrive(RoomInfo table)
    {
        GameModClosed(forceDisable: true);
        if (table.RoomId != room.Info?.RoomId && !(isWaitingForHigh && table.RoomId == _offered?.RoomId)) Clear();
    }

    /// <summary>Shows the notice, or takes it away if it is there.</summary>
    public void GameModClosed(bool forceDisable)
    {
        _closedNotice?.Destroy();
        _closedNotice = forceDisable || _closedNotice is not null || room.Info is null ? null : room.Canvas_Room_HUD.Add(new ClosedModeNotice(room.Info.Mode));
        if (_closedNotice is not null) Clear();
    }

    public void Clear()
    {
        StopSearch();
        (_offered, _desiredStake) = (null, null);
        _view?.Withdraw();
    }

    // The move sends no password and has no invitation.
    static bool IsLively(RoomItemInfo table) => table.SitsFilled > 0 && table.AccessType switch
    {
        RoomAccessType.Public => true,
        RoomAccessType.Vip => Values.MyInfo.VipInfo.VipLevel >= HouseRules.VipTableLevel,
        _ => false,
    };

    void SearchLower() => Search(LowSeconds, tables =>
    {
        if (LowerTable(tables, room.Info!) is { } table) Offer(table);
        else SearchLower();
    });

    void SearchWayBack(Action<RoomItemInfo?> then) => Search(HighSeconds, tables =>
    {
        // Still at the old stakes: the move was refused.
        if (room.Info!.Stake.SequenceEqual(_desiredStake!)) Clear();
        else then(tables.Find(table => IsLively(table) && table.Stake.SequenceEqual(_desiredStake!)));
    });

    void OfferWayBack() => SearchWayBack(table =>
    {
        if (table is null) OfferWayBack();
        else Offer(table);
    });

    void Remind() => SearchWayBack(table =>
    {
        _offered = table;
        View.Beckon(isOpen: table is not null);
        if (table is null || ++_reminders < MostReminders)
        {
            Remind();
            return;
        }
        AnalyticsEvents.EventSend("high_table_close");
        Clear();
    });

    void Offer(RoomItemInfo table)
    {
        StopSearch();
        (_offered, _reminders) = (table, 0);
        var text = isWaitingForHigh ? "Room/WouldJoinHigherRoom"
            : table.SmallBlind == room.Info!.SmallBlind ? "Room/WouldJoinSimilarRoom" : "Room/WouldJoinLowerRoom";
        View.OpenPanel(text, table, isWaitingForHigh ? HighSeconds : LowSeconds, isQuiet: !isWaitingForHigh, folded: isWaitingForHigh ? Remind : null);
        AnalyticsEvents.EventSend($"{Kind}_table_view");
    }

    void OpenPopUpButton()
    {
        if (_offered is not null) Offer(_offered);
        AnalyticsEvents.EventSend($"{Kind}_table_icon_click");
    }

    void JoinRoomButton()
    {
        if (_offered is not { } table) return;
        AnalyticsEvents.EventSend($"{Kind}_table_join");
        var isStepDown = !isWaitingForHigh && !table.Stake.SequenceEqual(room.Info!.Stake);
        Clear();
        Connection.JoinRoom(table.RoomId, "", withLoader: false);
        if (!isStepDown) return;
        (_offered, _desiredStake) = (table, [.. room.Info!.Stake]);
        OfferWayBack();
    }

    /// <summary>Takes the place of the search before, whose answer no longer counts.</summary>
    void Search(double delay, Action<List<RoomItemInfo>> answered)
    {
        StopSearch();
        Job? search = null;
        _search = search = room.After(delay, () => GetRoomList(tables =>
        {
            if (_search == search && !room.IsGone) answered(tables);
        }), realTime: true);
    }

    void StopSearch()
    {
        _search?.Cancel();
        _search = null;
    }

    TableOffer MakeView()
    {
        var view = room.Canvas_Room_HUD.Add(new TableOffer { Pivot = new(0, 1) }, new Point(-840, 434));
        view.migratorIcon.Click += (_, _) => OpenPopUpButton();
        view.Join.Click += (_, _) => JoinRoomButton();
        return view;
    }
}
