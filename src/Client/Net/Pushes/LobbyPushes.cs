namespace Vell.Client;

/// <summary>
/// The game server sends the player to the lobby or to a table. A scene takes a frame to come, so the screen that is present may
/// already be on its way out when the next word arrives: the last word decides where the player ends.
/// </summary>
static class LobbyPushes
{
    static double _joinedAt;

    public static void JoinLobby()
    {
        Connection.canHyperJoin = true;
        var isTableComing = Connection.RoomMessagesAdder;
        Connection.StopHolding();
        if (Values.JoinRoomId != 0)
        {
            Connection.JoinRoom(Values.JoinRoomId, Values.JoinRoomPwd, withLoader: false);
            ForgetPendingJoin();
        }
        else if (Values.Scripts.Lobby is { } lobby && !isTableComing)
        {
            Values.Scripts.Loader.Toggle(false);
            lobby.InitLobby();
        }
        else
        {
            Connection.LoadLobbyScene();
        }

        ChatBox.PublicMessages.Clear();
    }

    public static void JoinOk(TableState table)
    {
        if (Values.Scripts.Room?.Info?.RoomId != table.RoomInfo.RoomId) ChatBox.PublicMessages.Clear();
        ForgetPendingJoin();
        Values.TableState = table;
        TakeBalance(table);
        _joinedAt = Clock.RealNow;
        Connection.RoomMessages.Clear();

        if (Values.Scripts.Room is { } room && !Connection.LoadingLobby)
        {
            Reuse(room, table);
        }
        else if (!Connection.RoomMessagesAdder) // a scene that is already coming sets itself up from the newest state
        {
            (Connection.RoomMessagesAdder, Connection.LoadingLobby) = (true, false);
            Master.LoadScene(table.IsTutorialTable ? "TutorialRoom" : "Room");
        }
    }

    public static void RoomInfo(List<RoomInfoSits> players)
    {
        Values.Scripts.LobbyItem?.SetPlayers(players);
        SilentRefusal.Answered();
    }

    public static void GameModesChanged(List<GameMode> modes)
    {
        Values.LoginOk?.LobbyItems = modes;
        VellEventHandler.DynamicGameMode();
        RemoveClosedStakes(modes);
        VellEventHandler.OnGamesChanged?.Invoke();
        var isOpenAgain = modes.Exists(game => game.IsEnable && game.Mode == Values.Scripts.Room?.Info?.Mode);
        if (isOpenAgain) Values.Scripts.Room!.RoomPlayerMigrator.GameModClosed(forceDisable: true);
    }

    public static void RemoveClosedStakes(List<GameMode>? modes)
    {
        foreach (var mode in modes ?? []) mode.Stakes?.RemoveAll(stake => !stake.Enable);
    }

    /// <summary>The open table screen shows the joined table: the same one at once, another after a moment.</summary>
    static void Reuse(Room room, TableState table)
    {
        var joined = table.RoomInfo;
        if (room.Info is { } shown)
        {
            (shown.IsPrivate, shown.Mode) = (joined.IsPrivate, joined.Mode);
            if (joined.Mode == PokerMode.Holdem) shown.GroupId = joined.GroupId;
        }

        room.RoomPlayerMigrator.Arrive(joined);
        room.first = room.Info?.RoomId == joined.RoomId;
        room.RoomClear();
        if (room.first)
        {
            CoroutineDictionary.StopAndRemoveCoroutine("Room_RoomInit");
            room.RoomInit(table);
            return;
        }

        Connection.canHyperJoin = false;
        if (!Viewers.IsNull(ViewerType.ChatBox)) Viewers.ChatBox.ClearChat();
        Connection.RoomMessagesAdder = true;
        CoroutineDictionary.PlayNewCoroutine("Room_RoomInit", () => Values.Scripts.Room?.RoomInit(AsOfNow(Values.TableState ?? table)), 0.5f);
    }

    /// <summary>The turn at the joined table has gone on while the screen was made.</summary>
    public static TableState AsOfNow(TableState joined)
    {
        joined.TurnFillAmount += Clock.RealNow - _joinedAt;
        return joined;
    }

    /// <summary>A balance that came ahead of the table may lack the chips on the player's seat. What the seat tells is the whole.</summary>
    public static void TakeBalance(TableState table)
    {
        if (table.Sits.Find(sit => sit.UInfo.Id == Values.MyInfo.UserId) is not { } own) return;
        if (own.UInfo.ChipAmount > 0) Values.MyInfo.Chip = Ledger.Chips(own.UInfo.ChipAmount);
        else if (!table.RoomInfo.IsTournament) Values.MyInfo.Chip += own.SitChip;
    }

    public static void ForgetPendingJoin() => (Values.JoinRoomId, Values.JoinRoomPwd) = (0, "");
}
