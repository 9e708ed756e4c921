namespace Vell.Client;

/// <summary>The key that leads to the chip box.</summary>
public sealed class ChipBoxIcon
{
    public static ChipBoxIcon? Instance { get; set; }

    /// <summary>A hand has added to the box.</summary>
    public void SetAnim() { }
}
