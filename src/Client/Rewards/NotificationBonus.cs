namespace Vell.Client;

/// <summary>The bonus for opening a notification.</summary>
public sealed class NotificationBonus
{
    /// <summary>Waits for the lobby or the table to stand.</summary>
    public static Action? Action_Show { get; set; }

    public static void Showing(string code) { }
}
