namespace Vell.Server;

/// <summary>What a player has had of the offers, by offer id.</summary>
sealed class OfferBook
{
    public Dictionary<string, OfferProgress> Progress { get; set; } = [];
}
