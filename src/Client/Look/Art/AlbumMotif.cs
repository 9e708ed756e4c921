namespace Vell.Client;

/// <summary>A card to collect. Light and Deep are the colours of its set.</summary>
public record AlbumMotif(uint Light, uint Deep, string Picture, int Stars)
{
    public AlbumCardSide Side { get; init; }
}
