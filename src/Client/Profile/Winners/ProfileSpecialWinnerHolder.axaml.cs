/*
 * Fills one row of a player's wins with the game, hand, cards, amount and age. Rows are reused for
 * other wins, so Show sets each part every time, including the jackpot mark that many wins don't
 * need.
 */
namespace Vell.Client;

/// <summary>A row of one player's big wins.</summary>
public sealed partial class ProfileSpecialWinnerHolder : View
{
    public ProfileSpecialWinnerHolder() => InitializeComponent();

    public void Show(SpecialWinner win)
    {
        Use.ToModeMiniButton(ModeIcon, win.Mode);
        HandName.Text = SpecialWinnerTexts.HandName(win);
        Mode.Text = $"<#CED491>{Markup.Isolated(win.MinBuy.ToChipKMB())}</color> {ModeLook.Name(win.Mode)}";
        Id.Text = win.GameId;
        Cards.Show(SpecialWinnerTexts.Cards(win));
        Jackpot.IsVisible = win.IsJackpot;
        Win.Amount = win.WinAmount;
        Time.Text = Use.ToTimeAgo(win.Time);
    }
}
