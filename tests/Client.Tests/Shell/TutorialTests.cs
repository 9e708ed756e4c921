/*
 * Plays the tutorial through its guide popup, with the test server keeping the account's progress
 * and chips. Arrive signs in and closes the welcome bonus, NextStep runs the clock until a step is
 * shown, and the tests then press the guide's keys or the lit controls. The tutorial switch has to
 * be set before signing in, which is why the constructor does it.
 */
using Avalonia.Headless;

namespace Vell.Client.Tests;

public class TutorialTests : ShellTest
{
    public TutorialTests() => Server.World.Switches.IsTutorialOff = false;

    /// <summary>
    /// Null whenever another popup, or none, is on top, so it must be read anew after each press.
    /// </summary>
    static TutorialGuide? Guide => PopupView.Top as TutorialGuide;
    UserTutorial Progress => OnServer(account => account.Tutorials[0]);

    [AvaloniaFact]
    public void A_newcomer_is_led_through_three_hands_that_never_touch_his_chips()
    {
        Arrive();
        var chips = Values.MyInfo.Chip;
        List<string> told = [];
        for (var step = NextStep(); ; step = NextStep())
        {
            told.Add(step.TextKey!);
            Assert.Equal(chips, Values.MyInfo.Chip);
            // The first call may close the guide, as it can after Tutorial/End, hence the null
            // check on the second.
            Guide!.CallNextPopUp();
            Guide?.CallNextPopUp(); // a double click skips nothing
            if (step.TextKey == "Tutorial/End") break;
        }

        RunUntil(() => Values.Scripts.Room is null && Values.BonusState.BonusesDealt);
        // Equal counts of told and distinct keys show that no step came twice, even with the
        // doubled calls.
        Assert.Equal((19, 19), (told.Count, told.Distinct().Count()));
        Assert.Equal((chips, chips), (Values.MyInfo.Chip, ChipsOnServer));
        Assert.True(Progress.IsCompleted(0));
        Assert.Null(Guide);
    }

    [AvaloniaFact]
    public void Who_presses_the_lit_play_key_and_needs_no_practice_gets_a_seat()
    {
        Arrive();
        while (NextStep().TextKey != "Tutorial/Lobby/Play") Click(Guide!.Next);
        Click(Guide!.Halo);
        Assert.Equal("Tutorial/AskJoin", NextStep().TextKey);
        Click(Guide.Quit);
        RunUntil(() => Values.Scripts.Room is { CurrentUserIsSit: true });
    }

    [AvaloniaFact]
    public void The_lit_stakes_can_be_tried_out()
    {
        Arrive();
        while (NextStep().TextKey != "Tutorial/Lobby/Stakes") Click(Guide!.Next);
        var games = Connection.Lobby!.modernLobbyGroupsVAV;
        var before = games.SelectedIndex;
        // Window.Click finds its target by position, so a frame must be rendered before the button
        // can be hit.
        AvaloniaHeadlessPlatform.ForceRenderTimerTick();
        Window.Click(games.HigherButton);
        Assert.Equal((before + 1, "Tutorial/Lobby/Stakes"), (games.SelectedIndex, Guide!.Step?.TextKey));
        Window.Click(games.PlayButton);
        Assert.False(Master.Loader.IsUp);
    }

    [AvaloniaFact]
    public void Leaving_the_practice_table_is_asked_about_and_staying_repeats_the_step()
    {
        Arrive();
        while (NextStep().Move is null) Guide!.CallNextPopUp();
        // Keeps the step object itself, because Assert.Same below demands the very same instance
        // after the player chooses to stay.
        var interrupted = Guide!.Step;

        Escape();
        Assert.Equal("Tutorial/AskQuit", NextStep().TextKey);
        Click(Guide.Next);
        Assert.Same(interrupted, NextStep());

        Escape();
        NextStep();
        Click(Guide.Quit);
        RunUntil(() => Values.Scripts.Room is null && Connection.Lobby is not null);
        Assert.Equal(ChipsOnServer, Values.MyInfo.Chip);
    }

    [AvaloniaFact]
    public void Skipping_lets_the_other_popups_come_and_the_last_hint_ends_the_tutorial()
    {
        Arrive();
        Click(Guide!.Quit);
        RunUntil(() => Values.BonusState.BonusesDealt);

        for (var hint = 0; hint < GameplayTutorial.Hints; hint++)
        {
            // Asked before each hint is completed: the server must go on listing the tutorial
            // until the last one is done.
            Assert.NotEmpty(Ask<BonusStateResponse>((reply, failed) => Api.Bonus.State(reply, failed)).UserTutorials);
            GameplayTutorial.Instace.CompleteHint(hint);
        }
        Until(() => Progress.IsCompleted(63));
        Assert.Empty(Ask<BonusStateResponse>((reply, failed) => Api.Bonus.State(reply, failed)).UserTutorials);
    }

    void Arrive()
    {
        SignIn();
        RunUntil(() => PopupView.Top is WelcomeBonus);
        PopupView.Top!.Close();
        NextStep();
    }

    /// <summary>
    /// Waits for a step but does not advance: called again without a press in between, it can
    /// return the same step.
    /// </summary>
    TutorialStep NextStep()
    {
        Pump(() => Guide?.Step is not null, "the next step", () => Clock.Step(0.2));
        return Guide!.Step!;
    }
}
