/*
 * Checks what the hand history shows while rounds are added to it, either as bare logs through
 * DealerChat.Add or as recorded pushes delivered to a table. DealerChat keeps the rounds whether
 * or not the panel is open, and the panel draws the selected round and street. The tests open it
 * before, during or after the pushes and read its rows, its head and its verdict. Some recordings
 * are forged on the way, to see that the check of the seeds notices.
 */
using Avalonia.Input.Platform;

namespace Vell.Client.Tests;

/// <summary>The panel over a table that is fed with recorded hands.</summary>
public class HistoryPanelTests : ReplayTest
{
    public HistoryPanelTests() => ShowTable();

    static DealerChat Panel => Viewers.HandHistory;

    [AvaloniaFact]
    public void The_last_25_rounds_are_kept_and_only_a_viewer_of_the_newest_is_moved_on()
    {
        Panel.Show();
        Assert.True(Panel.Empty.IsVisible);
        // The second 7 replaces the first and becomes the newest, so 26 additions leave 25 rounds.
        foreach (var id in Enumerable.Range(1, 25).Append(7)) DealerChat.Add(new() { Id = $"{id}" });
        Assert.Equal(("7", "25 / 25"), Shown());

        // SelectLog takes a distance, not an index, and stops at the ends: -99 leads to the oldest
        // round, 1.
        Panel.SelectLog(-99);
        // Round 1 is pushed out by the 26th but stays on view. It is no longer in the list, so its
        // number reads 0, and one step forward leads to round 2, now the oldest.
        DealerChat.Add(new() { Id = "26" });
        Assert.Equal(("1", "0 / 25"), Shown());
        Panel.SelectLog(1);
        Assert.Equal(("2", "1 / 25"), Shown());

        Panel.SelectLog(99);
        // While the seeds are open even a viewer of the newest round is not moved on, so 26 stays
        // on view and becomes number 24.
        Panel.ShowSeeds(true);
        DealerChat.Add(new() { Id = "27" });
        Assert.Equal(("26", "24 / 25"), Shown());

        static (string, string?) Shown() => (Panel.LogId.Text, Panel.RoundIndex.Text);
    }

    [AvaloniaFact]
    public void The_open_panel_follows_a_hand_street_by_street_and_can_go_back()
    {
        var hand = HandReplay.Read("holdem");
        var flop = hand.FindIndex(push => push.Name == "TableCard");
        hand[..flop].ForEach(Replay.Deliver);
        // The panel does not exist yet, so the streets before the flop were recorded without it.
        Assert.True(Viewers.IsNull(ViewerType.HandHistory));
        Press(Replay.Room.Bar.HistoryButton);
        Assert.Equal("? ? ? ? ?", Board());

        // Delivers the flop and the push after it, which gives the turn to the second row. The
        // next push ends that turn.
        hand[flop..(flop + 2)].ForEach(Replay.Deliver);
        Assert.Equal("Ah 9c Kd ? ?", Board());
        Assert.Equal([false, true], Panel.Rows.Take(2).Select(row => row.TurnFiller.IsVisible));
        Replay.Deliver(hand[flop + 2]);
        Assert.DoesNotContain(Panel.Rows, row => row.TurnFiller.IsVisible);

        hand[(flop + 3)..].ForEach(Replay.Deliver);
        var own = Panel.Rows[0];
        Assert.Equal(("Ah 9c Kd As 4h", "Full House", true), (Board(), own.HandName.Text, own.Profit.Amount > 0));
        Assert.Equal(("Fold", -200_000), (Panel.Rows[1].HandName.Text, Panel.Rows[1].Profit.Amount));

        // Going back to the flop hides the later cards and the result, and shows what the player
        // did on that street, although the hand is over.
        Press(Panel.Streets.ContainerFromIndex(1)!);
        Assert.Equal(("Ah 9c Kd ? ?", "Call", 600_000, false), (Board(), own.ActionName.Text, own.ActionAmount.Amount, own.Result.IsVisible));

        static string Board() => string.Join(' ', Panel.Head.Shown[0].Cards.Row.Cards);
    }

    /// <param name="message">The first of this name has one text changed on its way.</param>
    [AvaloniaTheory]
    [InlineData("", "", "", true, 0)]
    [InlineData("TableCard", "Tc", "Ts", true, 1)]
    [InlineData("AllInWar", "Kh", "Ah", true, 1)]
    [InlineData("JoinOk", "44572d", "000000", false, 0)]
    [InlineData("CurrentUserInfo", "avybkboovs", "another", true, 0)]
    [InlineData("SeedInfo", "uk1ny3c9bx", "uk1ny3c9by", true, 13)]
    public async Task A_hand_is_verified_unless_it_was_tampered_with(string message, string honest, string forged, bool isAnnounced, int misplaced)
    {
        var hand = HandReplay.Read("vell");
        // An empty name matches no push, so the index is -1 and the hand stays as recorded.
        // Otherwise the push is written out as text, changed and parsed again.
        if (hand.FindIndex(push => push.Name == message) is >= 0 and var at) hand[at] = RecordedPush.Parse($"{hand[at]}".Replace(honest, forged));
        var seeds = hand.FindIndex(push => push.Name == "SeedInfo");
        // The seeds are held back at first, so that the panel can be seen without a verdict.
        hand[..seeds].ForEach(Replay.Deliver);
        Panel.Show();
        Clock.Step(1);
        Press(Panel.OpenSeedControllerBtn);
        Assert.Equal("No seeds yet", Panel.SeedsController.Verdict.Text);

        hand[seeds..].ForEach(Replay.Deliver);
        var check = new FairCheck(Panel.Log!);
        // The forgeries show in different ways: a changed card is one misplaced card, a changed
        // hash is a seed that was not announced, and a changed table seed misplaces many cards. A
        // changed own seed shows in neither number, yet the verdict must still be Failed.
        Assert.Equal((isAnnounced, misplaced), (check.IsSeedAnnounced, check.Misplaced));
        Assert.Equal(message == "" ? "Verified" : "Failed", Panel.Verdict.Text);
        Press(Panel.SeedsController.Seeds);
        // Pressing the seeds copies them, and hashing the copied text must give the hash that the
        // check used, so a player can repeat it elsewhere.
        Assert.Equal(check.Hash, Use.Sha256((await Window.Clipboard!.TryGetTextAsync())!));
    }

    [AvaloniaFact]
    public void A_dealer_round_is_whole_even_when_its_messages_come_all_at_once()
    {
        // No time passes between the pushes, so the log may not depend on the animations of the
        // table having finished.
        HandReplay.Read("casino-holdem").ForEach(Replay.Deliver);
        Panel.Show();
        Assert.Equal(("Dealer · One Pair", -400_000), (Markup.Plain(Panel.Head.Shown[1].Title.Text), Panel.Head.DealerProfit.Amount));
        Assert.Equal(["Flush", "One Pair", null], Panel.Rows.Take(3).Select(row => row.HandName.Text));
        Assert.Equal(["$300K x2", "$100K x7", "$600K x1"], Spots(0));
        Assert.Equal(["$500K -", "$0 -", "$0 -"], Spots(2));

        static IEnumerable<string> Spots(int sitNo) =>
            Panel.Rows[sitNo].Spots.Children.Cast<LogSpot>().Select(spot => $"{spot.Bet.Text} {spot.Win.Text}");
    }

    [AvaloniaTheory, InlineData(PokerMode.Trio, "InkGain"), InlineData(PokerMode.Holdem, "InkFaint")]
    public void A_result_of_nothing_counts_for_the_player_against_the_house(PokerMode mode, string ink)
    {
        // The seat has no bets and no wins, so its profit is 0. Against the house that takes the
        // colour of a gain, among players the faint one.
        DealerChat.Add(new() { Type = mode, SelectedStep = LogRecorder.Showdown, Sits = [new() { SitNo = 0 }] });
        Panel.Show();
        Assert.Equal([Palette.Brush(ink), Palette.Brush("InkLoss")], [Panel.Rows[0].Profit.Foreground, Panel.Head.DealerProfit.Foreground]);
    }

    [AvaloniaTheory]
    [InlineData("blackjack-split"), InlineData("blackjack-insurance"), InlineData("blackjack-rejoin")]
    public void A_blackjack_result_counts_splits_doubles_and_insurance(string name)
    {
        var round = HandReplay.Read(name);
        round.ForEach(Replay.Deliver);
        Panel.Show();
        // The server's own result for each seat is the measure, so the panel has to add up split
        // hands, doubled stakes and insurance by itself.
        Assert.All(round.Single(push => push.Name == "UpdateChips").As<List<UpdateChipsInfo>>(),
            result => Assert.Equal(result.Profit, Panel.Rows[result.SitNo].Profit.Amount));
        Assert.False(Panel.OpenSeedControllerBtn.IsEnabled);
    }

    /// <summary>
    /// Cards not yet known appear as question marks. A total is added where the game shows one: 9
    /// and 8 make 17, which counts as 7 in Baccarat.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(PokerMode.Baccarat, "9s,8d", "5h,Kc,Td", "9s 8d = 7 | 5h Kc Td = 5")]
    [InlineData(PokerMode.DragonTiger, "Ah", "", "Ah | ?")]
    [InlineData(PokerMode.Holdem357, "2s,3s,4s,5h,6h", "", "2s 3s 4s | 5h 6h | ? ?")]
    [InlineData(PokerMode.BlackJack, "As", "", "As ? = 11")]
    [InlineData(PokerMode.Ridem, "Qd", "", "Qd ? ?")]
    [InlineData(PokerMode.Ultimate, "2s,3s,4s", "", "2s 3s 4s ? ? | ? ?")]
    public void Each_game_has_its_own_hands_in_the_middle(PokerMode mode, string cards, string dealerCards, string shown)
    {
        DealerChat.Add(new() { Type = mode, Cards = cards, DealerCards = dealerCards });
        Panel.Show();
        // Hands that the game does not use are hidden and left out, so the number of parts between
        // the bars is checked too.
        Assert.Equal(shown, string.Join(" | ", Panel.Head.Shown.Select(hand => hand.Cards).Where(hand => hand.IsEffectivelyVisible)
            .Select(hand => string.Join(' ', hand.Row.Cards) + (hand.Total.IsVisible ? $" = {hand.Total.Content}" : ""))));
    }

    [AvaloniaFact]
    public void A_hand_without_a_showdown_offers_no_check()
    {
        HandReplay.Read("turbo").ForEach(Replay.Deliver);
        Panel.Show();
        Assert.False(Panel.OpenSeedControllerBtn.IsEnabled);
    }

    void Press(Control key)
    {
        // A click goes to a position, so layout and rendering must be current before it. The half
        // second after it lets the panel finish moving.
        Window.UpdateLayout();
        Avalonia.Headless.AvaloniaHeadlessPlatform.ForceRenderTimerTick();
        Window.Click(key);
        Clock.Step(0.5);
    }
}
