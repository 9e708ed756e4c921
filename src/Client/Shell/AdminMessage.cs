namespace Vell.Client;

/// <summary>A word from the house.</summary>
public sealed class AdminMessage
{
    public void Toggle(bool show, string message = "") { }
}
