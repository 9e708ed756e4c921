namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>A button that hides one thing, destroys another, or both.</summary>
public class HideOrDestroyer : Button
{
    [ResolveByName] public Control? SetDeactiveObj { get; set; }
    [ResolveByName] public Control? DestroyObj { get; set; }

    protected override Type StyleKeyOverride => typeof(Button);

    protected override void OnClick()
    {
        base.OnClick();
        SetDeactiveObj?.IsVisible = false;
        DestroyObj?.Destroy();
    }
}
