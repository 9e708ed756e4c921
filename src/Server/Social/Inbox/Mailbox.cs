namespace Vell.Server;

/// <summary>What waits for a player to be collected.</summary>
sealed class Mailbox
{
    /// <summary>The oldest first.</summary>
    public List<Letter> Letters { get; set; } = [];

    /// <summary>The chips that each kind of video would bring.</summary>
    public Dictionary<PlayerRequestType, long> Videos { get; set; } = [];

    /// <summary>The day on which <see cref="GiftsCollected"/> were collected.</summary>
    public int Day { get; set; }

    public int GiftsCollected { get; set; }

    public sealed record Letter(string Id, PlayerRequestType Type, long Chips, int Index, string? SenderId);
}
