/*
 * Opens a popup with the past winners of one game. The list is requested when the popup is shown,
 * through the loading panel, and the reply is filtered before its rows are handed to
 * JackpotWinnerHolder.
 */
namespace Vell.Client;

/// <summary>The past winners of one game's global jackpots.</summary>
public sealed class JackpotWinnersVAV : PopupView
{
    readonly RecycledList _rows = new() { Spacing = 8, Padding = new(12) };
    readonly LoadingPanel _loading = new() { EmptyPicture = "🏆", EmptyTitle = "Minigames/Jackpot/NoWinners" };

    public JackpotWinnersVAV(JackpotType family)
    {
        _rows.Row<GlobalJackPotWinnerResponse, JackpotWinnerHolder>((row, winner) => row.Show(winner, family));
        _loading.Children.Add(_rows);
        Header = Localization.Text("Minigames/Jackpot/Winners");
        FrameWidth = 1240;
        DismissOnVeil = true;
        Content = new Surface { Classes = { "well" }, Height = 660, Child = _loading };
        this.WhenShown(() => _loading.Load<List<GlobalJackPotWinnerResponse>>(
            (reply, failed) => Api.Bonus.GlobalJackpotWinner(family, reply, failed),
            winners => _rows.Show(winners.Where(IsUserValid), keepPlace: false)));
    }

    /// <summary>
    /// A winner missing any one of these four fields is left out; the length patterns reject null
    /// as well as blank text.
    /// </summary>
    static bool IsUserValid(GlobalJackPotWinnerResponse winner) =>
        winner is { UserId.Length: > 0, Username.Length: > 0, Flag.Length: > 0, PictureUrl.Length: > 0 };
}
