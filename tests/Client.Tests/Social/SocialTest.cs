namespace Vell.Client.Tests;

/// <summary>A rich player in a lobby in which nothing comes up by itself any more.</summary>
public abstract class SocialTest : AtTableTest
{
    protected SocialTest()
    {
        for (var quiet = 0; quiet < 2; quiet = PopupView.Top is null ? quiet + 1 : 0)
        {
            PopupView.Top?.Close();
            Settle();
        }
    }

    /// <summary>Lets what slides come to rest, and hears all that the server has said meanwhile.</summary>
    protected void Settle(double seconds = 0.8)
    {
        CatchUp();
        Window.UpdateLayout();
        Clock.Step(seconds);
        CatchUp();
        Window.UpdateLayout();
    }
}
