/*
 * Checks a whole seat: chips, action labels, name, notes, entrances, league progress and the
 * change from one player to the next. Much of it turns on the gap between what is booked at once,
 * such as SitChip, and what is shown later, so tests read both and step the clock in between.
 * Shown reveals which parts are visible and Audio.Sfx whether a sound is running. Settings are
 * written to Values before the calls that depend on them.
 */
namespace Vell.Client.Tests;

public class SitTests : SeatTest
{
    [AvaloniaFact]
    public void A_win_counts_up_when_its_stack_arrives_and_later_amounts_are_never_overwritten()
    {
        // The amount is the new total, not the gain: SitChip goes from 1,000 to 5,000 at once,
        // while the text waits for the stack.
        Sit.Winner(5000);
        Assert.Equal((5000, "$1,000", "Winner"), (Sit.SitChip, Sit.Chip.Text, Sit.Label.Text));
        Clock.Step(1.4);
        // Setting the same total again must not give the win away before the stack arrives, which
        // happens between 1.4 and 2.1 s.
        Sit.SetSitChip(5000);
        Assert.Equal("$1,000", Sit.Chip.Text);
        Clock.Step(0.7);
        Assert.Equal("$5,000", Sit.Chip.Text);

        Sit.Winner(9000);
        Clock.Step(1.6);
        // The correction to 8,800 comes while the win of 9,000 is under way, and five seconds
        // later the older amount must not have come back.
        Sit.SetSitChip(8800);
        Clock.Step(5);
        Assert.Equal("$8,800", Sit.Chip.Text);
    }

    /// <summary>
    /// Zero set without animation reads as a word, while zero reached by counting down stays a
    /// number.
    /// </summary>
    [AvaloniaTheory, InlineData(false, "VELL"), InlineData(true, "$0")]
    public void No_chips_read_by_how_they_went(bool animate, string text)
    {
        Sit.SetSitChip(0, animate);
        Clock.Step(3);
        Assert.Equal(text, Sit.Chip.Text);
    }

    [AvaloniaTheory]
    [InlineData(ActionType.Call, "Call", false), InlineData(ActionType.Fold, "Fold", true), InlineData(ActionType.Allin, "All in", true)]
    [InlineData(ActionType.BlackJackHit, null, false)]
    public void Only_a_fold_and_an_all_in_stay_until_the_hand_ends(ActionType action, string? word, bool stays)
    {
        // The chips follow SitInChip for an action without a word too, as the BlackJackHit row
        // shows with a null label.
        Sit.SetAction(new() { Action = action, SitInChip = 400 });
        Assert.Equal((word, "$400"), (Sit.Label.Text, Sit.Chip.Text));
        Clock.Step(4);
        Assert.Equal(stays ? word : null, Sit.Label.Text);
        Assert.Equal(action == ActionType.Fold ? 1 : 0, Sit.Shade.Opacity);
        Sit.Clear();
        Assert.Equal((null, 0, 1), (Sit.Label.Text, Sit.Shade.Opacity, Sit.Lettering.Opacity));
        Assert.Empty(Shown<SeatHalo>());
    }

    [AvaloniaFact]
    public void A_name_cannot_carry_markup_or_forge_the_tick()
    {
        Sit.SetValues("<size=90>Eve <sprite=0>", "TR", "", 0);
        // LevelUp writes the name line anew, so the name has to be made harmless there as well as
        // in SetValues.
        Sit.LevelUp(8);
        // The tags survive as plain letters. U+2068 and U+2069 isolate the name's text direction,
        // so a right-to-left name cannot reorder the level beside it.
        Assert.Equal("8 \u2068<size=90>Eve <sprite=0>\u2069", Markup.Plain(Sit.NameText.Text));
        Assert.DoesNotContain(Markup.Parse(Sit.NameText.Text).Runs, run => run.Sprite is not null);

        // The tick comes from this flag alone, and it must survive the rewriting of the line by
        // LevelUp.
        Sit.Player!.IsBlueTick = true;
        Sit.SetValues("Eve", "TR", "", 0);
        Sit.LevelUp(9);
        Assert.Single(Markup.Parse(Sit.NameText.Text).Runs, run => run.Sprite is not null);
    }

    [AvaloniaFact]
    public void Notes_change_the_chips_only_when_told_and_sound_only_for_the_viewer()
    {
        Sit.ShowProfitOrLoss(0, isCurrentPlayer: true);
        Assert.Empty(Shown<SeatNote>());
        // Without isSetChip only a note appears and the stack stays at 1,000; with it, the 250
        // below brings the stack to 1,250.
        Sit.IncrementSitChip(-1500, isSetChip: false);
        Assert.Equal(("$-1,500", 1000), (Shown<SeatNote>().Single().Text, Sit.SitChip));
        Sit.IncrementSitChip(250, isSetChip: true);
        Sit.ShowProfitOrLoss(-2000, isCurrentPlayer: false);
        // No time has passed since the note for 250, so Single also proves that a new note
        // replaces the old one.
        Assert.Equal(("-2,000", 1250, false), (Shown<SeatNote>().Single().Text, Sit.SitChip, Audio.Sfx.IsPlaying));
        Sit.ShowProfitOrLoss(2000, isCurrentPlayer: true);
        Assert.Equal(("+2,000", true), (Shown<SeatNote>().Single().Text, Audio.Sfx.IsPlaying));
        Clock.Step(4);
        Assert.Empty(Shown<SeatNote>());
    }

    [AvaloniaTheory, InlineData(true, 0, 0), InlineData(false, 3, 0), InlineData(true, 9, 1)]
    public void A_vip_makes_an_entrance_where_it_is_switched_on(bool isOn, int level, int entrances)
    {
        Values.Config = new() { VipSpecialShader = isOn };
        Sit.SitJoin(new() { PlayerInfo = new() { Id = "bob", VipLevel = level } });
        Assert.Equal(entrances, Shown<VipEntrance>().Count);
        Clock.Step(3.1);
        Assert.Empty(Shown<VipEntrance>());
    }

    [AvaloniaFact]
    public void A_free_seat_asks_for_itself_when_its_button_is_pressed()
    {
        List<int> asked = [];
        Sit.SitAsked += asked.Add;
        Sit.SitOut();
        // The seat is already free here; a late level message must not keep the button from asking
        // for SitNo.
        Sit.LevelUp(3);
        Sit.SitButtonToggle(true);
        Clock.Step(1);
        Click(Sit.SitButton);
        Assert.Equal([SitNo], asked);
    }

    [AvaloniaTheory, InlineData(0), InlineData(0.2), InlineData(0.7), InlineData(1.7)]
    public void Whoever_leaves_in_the_middle_of_everything_leaves_nothing_to_the_next_player(double seconds)
    {
        // Records the types of the visible parts in tree order, before anything happens. The next
        // player's seat has to match this list exactly.
        var bare = Shown<Control>().ConvertAll(part => part.GetType());
        Values.PlayerSettings.HandMeter = true;
        // Makes this the viewer's own seat.
        Room.CurrentUserSitNo = SitNo;
        Sit.DealCards(0.5, 0.7, 4);
        Sit.SetAction(new() { Action = ActionType.Fold });
        Sit.Winner(7000);
        Sit.AutoReBuy(3000, isTopOff: false);
        Sit.ShowProfitOrLoss(10, isCurrentPlayer: true);
        Sit.RoomGiftItemObj.SetMove(Sit, new() { GiftType = RoomGiftType.Event, GiftId = 1001 });
        Sit.ShowXp(new() { XpEarned = 5, XpEarnedBoost = 5 });
        Sit.ToggleMultiplier(3);
        Sit.SetKing(true, from: new(300, 300));
        Sit.ChatBan(30);
        Sit.Msg.Set("Bye");
        Sit.ShowCard.Show(1, PokerMode.Holdem, ["As", "Ad"]);
        Sit.SpecialCardCollected.Show(1, SpecialCard.Gold);
        Sit.PlayerHandMeter.SetValues(0.5, isBest: true);
        Sit.PlayerPossibleHand.Show(5, "2h,3h,4h,5h,6h,7h,8h,9h");
        Clock.Step(seconds);

        Sit.SitOut();
        Assert.Equal((true, 0), (Sit.IsFree, Sit.SitChip));
        // Silences what was already playing, so a sound heard in the loop must have been started
        // after the player left.
        Audio.SfxStop();
        Sit.SitFill(new() { UInfo = new() { Id = "bob", Name = "Bob" }, SitChip = 50 });
        // Sixty checks 0.1 s apart cover six seconds, so a delayed leftover is caught even if it
        // shows only briefly.
        for (var step = 0; step < 60; step++)
        {
            Assert.Equal(bare, Shown<Control>().Select(part => part.GetType()));
            Assert.Equal(("$50", false), (Sit.Chip.Text, Audio.Sfx.IsPlaying));
            Clock.Step(0.1);
        }
        // Catches animations that still run on visible parts without changing which parts are
        // shown.
        Assert.DoesNotContain(Shown<Control>(), part => part.IsTweening);
    }

    [AvaloniaFact]
    public void League_chips_are_booked_at_once_and_shown_one_win_after_another()
    {
        Values.GameSettings = new() { League = { Leagues = [new() { Id = 0, Target = 100 }, new() { Id = 1, Target = 200 }, new() { Id = 2, Target = 900 }] } };
        Values.PlayerSettings.MiniLeague = true;
        Sit.SitJoin(new() { PlayerInfo = new() { Id = "me" } });
        Window.UpdateLayout();
        Sit.SetLeagueProgress(50);
        // Together 350 chips: 100 complete league 0 and 200 complete league 1, which leaves 50 in
        // league 2.
        Sit.SetLeagueProgress(300);
        var league = Values.MyInfo.League;
        Assert.Equal((2, 50, 2), (league.Id, league.CurrentChip, league.MaxLeagueId));

        Clock.Step(7.8);
        Assert.False(Audio.Sfx.IsPlaying);
        Clock.Step(0.4);
        Assert.True(Audio.Sfx.IsPlaying);
        // The clock has run 8.2 s since the wins, so the time left must have started at the
        // booking and not at the display.
        Assert.InRange(league.TimeLeft, League.Period - 10, League.Period - 7);

        // Leaves a win waiting to be shown; the twenty seconds below are well beyond the eight
        // that the earlier sound took.
        Sit.SetLeagueProgress(900);
        Sit.SitOut();
        Audio.SfxStop();
        for (var step = 0; step < 40; step++, Clock.Step(0.5)) Assert.False(Audio.Sfx.IsPlaying);
    }
}
