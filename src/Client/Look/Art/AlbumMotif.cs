namespace Vell.Client;

/// <summary>A card to collect. Light and Deep are the colours of its set; Count is how many the player has.</summary>
public record AlbumMotif(string Set, uint Light, uint Deep, int Number, string Title, string Picture, int Stars, int Count = 0, bool New = false)
{
    public bool Owned => Count > 0;
    public bool Spare => Count > 1;
}
