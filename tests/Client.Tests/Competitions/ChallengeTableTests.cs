/*
 * Follows one daily task from its card in the lobby to a seat at the table and on to its payment.
 * The test goes on from step to step as the table, the progress display and the card reach the
 * expected state, and leaves the table at the end.
 */
namespace Vell.Client.Tests;

public class ChallengeTableTests : AtTableTest
{
    [AvaloniaFact]
    public void A_task_takes_the_player_to_its_table_and_is_paid_there_once_while_its_card_makes_way()
    {
        foreach (var line in new[] { "tasks on", "task Holdem PlayHands 1" }) Command(line);
        CatchUp();
        Viewers.Challenges.Open();
        var card = FirstDaily();
        card.ShowStartButton();
        card.StartButton.RaiseEvent(new(Button.ClickEvent));
        GoOnUntil(() => Connection.Room is { CurrentUserIsSit: true } && !Connection.RoomMessagesAdder);

        Viewers.Challenges.Open();
        Assert.Equal((PokerMode.Holdem, 1, true), (Room.Info!.Mode, FirstDaily().Task.Index, FirstDaily().plasma.IsVisible));
        // Folding is enough, since the task asks for one hand played and not for a win.
        GoOnUntil(() => Room.ChallengesProgress.Shown.Any(), () => Connection.PlayerAction(ActionType.Fold, 0));
        Assert.Equal(OnServer(account => account.Ticket), Values.BonusState.Ticket);
        Assert.True(Values.RushInfo.Level > 0);

        Command("tasks off");
        // With the fixed tasks off, the first card must move on to the task with index 4.
        GoOnUntil(() => FirstDaily().Task.Index == 4);
        Challanges.Instance!.Close();
        Leave();
    }

    static ChallengeTaskBase FirstDaily() => Challanges.Instance!.mainScrollView.Cards.OfType<DailyTask>().First();
}
