/*
 * Drives the lobby's game list through keys, mouse and direct calls, and checks the selected game,
 * its stakes and what the play button leads to. Tests change the shared Values first and then call
 * Open, since the list is built from them; Rest lets a movement finish before the selection is
 * read. A few tests skip the screen and check the group builder or the stake advisor alone. Where
 * no game may be joined, canHyperJoin must still be true.
 */
using Avalonia.Headless;
using Avalonia.Input;
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

public class GameListTests : LobbyTest
{
    static List<GameMode> Games => Values.LoginOk!.LobbyItems;

    [AvaloniaFact]
    public void Only_what_can_be_played_is_listed_and_equals_stand_by_their_kind()
    {
        List<GameMode> games =
            [Game(PokerMode.SitNGo, 0), Game(PokerMode.Joker, 1), Game(PokerMode.Holdem, 0), Game(PokerMode.Omaha, 0), Game(PokerMode.Royal, 0)];
        // Reversed on purpose: the smallest buy-in of 10 must still come first in the built group,
        // as the last assertion checks.
        games[0].Stakes.Reverse();
        games[3].IsEnable = false;
        games[4].Stakes.ForEach(level => level.Enable = false);
        var bonus = new BonusStateResponse
        {
            Events = [Event(), new() { TimeLeft = 60 }, new() { Event = { LobbyButtonIcon = "null" } }],
            Offers =
            [
                Offer(ProductType.Offer1, OfferShowArea.Lobby), Offer(ProductType.Offer2, OfferShowArea.ChipStore),
                Offer(ProductType.Slot, OfferShowArea.Lobby), Offer(ProductType.Offer3, OfferShowArea.Lobby, timeLeft: 0),
                new() { Type = ProductType.Offer1, TimeLeft = 60 },
            ],
        };
        // Until the bonus state is ready, just the three playable games are listed: Omaha is
        // disabled, and Royal has no enabled level.
        Assert.Equal(3, LobbyGroupModel.Build(games, bonus).Count);

        bonus.IsReady = true;
        // A missing league result must not break the build.
        bonus.LeagueResult = null;
        var groups = LobbyGroupModel.Build(games, bonus);
        // One of three events and one of five offers survive; the others lack time, a usable icon,
        // the lobby as their area, or a fitting type.
        Assert.Equal("Standard Holdem, PokerEvent Any, DynamicOffer Any, SitNGo SitNGo, Standard Joker",
            string.Join(", ", groups.Select(group => $"{group.modelType} {group.Mode}")));
        Assert.Equal(10, groups[3].Levels[0].MinBuy);
    }

    [AvaloniaFact]
    public void Keys_wheel_drag_and_a_click_on_a_neighbour_all_move_the_list()
    {
        Open();
        // Each move starts where the one before it came to rest, so their order matters. The list
        // opens on Holdem at index 1, which puts SitNGo at 2, Turbo at 3 and a side entry at 4.
        var middle = new Point(480, 200);
        (Action Move, PokerMode To)[] moves =
        [
            (() => Press(PhysicalKey.ArrowRight), PokerMode.SitNGo),
            (() => Window.MouseWheel(middle, new(0, -1)), PokerMode.Turbo),
            (() => Press(PhysicalKey.ArrowRight), PokerMode.Any),
            (() => Click(List.snapper.Children[2]), PokerMode.SitNGo),
            (() =>
            {
                Window.MouseDown(middle, MouseButton.Left);
                // Dragging to the right pulls the previous entry into the middle.
                Window.MouseMove(middle + new Point(150, 0), RawInputModifiers.LeftMouseButton);
                Window.MouseUp(middle + new Point(150, 0), MouseButton.Left);
            }, PokerMode.Holdem),
        ];
        foreach (var (move, to) in moves)
        {
            move();
            Rest();
            Assert.Equal((to, false), (List.GetCurrentMod(), List.IsScrolling));
        }
        // Neither the click on another entry nor the end of the drag may count as opening a game.
        Assert.True(Viewers.IsNull(ViewerType.RoomList));
    }

    [AvaloniaFact]
    public void Slider_cell_and_play_button_agree_and_too_few_chips_lead_to_the_store()
    {
        Open();
        Assert.Equal((1, "10 / 20", "100 / 1K", "PLAY NOW"), Shown());
        Assert.Equal([false, false, true, true], List.Stakes.Dots.Select(dot => dot.IsOutOfReach));

        Values.MyInfo.Chip = 999;
        // The slider has not been touched yet, so it follows the balance: a tenth of 999 no longer
        // covers the minimum of 100 at index 1.
        Assert.Equal((0, "1 / 2", "10 / 100", "PLAY NOW"), Shown());

        Press(PhysicalKey.ArrowUp);
        Click(List.HigherButton);
        // Two steps by hand, one by key and one by button, lead from 0 to 2, where 999 chips miss
        // the minimum of 1K by one.
        Assert.Equal((2, "100 / 200", "1K / 10K", "BUY CHIPS"), Shown());
        Click(List.PlayButton);
        Assert.IsType<ChipStore>(PopupView.Top);
        Assert.True(Connection.canHyperJoin);

        Values.MyInfo.Chip = 1000;
        // The level chosen by hand stays when the balance changes; just the button's text follows.
        Assert.Equal((2, "100 / 200", "1K / 10K", "PLAY NOW"), Shown());

        static (int, string?, string?, object?) Shown() =>
            (List.SelectedIndex, List.currentItem!.LeftFigure.Text, List.currentItem.RightFigure.Text, List.PlayButton.Content);
    }

    [AvaloniaFact]
    public void While_the_mini_games_are_out_Enter_starts_no_poker_and_Escape_puts_them_away()
    {
        Open();
        Lobby.Bar.MiniGames.ToggleMenu();
        // Enter has to come while the menu is still open. Escape then closes the menu and must not
        // open a popup of its own.
        Press(PhysicalKey.Enter);
        Press(PhysicalKey.Escape);
        Assert.Equal((true, false, null), (Connection.canHyperJoin, Lobby.Bar.MiniGames.isOpen, PopupView.Top));
    }

    [AvaloniaFact]
    public void Play_waits_for_the_list_to_rest_and_sit_and_go_shows_its_own_terms_at_once()
    {
        Open();
        Press(PhysicalKey.ArrowRight);
        // There is no Rest before this call, so the list is still moving and the request must be
        // dropped.
        List.PlayNow();
        Assert.True(Connection.canHyperJoin);

        Rest();
        List.Stakes.Step(2);
        // Read without a further Rest, as the new terms must show in the same step, in the text
        // token too.
        Assert.Equal(("Buy in", "1K", "$3,000"), (List.PlayButton.Content, List.currentItem!.LeftFigure.Text, List.currentItem.RightFigure.Text));
        Assert.Equal("1K", Localization.GetToken("SitStart"));
    }

    [AvaloniaFact]
    public void A_rebuild_keeps_the_selected_game_and_copes_with_too_few()
    {
        Open();
        Games[0].IsEnable = false;
        List.AddItems();
        // The selection follows the game and not its index: Holdem moves from 1 to 0 when the
        // entry before it goes.
        Assert.Equal((PokerMode.Holdem, 0), (List.GetCurrentMod(), List.snapper.Index));

        List.OnClick(2);
        Rest();
        // Now the selected game itself disappears, and the selection has to fall back on one that
        // is left.
        Games[1].IsEnable = Games[3].IsEnable = false;
        List.AddItems();
        Assert.Equal(PokerMode.SitNGo, List.GetCurrentMod());

        Games.Clear();
        List.AddItems();
        // With no games left, playing opens the side entry's popup instead of joining a table.
        List.PlayNow();
        Assert.IsType<SpinPoker>(PopupView.Top);
        Assert.True(Connection.canHyperJoin);
    }

    [AvaloniaFact]
    public void Events_and_offers_before_the_games_do_not_change_the_game_that_the_lobby_opens_on()
    {
        Values.BonusState.Events = [Event(order: -1)];
        Values.BonusState.Offers = [Offer(ProductType.Offer1, OfferShowArea.Lobby)];
        Open();
        // Holdem's usual index of 1 is shifted by one event and one offer to 3, and neither of
        // them opens on the way.
        Assert.Equal((PokerMode.Holdem, 3, null), (List.GetCurrentMod(), List.snapper.Index, PopupView.Top));
    }

    [AvaloniaFact]
    public void The_video_card_promises_what_the_next_video_pays_and_follows_the_videos_that_are_watched()
    {
        Values.GameSettings!.Config.Rewards.VideoBonus = 500;
        Values.BonusState.VideoRemaining = 1;
        Open();
        List.OnClick(List.Data.Count - 1);
        Rest();
        // The same card is kept to the end, so it has to update itself without a rebuild of the
        // list.
        var card = List.currentItem!;
        Assert.Equal(("$500", false), (card.Title.Text, card.Timer.IsVisible));

        List.PlayNow();
        VideoSeries.Book(new() { Success = 1, VideoCount = 1, NextVideoTime = 60 });
        PopupView.Top!.Dismiss();
        Rest();
        Assert.True(card.Timer.IsVisible);

        // Goes past the 60 seconds until the next video, when the countdown must vanish.
        Clock.Step(65);
        Assert.False(card.Timer.IsVisible);
    }

    [AvaloniaTheory, InlineData(true), InlineData(false)]
    public void An_event_opens_when_it_comes_to_the_middle_if_it_has_a_screen_and_leaves_when_it_ends(bool hasScreen)
    {
        var opened = 0;
        Values.BonusState.Events = [Event(order: 1)];
        VellEventHandler.SetPokerEvents();
        Open(new() { Event = hasScreen ? _ => opened++ : null });

        Press(PhysicalKey.ArrowRight);
        Rest();
        // The entry and its button look the same with or without a screen; just the opening
        // differs.
        Assert.Equal((hasScreen ? 1 : 0, null, "ENTER EVENT"), (opened, PopupView.Top, List.PlayButton.Content));

        Clock.Step(60);
        Assert.Equal((4, PokerMode.Holdem), (List.Data.Count(group => group is not SideGroupModel), List.GetCurrentMod()));
    }

    [AvaloniaFact]
    public void Challenges_mark_the_dot_of_their_stake_group()
    {
        (PokerMode Mode, ChallengeStatus Status, int Group)[] challenges =
        [
            (PokerMode.Any, ChallengeStatus.InProgress, 0), (PokerMode.Holdem, ChallengeStatus.InProgress, 2),
            (PokerMode.Holdem, ChallengeStatus.InProgress, 7), (PokerMode.Omaha, ChallengeStatus.InProgress, 1),
            (PokerMode.Holdem, ChallengeStatus.InProgress + 1, 3),
        ];
        Values.ChallengeInfov2.Challenges =
            [.. challenges.Select(task => new Challenge { Mode = task.Mode, Status = task.Status, GroupId = task.Group }.ToArry())];
        Open();
        // Dot 0 is marked by the challenge for any mode and dot 2 by Holdem's own. Group 7 has no
        // dot, Omaha is not the selected game, and the challenge at 3 has another status.
        Assert.Equal([1, 0, 1, 0], List.Stakes.Dots.Select(dot => dot.MarkerCount));
    }

    [AvaloniaFact]
    public void Markers_of_crowded_dots_stand_side_by_side()
    {
        Values.ChallengeInfov2.Challenges = [.. new[] { 0, 0, 0, 1, 1, 1, 1 }
            .Select(group => new Challenge { Mode = PokerMode.Holdem, Status = ChallengeStatus.InProgress, GroupId = group }.ToArry())];
        Open();
        Rest();
        // Sorted across all dots, so the gap is also checked between the last marker of one dot
        // and the first of the next.
        var places = List.Stakes.GetVisualDescendants().OfType<ChallengePointer>().Select(marker => marker.WorldPosition.X).Order().ToList();
        Assert.Equal(7, places.Count);
        Assert.All(places.Zip(places.Skip(1)), pair => Assert.True(pair.Second - pair.First >= ChallengePointer.Side, $"{pair}"));
    }

    [AvaloniaFact]
    public void The_advice_is_the_highest_busy_table_that_risks_a_tenth_of_the_balance_and_holds_for_a_minute()
    {
        var (advisor, levels) = (new StakeAdvisor(), Games[1].Stakes);
        // Nothing to advise: the table at level 1 is empty, and the busy one at level 2 needs 1K,
        // more than a tenth of the balance.
        Assert.False(advisor.Learn([Table(1, seated: 0), Table(2, seated: 4)]));
        Assert.Null(advisor.ByTables(PokerMode.Holdem, levels));

        Assert.True(advisor.Learn([Table(0, seated: 1), Table(1, seated: 1), Table(2, seated: 4)]));
        Clock.Step(58);
        Assert.Equal((1, null), (advisor.ByTables(PokerMode.Holdem, levels), advisor.ByTables(PokerMode.Omaha, levels)));
        // One chip less withdraws the advice altogether: level 0 is busy and affordable, yet it
        // does not take the place of level 1.
        Values.MyInfo.Chip--;
        Assert.Null(advisor.ByTables(PokerMode.Holdem, levels));
        // With the balance restored, age is the one reason left for the advice to lapse: 58 and 3
        // seconds make 61.
        Values.MyInfo.Chip++;
        Clock.Step(3);
        Assert.Null(advisor.ByTables(PokerMode.Holdem, levels));

        RoomItemInfo Table(int level, int seated) => new() { Mode = PokerMode.Holdem, Stake = [.. levels[level].Stake], Players = [seated, 5, seated] };
    }
}
