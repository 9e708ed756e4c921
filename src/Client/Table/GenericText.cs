namespace Vell.Client;

/// <summary>A short text that slides in at the table.</summary>
public sealed class GenericText
{
    public void Hide() { }
}
