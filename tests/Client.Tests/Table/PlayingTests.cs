/*
 * Plays whole hands through the real table screen against the local server and compares the
 * client's figures with the server's. PlayHand sits down if needed, acts in its turns until the
 * hand is counted and then checks the balance. It rests on PlayUntil, which recognises the
 * viewer's turn and waits for the server to take the action, and on Key, which finds the button
 * for the first wish on offer. The count of turns runs on from hand to hand and varies the play.
 */
using Avalonia.Media.Imaging;
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

/// <summary>A person plays with the mouse: the real screens, the real connection and the local server with its bots.</summary>
public class PlayingTests : AtTableTest
{
    /// <summary>
    /// Counts the clicks that were accepted within one test; its remainder by seven chooses the
    /// next action.
    /// </summary>
    int _turns;

    [AvaloniaFact]
    public void Ten_hands_are_played_and_the_balance_is_the_servers_after_each()
    {
        Watch(PokerMode.Holdem);
        for (var hand = 0; hand < 10; hand++) PlayHand();
        // Guards against a run in which the hands pass by without the player acting.
        Assert.True(_turns >= 8);
        Assert.Empty(Pushed("HandsMissed"));
        Assert.Equal(10, TableProgress.HandsPlayed);
        Leave();
    }

    [AvaloniaFact]
    public void A_line_cut_in_the_players_turn_gives_back_the_hand_and_no_chip_twice()
    {
        Watch(PokerMode.Holdem);
        SitDown();
        GoOnUntil(() => Key(PlayerActionType.Fold) is not null);
        // Taken in the player's own turn, so the comparison covers the cards and the offered keys
        // as well as the chips. The two hands afterwards show that play goes on from there.
        var before = Facts();
        Rejoin();
        Assert.Equal(before, Facts());
        PlayHand();
        PlayHand();
        Leave();

        static object Facts() => (Values.MyInfo.Chip, Room.CurrentUserSitChip, Room.CurrentUserPot, Room.RoundPot, Room.RoundStep,
            Use.ParseHand(Room.OwnHand.Cards), string.Join(' ', Room.ActionController.Offered));
    }

    [AvaloniaTheory]
    [InlineData(PokerMode.Omaha), InlineData(PokerMode.Joker), InlineData(PokerMode.KingVellRoyal)]
    public void Another_game_is_joined_from_the_table_and_played(PokerMode mode)
    {
        Watch(PokerMode.Holdem);
        Join(mode);
        PlayHand();
        Leave();
    }

    [AvaloniaTheory, InlineData(false), InlineData(true)]
    public void A_tournament_costs_its_buy_in_and_pays_its_prize(bool bringsNewLevel)
    {
        // One point short of the next level, so the tournament brings the level up.
        if (bringsNewLevel) OnServer(account => account.Info.LevelInfo.Xp = account.Info.LevelInfo.EndXp - 1);
        var owned = Values.MyInfo.Chip;
        AskForSeat(PokerMode.SitNGo, seats: 3);
        // Going all in at every turn makes the tournament short. While it runs the client's
        // balance must stand still; it has to match the server's once the tournament is over.
        PlayUntil(() => Pushed("OverArena").Any(), () =>
        {
            Assert.Equal(owned, Values.MyInfo.Chip);
            Room.ActionController.CurrentPlayerAction(PlayerActionType.Allin);
        });
        Assert.NotEqual(owned, ChipsOnServer);
        Assert.Equal(ChipsOnServer, Values.MyInfo.Chip);
    }

    [AvaloniaFact]
    public void A_vote_and_a_new_picture_in_mid_hand_cost_gold_and_no_chip()
    {
        Watch(PokerMode.Holdem);
        Command("vip 7");
        Command("bots 2");
        SitDown();
        // Calls along until it is the player's turn with at least three seats taken, so that the
        // vote falls in mid hand.
        PlayUntil(() => Key(PlayerActionType.Fold) is not null && Room.Sits.Count(sit => !sit.IsFree) > 2,
            () => Room.ActionController.CurrentPlayerAction(PlayerActionType.Call));
        var (gold, chips) = (Values.MyInfo.Gold, Values.MyInfo.Chip);
        Connection.StartVoteKick(Room.Sits.First(sit => !sit.IsFree && sit.SitNo != Room.CurrentUserSitNo).Player!.Id);
        Until(() => Pushed("VoteKick").Any());
        // The expected gold is lowered step by step, first by the vote and then by the picture,
        // while the expected chips stay as they were.
        gold -= Values.GameSettings!.Config.Limits.VoteKickGoldAmount;
        Assert.Equal((gold, chips), (Values.MyInfo.Gold, Values.MyInfo.Chip));

        using var picture = new RenderTargetBitmap(new(ProfileRules.PictureSide, ProfileRules.PictureSide));
        Assert.True(Ask<bool>((taken, _) => Api.User.PictureUpload(isFree: false, picture, taken)));
        CatchUp();
        Assert.Equal((gold - Values.GameSettings.Config.Limits.PictureUploadGoldAmount, chips), (Values.MyInfo.Gold, Values.MyInfo.Chip));
        PlayHand();
    }

    [AvaloniaFact]
    public void A_spectator_who_is_broke_gets_chips_and_sits_down()
    {
        // The balance is emptied before joining, so the player comes to the table without chips
        // and gets them while watching.
        Command("chips 0");
        Watch(PokerMode.Holdem);
        Command("chips 90m");
        Until(() => Values.MyInfo.Chip == 90_000_000);
        PlayHand();
    }

    void PlayHand()
    {
        if (!Room.CurrentUserIsSit) SitDown();
        var played = TableProgress.HandsPlayed;
        PlayUntil(() => TableProgress.HandsPlayed > played, () =>
        {
            // Mostly calls, now and then a raise or a fold.
            var wish = (_turns % 7) switch { 3 => PlayerActionType.Raise1, 5 => PlayerActionType.Fold, _ => PlayerActionType.Check };
            if (Click(Key(wish, PlayerActionType.Check, PlayerActionType.Call, PlayerActionType.Allin)!)) _turns++;
        });
        Assert.Equal(ChipsOnServer, Values.MyInfo.Chip);
        // The balance is compared with the server's before this wait; the figure in the bar needs
        // the time to roll to its new value.
        Clock.Step(0.7);
        Assert.Equal(Values.MyInfo.Chip, Room.Bar.Chips.Amount);
        // Waits for chips on the seat or for an empty seat, so that the next hand can start from
        // either.
        GoOnUntil(() => Room.CurrentUserSitChip > 0 || !Room.CurrentUserIsSit);
        Assert.DoesNotContain(Reports, report => report.condition?.Contains("Room") == true || report.condition == "SocketMessageParserError");
    }

    void PlayUntil(Func<bool> isDone, Action turn) => GoOnUntil(isDone, () =>
    {
        // Fold on offer is the sign of the viewer's turn; without it there is nothing to do yet.
        if (Key(PlayerActionType.Fold) is null) return;
        var actions = Pushed("PA").Count();
        turn();
        // If the keys went away, waits for a further PA push, so the caller does not go on before
        // the server has answered. If they are still there the click did not act, and a later pass
        // tries again.
        if (Key(PlayerActionType.Fold) is null) Until(() => Pushed("PA").Count() > actions);
    });

    /// <summary>
    /// The order of the wishes decides, and the result is null when none is on offer. An offered
    /// action without exactly one button throws.
    /// </summary>
    static Action_Button? Key(params PlayerActionType[] wishes) => wishes.Where(Room.ActionController.Offered.Contains)
        .Select(wish => Room.ActionController.GetVisualDescendants().OfType<Action_Button>().Single(key => key.playerActionType == wish)).FirstOrDefault();
}
