namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>A button that opens a web address.</summary>
public class OpenUrl : Button
{
    public string Url { get; set; } = "";

    protected override Type StyleKeyOverride => typeof(Button);

    public static void Open(string url) => WebLinks.Open(url);

    protected override void OnClick()
    {
        base.OnClick();
        Open(Url);
    }
}
