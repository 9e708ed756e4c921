/*
 * Checks the keys that appear when another player's seat is clicked, above all the sending of
 * chips and its limit per hand. Open clicks a seat and waits for the keys. A click on the key
 * sends a request, and the test then plays the server's answer: SendChips for chips that moved, or
 * RoomInfo for a refusal.
 */
namespace Vell.Client.Tests;

public class SeatActionTests : PanelTest
{
    ProfileAction Popup => Room.ProfileAction;

    [AvaloniaFact]
    public void A_player_is_sent_chips_three_times_a_hand_at_most_and_not_from_a_short_stack()
    {
        Join();
        Open(1);
        Click(Popup.Keys.Btn_SendChips, times: 4);
        // Confirms the three sends, so the limit for ann is reached while bob can still be sent
        // chips.
        for (var send = 0; send < 3; send++) Room.Gifts.SendChips(new() { From = 0, To = 1, Chip = 50 });
        Open(2);
        Click(Popup.Keys.Btn_SendChips);
        Assert.Equal("SendChips[1] SendChips[1] SendChips[1] SendChips[2]", Sent());
        Open(1);
        Assert.False(Popup.Keys.Btn_SendChips.IsEnabled);

        Room.Clear();
        // The new hand resets the count; going to another seat and back makes the keys show it.
        Open(2);
        Open(1);
        Assert.True(Popup.Keys.Btn_SendChips.IsEnabled);
        Room.CurrentUserSitChip = 99;
        Click(Popup.Keys.Btn_SendChips);
        Assert.Equal("", Sent());
    }

    [AvaloniaFact]
    public void Chips_that_were_not_taken_do_not_count()
    {
        Join();
        Open(1);
        Click(Popup.Keys.Btn_SendChips, times: 3);
        Room.Gifts.SendChips(new() { From = 0, To = 1, Chip = 50 });
        // Unconfirmed sends count at first, and time alone does not release them. Each of the two
        // refusals below takes one back, which leaves the confirmed one.
        Assert.False(Popup.Keys.Btn_SendChips.IsEnabled);
        Clock.Step(2);
        Assert.Equal(3, Popup.Sends.Count);
        for (var answer = 0; answer < 2; answer++) Push("RoomInfo", "[]");
        Assert.Equal(["ann"], Popup.Sends);
        Assert.True(Popup.Keys.Btn_SendChips.IsEnabled);
    }

    [AvaloniaFact]
    public void The_keys_leave_after_a_while_with_either_player_and_at_a_showdown()
    {
        Action[] ends =
        [
            () => Clock.Step(10), () => Room.SitOut(new() { SitNo = 1 }), () => Room.SitOut(new() { SitNo = 0 }), () => Room.OpenSitCard([]), Room.RoomClear,
        ];
        // Every ending starts from a new join and open keys, so none can profit from the one
        // before.
        foreach (var end in ends)
        {
            Join();
            Open(1);
            Assert.True(Popup.Keys.IsShown);
            end();
            Clock.Step(0.3);
            Assert.Equal((null, false), (Popup.Sit, Popup.Keys.IsShown));
        }
    }

    void Open(int sitNo)
    {
        Click(Room.Sits[sitNo].Face);
        Clock.Step(0.7);
    }
}
