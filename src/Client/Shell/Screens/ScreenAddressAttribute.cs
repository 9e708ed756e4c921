namespace Vell.Client;

/// <summary>Enters a screen into the table of those that the server may name by an address. No other can be opened that way.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class ScreenAddressAttribute(string address) : Attribute
{
    public string Address => address;

    /// <summary>The key or label of its art in the catalogue, where that is not the address itself.</summary>
    public string? Content { get; init; }
}
