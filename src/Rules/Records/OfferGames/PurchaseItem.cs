namespace Vell.Rules;

/// <summary>How often the player has bought a product.</summary>
public sealed class PurchaseItem
{
    public string Id { get; set; } = "";
    public int Count { get; set; }
}
