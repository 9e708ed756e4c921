namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>A button that can look switched off and still be pressed.</summary>
public class ButtonExtended : Button
{
    /// <summary>Something that shows only while the button looks enabled, such as a glow.</summary>
    [ResolveByName] public Control? fader { get; set; }

    protected override Type StyleKeyOverride => typeof(Button);

    public void Set(bool isEnable, bool alsoSetClickable = true)
    {
        fader?.CompleteTweens();
        fader?.FadeTo(isEnable ? 1 : 0, 0.3);
        Classes.Set("off", !isEnable);
        if (alsoSetClickable) IsEnabled = isEnable;
    }
}
