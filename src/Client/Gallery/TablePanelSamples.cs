/*
 * Makes samples of the panels that open over a joined table. Each goes through AtTable, which
 * replays just the pushes that set up the user and the room, then runs the sample's action on that
 * room after a short delay. ShowPlayers, Ranking and Hosting prepare what several samples share.
 * The actions rely on the join being done by then, since some read the seats or room.Info.
 */
namespace Vell.Client;

static class TablePanelSamples
{
    [Sample("panel-options")] static Control Options() => AtTable(room => room.RoomOption.Show());
    [Sample("panel-options-rules")] static Control Rules() => Hosting(tab: 1);
    [Sample("panel-options-rebate")] static Control Rebate() => Hosting(tab: 2);
    [Sample("panel-options-rebate-small")] static Control SmallRebate() => Hosting(tab: 2, collectable: 12_345_678);
    [Sample("panel-rankings")] static Control Rankings() => Ranking(tab: 0);
    [Sample("panel-rankings-flush")] static Control Flushes() => Ranking(tab: 3);
    [Sample("panel-players")] static Control Players() => AtTable(ShowPlayers);
    /// <summary>
    /// Picks the occupied seat that lies lowest on the screen. MaxBy gives null when nobody sits,
    /// so the record must hold at least one player.
    /// </summary>
    [Sample("panel-seat-keys")] static Control Keys() => AtTable(room => room.ProfileAction.Press(room.Sits.Where(sit => !sit.IsFree).MaxBy(sit => sit.Y)!));
    [Sample("panel-mode-closed")] static Control Closed() => AtTable(room => room.RoomPlayerMigrator.GameModClosed(false));

    [Sample("panel-players-kick")]
    static Control Kick() => AtTable(room =>
    {
        // The box has to be filled and shown before its kick key is pressed.
        ShowPlayers(room);
        room.muteKickBox.KickOrMuteButton.RaiseEvent(new(Button.ClickEvent));
    });

    [Sample("panel-table-offer")]
    static Control Offer() => AtTable(room =>
        room.RoomPlayerMigrator.View.OpenPanel("Room/WouldJoinLowerRoom",
            new() { Stake = [125_000, 250_000, 12_500_000, 250_000_000] }, 8, isQuiet: true, null));

    static void ShowPlayers(Room room)
    {
        // The two guests try the list with markup in a name, a very long amount, Arabic, a chat
        // ban and a lost connection.
        room.SpecJoined(new() { Id = "a", Name = "Maximiliana <b>Featherstonehaugh", Level = 212, ChipAmount = 987_654_321_012_345, VipLevel = 6 });
        room.SpecJoined(new() { Id = "b", Name = "ليلى الخطيب", Flag = "AE", Level = 7, ChatBannedTimeLeft = 60, IsDisconnect = true });
        room.muteKickBox.Show();
    }

    static Control Ranking(int tab) => AtTable(_ =>
    {
        Viewers.HandRankTable.Show();
        Viewers.HandRankTable.ModeSelectMenu.SelectedIndex = tab;
    });

    static Control Hosting(int tab, long collectable = 1_234_567_890) => AtTable(room =>
    {
        // Ratio, VIP level, room name and access are in place before RoomOption.Show, so the panel
        // opens with them.
        Values.GameSettings = new() { Config = { Ratios = { TaxPayRatio = 0.25 } } };
        (Values.MyInfo.VipInfo.VipLevel, room.Info!.Name, room.Info.AccessType) = (3, "Maximiliana Featherstonehaugh's table", RoomAccessType.Private);
        room.Hosting.Set(new() { Collectable = collectable, TimeLeft = 425, IsAutoDispose = true },
            new() { Username = "Maximiliana Featherstonehaugh", Picture = "avatar_7", Flag = "GB", Level = 48, VipLevel = 3 });
        room.RoomOption.Show();
        room.RoomOption.Tabs.SelectedIndex = tab;
    });

    internal static HandReplay AtTable(Action<Room> open)
    {
        // Leaving out the other pushes keeps the hand from playing on behind the panel.
        var replay = new HandReplay([.. HandReplay.Read("rejoin").Where(push => push.Name is "CurrentUserInfo" or "JoinOk")]);
        Clock.After(0.3, () => open(replay.Room));
        return replay;
    }
}
