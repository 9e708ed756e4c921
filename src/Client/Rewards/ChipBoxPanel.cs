namespace Vell.Client;

/// <summary>The chip box that fills while the player plays.</summary>
public sealed class ChipBoxPanel
{
    public static ChipBoxPanel? Instance { get; set; }

    public void UpdateBox() { }
}
