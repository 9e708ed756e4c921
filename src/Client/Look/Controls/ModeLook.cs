using static Vell.Rules.PokerMode;

namespace Vell.Client;

/// <summary>What tells one game from another wherever it is offered: its name, its colour and the things in its picture.</summary>
/// <param name="Cards">The hand it shows, such as "As Ah".</param>
/// <param name="Left">An emoji in front of the cards; chips stand where it is null, nothing where it is empty.</param>
/// <param name="Top">An emoji over the cards.</param>
public sealed record ModeLook(uint Argb, string Cards, string? Left = null, string? Right = null, string? Top = null)
{
    public Color Colour => Color.FromUInt32(Argb);

    public static string NameKey(PokerMode mode) => $"GameMode/{mode}";

    public static string Name(PokerMode mode) => Localization.Text(NameKey(mode), mode.ToString());

    /// <summary>The key of one line on what is special about the game.</summary>
    public static string MottoKey(PokerMode mode) => $"GameMode/Motto/{mode}";

    /// <summary>The key of the caption over a table's stakes: the blinds, or against the house the least and the most on a spot.</summary>
    public static string StakesKey(PokerMode mode) => mode.IsDealerTable() ? "Lobby/Bets" : "Lobby/Blinds";

    public static ModeLook Of(PokerMode mode) => mode switch
    {
        Holdem => new(0xFF12875A, "As Ah"),
        Omaha => new(0xFF1E62D8, "Qh Js 10d 9c"),
        Turbo => new(0xFFE2620F, "Ac Kd", "⏱️", "⚡"),
        Royal => new(0xFFB81E38, "10s Js Qs Ks As", "🌹"),
        PokerMode.Vell => new(0xFF0C8FB0, "Ad Kd", Right: "💎"),
        VellRoyal => new(0xFFC8247A, "Qh Kh Ah", "🌹", "💎"),
        Joker => new(0xFF7A2FD8, "As Xh", "🎭", "🎩"),
        SitNGo => new(0xFFD8701A, "", Right: "🥇", Top: "🏆"),
        KingOfTable => new(0xFFB9820C, "Ks Kh", Right: "💰", Top: "👑"),
        KingOfOmaha => new(0xFF2A48B8, "Kc Kd", Right: "🍀"),
        KingVell => new(0xFF3D3FC9, "Ad Kd", Right: "💎", Top: "👑"),
        KingRoyal => new(0xFF8E1747, "Qs Ks As", "🌹", Top: "👑"),
        KingVellRoyal => new(0xFFA21CAF, "Qh Kh Ah", "🌹", "💎", "👑"),
        Trio => new(0xFFD8701A, "3s 3h 3d"),
        HighCardFlush => new(0xFF0E8F96, "9h Jh Kh Ah"),
        Ultimate => new(0xFFC62828, "As Ks", Right: "🔥"),
        HoldemBonus => new(0xFF2E8B2E, "Ah Kh", Right: "🎁"),
        Ridem => new(0xFFB4601C, "10s 10h 10c", Right: "🐎"),
        BlackJack => new(0xFFB81E38, "As Jh", Right: "🎩"),
        HoldemBet => new(0xFF0E8F96, "Ks Qh", Right: "💰"),
        Holdem357 => new(0xFF1E62D8, "3h 5s 7d"),
        CasinoHoldem => new(0xFF4A3F8F, "As Ah", Right: "🎲"),
        CaribbeanStud => new(0xFF0E9F8A, "Ah Ks Qd", Right: "🌴"),
        CaribbeanHoldem => new(0xFF1787D8, "As Kh", Right: "🍹"),
        WildCardStud => new(0xFFC8247A, "As Xh Ah", Right: "⭐"),
        DragonTiger => new(0xFFC62828, "Kh Ks", "🐲", "🐯"),
        Baccarat => new(0xFF8E1747, "9d Kc", Right: "🥂"),
        PokerMode.SpinPoker => new(0xFFC8247A, "", "💎", "🍒", "🎰"),
        Elite => new(0xFF4A3F8F, "As Ks", Right: "💎"),
        _ => new(0xFF6A45D2, "As Kh Qc Jd", Right: "🎲"),
    };
}
