namespace Vell.Server;

/// <summary>The offers that the console has started, each with the Unix second at which it did.</summary>
sealed class ForcedOffers
{
    public Dictionary<string, long> Starts { get; set; } = [];
}
