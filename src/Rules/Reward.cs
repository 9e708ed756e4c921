/*
 * Gathers chips, gold and other grants into one value, so that several sources can be added up
 * before they are booked. The Of methods build it from a SideProductModel or from typed
 * SideProduct entries, which are summed with the + operator from an empty reward. ToModel and
 * ToSideProducts turn it back into those shapes, but with losses, so a round trip need not return
 * the same reward. Lists start empty, which lets them be joined without null checks.
 */
namespace Vell.Rules;

/// <summary>Whatever a player can be given. The server's cashier books it; it can be stored until then.</summary>
public sealed record Reward
{
    public long Chips { get; init; }
    public long Gold { get; init; }
    public int Tickets { get; init; }
    public int VipPoints { get; init; }
    public IReadOnlyList<Booster> Boosters { get; init; } = [];
    public int ChipBoxTurns { get; init; }
    public int FreeSpins { get; init; }
    public IReadOnlyList<AlbumPackItem> AlbumPacks { get; init; } = [];
    public long EventPoints { get; init; }
    public IReadOnlyList<int> Emojis { get; init; } = [];
    public string? ProfileItemId { get; init; }

    /// <summary>A multiplier or a factor is no reward by itself: the caller applies it to the amounts.</summary>
    public static Reward Of(SideProductModel extras) => new()
    {
        Chips = extras.Chip,
        Gold = extras.Gold,
        VipPoints = extras.VipPoint,
        Boosters = [.. extras.Boost],
        ChipBoxTurns = extras.ChipBox,
        FreeSpins = extras.FreeSpin,
        AlbumPacks = extras.AlbumPack is { } pack ? [pack] : [],
        EventPoints = extras.EventPoint,
        Emojis = [.. extras.Emojis],
        ProfileItemId = extras.ProfileItemId,
    };

    /// <summary>The sum of side products.</summary>
    public static Reward Of(IEnumerable<SideProduct> extras) => extras.Aggregate(new Reward(), (sum, extra) => sum + Of(extra));

    /// <summary>
    /// Fills the one amount that Type selects, with Model cast to that amount's own type. A type
    /// without a case gives an empty reward and so adds nothing to a sum.
    /// </summary>
    public static Reward Of(SideProduct extra) => extra.Type switch
    {
        SideProductType.Chip => new() { Chips = Use.Cast<long>(extra.Model) },
        SideProductType.Gold => new() { Gold = Use.Cast<long>(extra.Model) },
        SideProductType.VipPoint => new() { VipPoints = Use.Cast<int>(extra.Model) },
        SideProductType.Boost => new() { Boosters = [Use.Cast<Booster>(extra.Model)!] },
        SideProductType.ChipBox => new() { ChipBoxTurns = Use.Cast<int>(extra.Model) },
        SideProductType.FreeSpin => new() { FreeSpins = Use.Cast<int>(extra.Model) },
        SideProductType.AlbumPack => new() { AlbumPacks = [Use.Cast<AlbumPackItem>(extra.Model)!] },
        SideProductType.Event => new() { EventPoints = Use.Cast<long>(extra.Model) },
        _ => new(),
    };

    /// <summary>
    /// An overflowing sum throws because of checked, instead of wrapping to a wrong amount. Lists
    /// are joined left side first, duplicates included. There is room for one profile item, so the
    /// right side's wins: "a" plus "b" gives "b", but "a" plus null keeps "a".
    /// </summary>
    public static Reward operator +(Reward one, Reward other) => checked(new()
    {
        Chips = one.Chips + other.Chips,
        Gold = one.Gold + other.Gold,
        Tickets = one.Tickets + other.Tickets,
        VipPoints = one.VipPoints + other.VipPoints,
        Boosters = [.. one.Boosters, .. other.Boosters],
        ChipBoxTurns = one.ChipBoxTurns + other.ChipBoxTurns,
        FreeSpins = one.FreeSpins + other.FreeSpins,
        AlbumPacks = [.. one.AlbumPacks, .. other.AlbumPacks],
        EventPoints = one.EventPoints + other.EventPoints,
        Emojis = [.. one.Emojis, .. other.Emojis],
        ProfileItemId = other.ProfileItemId ?? one.ProfileItemId,
    });

    /// <summary>For a reply. The record has no place for tickets, and one for a pack: the first.</summary>
    public SideProductModel ToModel() => new()
    {
        Chip = Chips,
        Gold = checked((int)Gold),
        VipPoint = VipPoints,
        Boost = [.. Boosters],
        ChipBox = ChipBoxTurns,
        FreeSpin = FreeSpins,
        AlbumPack = AlbumPacks.FirstOrDefault(),
        EventPoint = EventPoints,
        Emojis = [.. Emojis],
        ProfileItemId = ProfileItemId,
    };

    /// <summary>For a catalogue or a reply. Tickets, emojis and profile items are no side products.</summary>
    public List<SideProduct> ToSideProducts(string productId)
    {
        (SideProductType Type, object Model)[] parts = [
            (SideProductType.Chip, Chips),
            (SideProductType.Gold, Gold),
            (SideProductType.VipPoint, VipPoints),
            (SideProductType.ChipBox, ChipBoxTurns),
            (SideProductType.FreeSpin, FreeSpins),
            (SideProductType.Event, EventPoints),
            .. Boosters.Select(booster => (SideProductType.Boost, (object)booster)),
            .. AlbumPacks.Select(pack => (SideProductType.AlbumPack, (object)pack)),
        ];
        // The amounts are boxed, and 0 matches just an int while 0L matches just a long, so both
        // patterns are needed to drop empty parts. Ids are numbered after that filter: for product
        // "p", 500 chips and 3 free spins without gold become p_0 and p_1.
        return [.. parts.Where(part => part.Model is not (0 or 0L)).Select((part, index) =>
            new SideProduct { Id = $"{productId}_{index}", ProductId = productId, Type = part.Type, Model = part.Model })];
    }
}
