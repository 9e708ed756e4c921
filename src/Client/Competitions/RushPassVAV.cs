namespace Vell.Client;

/// <summary>The rewards of the rush pass.</summary>
public sealed class RushPassVAV
{
    /// <summary>Set while the list is on show.</summary>
    public static RushPassVAV? instance { get; set; }

    public void AddItems() { }
}
