namespace Vell.Client;

/// <summary>The table's options.</summary>
public sealed class RoomOption
{
    public ReturnTaxInfo ReturnTaxInfo { get; } = new();
}
