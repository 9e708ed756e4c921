namespace Vell.Server;

sealed class VideoPokerPlayer
{
    /// <summary>The packet in play and all progress, as the player was last told.</summary>
    public VideoPokerResult Game { get; set; } = new() { PlayerLevel = new int[HandIds.RoyalFlush + 1] };
    /// <summary>For the console: the cards of the next deal.</summary>
    public string[] ForcedCards { get; set; } = [];
}
