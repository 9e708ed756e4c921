namespace Vell.Client;

/// <summary>A player's profile.</summary>
public partial class ProfileViewer : View
{
    /// <summary>The profile that was opened last.</summary>
    public static PlayerProfile? PProfile { get; set; }

    public void Show(string userId) => ComingSoon.Show(Localization.Text("Lobby/Profile"), "🪪");
}
