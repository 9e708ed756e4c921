/*
 * Fills one row of a winner list with the player, hand, cards, amount and age. Rows are reused, so
 * Show overwrites each part, and a mark that doesn't apply must be switched off again.
 */
namespace Vell.Client;

/// <summary>A row of a game's winners: who won how much with what, and when.</summary>
public sealed partial class SpecialWinnerHolder : View
{
    public SpecialWinnerHolder() => InitializeComponent();

    public void Show(SpecialWinner win)
    {
        User.UserId = win.UserId;
        Picture.Reference = win.PictureUrl;
        Use.ToFlag(Flag, win.Flag);
        PlayerName.Text = $"<color=yellow>{win.Level}</color> {Markup.Isolated(win.UserName)}";
        ChipAmount.Amount = win.WinAmount;
        HandName.Text = SpecialWinnerTexts.HandName(win);
        Time.Text = Use.ToTimeAgo(win.Time);
        Jackpot.IsVisible = win.IsJackpot;
        Cards.Show(SpecialWinnerTexts.Cards(win));
        // Set removes the class as well as adding it, so a reused row loses the highlight once it
        // shows another player.
        Ground.Classes.Set("own", win.UserId == Values.MyInfo.UserId);
    }
}
