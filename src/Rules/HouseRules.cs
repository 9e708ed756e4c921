namespace Vell.Rules;

/// <summary>What the server holds to and the client promises, though no message carries it.</summary>
public static class HouseRules
{
    public const int LongestFeedback = 512;
    public const int TopVipLevel = 7, ShortestPassword = 4, MaxChatLength = 300, LongestVoiceSeconds = 60;

    /// <summary>What a piece of gold counts for, as in the store and in bingo. The owner of a table is paid his share once it is worth that.</summary>
    public const long GoldToChip = 35_000_000;

    /// <summary>What the sender of chips pays on top of them, at the table.</summary>
    public static long ChipSendFee(long chips) => chips / 20;

    /// <summary>How often in one hand a player may send chips to the same other player.</summary>
    public const int ChipSendsPerHand = 3;

    /// <summary>The VIP level from which a player may keep, or enter, a table for VIPs.</summary>
    public const int VipTableLevel = 2;

    /// <summary>What the names of the house's tables begin with, by stake group.</summary>
    public static IReadOnlyList<string> GroupNames { get; } =
        ["Emerald", "Ruby", "Sapphire", "Onyx", "Amethyst", "ELITE-Pro", "ELITE-Expert", "ELITE-Champion", "ELITE-Master", "ELITE-Legend", "ELITE"];

    /// <summary>Marks a gift of the house in the inbox as won in a game: neither booster nor VIP level adds to it.</summary>
    public const int WinningsIndex = -1;

    /// <summary>The most that the game proposes to take to a table: a tenth of the balance.</summary>
    public static long ChipsToRisk(long balance) => balance / 10;

    public static int FriendLimit(int vipLevel) => 100 + 25 * vipLevel;

    /// <summary>What the winner of a sit-and-go takes, unless its prize is spun for.</summary>
    public static long FirstPrize(long buyIn) => 3 * buyIn;

    /// <summary>The chips of a new level, with what the player's VIP level and league add to them.</summary>
    public static long LevelUpChips(long chips, (VipConfig Vip, LeagueInfo League) benefit) =>
        chips + (long)(chips * benefit.Vip.LevelUp) + (long)(chips * benefit.League.LevelUp);
}
