/*
 * Maps a rank to its name, picture and colour, for both the packets and the paid or free modes of
 * a game.
 */
namespace Vell.Client;

/// <summary>The look of a packet or mode by its rank.</summary>
sealed record Metal(string NameKey, string Picture, uint Argb)
{
    /// <summary>
    /// The order is the rank: PacketPicker reports a position in this array, and Of looks modes up
    /// by it.
    /// </summary>
    public static readonly Metal[] Packets =
    [
        new("Minigames/Packet/Bronze", "🥉", 0xFFB4642A), new("Minigames/Packet/Silver", "🥈", 0xFF6C7FA8),
        new("Minigames/Packet/Gold", "🥇", 0xFFD99A12), new("Minigames/Packet/Elite", "💎", 0xFF1E8FD8),
    ];

    static readonly Metal Free = new("Minigames/Packet/DailyFree", "🎁", 0xFF12875A);

    public string Name => Localization.Text(NameKey);
    public Color Colour => Color.FromUInt32(Argb);

    /// <summary>
    /// The free mode has no place among the packets, so it is picked out first; the others count
    /// from one, hence the subtraction.
    /// </summary>
    public static Metal Of(PayType mode) => mode == PayType.DailyFree ? Free : Packets.Ratio((int)mode - 1);

    public static string InGold(long amount) => $"{amount.ToGrouped()} <sprite name=\"gold\">";
}
