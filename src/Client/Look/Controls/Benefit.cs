namespace Vell.Client;

/// <summary>One thing that comes with a product, as every list of such things shows it.</summary>
/// <param name="Amount">The figure alone.</param>
/// <param name="Line">The figure in a line of words.</param>
public sealed record Benefit(string Sprite, string Amount, string Line)
{
    const int FirstBoosterIcon = 6;

    /// <summary>Shown by a widget of its own.</summary>
    public AlbumPackItem? Pack { get; private init; }

    /// <summary>The figure, and the stars of a pack.</summary>
    public string Summary => Pack is null ? Amount : $"{Amount} {AlbumPacks.StarsOf(PackModel.Of(Pack))}";

    /// <summary>Takes the place of the sprite.</summary>
    public IImage? Picture { get; private init; }

    /// <summary>A second figure, at the end of the line.</summary>
    public string? Aside { get; private init; }

    /// <summary>What is counted, without the figure.</summary>
    public string Word { get; private init; } = "";

    public static Benefit Chips(long chips) => new("redChip", chips.ToShortDollars(), chips.ToDollars());

    public static Benefit Gold(long gold) => Counted("gold", gold, "Reward/Gold");

    public static Benefit Tickets(long tickets) => Counted("ticket", tickets, "Reward/Tickets");

    public static Benefit VipPoints(long points) => Counted("vip", points, "PacketBenefits/VipPoints");

    public static Benefit FreeSpins(long spins) => Counted("🎡", spins, "PacketBenefits/FreeSpins");

    public static Benefit ChipBox(long turns, long? chips = null) =>
        Counted("superBox", turns, "PacketBenefits/ChipBoxTurns") with { Aside = chips?.ToDollars() };

    public static Benefit EventPoints(long points, string? eventId = null, IImage? icon = null) =>
        Counted(RunningEvents.PointPicture(eventId), points, "PacketBenefits/EventPoints") with { Picture = icon };

    public static Benefit Factor(long factor) => Counted(factor < 4 ? "⭐" : "🌟", factor, "PacketBenefits/Factor");

    public static Benefit WinUpTo(long chips, bool isChipBlast = false) => new("🎡", chips.ToShortDollars(), isChipBlast
        ? chips.ToDollars()
        : Localization.Text("PacketBenefits/GoldenSpinChip", ("spinChip", Markup.Isolated(chips.ToShortDollars()))));

    public static Benefit Boost(Booster booster)
    {
        var word = Localization.Text($"PacketBenefits/Booster/{booster.Type}");
        return new(IconOf(booster), TimeOf(booster, isShort: true), $"{word} {TimeOf(booster)}") { Word = word };
    }

    /// <summary>None while there is no album to put it in.</summary>
    public static Benefit? AlbumPack(AlbumPackItem? pack)
    {
        if (Use.ReturnPackModel(pack) is not { } model) return null;
        return Counted($"Side_Product_{model.MaxCardType}", model.Total, "PacketBenefits/Cards") with { Pack = pack };
    }

    /// <summary>None for what only changes the chips.</summary>
    public static Benefit? Of(SideProductType type, object? model, string? eventId = null, IImage? eventIcon = null) => type switch
    {
        SideProductType.AlbumPack => AlbumPack(Use.Cast<AlbumPackItem>(model)),
        SideProductType.Gold => Gold(Use.Cast<long>(model)),
        SideProductType.VipPoint => VipPoints(Use.Cast<long>(model)),
        SideProductType.FreeSpin => FreeSpins(Use.Cast<long>(model)),
        SideProductType.Boost when Use.Cast<Booster>(model) is { } booster => Boost(booster),
        SideProductType.ChipBox => ChipBox(Use.Cast<long>(model)),
        SideProductType.Chip => Chips(Use.Cast<long>(model)),
        SideProductType.Event => EventPoints(Use.Cast<long>(model), eventId, eventIcon),
        SideProductType.Factor => Factor(Use.Cast<long>(model)),
        _ => null,
    };

    /// <summary>All of a reward but its chips, its gold and its packs.</summary>
    public static IEnumerable<Benefit> ExtrasOf(Reward reward, string? eventId = null)
    {
        if (reward.Tickets > 0) yield return Tickets(reward.Tickets);
        if (reward.VipPoints > 0) yield return VipPoints(reward.VipPoints);
        if (reward.FreeSpins > 0) yield return FreeSpins(reward.FreeSpins);
        if (reward.ChipBoxTurns > 0) yield return ChipBox(reward.ChipBoxTurns);
        if (reward.EventPoints > 0) yield return EventPoints(reward.EventPoints, eventId);
        foreach (var booster in reward.Boosters) yield return Boost(booster);
    }

    public static string IconOf(Booster booster) => $"Side_Product_{FirstBoosterIcon + (int)booster.Type}";

    public static string TimeOf(Booster booster, bool isShort = false) => Use.ToReadableTime(booster.Second, isShort, 2);

    static Benefit Counted(string sprite, long count, string key)
    {
        var figure = count.ToGrouped();
        var line = Localization.Text(key, ("count", figure));
        return new(sprite, figure, line) { Word = line.Replace(figure, "").Trim() };
    }
}
