namespace Vell.Client;

/// <summary>The menu of a seat.</summary>
public sealed class ProfileAction
{
    public void HideFast() { }
}
