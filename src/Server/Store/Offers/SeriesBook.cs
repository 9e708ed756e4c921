namespace Vell.Server;

/// <summary>A player's packs of the weekly offer, by product id.</summary>
sealed class SeriesBook
{
    public Dictionary<string, DailySeries> Packs { get; set; } = [];
}
