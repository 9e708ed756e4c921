using static Vell.Rules.EventRewardType;

namespace Vell.Client;

/// <summary>How every event shows a prize: its picture, its name and its amount.</summary>
public static class EventPrizes
{
    /// <summary>What the boards, wheels and reels show most.</summary>
    public static readonly string[] Pictures = ["💵", "💰", "🪙", "🎡", "🩷", "🥀", "🕊️", "🕳️", "🌟", "⭐", "💣", "🎁", "🏅"];

    public static string Sprite(EventRewardType type, EventTheme theme, long value = 0) => type switch
    {
        _ when type.Boost() is { } boost => Benefit.IconOf(new() { Type = boost }),
        Chip1 => "redChip",
        Chip2 => "💵",
        Chip3 => "💰",
        Gold => "🪙",
        EventRewardType.Album => "Side_Product_1",
        Factor => value > 4 ? "🌟" : "⭐",
        EventItem => theme.Point,
        SuperSpin => "🎡",
        Backward => value == 0 ? "🕳️" : "🥀",
        Forward => "🕊️",
        ProfileItem => "🏅",
        Shotdown => "💣",
        _ => "Side_Product_4",
    };

    public static string Name(EventRewardType type) => Localization.Text($"Event/Prize/{type}");

    public static string Amount(EventRewardType type, long value, bool isShort = false) => type switch
    {
        _ when type.IsChips() => isShort ? value.ToShortDollars() : value.ToDollars(),
        _ when type.Boost() is not null => Use.ToReadableTime(value, isShort, 2),
        Factor => $"×{value}",
        SuperSpin or Backward or Forward or ProfileItem or Shotdown => "",
        _ => value.ToGrouped(),
    };

    /// <summary>Of what has been won; a pack of cards tells its stars.</summary>
    public static string Amount(SideProductModel won) => Of(won) switch
    {
        null => "",
        (EventRewardType.Album, _) => Benefit.AlbumPack(won.AlbumPack)?.Summary ?? "",
        var (type, value) => Amount(type, value),
    };

    /// <summary>The one prize that a move's reward consists of; none for an empty one.</summary>
    public static (EventRewardType Type, long Value)? Of(SideProductModel reward) => reward switch
    {
        { Chip: > 0 } => (Chip3, reward.Chip),
        { Gold: > 0 } => (Gold, reward.Gold),
        { AlbumPack.Packs.Count: > 0 } => (EventRewardType.Album, PackModel.Of(reward.AlbumPack).Total),
        { EventPoint: > 0 } => (EventItem, reward.EventPoint),
        { Boost: [var booster, ..] } => (KindOf(booster.Type), booster.Second),
        { Factor: > 0 } => (Factor, reward.Factor),
        _ => null,
    };

    static EventRewardType KindOf(BoostType boost) =>
        Enum.GetValues<EventRewardType>().FirstOrDefault(type => type.Boost() == boost, XpBooster);
}
