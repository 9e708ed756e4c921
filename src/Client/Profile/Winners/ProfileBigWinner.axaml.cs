/*
 * Lists one player's special wins, filtered by game and by hand. A change to either filter, or a
 * call to Show, ends in GetList, which asks for the list with the filters as they stand and
 * replaces the rows. The menus themselves hold the filters, so there is no second copy to keep in
 * step.
 */
namespace Vell.Client;

/// <summary>A player's special wins, by game and hand. The filters stay as they are from one player to the next.</summary>
public sealed partial class ProfileBigWinner : ProfilePanel
{
    public ProfileBigWinner()
    {
        InitializeComponent();
        VAV.Row<SpecialWinner, ProfileSpecialWinnerHolder>((row, win) => row.Show(win));
        ModeMenu.Modes =
        [
            PokerMode.Any, PokerMode.Holdem, PokerMode.Omaha, PokerMode.BlackJack, PokerMode.Ultimate, PokerMode.HighCardFlush,
            PokerMode.CaribbeanStud, PokerMode.CaribbeanHoldem, PokerMode.CasinoHoldem, PokerMode.WildCardStud, PokerMode.Trio,
            PokerMode.HoldemBonus, PokerMode.Ridem, PokerMode.Holdem357, PokerMode.DragonTiger, PokerMode.Baccarat,
        ];
        ModeMenu.Mode = PokerMode.Any;
        ModeMenu.Picked += SelectMode;
        HandMenu.Show(PokerMode.Any, WinnerFilter.Any);
        HandMenu.Picked += GetList;
    }

    public void Show() => GetList();

    void SelectMode(PokerMode mode)
    {
        // A hand of the former game may not exist in the new one, so the filter goes back to Any.
        // HandMenu.Show raises no event, which leaves the one request below.
        HandMenu.Show(mode, WinnerFilter.Any);
        GetList();
    }

    /// <summary>
    /// The player and both filters are read inside the request, at the moment it is run. New
    /// results start at the top, as the old scroll position means nothing in another list.
    /// </summary>
    void GetList() => Loading.Load<List<SpecialWinner>>(
        (reply, failed) => Api.Bonus.ProfileSpecialWinners(Shown.UserId, ModeMenu.Mode, HandMenu.Choice.Query(), reply, failed),
        wins => VAV.Show(wins, keepPlace: false));
}
