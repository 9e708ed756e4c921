namespace Vell.Rules;

/// <summary>What an album pack promises, summed up for the widgets that show it.</summary>
public sealed class PackModel
{
    public int Total { get; set; }
    public int MaxCardType { get; set; }

    /// <summary>The cards in the first group of <see cref="MaxCardType"/>.</summary>
    public int MaxCardCount { get; set; }

    public bool HasGuaranteedStar { get; set; }

    /// <summary>The best star rating that is guaranteed.</summary>
    public int MaxCardStar { get; set; }

    /// <summary>The cards in the largest group with a guaranteed rating.</summary>
    public int MaxStarCount { get; set; }

    /// <summary>The best star rating that may turn up.</summary>
    public int MaxAvailableStar { get; set; }

    public AlbumPackWinType WinType { get; set; }

    public static PackModel Of(AlbumPackItem pack)
    {
        var groups = pack.Packs.ConvertAll(group => (Count: group[0], LowStar: group[1], HighStar: group[2], CardType: group[3]));
        var guaranteed = groups.FindAll(group => group.LowStar == group.HighStar);
        var best = groups.MaxBy(group => group.CardType);
        return new()
        {
            Total = groups.Sum(group => group.Count),
            MaxCardType = best.CardType,
            MaxCardCount = best.Count,
            HasGuaranteedStar = guaranteed.Count > 0,
            MaxCardStar = (int)guaranteed.MaxOrDefault(group => group.LowStar),
            MaxStarCount = (int)guaranteed.MaxOrDefault(group => group.Count),
            MaxAvailableStar = groups.Max(group => group.HighStar),
            WinType = pack.Type,
        };
    }
}
