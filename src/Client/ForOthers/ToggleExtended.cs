using Avalonia.Controls.Primitives;

namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>A toggle with the parts around it that its screen shows and hides.</summary>
public class ToggleExtended : Panel
{
    [ResolveByName] public ToggleButton? Toggle { get; set; }
    [ResolveByName] public Control? BlockedImg { get; set; }
    [ResolveByName] public Control? Bg { get; set; }
    [ResolveByName] public Control? Bg2 { get; set; }
    [ResolveByName] public TextBlock? ExtraText { get; set; }
}
