namespace Vell.Rules;

/// <summary>A <see cref="SideProduct"/> as a dynamic offer lists it.</summary>
public sealed class SideProductResponse
{
    public SideProductType Type { get; set; }
    public SideProductProcessType ProcessType { get; set; }
    public object? Model { get; set; }
}
