using Avalonia.Interactivity;
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

/// <summary>A player in the lobby of a real server, with the start-up popups out of the way.</summary>
public abstract class RewardsTest : OnlineTest
{
    protected RewardsTest()
    {
        LocalSettings.Set("DontShowLinkSocial", 1);
        SignIn();
        Settle();
    }

    protected static BonusStateResponse State => Values.BonusState;

    /// <summary>Runs lines of the console, and waits for the state that follows each.</summary>
    protected void Arrange(params string[] lines)
    {
        foreach (var line in lines)
        {
            var before = State;
            Server.Command(line);
            RunUntil(() => State != before && State.IsReady);
        }
        Settle();
    }

    /// <summary>Closes whatever comes up by itself.</summary>
    protected void Settle()
    {
        for (var quiet = 0; quiet < 2; quiet = PopupView.Top is null ? quiet + 1 : 0)
        {
            PopupView.Top?.Close();
            Pass(1);
            Until(() => ApiRequest.UnderWay == 0);
        }
    }

    protected static void Pass(double seconds)
    {
        for (var end = Clock.Now + seconds; Clock.Now < end;) Clock.Step(0.25);
    }

    protected T Find<T>(string? name = null) where T : Control
    {
        Window.UpdateLayout();
        return Window.GetVisualDescendants().OfType<T>().Last(part => part.IsEffectivelyVisible && (name is null || part.Name == name));
    }

    /// <summary>Clicks a key that can be pressed, and waits for the answer to what that asks.</summary>
    protected void Press(string name)
    {
        var key = Find<Button>(name);
        Assert.True(key.IsEffectivelyEnabled, $"{name} is off.");
        key.RaiseEvent(new RoutedEventArgs(Button.ClickEvent));
        Until(() => ApiRequest.UnderWay == 0);
    }

    /// <summary>Sits through the video of a key, and waits for the answer to its claim.</summary>
    protected void Watch(string name)
    {
        Pass(1);
        Window.Click(Find<Button>(name));
        Assert.IsType<Trailer>(PopupView.Top);
        Pass(Trailer.Seconds + 1);
        Until(() => ApiRequest.UnderWay == 0);
    }

    protected void AssertBooksAgree() => Assert.Equal(
        OnServer(account => (account.Info.Chip, account.Info.Gold, account.Ticket, account.Info.VipInfo.CurrentPoint)),
        (Values.MyInfo.Chip, Values.MyInfo.Gold, State.Ticket, Values.MyInfo.VipInfo.CurrentPoint));
}
