namespace Vell.Rules;

/// <summary>A card sent to another player.</summary>
public sealed class AlbumPackItemSended
{
    public string UserId { get; set; } = "";

    /// <summary>Unix seconds from which it no longer counts against the daily limit.</summary>
    public long Time { get; set; }
}
