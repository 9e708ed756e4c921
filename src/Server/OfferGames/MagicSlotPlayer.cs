namespace Vell.Server;

sealed class MagicSlotPlayer
{
    public BarSlotUserOffer Game { get; set; } = new();

    /// <summary>By <see cref="GiftClock.Now"/>. An earlier version of the game had only the time in <see cref="Game"/>.</summary>
    public long LastFreeGame { get => field >= 0 ? field : field = Game.LastPlayTime; set; } = -1;

    /// <summary>When the run of the offer began in which the last game was bought or begun.</summary>
    public long Start { get; set; }
}
