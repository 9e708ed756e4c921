/*
 * Builds the table's menu from the state at the moment of the call: the seat, the jackpot and the
 * ownership decide which entries exist, and the settings decide the icons of the switches. Entries
 * stand in the order in which they are added. A switch runs through Change, which applies it and
 * then saves; leaving, standing up and looking for another table log an analytics event first.
 */
namespace Vell.Client;

/// <summary>The menu at the top left of the table.</summary>
static class TableMenu
{
    /// <summary>
    /// Nothing in a finished menu is updated, so one that is kept shows old icons and entries once
    /// the seat or a setting has changed.
    /// </summary>
    public static MenuFlyout For(Room room)
    {
        var menu = new MenuFlyout { Placement = PlacementMode.BottomEdgeAlignedLeft };
        // The switches flip this captured object, while Change saves what Values.PlayerSettings
        // holds at the press, so both must still be the same instance then.
        var settings = Values.PlayerSettings;
        if (room.CurrentUserIsSit) Add("armchair", Localization.Text("Room/Menu/StandUp"), StandUp);
        AddSwitch(Localization.Text("Room/Menu/HandMeter"), settings.HandMeter, () =>
        {
            settings.HandMeter = !settings.HandMeter;
            room.ShowHandMeter();
        });
        if (room.HasJackpot) AddSwitch(Localization.Text("Room/Menu/Jackpot"), settings.Jackpot, () => settings.Jackpot = !settings.Jackpot);
        Add("gear", Localization.Text("Room/Menu/Settings"), () => Viewers.Settings.Show());
        menu.Items.Add(new Separator());
        // While the room has no Info the owner compares as null, so a player with an id does not
        // get this entry.
        if (room.Info?.OwnerUserId == Values.MyInfo.UserId) Add("lock", Localization.Text("CreateRoom/Access"), () => Viewers.ChangeAccessType.Show());
        Add("lightning", Localization.Text("Room/Menu/NewTable"), ChooseNewRoom);
        Add("list", Localization.Text("HyperSelector/AllTables"), ShowAllRooms);
        Add("sign-out", Localization.Text("Room/Menu/Lobby"), ToLobby).Classes.Add("danger");
        return menu;

        void AddSwitch(string text, bool isOn, Action flip) => Add(isOn ? "check-circle" : "prohibit", text, () => Change(_ => flip()));

        // Gives the item back so that the caller can style it, as the way to the lobby does with
        // "danger".
        MenuItem Add(string icon, string text, Action chosen)
        {
            var item = new MenuItem { Icon = new Icon { Of = icon }, Header = text };
            item.Click += (_, _) => chosen();
            menu.Items.Add(item);
            return item;
        }
    }

    /// <summary>
    /// The change runs before the save, so the new values are sent; if it throws, nothing is saved.
    /// </summary>
    public static void Change(Action<PlayerSettings> change)
    {
        change(Values.PlayerSettings);
        Api.User.SaveSettings(Values.PlayerSettings);
    }

    public static void ToLobby()
    {
        AnalyticsEvents.EventSend("BackLobbyClick");
        Connection.ToLobby();
    }

    static void ChooseNewRoom()
    {
        AnalyticsEvents.EventSend("ChooseNewRoomClick");
        Viewers.HyperCreator.Show(PokerMode.Any, isHyperCreator: false);
    }

    static void ShowAllRooms()
    {
        AnalyticsEvents.EventSend("ShowAllRoomsClick");
        Viewers.RoomList.Show(PokerMode.Elite);
    }

    static void StandUp()
    {
        AnalyticsEvents.EventSend("StandUpClick");
        Connection.Standup();
    }
}
