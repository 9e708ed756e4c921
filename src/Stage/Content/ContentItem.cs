namespace Vell.Stage;

/// <summary>One file of the catalogue.</summary>
/// <param name="Digest">SHA-256 of the file, in lower-case hexadecimal digits. It names the file on the host and in the cache.</param>
/// <param name="Sprites">For an atlas, the names by which its sprites can be asked for without naming the atlas.</param>
public sealed record ContentItem(string Key, string Digest, long Size, string[] Labels, string[] Sprites)
{
    public const string CatalogueFile = "catalogue.json", Extension = ".bin";
}
