/*
 * Checks the list of people at the table, with its chips, mute keys and votes to kick, and the
 * status text shown to a player left alone. The tests feed the table with the calls that server
 * messages lead to and then read the rows through Listed and Row. Both go through Rows, which
 * brings the layout up to date first.
 */
namespace Vell.Client.Tests;

public class PlayerListTests : PanelTest
{
    MuteKickVAV List => Room.muteKickBox;
    /// <summary>
    /// Gives the rows in their order on the screen, so a comparison checks order and amounts
    /// together.
    /// </summary>
    string Listed => string.Join(' ', Rows().Select(row => $"{row.Player.Id}:{row.ChipAmount.Amount}"));

    [AvaloniaFact]
    public void Who_is_left_alone_is_told_what_the_table_waits_for()
    {
        Join();
        Assert.Equal("You're in from the next hand", Room.Status.Text);
        // The seats filled go down to 2 and then to 1, which leaves the viewer alone.
        foreach (var sitNo in (int[])[1, 2]) Room.SitOut(new() { SitNo = sitNo, SitsFilled = 3 - sitNo });
        Assert.Equal("Waiting for players", Room.Status.Text);
    }

    [AvaloniaFact]
    public void Rows_follow_every_chip_and_move_only_when_the_company_changes()
    {
        Join();
        Click(Room.Bar.PlayersButton);
        // The seated come first, from the richest down, and sue follows them as a watcher though
        // she has the most.
        Assert.Equal("bob:9000 ann:5000 me:1000 sue:50000", Listed);
        Assert.Contains("<b>sue", Markup.Plain(Row("sue").PlayerName.Text));

        Room.SetAction(new() { SitNo = 2, Action = ActionType.Call, ChipAmount = 800 });
        Room.SetAction(new() { SitNo = 0, Action = ActionType.BigBlind, SitInChip = 900 });
        Room.UpdateChips([new() { SitNo = 1, ChipAmount = 5100 }]);
        Room.PlayerUpdateChip(new() { UserId = "sue", ChipAmount = 7 });
        // Bob now has less than ann but keeps his place: a change of chips alone must not move
        // rows under the mouse.
        Assert.Equal("bob:800 ann:5100 me:900 sue:7", Listed);

        Room.SitJoined(new() { SitNo = 3, SitsFilled = 4, PlayerInfo = new() { Id = "sue", ChipAmount = 6000 } });
        Room.SitJoined(new() { SitNo = 4, SitsFilled = 5, PlayerInfo = new() { Id = "new", ChipAmount = 1 } });
        Room.SitOut(new() { SitNo = 1, SitsFilled = 4 });
        Room.UserLost(new() { UserId = "bob" });
        // Sue has sat down and moves to the top, ann has stood up and falls behind the seated, and
        // bob is gone. The new order is taken from the current amounts, and the count includes the
        // watcher.
        Assert.Equal(("sue:6000 me:900 new:1 ann:5100", 4), (Listed, Room.Bar.buttonPlayersText.Content));
    }

    [AvaloniaFact]
    public void Others_can_be_muted_and_unmuted()
    {
        Join();
        List.Show();
        Assert.False(Row("me").Mute.IsVisible);
        Click(Row("ann").Mute);
        Click(Row("bob").Mute, times: 2);
        // One click mutes ann; two clicks on bob cancel each other.
        Assert.Equal((true, false), (MuteList.PlayerIsMute("ann"), MuteList.PlayerIsMute("bob")));
    }

    [AvaloniaTheory, InlineData(2, "VoteKick[\"ann\"]"), InlineData(1, "")]
    public void A_vote_waits_for_its_time_is_confirmed_and_needs_two_gold(long gold, string sent)
    {
        // The wait is in milliseconds: 3999 is shown as 00:03, and after three seconds the key
        // works.
        Join(state => (state.NextVote, state.RoomInfo.OwnerUserId) = (3999, "bob"));
        Values.MyInfo.Gold = gold;
        List.Show();
        Click(List.KickOrMuteButton);
        Assert.Equal((false, false, true), (Row("ann").Kick.IsEnabled, Row("sue").Kick.IsVisible, Row("sue").VipKickBlock.IsVisible));
        Assert.False(Row("bob").Kick.IsVisible); // it is the host's own table
        Assert.Equal("00:03", List.ActionButtonText.Text);
        Clock.Step(3);
        Click(Row("ann").Kick);
        Assert.Equal("", Sent());
        Click(List.Confirm);
        // With one gold nothing is sent and the store opens instead. The list closes in both
        // cases.
        Assert.Equal((sent, false, gold < 2), (Sent(), List.IsOpen, PopupView.Top is ChipStore));
    }

    [AvaloniaFact]
    public void The_question_is_withdrawn_when_too_few_sit_for_a_vote()
    {
        Join();
        List.Show();
        Click(List.KickOrMuteButton);
        Click(Row("ann").Kick);
        Assert.True(List.VoteKickConfirm.IsVisible);
        // Two seated players are too few for a vote, so the open question goes and the key is
        // disabled.
        Room.SitOut(new() { SitNo = 2, SitsFilled = 2 });
        Assert.Equal((false, false), (List.VoteKickConfirm.IsVisible, Row("ann").Kick.IsEnabled));
        Assert.Equal(Localization.Text("RoomInfo/ActionButtonText/MinSits"), List.ActionButtonText.Text);
    }

    /// <summary>
    /// Throws if the player has no row or more than one, so a lookup also proves that the row is
    /// unique.
    /// </summary>
    RoomInfoHolder Row(string id) => Rows().Single(row => row.Player.Id == id);

    IEnumerable<RoomInfoHolder> Rows()
    {
        Window.UpdateLayout();
        return List.Rows.Rows.Cast<RoomInfoHolder>();
    }
}
