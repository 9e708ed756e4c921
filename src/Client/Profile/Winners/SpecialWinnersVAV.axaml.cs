/*
 * Shows recent winners for the game at the current table, with a selector for the hand. Show needs
 * a table; it presets the selector, opens the panel and then loads the list. A later pick only
 * reloads, and the request reads the selector afresh, so the new choice takes effect without
 * another call to Show.
 */
namespace Vell.Client;

/// <summary>Who has lately won with a special hand, or the jackpot, at this table's game and stakes.</summary>
public sealed partial class SpecialWinnersVAV : SidePanel
{
    public SpecialWinnersVAV()
    {
        InitializeComponent();
        KeepWhenClosed = false;
        Rows.Row<SpecialWinner, SpecialWinnerHolder>((row, win) => row.Show(win));
        HandSelector.Picked += Loading.Reload;
    }

    public void Show(bool showJackpot)
    {
        // Away from a table there is no game to ask about, so the panel stays shut.
        if (Values.Scripts.Room?.Info is not { } table) return;
        // The or-patterns all belong to the one test on the mode, so showJackpot is required for
        // each of these games. Any other game starts on Any even when the jackpot was asked for.
        var startsOnJackpot = showJackpot && table.Mode is PokerMode.Trio or PokerMode.HighCardFlush or PokerMode.Ultimate
            or PokerMode.HoldemBonus or PokerMode.BlackJack or PokerMode.CaribbeanStud;
        // Has to come before the load, which takes the hand from the selector.
        HandSelector.Show(table.Mode, startsOnJackpot ? WinnerFilter.Jackpot : WinnerFilter.Any);
        Show();
        Loading.Load<List<SpecialWinner>>(
            (reply, failed) => Api.Bonus.SpecialWinners(table.Mode, HandSelector.Choice.Query(table.MinBuy), reply, failed),
            wins => Rows.Show(wins, keepPlace: false));
    }

    [Opens(ViewerType.SpecialWinner, AtTable = true)]
    static void OpenAtTable() => Viewers.SpecialWinner.Show(showJackpot: false);
}
