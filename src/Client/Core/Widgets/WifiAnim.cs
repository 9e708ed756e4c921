namespace Vell.Client;

/// <summary>The blinking mark of a player whose connection is lost.</summary>
public class WifiAnim : Border
{
    public WifiAnim() => (IsVisible, Child) = (false, new GlowLoop { loopTime = 0.7, Child = new Avalonia.Controls.Shapes.Path() });

    public void PlayAnim(bool isDisconnect) => IsVisible = isDisconnect;
}
