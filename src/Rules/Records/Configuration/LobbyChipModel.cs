namespace Vell.Rules;

/// <summary>A special chip icon for the lobby.</summary>
public sealed class LobbyChipModel
{
    public string Url { get; set; } = "";
    public bool IsParticleActive { get; set; }
    public bool IsActive { get; set; }
}
