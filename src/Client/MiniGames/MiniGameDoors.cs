/*
 * Gives each mini game a method without arguments that opens it, marked with the key it goes by in
 * its Opens attribute. Cards pairs five of these methods with their looks, and its order is the
 * order of the lobby's list. Some doors go through Viewers, the others build a new page at each
 * call.
 */
namespace Vell.Client;

/// <summary>The ways into the mini games, for the lobby and the console.</summary>
static class MiniGameDoors
{
    /// <summary>Those with a card in the lobby's list, in its order.</summary>
    public static readonly (MiniGameLook Look, Action Open)[] Cards =
    [
        (MiniGameLook.SpinPoker, OpenSpinPoker), (MiniGameLook.Hilo, OpenHilo), (MiniGameLook.Mines, OpenMines),
        (MiniGameLook.VideoPoker, OpenVideoPoker), (MiniGameLook.CoinFlip, OpenCoinFlip),
    ];

    [Opens(ViewerType.SlotMachine)] public static void OpenSpinPoker() => Viewers.SlotMachine.Show();
    /// <summary>
    /// Leads to Hilo2; the door to Viewers.Hilo is OpenHiloTrio, so the two are easily mixed up.
    /// </summary>
    [Opens(ViewerType.MiniGameHilo2)] public static void OpenHilo() => Viewers.Hilo2.Show();
    [Opens(ViewerType.Mine)] public static void OpenMines() => Viewers.Mine.Show();
    [Opens(ViewerType.MiniGameVideoPoker)] public static void OpenVideoPoker() => Viewers.VideoPoker.Show();
    [Opens(ViewerType.CoinFlip)] public static void OpenCoinFlip() => Viewers.CoinFlip.Show();
    [Opens(ViewerType.DailyBlitz)] public static void OpenDailyBlitz() => Viewers.DailyBlitz.Show();
    /// <summary>
    /// The chooser page, which can itself open the lucky hand and scratch games.
    /// </summary>
    [Opens("MiniGames")] public static void OpenDailyGames() => new MiniGames().Show();
    [Opens("LuckyHand")] static void OpenLuckyHand() => new LuckyGame().Show();
    [Opens("Scratch")] static void OpenScratch() => new ScratchGame().Show();
    [Opens(ViewerType.MiniGameHilo)] static void OpenHiloTrio() => Viewers.Hilo.Show();
    [Opens("HiloShell")] static void OpenHiloShell() => HiloGameScript.Demonstration().Show();
    [Opens("BoxPick")] static void OpenBoxPick() => new MiniGameManager().Show();
}
