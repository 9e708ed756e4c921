using Avalonia.Headless;
using Avalonia.Input;
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

/// <summary>A person plays with the mouse: the real screens, the real connection and the local server with its bots.</summary>
public class PlayingTests : OnlineTest
{
    int _turns;

    public PlayingTests()
    {
        SignIn();
        Command("chips 50b");
        Until(() => Values.MyInfo.Chip == 50_000_000_000);
    }

    static Room Room => Connection.Room!;

    [AvaloniaFact]
    public void Ten_hands_are_played_and_the_balance_is_the_servers_after_each()
    {
        Watch(PokerMode.Holdem);
        for (var hand = 0; hand < 10; hand++) PlayHand();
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
        PlayUntil(() => Key(PlayerActionType.Fold) is not null, turn: null);
        var (before, table) = (Facts(), Values.TableState);

        Command("cut");
        Until(() => IsReconnectPanelUp);
        if (Timer.Timers.ContainsKey("Reconnect")) Viewers.AutoReconnecting.SetReconnect(0);
        Until(() => Values.TableState != table);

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
        var level = Values.LoginOk!.LobbyItems.Single(game => game.Mode == mode).Stakes[0];
        Connection.HyperJoin(mode, level.Stake, atTable: true, -1, -1);
        RunUntil(() => Room.CurrentUserIsSit);
        PlayHand();
        Leave();
    }

    [AvaloniaFact]
    public void A_tournament_costs_its_buy_in_and_pays_its_prize()
    {
        var level = Values.LoginOk!.LobbyItems.Single(game => game.Mode == PokerMode.SitNGo).Stakes[0];
        var owned = Values.MyInfo.Chip;
        Connection.HyperJoin(PokerMode.SitNGo, level.Stake, atTable: false, 3, -1);
        PlayUntil(() => Pushed("OverArena").Any(), () =>
        {
            Assert.Equal(owned, Values.MyInfo.Chip);
            Room.ActionController.CurrentPlayerAction(PlayerActionType.Allin);
        });
        Assert.NotEqual(owned, ChipsOnServer);
        Assert.Equal(ChipsOnServer, Values.MyInfo.Chip);
    }

    [AvaloniaFact]
    public void Proposing_a_vote_in_mid_hand_costs_gold_and_no_chip()
    {
        Watch(PokerMode.Holdem);
        Command("vip 7");
        Command("bots 2");
        SitDown();
        PlayUntil(() => Key(PlayerActionType.Fold) is not null && Room.Sits.Count(sit => !sit.IsFree) > 2,
            () => Room.ActionController.CurrentPlayerAction(PlayerActionType.Call));
        var (gold, chips) = (Values.MyInfo.Gold, Values.MyInfo.Chip);
        Connection.StartVoteKick(Room.Sits.First(sit => !sit.IsFree && sit.SitNo != Room.CurrentUserSitNo).Player!.Id);
        Until(() => Pushed("VoteKick").Any());
        Assert.Equal((gold - Values.GameSettings!.Config.Limits.VoteKickGoldAmount, chips), (Values.MyInfo.Gold, Values.MyInfo.Chip));
        PlayHand();
    }

    [AvaloniaFact]
    public void A_spectator_who_is_broke_gets_chips_and_sits_down()
    {
        Command("chips 0");
        Watch(PokerMode.Holdem);
        Command("chips 90m");
        Until(() => Values.MyInfo.Chip == 90_000_000);
        PlayHand();
    }

    void Watch(PokerMode mode)
    {
        var tables = Ask<List<RoomItemInfo>>((reply, failed) => Connection.GetRoomList(mode, null, reply, failed));
        var smallest = tables.Where(table => table.SitsFilled > 1 && table.SitsFilled < table.MaxPlayers).MinBy(table => (table.MinBuy, table.MaxPlayers))!;
        Connection.JoinRoom(smallest.RoomId, null, withLoader: true);
        RunUntil(() => Connection.Room?.Info is not null && !Connection.RoomMessagesAdder);
    }

    /// <summary>A bot may be quicker to the seat.</summary>
    void SitDown() => PlayUntil(() => Room.CurrentUserIsSit, turn: null, () =>
    {
        if (PopupView.Top is Buyin buyIn) Click(buyIn.BuyinSit);
        else if (PopupView.Top is { } refusal) refusal.Close();
        else if (Room.Sits.FirstOrDefault(sit => sit.SitButton.IsShown) is { } free) Click(free.SitButton);
    });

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
        Clock.Step(0.7);
        Assert.Equal(Values.MyInfo.Chip, Room.Bar.Chips.Amount);
        PlayUntil(() => Room.CurrentUserSitChip > 0 || !Room.CurrentUserIsSit, turn: null);
        Assert.DoesNotContain(Reports, report => report.condition?.Contains("Room") == true || report.condition == "SocketMessageParserError");
    }

    void Leave()
    {
        RunUntil(() => Click(Room.Bar.LobbyButton));
        RunUntil(() => Connection.Lobby is not null);
        Assert.Equal(ChipsOnServer, Values.MyInfo.Chip);
    }

    /// <summary>Time goes on only when each side has heard the other, so that no turn runs out on a slow machine.</summary>
    void PlayUntil(Func<bool> isDone, Action? turn, Action? meanwhile = null)
    {
        for (var end = Clock.Now + 900; !isDone(); CatchUp())
        {
            Assert.True(Clock.Now < end, "The game does not go on.");
            if (Connection.Room is not null) meanwhile?.Invoke();
            if (turn is not null && Connection.Room is not null && Key(PlayerActionType.Fold) is not null)
            {
                var actions = Pushed("PA").Count();
                turn();
                if (Key(PlayerActionType.Fold) is null) Until(() => Pushed("PA").Count() > actions);
            }
            Clock.Step(0.4);
        }
    }

    void CatchUp()
    {
        var mark = Values.OnlineFriendCount + 1;
        Command($"push OnlineFriends {mark}");
        Until(() => Values.OnlineFriendCount == mark);
    }

    static Action_Button? Key(params PlayerActionType[] wishes) => wishes.Where(Room.ActionController.Offered.Contains)
        .Select(wish => Room.ActionController.GetVisualDescendants().OfType<Action_Button>().Single(key => key.playerActionType == wish)).FirstOrDefault();

    /// <summary>With the mouse, unless something lies over it.</summary>
    bool Click(Control control)
    {
        AvaloniaHeadlessPlatform.ForceRenderTimerTick();
        var middle = Window.MiddleOf(control);
        if (Window.InputHitTest(middle) is not Visual hit || hit != control && !control.IsVisualAncestorOf(hit)) return false;
        Window.Click(middle);
        return true;
    }
}
