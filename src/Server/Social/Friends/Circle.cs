namespace Vell.Server;

/// <summary>The people whom an account knows, by id. Lists have the oldest first.</summary>
sealed class Circle
{
    static readonly Circle Nobody = new();

    public List<string> Friends { get; set; } = [];

    /// <summary>Who waits for this player's answer to a friend request.</summary>
    public List<string> Requests { get; set; } = [];

    public List<string> Liked { get; set; } = [];

    /// <summary>How many like this player.</summary>
    public int Likes { get; set; }

    public Dictionary<string, List<BlockType>> Blocks { get; set; } = [];

    /// <summary>At the tables.</summary>
    public List<string> Met { get; set; } = [];

    /// <summary>By friend, the last day on which this player sent a gift.</summary>
    public Dictionary<string, int> GiftDays { get; set; } = [];

    /// <summary>Only to be read.</summary>
    public static Circle Of(Account account) => account.Peek<Circle>() ?? Nobody;
}
