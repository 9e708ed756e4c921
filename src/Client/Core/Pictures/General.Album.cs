namespace Vell.Client;

public static partial class General
{
    /// <summary>The album's cards, once the content has brought them.</summary>
    public static Atlas? albumAtlas { get; set; }

    public static bool IsAlbumReady() => albumAtlas is not null;
}
