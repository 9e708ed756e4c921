namespace Vell.Server;

sealed class OfferProgress
{
    /// <summary>Of the run that it belongs to.</summary>
    public long Start { get; set; }

    public List<string> Taken { get; set; } = [];
}
