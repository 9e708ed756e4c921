/*
 * Looks up the picture and text keys for a prize from its type and, for a VellGift, from its
 * sender. Message is for before collecting and Collected for after; where Collected is null, the
 * inbox row falls back to a general text. Amount and SourceName give the values that fill the
 * placeholders in those texts.
 */
using static Vell.Rules.PlayerRequestType;

namespace Vell.Client;

/// <summary>The picture of a kind of prize, and the keys of its texts before and after it is collected.</summary>
/// <param name="Source">The key of the name of what was played, for winnings.</param>
sealed record InboxKind(string Picture, string Message, string? Collected = null, string? Source = null)
{
    /// <param name="senderId">A player, or a <see cref="HouseDesk"/>.</param>
    public static InboxKind Of(PlayerRequestType type, string? senderId) => type switch
    {
        VellGift when WonAt(senderId) is { } winnings => winnings,
        Gift or ChipGift => new("🎁", "ModernLobby/Inbox/GiftsMessage"),
        VellGift => new("🎩", "ModernLobby/Inbox/VellGiftsMessage"),
        LeagueUp => new("🛡️", "ModernLobby/Inbox/LeagueUp", "ModernLobby/Inbox/LeagueUpGot"),
        JackPotSitInGo => new("💍", "ModernLobby/Inbox/SitNGoMessage", "ModernLobby/Inbox/SitNGoMessageGot"),
        JackPotVideoPoker => new("🎰", "ModernLobby/Inbox/VideoPokerMessage", "ModernLobby/Inbox/VideoPokerMessageGot"),
        JackPotHilo => new("🃏", "ModernLobby/Inbox/HiloMessage", "ModernLobby/Inbox/HiloMessageGot"),
        PlayOffPrize => new("🏆", "ModernLobby/Inbox/PlayOffMessage", "ModernLobby/Inbox/PlayOffMessageGot"),
        Lottery => new("🎱", "ModernLobby/Inbox/Lottery", "ModernLobby/Inbox/LotteryGot"),
        CoinFlip => new("🪙", "ModernLobby/Inbox/CoinFlip", "ModernLobby/Inbox/CoinFlipGot"),
        DailyVideo => Video("📅"),
        TicketVideo => Video("🎟️"),
        ExchangeVideo => Video("💱"),
        LevelUpVideo => Video("⭐"),
        _ => new("💰", "Inbox/Prize", "Inbox/PrizeGot"),
    };

    /// <summary>The value that these texts take.</summary>
    public static (string, object) Amount(string written) => ("ChipSenderAmount", $"<b><{Palette.Hex("InkGold")}>{Markup.Isolated(written)}</color></b>");

    /// <summary>
    /// Empty rather than left out when there is no source, so the placeholder still gets a value.
    /// </summary>
    public (string, object) SourceName => ("ChipSource", Source is null ? "" : Localization.Text(Source));

    /// <summary>
    /// Null for a sender that is no known desk, which lets Of fall through to its plain VellGift
    /// arm; the arm that asks here must therefore stand before that one. HouseDesk.Hilo, for
    /// example, gives "Inbox/Won" with the source "Lobby/HiLo". A desk without an arm here reads as
    /// a plain gift.
    /// </summary>
    static InboxKind? WonAt(string? desk) => desk switch
    {
        HouseDesk.Scratch => new("🪙", "Inbox/Won", Source: "Minigames/Scratch/Name"),
        HouseDesk.Hilo => new("🃏", "Inbox/Won", Source: "Lobby/HiLo"),
        HouseDesk.Club => new("👑", "Inbox/Won", Source: "Offers/Name/club"),
        HouseDesk.RushPass => new("🏆", "Inbox/Won", Source: "RushPass/Title"),
        _ => null,
    };

    /// <summary>
    /// The four video kinds share their texts and differ in the picture.
    /// </summary>
    static InboxKind Video(string picture) => new(picture, "ModernLobby/Inbox/DailyVideo", "ModernLobby/Inbox/DailyVideoGot");
}
