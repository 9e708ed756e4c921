/*
 * Checks what the table shows at the end of a hand or tournament, how the odds meter rates a hand,
 * and how the scenery changes between tables. SitAt puts the player on seat 0, and the tests then
 * call the room's handlers directly, as messages from the server would. Results appear in stages,
 * so the clock is stepped between assertions.
 */
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

/// <summary>What the table says of a hand's or a tournament's end, and of a hand's chances.</summary>
public class ResultTests : ReplayTest
{
    /// <summary>
    /// Asks IsNull first, so LevelUp is read only when that viewer exists.
    /// </summary>
    static bool IsLevelUpShown => !Viewers.IsNull(ViewerType.LevelUp) && Viewers.LevelUp.IsShown;

    [AvaloniaFact]
    public void A_sit_and_go_counts_its_points_into_a_new_ring_and_tells_of_the_level_last()
    {
        SitAt(PokerMode.SitNGo);
        Values.MyInfo.GetRing(RingPointType.Emerald).CurrentPoint = 4_200;
        Room.RoomOption.Show();
        Room.OverArena(new() { Position = 1, Reward = 9, Point = 1_900, XpEarned = new() { XpEarned = 70, LevelUp = 1, Now = new() { Level = 50 } } });
        var result = Assert.IsType<SitNGoResult>(PopupView.Top);
        // 4200 + 1900 = 6100 fills one ring of 5000 and leaves 1100. The values change at once,
        // while the popup still shows 4200 a second later and counts up afterwards.
        Assert.Equal((1, 50), (Values.MyInfo.GetRing(RingPointType.Emerald).Ring, Values.MyInfo.LevelInfo.Level));

        Clock.Step(1);
        Assert.Equal(("4200/5000", false, false, false),
            (Markup.Plain(result.PointsText.Text!), result.HowManyRings.IsVisible, IsLevelUpShown, Room.RoomOption.IsOpen));
        Clock.Step(4.5);
        Assert.Equal(("1100/5000", "x1", false), (Markup.Plain(result.PointsText.Text!), result.HowManyRings.Content, IsLevelUpShown));
        // The level comes 8 seconds in, after the points have been counted, so that it does not
        // cover them.
        Clock.Step(2.5);
        Assert.Equal(("70", true), (result.ExpReward.Text, IsLevelUpShown));
    }

    [AvaloniaFact]
    public void A_private_tournament_has_a_result_of_its_own_and_no_ring()
    {
        SitAt(PokerMode.SitNGo, isPrivate: true);
        Room.OverArena(new() { Position = 4, Point = 40 });
        var result = Assert.IsType<TournamentResult>(PopupView.Top);
        Assert.Equal("General/YouLost", result.YouWin.TranslationName);
        Assert.Contains("#E02E40>4.", result.ArenaPosText.Text);
        // The 40 points are ignored here: a private tournament must not even create a ring.
        Assert.Empty(Values.MyInfo.Rings);
    }

    /// <summary>
    /// The player gets 105 each time, and what he bet decides the wording: 65 makes it a win, 125
    /// only money back. A shared pot is called a split, and at a bet of 107 it does not shine.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(1, 65, "You win $105", true)]
    [InlineData(2, 107, "Split pot: $105 for you", false)]
    [InlineData(1, 125, "You get $105 back", false)]
    public void Only_a_profit_is_called_a_win(int winners, long bet, string headline, bool shines)
    {
        SitAt(PokerMode.Holdem);
        Room.NewRound(new() { Sits = [new() { SitNo = 0 }] });
        Room.SetAction(new() { SitNo = 0, Action = ActionType.Call, ActionChip = bet });
        Room.Winners(new WinnersInfo
        {
            Winner = [.. Enumerable.Range(0, winners).Select(sitNo => new Winner { SitNo = sitNo, ChipWon = 105 })],
        });
        // Characters outside ASCII are dropped, so only the wording is compared.
        var said = string.Concat(Markup.Plain(Room.HandViewer.Headline.Text!).Where(char.IsAscii));
        Assert.Equal((headline, shines), (said, Room.Shine.IsVisible));
    }

    /// <summary>
    /// The value is the share of hands beaten, given as a range since it is measured against random
    /// hands. The weakest hands come out near 0. The same pair of twos rates about a half at
    /// CaribbeanStud but lower at WildCardStud.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(PokerMode.Trio, "5s,3h,2d", 0, 0.01)]
    [InlineData(PokerMode.Trio, "Qs,6h,4d", 0.28, 0.38)]
    [InlineData(PokerMode.CaribbeanStud, "7s,5h,4d,3c,2c", 0, 0.01)]
    [InlineData(PokerMode.CaribbeanStud, "2s,2h,4d,3c,5c", 0.44, 0.56)]
    [InlineData(PokerMode.WildCardStud, "2s,2h,4d,3c,5c", 0.2, 0.4)]
    [InlineData(PokerMode.Ridem, "7s,4h,2d", 0.15, 0.35)]
    public void The_meter_measures_a_hand_against_random_hands_of_its_game(PokerMode mode, string cards, double least, double most)
    {
        SitAt(mode);
        Room.DealHoles(new() { SitNo = 0, Sits = [0], Cards = cards, ClientSeed = ["a", "b"] });
        Clock.Step(1.5);
        Assert.NotEqual("-", Room.OwnHand.HandName);
        Assert.InRange(Room.OwnHand.Odds, least, most);
    }

    [AvaloniaFact]
    public void At_wild_card_stud_the_meter_knows_the_winner_as_soon_as_the_dealer_has_his_cards()
    {
        SitAt(PokerMode.WildCardStud);
        Room.DealHoles(new() { SitNo = 0, Sits = [0], Cards = "As,Ah,4d,3c,5c", ClientSeed = ["a", "b"] });
        Clock.Step(1.5);
        Room.OpenTableCard(new() { Type = "dealer", Cards = "Ks,Qh,9d,7c,5d" });
        // No clock step comes before this: with both hands known, a pair of aces against king high
        // is certain at once and needs no estimate.
        Assert.Equal(1, Room.OwnHand.Odds);
    }

    [AvaloniaFact]
    public void Another_table_slides_in_with_the_room_of_its_game_and_the_old_one_goes()
    {
        SitAt(PokerMode.Holdem);
        Room.Scenery.Show(new() { RoomId = 2, Mode = PokerMode.VellRoyal });
        // The slide is under way at 0.25 seconds, with both rooms there, and over by 0.55. Showing
        // the same room again must not start another.
        Clock.Step(0.25);
        Assert.Equal([PokerMode.Holdem, PokerMode.Royal], Rooms());
        Clock.Step(0.3);
        Room.Scenery.Show(new() { RoomId = 2, Mode = PokerMode.VellRoyal });
        Assert.Equal([PokerMode.Royal], Rooms());

        List<PokerMode> Rooms() => [.. Room.Scenery.GetVisualDescendants().OfType<RoomBackdrop>().Select(room => room.Mode)];
    }

    void SitAt(PokerMode mode, bool isPrivate = false)
    {
        ShowTable();
        // Set before RoomInit, so that seat 0, held by "me", is known as the player's own.
        Values.MyInfo.UserId = "me";
        Room.RoomInit(Values.TableState = new()
        {
            RoomInfo = new() { RoomId = 1, Mode = mode, IsPrivate = isPrivate, MaxPlayers = mode == PokerMode.Trio ? 5 : 3, Stake = [50, 100, 1000, 10_000] },
            Turn = -1,
            Sits = [new() { SitNo = 0, UInfo = new() { Id = "me" } }, new() { SitNo = 1, UInfo = new() { Id = "ann" } }],
        });
    }
}
