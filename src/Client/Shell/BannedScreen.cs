namespace Vell.Client;

/// <summary>Tells a banned player why, and for how long.</summary>
public sealed class BannedScreen
{
    public void Show(BannedResult ban) { }
}
