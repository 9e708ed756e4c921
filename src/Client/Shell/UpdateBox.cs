namespace Vell.Client;

/// <summary>Offers or demands the new version.</summary>
public sealed class UpdateBox
{
    public void Toggle(bool show) { }
}
