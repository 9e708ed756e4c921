/*
 * Plays the daily blitz on the client's clock and checks its ending, its time and how a question
 * is judged. Begin shows a game, starts it in the way the test wants and waits until it takes an
 * answer. Step then moves the clock until a condition holds.
 */
namespace Vell.Client.Tests;

public class DailyBlitzTests : ClientTest
{
    [AvaloniaTheory]
    [InlineData(0, DailyBlitz.Sheet.End)]
    [InlineData(3, DailyBlitz.Sheet.Prize)]
    [InlineData(11, DailyBlitz.Sheet.BigWin)]
    public void The_streak_decides_how_a_game_ends_and_no_chips_move(int rightAnswers, DailyBlitz.Sheet end)
    {
        var blitz = Begin(game => game.ChangePanel(DailyBlitz.Sheet.Game));
        Assert.Equal(16, blitz.TimeLeft);
        for (var answer = 0; answer < rightAnswers; answer++)
        {
            Step(() => blitz.TakesAnswer);
            blitz.ChoiceHand(blitz.Question.IsRightBigger);
            // The second choice is the wrong one and comes before the next wait. If it counted,
            // the streak would no longer equal the number of right answers.
            blitz.ChoiceHand(!blitz.Question.IsRightBigger);
        }
        // No further answer is given, so the game has to end by itself.
        Step(() => blitz.Current != DailyBlitz.Sheet.Game);
        Assert.Equal((end, rightAnswers), (blitz.Current, blitz.StreakCount));

        var chips = Values.MyInfo.Chip;
        blitz.CollectPrize();
        Step(() => blitz.Current == DailyBlitz.Sheet.End);
        Assert.Equal(chips, Values.MyInfo.Chip);
    }

    [AvaloniaFact]
    public void Premium_adds_fifteen_seconds_and_is_remembered()
    {
        Begin(game => game.BuyPremiumGame()).Destroy();
        // The second game starts without buying, so its longer time can only come from the
        // purchase in the first.
        Assert.Equal(29, Begin(game => game.ChangePanel(DailyBlitz.Sheet.Game)).TimeLeft);
    }

    [AvaloniaTheory]
    [InlineData("Ts Js Qs Ks As 2c 3d 4c 5d", true, true)]
    [InlineData("2s 7d 9c Jh Kd Ah Qc Ac 3d", true, false)]
    [InlineData("9s 9s 9h 9h 2d 9d 3c Ac Ac", false, true)]
    public void A_tie_is_right_either_way_and_cards_that_come_twice_are_ranked(string cards, bool isLeftRight, bool isRightRight)
    {
        var question = new BlitzQuestion([.. HandEvaluate.ToCardValues(cards)]);
        Assert.Equal((isLeftRight, isRightRight), (question.IsRight(choosesRight: false), question.IsRight(choosesRight: true)));
    }

    static DailyBlitz Begin(Action<DailyBlitz> start)
    {
        var blitz = new DailyBlitz();
        blitz.Show();
        start(blitz);
        Step(() => blitz.TakesAnswer);
        return blitz;
    }

    static void Step(Func<bool> until)
    {
        // Fails after 40 s of clock time instead of looping for ever; a condition that already
        // holds moves nothing.
        for (var end = Clock.Now + 40; !until(); Clock.Step(0.1)) Assert.True(Clock.Now < end);
    }
}
