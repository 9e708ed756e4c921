/*
 * Plays the server's part at many kinds of table, and for gifts, referrals and private messages,
 * then compares chips, bets and toasts. The table tests start with Join, which seats the viewer in
 * room 7 and returns once table messages are no longer held, so that later pushes act at once. At
 * a money table Values.MyInfo.Chip is the whole balance, seat included: 91,000 beside the table
 * and 9,000 on the seat make 100,000. The expected sums follow from that.
 */
using Avalonia.Controls.Primitives;
using Avalonia.Interactivity;

namespace Vell.Client.Tests;

/// <summary>What passes between the client and a server that knows nothing of the local one's habits.</summary>
public class ForeignServerTests : ScriptedTest
{
    /// <summary>
    /// Room and Table are looked up anew at each use and are only there after Join.
    /// </summary>
    static Room Room => Connection.Room!;
    static DealerTableController Table => (DealerTableController)Room.DealerTable!;

    bool IsToastShown => Window.VisibleParts.OfType<HeaderedContentControl>().Any(part => part.Classes.Contains("toast"));

    /// <param name="echo">What the server makes of a press on the first spot, in small blinds.</param>
    /// <param name="again">What doubles it, and repeats it in the next round.</param>
    [AvaloniaTheory]
    [InlineData(PokerMode.CaribbeanHoldem, "1", "[1,0,0]", "[1]")]
    [InlineData(PokerMode.Ridem, "1,1,1,0,0", "[1,0,0,0,0]", "[1,0,0,0,0]")]
    [InlineData(PokerMode.Ultimate, "1,1,0", "[1,0,0]", "[1,1,0]")]
    [InlineData(PokerMode.BlackJack, "1,0,0,0,0", "[1,0,0,0,0]", "[1,0,0,0,0]")]
    [InlineData(PokerMode.Baccarat, "1,0,0,0,0", "[1,0,0,0,0]", "[1,0,0,0,0]")]
    [InlineData(PokerMode.DragonTiger, "1,0,0,0", "[1,0,0,0,0]", "[1,0,0,0]")]
    public void A_bet_has_the_form_of_its_game(PokerMode mode, string echo, string press, string again)
    {
        Join(mode);
        var opensAtAnyStep = mode is PokerMode.BlackJack or PokerMode.Baccarat or PokerMode.DragonTiger;
        // "s" is the step of the round. The three games in opensAtAnyStep must take a bet at step
        // 2 as well, while the others get step 0.
        Push("BetStart", $$"""{"t":10,"s":{{(opensAtAnyStep ? 2 : 0)}}}""");
        Table.SendBet(0);
        // From here on the server's version counts. At Ultimate the press sends [1,0,0], the echo
        // says 1,1,0, and doubling as well as repeating must send [1,1,0].
        Push("Bet", $$"""{"s":0,"b":[{{echo}}],"c":9000}""");
        Table.BetDouble();
        Push("BetStop");
        // Clearing the table must not wipe the memory of the last bet, which SendIBet needs in the
        // next round.
        Push("Clear");
        Push("BetStart", """{"t":10,"s":0}""");
        Table.SendIBet();
        Until(() => Link.Calls.Count(call => call.StartsWith("Bet")) == 3);
        Assert.Equal([$"Bet[{press}]", $"Bet[{again}]", $"Bet[{again}]"], Link.Calls.Where(call => call.StartsWith("Bet")));
    }

    [AvaloniaFact]
    public void At_holdem_bet_the_cards_say_which_fields_win()
    {
        Join(PokerMode.HoldemBet);
        Push("BetStart", """{"t":10,"s":3}""");
        // Four fields with 5 each make 20, so the seat falls from 9000 to 8980.
        Push("Bet", """{"s":0,"b":[5,5,0,5,0,5,0,0],"c":8980}""");
        Push("BetStop");
        // The left hand has a heart flush against three queens. Of the staked fields 0, 1, 3 and 5
        // only the bets on 1 and 3 may stay on the table, which differs from the list in "w".
        Push("HoldemBetCards", """{"l":["Ah","Jh"],"r":["Qs","Qd"],"w":[1,5],"c":["9h","Qc","4h","2s","7h"]}""");
        Push("BetWinners", """[{"s":0,"b":[0,0,0,0,0,90],"c":9080}]""");
        Clock.Step(1);
        Assert.Equal([1, 3], Table.Bets.InUse.Select(bet => bet.Spot!.Value.BetIndex).Order());
        // The seat's 9080 and the 91,000 beside the table.
        Assert.Equal(100_080, Values.MyInfo.Chip);
        Assert.DoesNotContain(Link.Calls, call => call.StartsWith("SetSeed"));
    }

    [AvaloniaFact]
    public void What_the_server_leaves_out_of_a_bet_or_a_jackpot_is_not_taken_for_nothing()
    {
        Join(PokerMode.Trio);
        Push("SetJp", """{"p":[50,500]}""");
        Push("JackPotWinner", """{"r":200,"s":[1]}""");
        Push("Bet", """{"s":1,"b":[20,0,0],"c":8980}""");
        // The last payout loses the 200 won, 500 - 200 = 300. The bet says nothing about the
        // player's whole balance, so ChipAmount must stay at 9000 and not fall to 0 or 8980.
        Assert.Equal((300, 9000), (Room.RoomJackpot.Payout[^1], Room.Players.Find("1")!.ChipAmount));
    }

    [AvaloniaFact]
    public void A_lost_round_costs_the_bet_though_only_winners_are_told_their_chips()
    {
        Join(PokerMode.Trio);
        Push("BetStart", """{"t":10,"s":0}""");
        Push("Bet", """{"s":0,"b":[20,0,0],"c":8980}""");
        // The viewer's entry has no "c", which must not be read as zero chips. The seat keeps the
        // 8980 told with the bet, and the balance is 91,000 + 8980 = 99,980.
        Push("BetWinners", """[{"s":0,"b":[0,0,0,0,0]},{"s":1,"b":[20,0,0,0,20],"c":9020}]""");
        Assert.Equal((8980, 99_980), (Room.CurrentUserSitChip, Values.MyInfo.Chip));
    }

    /// <param name="told">What comes before the server says who sits at the table, which it is asked when it is silent for long.</param>
    [AvaloniaTheory]
    [InlineData("Bet", """{"s":0,"b":[20,0,0],"c":8980}"""), InlineData("Mark", "")]
    public void A_bet_is_called_refused_when_the_next_answer_has_overtaken_it(string told, string payload)
    {
        Join(PokerMode.Trio);
        Push("BetStart", """{"t":10,"s":0}""");
        Table.SendBet(0);
        // Four seconds without an answer to the bet make the client ask for RoomInfo. The silence
        // alone is no refusal, so there is no toast yet.
        Clock.Step(4);
        Until(() => Link.Calls.Contains("RoomInfo[7]"));
        Assert.False(IsToastShown);
        Push(told, payload);
        // Answers keep their order, so a bet that was taken would have been told before this one.
        // If only Mark came first, the bet counts as refused.
        Push("RoomInfo", "[]");
        Clock.Step(1);
        Assert.Equal(told != "Bet", IsToastShown);
    }

    [AvaloniaFact]
    public void A_turn_at_blackjack_does_not_last_as_long_as_the_betting()
    {
        Join(PokerMode.BlackJack);
        Push("BetStart", """{"t":25,"s":0}""");
        Push("Bet", """{"s":0,"b":[20,0,0,0,0],"c":8980}""");
        Push("BetStop");
        Push("BlackJackMarkTurn", """{"s":0,"h":0,"b":[true,false,true,true],"f":[false,false]}""");
        // The turn message carries no time. 15 agrees with the "tt" of 15000 given on joining, and
        // must not be the 25 of the betting.
        Assert.Equal(15, Table.SecondsToDecide);
    }

    [AvaloniaFact]
    public void A_gift_that_nobody_wants_to_see_costs_only_the_viewers_own_chips()
    {
        Join(PokerMode.Holdem);
        Values.PlayerSettings.Emoji = false;
        // With emojis switched off both gifts stay unseen, yet the viewer's own, sent from seat 0,
        // still costs 10 on the seat and in the balance. Seat 1 keeps its 9000.
        foreach (var from in (int[])[0, 1]) Push("Gift", $$"""{"f":{{from}},"u":"{{from}}","t":0,"i":1,"s":[1],"p":10}""");
        Clock.Step(3);
        Assert.Equal((8990, 9000, 99_990), (Room.Sits[0].SitChip, Room.Sits[1].SitChip, Values.MyInfo.Chip));
    }

    /// <param name="told">The balance that comes ahead of the table, with the chips on the seat taken off or not.</param>
    [AvaloniaTheory, InlineData(91_000), InlineData(100_000)]
    public void Who_finds_himself_seated_owns_what_the_seat_tells(long told)
    {
        Join(PokerMode.Holdem, told);
        // The seat's record names the whole balance as 100,000, and that holds whichever figure
        // came before. Adding the seat to a balance that already includes it would give 109,000.
        Assert.Equal((9000, 100_000), (Room.CurrentUserSitChip, Values.MyInfo.Chip));
    }

    /// <param name="told">The balance that comes ahead of the table, with the chips on the seat taken off or not.</param>
    [AvaloniaTheory, InlineData(91_000), InlineData(100_000)]
    public void The_chips_of_a_tournament_are_no_money_and_a_gift_is(long told)
    {
        Join(PokerMode.SitNGo, told);
        Assert.Equal(100_000, Values.MyInfo.Chip);
        // The price of 30,000 is more than the 9000 tournament chips on the seat, so it can only
        // come from the balance. The second gift comes from seat 1 and costs the viewer nothing.
        Push("Gift", """{"f":0,"u":"me","t":0,"i":1,"s":[1],"p":30000}""");
        Push("Gift", """{"f":1,"u":"1","t":0,"i":1,"s":[0],"p":30000}""");
        Clock.Step(3);
        Assert.Equal((9000, 9000, 70_000), (Room.Sits[0].SitChip, Room.Sits[1].SitChip, Values.MyInfo.Chip));
    }

    [AvaloniaTheory, InlineData(true), InlineData(false)]
    public void A_gift_is_refused_when_the_table_does_not_see_it(bool isSeen)
    {
        Join(PokerMode.Holdem);
        Server.Results["RoomGift"] = Server.Results["SetTopOff"] = "false";
        Values.PlayerSettings.Emoji = true;
        Room.OpenEmojies();
        Viewers.RoomGiftSender.Send(new(RoomGiftType.Drink, 1, "", 10, IsUsable: true, IsNew: false));
        // The gift shown at the table outweighs the answer "false" to the call: the toast may only
        // appear when the table never saw it.
        if (isSeen) Room.Gifts.Gift(new() { From = 0, UserId = "me", Sits = [1] });
        var isAnswered = false;
        // This call is sent after the gift and serves as a marker: when its answer is there, the
        // gift's own answer has come in too.
        Connection.SetTopOff(true, _ => isAnswered = true);
        Until(() => isAnswered);
        Clock.Step(1);
        Assert.Equal(!isSeen, IsToastShown);
    }

    [AvaloniaFact]
    public void The_kings_jackpot_grows_by_the_antes_when_only_these_are_told()
    {
        Join(PokerMode.KingOfTable);
        Push("KingOfTheTable", "[1,40,1,500,0]");
        Push("KingOfTheTableAnte", """{"a":10,"s":[[0,8990],[1,8990]]}""");
        // Two seats paid an ante of 10 each and no new jackpot was told, so 500 + 2 * 10 = 520.
        Assert.Equal(520, Room.Prizes.King.Jackpot);
    }

    [AvaloniaTheory]
    [InlineData("""{"s":1,"a":[{"i":"g1","e":{"b":50,"g":70}}]}""", 100_070, 0), InlineData("""{"s":-1}""", 100_000, 1)]
    public void A_gift_with_a_number_is_accepted_at_once_or_waits_in_the_inbox(string reply, long chips, int waiting)
    {
        Values.MyInfo.Chip = 100_000;
        Server.Answer = _ => (200, reply);
        Connect();
        Push("ChipReceive", """{"t":0,"i":"g1","s":"friend","u":"Lola","c":50}""");
        Until(() => Values.MyInfo.Chip != 100_000 || Values.InboxGiftsCount > 0);
        // The client accepts the gift by itself, with a single request. The credit follows the 70
        // in the reply and not the 50 announced by the push; a reply of -1 leaves the chips alone
        // and puts the gift in the inbox.
        Assert.EndsWith("/AcceptVellGift/g1", Assert.Single(Server.Requests).Target);
        Assert.Equal((chips, waiting, 1 - waiting), (Values.MyInfo.Chip, Values.InboxGiftsCount, Values.BonusState.GiftCollected));
    }

    [AvaloniaTheory, InlineData(false), InlineData(true)]
    public void A_referrer_who_is_removed_costs_the_gold_once(bool doesRecordComeFirst)
    {
        (Values.GameSettings = new()).Config.Limits.RemoveReferralGoldAmount = 5;
        Values.MyInfo.Gold = 100;
        Connect();
        var (card, isRemoved) = (new EventsRedeemFriend(), false);
        card.Removed += _ => isRemoved = true;
        var isAnswering = new ManualResetEventSlim();
        Server.Answer = request =>
        {
            // The answer is held back until the test releases it, which fixes whether the player's
            // record or the reply comes first.
            if (request.Target.Contains("RemoveReferrer")) isAnswering.Wait();
            return (200, "{}");
        };
        card.ConfirmKey.RaiseEvent(new RoutedEventArgs(Button.ClickEvent));
        if (doesRecordComeFirst) Push("CurrentUserInfo", """{"i":"me","g":95}""");
        isAnswering.Set();
        Until(() => isRemoved);
        // The pushed record already contains the deduction, so the reply must not take another 5
        // and leave 90. Without the record the reply alone has to bring 100 down to 95.
        Assert.Equal(95, Values.MyInfo.Gold);
    }

    [AvaloniaFact]
    public void Only_minus_one_refuses_a_private_message()
    {
        Connect();
        List<string> heard = [];
        foreach (var answer in (string[])["0", "7", "-1"])
        {
            Server.Results["PrivateMessage"] = answer;
            new PrivateChatVAV().SendMessage("hi", () => heard.Add(answer));
            // Each answer is worked off before the next is scripted, so a callback wrongly run for
            // "0" or "7" would show up in the list.
            CatchUp();
        }
        Until(() => heard.Count > 0);
        Assert.Equal(["-1"], heard);
    }

    /// <summary>The viewer has the first seat, and somebody else the second.</summary>
    /// <param name="told">The balance that comes ahead of the table: without the chips on the seat.</param>
    void Join(PokerMode mode, long told = 91_000)
    {
        Values.MyInfo.Chip = told;
        var seats = mode switch
        {
            PokerMode.Holdem or PokerMode.CaribbeanHoldem or PokerMode.SitNGo => 5,
            PokerMode.Baccarat or PokerMode.DragonTiger or PokerMode.HoldemBet or PokerMode.KingOfTable => 7,
            _ => 3,
        };
        Connect();
        // The blanks between closing braces are needed, because in a $$ string two braces in a row
        // end an interpolation. "ca" is the whole balance, 91,000 + 9000 for the viewer.
        Push("JoinOk", $$"""
            {"i":{"i":7,"s":[1,20,1000,10000],"p":{{seats}},"tto":25,"t":{{(int)mode}} },"t":-1,"tt":15000,
             "s":[{"s":0,"c":9000,"i":{"i":"me","n":"Ada","ca":100000} },{"s":1,"c":9000,"i":{"i":"1","n":"Lola","ca":9000} }]}
            """.ReplaceLineEndings(""));
        // Waiting for the room alone would not do: as long as RoomMessagesAdder is true, table
        // messages are held and the next push would have no effect yet.
        RunUntil(() => Connection.Room?.Info?.RoomId == 7 && !Connection.RoomMessagesAdder);
    }
}
