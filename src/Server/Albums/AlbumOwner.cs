namespace Vell.Server;

/// <summary>A player's album, and the way to the next pack at the table.</summary>
sealed class AlbumOwner
{
    public AlbumUser Album { get; set; } = new();

    /// <summary>The first pack comes soon.</summary>
    public int HandsToPack { get; set; } = 4;
}
