namespace Vell.Client;

/// <summary>The profile popup.</summary>
public sealed partial class ProfileViewer
{
    /// <summary>The profile that was opened last.</summary>
    public static PlayerProfile? PProfile { get; set; }
}
