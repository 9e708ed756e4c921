namespace Vell.Client;

/// <summary>The overlay that covers the game while it waits for the server.</summary>
public sealed class Loader
{
    public bool IsUp { get; private set; }

    /// <summary>The action runs once the overlay is up, and never when it is hidden.</summary>
    public void Toggle(bool show, Action? action = null)
    {
        IsUp = show;
        if (show) action?.Invoke();
    }
}
