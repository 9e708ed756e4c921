/*
 * Plays the lobby against a test server, from sign-in to a seat at a table. Command and
 * Server.Command change the server's side, such as chips, days or closed modes, and the tests then
 * wait with Until or RunUntil for the change to reach Values or the screen. Waiting comes before
 * asserting because replies and pushes arrive later than the call that causes them. The static
 * Values and PopupView.Top are where server data and popups are observed.
 */
namespace Vell.Client.Tests;

public class LobbyOnlineTests : OnlineTest
{
    /// <summary>
    /// Read anew at each use, since the connection moves between lobby and room during a test.
    /// </summary>
    static Lobby Lobby => Connection.Lobby!;

    static ModernLobbyGroupsVAV List => Lobby.modernLobbyGroupsVAV;

    [AvaloniaFact]
    public void A_new_player_is_welcomed_with_the_chips_that_the_server_gave_and_then_the_first_daily_reward()
    {
        SignIn();
        var welcome = Assert.IsType<WelcomeBonus>(PopupView.Top);
        // Gives the amounts time to reach their final figure before they are compared.
        Clock.Step(2);
        Assert.Equal((ChipsOnServer, ChipsOnServer), (welcome.Chips.Amount, Lobby.Chip.Amount));

        welcome.Dismiss();
        RunUntil(() => PopupView.Top is RewardCenter);
        PopupView.Top!.Dismiss();
        // An idle queue alone could be seen too early, so the league key's note is awaited as
        // well.
        RunUntil(() => !Lobby.Popups.Queueq.IsBusy && Lobby.LeagueKey.Note is not null);
        Assert.Equal((null, true, ChipsOnServer), (PopupView.Top, Values.BonusState.BonusesDealt, Values.MyInfo.Chip));
        Assert.Equal(PokerMode.Holdem, List.GetCurrentMod());
        Assert.True(List.currentItem!.Status.IsVisible);

        // The old state is kept to recognise the new one: the wait ends when another state has
        // replaced it and is ready. The queue must then be idle, so the renewal brings no popup a
        // second time.
        var state = Values.BonusState;
        Command("losereply 1");
        Ask<BonusResponse>((reply, failed) => Api.Bonus.HappyYear(reply, failed));
        RunUntil(() => Values.BonusState != state && Values.BonusState.IsReady);
        Assert.False(Lobby.Popups.Queueq.IsBusy);
    }

    [AvaloniaFact]
    public void What_falls_due_at_a_table_shows_itself_back_in_the_lobby_though_a_reply_was_lost()
    {
        SignIn();
        // The daily reward is taken first, so that the RewardCenter at the end can come only from
        // the day that passes at the table.
        Ask<BonusResponse>((reply, failed) => Api.Bonus.Daily(reply, failed));
        // The condition also acts: each time it is tried it closes the top popup, until the queue
        // has nothing left.
        RunUntil(() =>
        {
            PopupView.Top?.Close();
            return !Lobby.Popups.Queueq.IsBusy;
        });
        List.PlayNow();
        RunUntil(() => Connection.Room is not null);

        Command("losereply 1");
        Ask<BonusResponse>((reply, failed) => Api.Bonus.HappyYear(reply, failed));
        Server.Command("days 1");
        CatchUp();
        Connection.ToLobby();
        RunUntil(() => PopupView.Top is RewardCenter);
    }

    /// <summary>
    /// AddPoints and Replace change the events on the client, and the key has to follow at once,
    /// without a wait.
    /// </summary>
    [AvaloniaFact]
    public void The_running_event_has_a_key_that_counts_its_points_opens_it_and_goes_with_it()
    {
        SignIn();
        var (key, running) = (Lobby.EventKey, Values.BonusState.Events.Single(PokerEventGroupModel.IsListed));
        Assert.True(key.IsVisible);
        RunningEvents.AddPoints(running, 7);
        Assert.Equal($"{running.UserEvent.Point}", key.Note);

        key.RaiseEvent(new(Button.ClickEvent));
        RunUntil(() => PopupView.Opened.Any(popup => popup is EventPage));
        RunningEvents.Replace([]);
        Assert.False(key.IsVisible);
    }

    [AvaloniaFact]
    public void The_video_card_counts_down_to_the_next_video_and_then_offers_it()
    {
        SignIn();
        Command("state {\"vr\":0,\"nv\":60}");
        RunUntil(() => Values.BonusState is { IsReady: true, VideoRemaining: 0 });
        List.OnClick(List.Data.FindIndex(group => group.modelType == LobbyGroupModelType.Video));
        Clock.Step(1);
        var card = Assert.IsType<VideoWatchItem>(List.currentItem);
        // The comparison leaves out the last digit, so a few seconds of drift do not matter. At
        // the end the clock has moved 66 seconds since the card was opened, more than the minute
        // it first showed.
        Assert.StartsWith("00:01:0", (string)card.Timer.Content!);
        Clock.Step(30);
        Assert.StartsWith("00:00:3", (string)card.Timer.Content!);
        Clock.Step(35);
        Assert.False(card.Timer.IsVisible);
    }

    [AvaloniaTheory, InlineData(PokerMode.Holdem), InlineData(PokerMode.KingVellRoyal), InlineData(PokerMode.SitNGo)]
    public void Play_seats_the_player_at_the_stake_that_was_chosen(PokerMode mode)
    {
        SignIn();
        List.OnClick(List.Data.FindIndex(group => group.Mode == mode));
        Clock.Step(0.4);
        // Nine steps down reach the lowest level from wherever the slider began, so one step up is
        // surely Stakes[1].
        List.Stakes.Step(-9);
        List.Stakes.Step(1);
        CatchUp(); // the list's own question is answered before
        // Noted before PlayNow, so that the table's stake is compared with what was chosen and not
        // with a later list.
        var stake = List.GetStake()!.Stakes[1].Stake;

        List.PlayNow();
        RunUntil(() => Connection.Room is not null && Pushed("SitJoined").Any(seat => seat.Contains(Values.MyInfo.UserId)));
        Assert.Equal(mode, Values.TableState!.RoomInfo.Mode);
        Assert.Equal(stake, Values.TableState.RoomInfo.Stake);
    }

    [AvaloniaFact]
    public void A_broke_player_is_told_what_lacks_and_offered_the_smallest_pack_that_covers_it()
    {
        SignIn();
        Command("chips 1500");
        // The new balance must have arrived before the selector opens, because the missing amount
        // is reckoned from it.
        Until(() => Values.MyInfo.Chip == 1500);
        Viewers.HyperCreator.Show(PokerMode.Holdem, isHyperCreator: false);
        Viewers.HyperCreator.PlayNow();
        Assert.Equal("You need 4M more chips for this table.", Markup.Plain(Viewers.NeedChips.Missing.Text));
        Assert.Equal("chip_3", Viewers.NeedChips.buyChipButton.product!.Id);
    }

    [AvaloniaFact]
    public void The_slider_follows_the_busy_tables_and_the_list_the_modes_that_the_server_closes()
    {
        SignIn();
        // The list starts at a fifth of the chips, where the selector's bound is a tenth. FindLast
        // gives the highest such level only while the stakes are sorted upwards.
        var highest = List.GetStake()!.Stakes.FindLast(level => level.MinBuy <= Values.MyInfo.Chip / 5)!;
        Until(() => List.currentItem!.LeftFigure.Text == highest.Stakes);
        Assert.Equal(highest.GroupId, List.SelectedIndex);

        Command("closemode Omaha");
        Until(() => List.Data.TrueForAll(group => group.Mode != PokerMode.Omaha));
        // Removing a mode shifts the indexes of the list, yet the chosen game must stay the same.
        Assert.Equal(PokerMode.Holdem, List.GetCurrentMod());
    }
}
