/*
 * Holds one fixed description for each mini game, from which the shared screens take their title,
 * texts, colours and backdrop. GameBackdrop reads the card's colour and the scenery, while the
 * motto and rules keys are built from the topic.
 */
namespace Vell.Client;

/// <summary>What tells one mini game from another: its name, its card in the lobby and the scenery behind it.</summary>
/// <param name="Topic">The folder of its texts.</param>
public sealed record MiniGameLook(string NameKey, string Topic, ModeLook Card, GameBackdrop.Scenery Scenery)
{
    /// <summary>
    /// Games may share a scenery, as Hilo and HiloTrio do; their backdrops then differ by the
    /// card's colour alone. The second argument of a card lists playing cards with spaces between,
    /// and is empty for a game without any.
    /// </summary>
    public static readonly MiniGameLook
        SpinPoker = new("GameMode/SpinPoker", "SpinPoker", ModeLook.Of(PokerMode.SpinPoker), GameBackdrop.Scenery.Rays),
        Hilo = new("Lobby/HiLo", "Hilo", new(0xFF2F4FE0, "Kh 3s", "🔼", "🔽", "🔮"), GameBackdrop.Scenery.Stars),
        HiloTrio = new("Minigames/HiloTrio/Name", "HiloTrio", new(0xFF0C8FB0, "Kh 7c 2d", "🔼", "🔽"), GameBackdrop.Scenery.Stars),
        Mines = new("Lobby/Mines", "Mines", new(0xFF0E8F96, "", "💎", "⛏️", "💣"), GameBackdrop.Scenery.Cave),
        VideoPoker = new("Lobby/VideoPoker", "VideoPoker", new(0xFF8A2BE0, "Jh Qh Kh Ah", "🕹️"), GameBackdrop.Scenery.Grid),
        CoinFlip = new("Minigames/CoinFlip/Name", "CoinFlip", new(0xFFC8741A, "", "🦊", "🦁", "🪙"), GameBackdrop.Scenery.Rays),
        DailyBlitz = new("Lobby/DailyBlitz", "Blitz", new(0xFF1E62D8, "As Kd", "⏱️", "⚡"), GameBackdrop.Scenery.Storm),
        LuckyHand = new("Minigames/Lucky/Name", "Lucky", new(0xFF12875A, "10c Jc Qc Kc Ac", "🍀"), GameBackdrop.Scenery.Rays),
        Scratch = new("Minigames/Scratch/Name", "Scratch", new(0xFF7A2BD0, "", "🪙", "💰", "🎟️"), GameBackdrop.Scenery.Rays),
        BoxPick = new("Minigames/Boxes/Name", "Boxes", new(0xFF6A3CE0, "", "⭐", "🪙", "🎁"), GameBackdrop.Scenery.Grid);

    /// <summary>
    /// Built from Topic and not from NameKey, as the two can differ: DailyBlitz gives
    /// Minigames/Blitz/Motto.
    /// </summary>
    public string MottoKey => $"Minigames/{Topic}/Motto";
    public string RulesKey => $"Minigames/{Topic}/Rules";
}
