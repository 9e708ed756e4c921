namespace Vell.Server;

/// <summary>What a player's cash bank holds.</summary>
sealed class BankedChips
{
    public long Chips { get; set; }
}
