namespace Vell.Client;

/// <summary>What tells one event from another: its points, its item, its colours and the scenery of its backdrop.</summary>
/// <param name="Sky">From the top down to the horizon.</param>
/// <param name="Scenery">Emoji with spaces between them; the first hangs in the sky.</param>
/// <param name="Music">Of its own.</param>
public sealed record EventTheme(PokerEventType Type, string Point, string Item, uint[] Sky, uint Ground, string Scenery, string Music)
{
    static readonly EventTheme[] All =
    [
        new(PokerEventType.Spin, "🎃", "🧪", [0xFF080A24, 0xFF1C2454, 0xFF2E8A6E], 0xFF14243A, "🌕 🌲 🪦 🎃 🌲 🍄 🕯️", "music_spin"),
        new(PokerEventType.Step, "🌹", "💖", [0xFF2A0838, 0xFF6A1858, 0xFFB8487A], 0xFF4A1448, "🦋 🌳 🌹 🌷 🌳 🌺 🌹", "music_step"),
        new(PokerEventType.Pop, "❄️", "⛄", [0xFF08143C, 0xFF1C4696, 0xFF6CC0F0], 0xFF4A78C0, "🌙 🎄 ⛄ 🌲 🎄 🐧 🎁", "music_pop"),
        new(PokerEventType.AlbumEvent, "🔥", "🌞", [0xFF10244A, 0xFF3380B3, 0xFFFFB05A], 0xFF8A4420, "🌞 🌴 🌵 🐪 🌴 🌵 🦂", "music_heat"),
    ];

    public string Name => Localization.Text($"Event/Name/{Type}");

    /// <summary>Where its points come from.</summary>
    public string Hint => Localization.Text($"Event/Earn/{Type}");

    /// <summary>Its own, which tells it from others of its type, else that of its theme.</summary>
    public static string NameOf(PokerEvent game) => game.Name is "" ? Of(game.Type).Name : Markup.Literal(game.Name);

    public static EventTheme Of(PokerEventType type) => Array.Find(All, theme => theme.Type == type) ?? All[0];
}
