namespace Vell.Server;

sealed class MagicSlotPlayer
{
    public BarSlotUserOffer Game { get; set; } = new();

    /// <summary>By <see cref="GiftClock.Now"/>.</summary>
    public long LastFreeGame { get; set; }

    /// <summary>When the run of the offer began in which the last game was bought or begun.</summary>
    public long Start { get; set; }
}
