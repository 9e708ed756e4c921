namespace Vell.Rules;

/// <summary>The player's copy of the album.</summary>
public sealed class AlbumUser
{
    public string Name { get; set; } = "";

    /// <summary>How many of each card the player owns.</summary>
    public int[] Items { get; set; } = new int[200];

    /// <summary>The <see cref="AlbumState"/> of each set and, last, of the whole album.</summary>
    public int[] Completed { get; set; } = new int[21];

    public int[] EventItems { get; set; } = new int[20];
    public AlbumEventStatus EventState { get; set; }

    /// <summary>Cards not yet seen in the book.</summary>
    public List<int> News { get; set; } = [];

    public bool IsShowTutorial { get; set; }

    /// <summary>Unopened packs, oldest first.</summary>
    public List<AlbumPackItem> Packs { get; set; } = [];

    public List<AlbumPackItemSended> Sended { get; set; } = [];

    /// <summary>False for one that is there already: a reply and a push may both bring it.</summary>
    public bool AddPack(AlbumPackItem pack)
    {
        if (Packs.Exists(known => known.Id == pack.Id)) return false;
        Packs.Add(pack);
        return true;
    }

    /// <summary>A spare card may go to each player once, and to three players a day.</summary>
    public bool IsSendable(string? userId, long now) =>
        Items.Any(count => count > 1) && Sended.All(sent => sent.UserId != userId) && Sended.Count(sent => sent.Time > now) < 3;
}
