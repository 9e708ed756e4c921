using static Vell.Rules.Leaders;

namespace Vell.Client;

/// <summary>A player as a row of any board shows it.</summary>
public sealed record LeaderLine(int Rank, string UserId, string Name, int Level, string Picture, string Flag)
{
    /// <summary>The rank of the player's own row when it is added below a board that lacks it.</summary>
    public const int Beyond = 101;

    /// <summary>Of the level.</summary>
    public string Colour { get; init; } = "#C7A047";

    public bool IsAdded { get; init; }
    public bool IsBlueTick { get; init; }
    public long? Amount { get; init; }

    /// <summary>Markup, in the place of an amount.</summary>
    public string? Figure { get; init; }

    /// <summary>Markup, under the name.</summary>
    public string? Note { get; init; }

    public (double Share, string Figures)? Bar { get; init; }

    /// <summary>A gem or a ring beside the name.</summary>
    public Action<SpriteView>? Badge { get; init; }

    public bool IsOwn => UserId == Values.MyInfo.UserId;

    public string Title => Use.CheckBlueTick(PlayerRow.TitleOf(Level, Name, Colour), IsBlueTick);

    /// <summary>The rows of a reply, and last the player's own if they lack it.</summary>
    public static List<LeaderLine> Of(List<LeaderPlayer>? rows, LeaderPlayer? own, LeadersType type)
    {
        var lines = (rows ?? []).ConvertAll(row => Of(row, type));
        return own is null || lines.Exists(line => line.IsOwn) ? lines : [.. lines, Of(own, type) with { Rank = Beyond, IsAdded = true }];
    }

    public static List<LeaderLine> Of(List<RingsResult>? rows, bool listsOwn, RingPointType group)
    {
        var (lines, me) = ((rows ?? []).ConvertAll(Of), Values.MyInfo);
        if (!listsOwn || lines.Exists(line => line.IsOwn)) return lines;
        return [.. lines, Of(RingsResult.Of(me, me.GetRing(group), Beyond)) with { IsAdded = true }];
    }

    public static LeaderLine Of(GlobalJackPotWinnerResponseBase racer, int rank) =>
        new(rank, racer.UserId, racer.Username, racer.Level, racer.PictureUrl, racer.Flag);

    static LeaderLine Of(LeaderPlayer row, LeadersType type)
    {
        var vip = row.Vip ?? new();
        return new(row.Index, row.UserId, row.Username, row.Level, row.Picture, row.Flag)
        {
            IsBlueTick = row.IsBlueTick,
            Amount = type switch { LeadersType.PlayOff => row.ChipAmountPlayOff, LeadersType.Season => row.ChipAmountSeason, _ => row.ChipAmount },
            Badge = vip.VipLevel > 0 ? gem => Use.ToVipCardGem(gem, vip.VipLevel - 1) : null,
            Bar = type switch
            {
                LeadersType.WorldLevel => Way(row.LevelInfo?.Xp ?? 0, row.LevelInfo?.EndXp ?? 0),
                LeadersType.WorldVip => Way(vip.CurrentPoint, Values.SettingsOrDefaults.NextVipTarget(vip.VipLevel)),
                _ => null,
            },
        };

        static (double, string) Way(long current, long target) =>
            (Use.ToShare(current, target), $"{current.ToGrouped()} / <color=white>{target.ToGrouped()}");
    }

    static LeaderLine Of(RingsResult row) => new(row.Index, row.UserId, row.UserName, row.Level, row.Picture, row.Flag)
    {
        Figure = Localization.Text("PointsShort", ("count", $"{row.TotalWinPoint}<color=white>")),
        Bar = (Use.ToShare(row.CurrentPoint, row.TargetPoint), $"{row.CurrentPoint} / <color=white>{row.TargetPoint}"),
        Badge = ring => Use.ToRing(ring, (int)row.GroupId),
        Note = $"× {row.Ring}",
    };
}
