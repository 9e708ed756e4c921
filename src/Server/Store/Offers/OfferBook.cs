namespace Vell.Server;

/// <summary>What a player has had of the offers.</summary>
sealed class OfferBook
{
    /// <summary>Earlier runs are kept for purchases that come late.</summary>
    public const int RunsKept = 3;

    /// <summary>Product ids, by offer id and by the start of the run.</summary>
    public Dictionary<string, Dictionary<long, List<string>>> Runs { get; set; } = [];
}
