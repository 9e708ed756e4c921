/*
 * Checks gifts, jackpots, chat lines, level-ups and flood limits on the client alone, without a
 * server. The constructor shows a table and delivers a recorded hand up to its first DealHoles, so
 * the tests start with occupied seats. Most tests then call Room, its parts or a model class the
 * way a push would, move time on with Clock and compare seats, balances and shown texts. Values
 * and Room are shared with the code under test, so a test reads the old amounts first and checks
 * the difference.
 */
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

/// <summary>What a table shows beside its cards, over a recorded table.</summary>
public class ExtrasTests : ReplayTest
{
    /// <summary>
    /// TakeWhile drops the first DealHoles and everything after it, and the four seconds that
    /// follow give whatever those pushes set moving time to run before a test begins.
    /// </summary>
    public ExtrasTests()
    {
        ShowTable();
        foreach (var push in HandReplay.Read("king").TakeWhile(push => push.Name != "DealHoles")) Replay.Deliver(push);
        Clock.Step(4);
    }

    Sit Own => Room.Sits[Room.CurrentUserSitNo];
    /// <summary>
    /// First throws if the recording seats nobody else, so each test that uses this needs a
    /// recording with at least two players.
    /// </summary>
    Sit Other => Room.Sits.First(sit => !sit.IsFree && sit != Own);

    /// <summary>
    /// The seconds say how much of the show has run when the table is cleared: nothing, a part, or
    /// six seconds of it. The booked amounts must be the same in each case.
    /// </summary>
    [AvaloniaTheory, InlineData(0), InlineData(1.5), InlineData(6)]
    public void A_shared_jackpot_is_booked_to_the_last_chip_whenever_its_show_is_cut_off(double seconds)
    {
        var (own, other, balance) = (Own.SitChip, Other.SitChip, Values.MyInfo.Chip);
        Room.Prizes.JackPotWinner(new() { Reward = 1_000_000, Sits = [Own.SitNo, Other.SitNo] });
        Clock.Step(seconds);
        // Clearing cuts the show off. The six seconds after it would reveal a share that is booked
        // a second time, a part left in Passing or an animation still running. The reward of
        // 1,000,000 for two seats gives 500,000 to each.
        Room.Clear();
        Clock.Step(6);
        Assert.Equal((own + 500_000, other + 500_000, balance + 500_000), (Room.CurrentUserSitChip, Other.SitChip, Values.MyInfo.Chip));
        Assert.Empty(Room.Passing.Children);
        Assert.False(Clock.IsMoving);
    }

    [AvaloniaFact]
    public void The_crown_goes_from_seat_to_seat_and_leaves_with_its_jackpot()
    {
        var (king, balance) = (Room.Prizes.King, Values.MyInfo.Chip);
        // The array is read by position: the seat, the amount to beat, the level out of four, the
        // jackpot, and a last entry that is 1 when the jackpot is won. The texts below show it:
        // 700, 1 and 9000 become "$700", "1/4" and "$9,000".
        Room.Prizes.KingOfTheTable([Other.SitNo, 500, 1, 9000, 0]);
        Clock.Step(0.4);
        // The second king comes 0.4 seconds after the first. Three seconds later a single crown
        // may be left, and it must be on the new seat.
        Room.Prizes.KingOfTheTable([Own.SitNo, 700, 1, 9000, 0]);
        Clock.Step(3);
        Assert.Equal([Own], Crowned());
        Assert.Equal(["1/4", "Beat", "$700", "$9,000"],
            king.GetVisualDescendants().OfType<TextBlock>().Select(text => text.Text).Where(text => text != "King's jackpot"));

        // With level 4 and a last entry of 1 the 9000 goes to the own balance at once, as no time
        // passes before the check, and the badge falls back to seat -1 with nothing on it.
        Room.Prizes.KingOfTheTable([Own.SitNo, 700, 4, 9000, 1]);
        Assert.Equal((-1, 0, 0, balance + 9000), (king.SitNo, king.Level, king.Jackpot, Values.MyInfo.Chip));
        Assert.Empty(Crowned());

        IEnumerable<Sit> Crowned() => Room.Sits.Where(sit => sit.Crown.IsShown);
    }

    [AvaloniaFact]
    public void Of_a_muted_player_nothing_is_heard_or_seen()
    {
        // The seat's chips are noted before the gift, since its price of 100 must not change what
        // is shown for the muted sender.
        var (id, chips) = (Other.Player!.Id, Other.SitChip);
        MuteList.MutePlayer(id);
        ChatPushes.Public(new() { SitNo = Other.SitNo, UserId = id, Message = "boo" });
        Room.Gifts.Gift(new() { From = Other.SitNo, UserId = id, Sits = [Own.SitNo], Price = 100 });
        // The chat box is opened after the message came, so this also covers lines that were
        // stored while it was closed.
        Viewers.ChatBox.ShowPublicChat();
        Assert.False(Other.Msg.IsShown || Own.RoomGiftItemObj.IsShown);
        Assert.DoesNotContain(Room.Chat.Lines.Children, line => ((RichText)line).Text!.Contains("boo"));
        Assert.DoesNotContain(Viewers.ChatBox.ChatVAV.Entries, line => line.Text == "boo");
        Assert.Equal(chips, Other.SitChip);
    }

    [AvaloniaFact]
    public void A_table_that_was_made_ahead_greets_in_the_language_of_its_entrance()
    {
        // The wings and their chat are built before the language changes and enter after it. The
        // expected text is looked up after the change too, so a greeting fixed at construction in
        // the earlier language would fail.
        var wings = Room.Passing.Add(new Wings(new TableChat(), new(600, 300)));
        Clock.Step(0.1);
        Localization.SetLanguage("tr-TR");
        wings.Enter();
        Assert.Equal(Localization.Text("Chat/Welcome"), ((RichText)((TableChat)wings.Screen).Lines.Children.Single()).Text);
    }

    [AvaloniaFact]
    public void A_name_in_the_lines_of_the_table_leads_to_its_player()
    {
        Room.Gifts.Gift(new() { From = Own.SitNo, UserId = Own.Player!.Id, Sits = [Other.SitNo] });
        Window.UpdateLayout();
        var line = (RichText)Room.Chat.Lines.Children[^1];
        // Probes the line at half its height, one pixel column after another from the left.
        // Distinct keeps the first of each result in order: the sender's id, null for the plain
        // words between, then the receiver's id. Later nulls fall away, hence Take(3).
        string?[] led = [.. Enumerable.Range(0, (int)line.Bounds.Width).Select(x => line.LinkAt(new(x, line.Bounds.Height / 2))).Distinct()];
        Assert.Equal([Own.Player.Id, null, Other.Player!.Id], led.Take(3));
        // Eight pixels from the left edge is still within the sender's name, the first link in the
        // line.
        Window.Click(line.TranslatePoint(new(8, line.Bounds.Height / 2), Window)!.Value);
        Assert.True(Viewers.Profile.IsShown);
    }

    [AvaloniaFact]
    public void A_force_field_pulls_once_it_has_arrived_and_follows_its_target_until_that_is_gone()
    {
        var (sparks, target) = (Room.Passing.Add(new ParticleView()), Room.Passing.Add(new Border(), new Point(300, 100)));
        var field = Room.Passing.Add(new LeaguePointForceField(sparks));
        field.Set(target);
        Clock.Step(0.25);
        // After 0.25 seconds the field is still on its way, so the particles have nothing that
        // attracts them yet.
        Assert.Null(sparks.Attractor);

        // The target moves while the field is under way. The attractor must then stand at the new
        // place, (-200, 100), and not where the target was when it was set.
        target.X = -200;
        Clock.Step(0.2);
        Assert.Equal(new Point(-200, 100), sparks.Attractor!.Position);

        target.Destroy();
        Room.Passing.Children.OfType<RoyalLightAnim>().Single().Destroy(); // it sweeps over the king's badge at random times
        Clock.Step(10);
        Assert.False(Clock.IsMoving);
    }

    [AvaloniaFact]
    public void A_new_level_shows_its_chips_with_the_players_benefits_and_books_all_but_them()
    {
        // The two benefits are added, not multiplied: 1000 * (1 + 0.5 + 0.25) is 1750, while 1000
        // * 1.5 * 1.25 would be 1875.
        Values.GameSettings = new() { Vip = [new() { LevelUp = 0.5 }], League = { Leagues = [new() { LevelUp = 0.25 }] } };
        var (chips, tickets) = (Values.MyInfo.Chip, Values.BonusState.Ticket);
        Room.LevelUp(new() { UserId = Values.MyInfo.UserId, Level = 9, Xp = 1000, EndXp = 2000, Chip = 1000, Ticket = 2 });
        Assert.EndsWith("$1,750\u2069 Chips", Viewers.LevelUp.Chip.Text);
        Assert.Equal((false, chips, tickets + 2), (Viewers.LevelUp.Gold.IsVisible, Values.MyInfo.Chip, Values.BonusState.Ticket));

        var gold = Values.MyInfo.Gold;
        Room.LevelUp(new() { UserId = Values.MyInfo.UserId, Level = 10, Xp = 1000, EndXp = 2000, Gold = 1 });
        Assert.Equal(gold + 1, Values.MyInfo.Gold);

        // The level-up left 1000 XP. The bar ends at 1050, which is 1000 plus the 50 earned, and
        // starts at 950, which is 1050 less the boosted 100 that it announces.
        Room.Prizes.EarnedXp(new() { XpEarned = 50, XpEarnedBoost = 100 });
        var bar = Own.Effects.Children.OfType<LevelViewer>().Single();
        Assert.Equal(("950 / 2000", "+ 100 XP"), (bar.Xp.Text, bar.AddedXp.Text));
        Clock.Step(2);
        Assert.Equal("1050 / 2000", bar.Xp.Text);
        Clock.Step(9);
        Assert.False(bar.IsShown || Viewers.LevelUp.IsShown);
    }

    /// <summary>
    /// Payout rises from 10 to 50 and the rows fall, so the list is read backwards. The lowest
    /// entry of both lists, 10 and 1, gets no row, and the mini payouts appear for Trio alone.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(PokerMode.Holdem, "Royal Flush 50, Straight Flush 40, Four of a Kind 30, Full House 20")]
    [InlineData(PokerMode.BlackJack, "8+ Cards 50, 7 Cards 40, 6 Cards 30, 5 Cards 20")]
    [InlineData(PokerMode.Trio,
        "Royal Flush 50, Straight Flush 40, Four of a Kind 30, Full House 20, Mini Royal Flush 4, Mini Straight Flush 3, Mini Three of a Kind 2")]
    public void The_payouts_are_read_from_the_best_down(PokerMode mode, string rows) => Assert.Equal(rows, string.Join(", ",
        JackpotPayoutTable.Rows(mode, new() { Payout = [10, 20, 30, 40, 50], PayoutMini = [1, 2, 3, 4] })
            .Select(row => $"{Markup.Plain(row.Name)} {row.Chips}")));

    [AvaloniaFact]
    public void Gifts_of_events_are_offered_when_they_are_owned_or_can_be_won()
    {
        // Of three event gifts, 1 is owned, 3 is a reward of an event's second level, and 2 is
        // neither and stays out. The one still to be won comes first and is not usable yet. The
        // first level has no rewards set, which must be tolerated.
        Values.Emojis = [.. Enumerable.Range(1, 3).Select(id => new Emoji { Id = id, Type = RoomGiftType.Event })];
        Values.MyInfo.EmojiList = [new() { Id = 1 }];
        Values.BonusState.Events = [new() { Event = { Levels = [new(), new() { Rewards = new() { Emojis = [3] } }] } }];
        Assert.Equal([(3, false), (1, true)], EmojieModel.Offered().Select(gift => (gift.Id, gift.IsUsable)));
    }

    /// <summary>
    /// The limit is inclusive: after 60 seconds the line is still refused, after 61 it passes. A
    /// clock that went back, as with -1, must not block it.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("hello", 60, "hello", false), InlineData("hello", 61, "hello", true), InlineData("hello", -1, "hello", true)]
    [InlineData("hello", 0, "hallo", true), InlineData("hello", 0, "helllo", false), InlineData("nice", 0, "Nice", true)]
    public void Much_the_same_is_not_said_twice_in_a_minute(string first, int seconds, string second, bool isSent)
    {
        var flood = new FloodProtection();
        flood.CheckFloodPreset(first);
        Clock.Reset(Clock.UtcNow.AddSeconds(seconds));
        Assert.Equal(isSent, flood.CheckFlood(second));
    }

    /// <summary>
    /// Six lines have five gaps between them. At a pace of 3 the sixth comes 15 seconds after the
    /// first and brings the ban; at 4 it comes after exactly 20 and does not.
    /// </summary>
    [AvaloniaTheory, InlineData(3, 120), InlineData(4, 0)]
    public void The_sixth_line_in_twenty_seconds_brings_a_ban(int pace, long ban)
    {
        var flood = new FloodProtection();
        for (var line = 0; line < 6; line++)
        {
            Clock.Step(pace);
            // Even the line that brings the ban returns true, so the ban shows in
            // ChatBannedTimeLeft and not in the result.
            Assert.True(flood.CheckFloodPreset("gg"));
        }
        Assert.Equal(ban, Values.MyInfo.ChatBannedTimeLeft);
    }
}
