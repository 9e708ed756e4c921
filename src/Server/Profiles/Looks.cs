namespace Vell.Server;

/// <summary>What a player has chosen for the profile and the player record has no place for.</summary>
sealed class Looks
{
    /// <summary>1 for a man, 0 for a woman.</summary>
    public int Gender { get; set; }
}
