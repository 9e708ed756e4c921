namespace Vell.Client.Tests;

/// <summary>A player who goes through the rounds of any game by calls to the server, without the keys.</summary>
public abstract class PlayingRoundsTest : AtTableTest
{
    int _heard;

    /// <summary>To the end of the next round that the player is in.</summary>
    protected void PlayRound(ActionType move = ActionType.Call, Action? meanwhile = null)
    {
        var played = TableProgress.HandsPlayed;
        PlayUntil(() => TableProgress.HandsPlayed > played, move, meanwhile);
    }

    protected void PlayUntil(Func<bool> isDone, ActionType move = ActionType.Call, Action? meanwhile = null)
    {
        OnServer(account => account.Settings.AutoReBuy = true); // whoever pays every bet loses all now and then
        GoOnUntil(isDone, () =>
        {
            meanwhile?.Invoke();
            for (; _heard < Breadcrumbs.Count; _heard++) Answer(Breadcrumbs[_heard].Split(' ', 2), move);
        });
        Assert.DoesNotContain(Reports, report => report.condition == "SocketMessageParserError");
    }

    /// <summary>A dealer gets a bet on every spot, and the least further bet at each decision.</summary>
    void Answer(string[] push, ActionType move)
    {
        var mode = Room.Info!.Mode;
        if (push[0] is "RaiseOption" or "CallOption")
        {
            Connection.PlayerAction(mode.IsVellRules() && Room.RoundStep > 0 ? ActionType.Raise : move, long.MaxValue);
        }
        else if (push[0] == "BetStart" && Json.Read<BetStartInfo>(push[1])!.Step is > 0 and var step)
        {
            Connection.Choice(Choices.Bets(mode, step)[0]);
        }
        else if (push[0] == "BlackJackMarkTurn" && Json.Read<BlackJackMarkTurn>(push[1]) is { } turn && turn.SitNo == Room.CurrentUserSitNo)
        {
            Connection.Choice((int)(turn.Buttons[1] ? ActionType.BlackJackSplit : turn.Buttons[0] ? ActionType.BlackJackDouble : ActionType.BlackJackStand));
        }
        else if (push[0] == "BetStart")
        {
            Connection.Bet([1, 1, 2, 3, 4]);
            Connection.Ready();
        }
    }
}
