/*
 * Signs a player in and clears the lobby of popups, so that each derived test starts from an empty
 * screen. Tests change the server with Tell, act with Press, and let shows run with Watch or
 * Shown, which move the clock themselves. AssertBooksAgree closes the circle by comparing the
 * client's values with the server's.
 */
namespace Vell.Client.Tests;

/// <summary>A player in the lobby, with ways to press keys through long shows and to hold the books against the server's.</summary>
public abstract class CollectingTest : OnlineTest
{
    protected CollectingTest()
    {
        SignIn();
        Until(() => Values.BonusState.IsReady);
        Values.AlbumUser!.IsShowTutorial = true;
        Values.Scripts.Lobby!.Popups.Queueq.Reset();
        CloseAll();
    }

    protected static AlbumUser Album => Values.AlbumUser!;

    protected static void Press(Button key)
    {
        // Raising the event by hand would also reach a disabled or hidden key, so both are ruled
        // out first.
        Assert.True(key is { IsEffectivelyEnabled: true, IsEffectivelyVisible: true }, $"{key.Name} cannot be pressed.");
        key.RaiseEvent(new(Button.ClickEvent));
    }

    protected static void CloseAll()
    {
        Array.ForEach(PopupView.Opened, popup => popup.Close());
        Clock.Step(0.3);
    }

    protected void Tell(string line)
    {
        Command(line);
        CatchUp();
    }

    /// <summary>Time passes in large steps, but never while a request is under way.</summary>
    protected void Watch(Func<bool> isOver, Action? meanwhile = null)
    {
        // The condition is tested before any time passes, so a show that is already over costs
        // nothing. Otherwise it gets 120 seconds of the test's clock, which is 480 steps of 0.25,
        // before the test fails.
        for (var end = Clock.Now + 120; !isOver(); Clock.Step(0.25))
        {
            Assert.True(Clock.Now < end, $"The show does not go on under {PopupView.Top}.");
            meanwhile?.Invoke();
            Until(() => ApiRequest.UnderWay == 0);
        }
    }

    protected T Shown<T>() where T : PopupView
    {
        // The popup must be on top; one of the right type lying under another does not count.
        Watch(() => PopupView.Top is T);
        return (T)PopupView.Top!;
    }

    protected void AssertBooksAgree()
    {
        // Replies still on their way would change the books during the comparison, so they are
        // waited for first.
        Until(() => ApiRequest.UnderWay == 0);
        CatchUp();
        var state = Ask<BonusStateResponse>((reply, failed) => Api.Bonus.State(reply, failed));
        Assert.Equal(OnServer(account => (account.Info.Chip, account.Info.Gold)), (Values.MyInfo.Chip, Values.MyInfo.Gold));
        Assert.Equal(state.Album!.Items, Album.Items);
        Assert.Equal(state.Album.EventItems, Album.EventItems);
        Assert.Equal(state.Album.Packs.Select(pack => pack.Id), Album.Packs.Select(pack => pack.Id));
        Assert.Equal(state.Events.Select(Standing), Values.BonusState.Events.Select(Standing));

        // Tuples compare by value even when boxed, so two different event objects agree if level,
        // points and place do.
        static object Standing(PokerEventScheduleResponse running) => (running.UserEvent.Level, running.UserEvent.Point, running.UserEvent.Current);
    }
}
