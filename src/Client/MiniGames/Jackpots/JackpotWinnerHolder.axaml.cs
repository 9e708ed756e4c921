/*
 * Fills one row of the winners list from a past win. Show sets the player's details in the same
 * way for both games, and picks by family whether the feat is a poker hand or a number of risk
 * points.
 */
namespace Vell.Client;

public sealed partial class JackpotWinnerHolder : UserControl
{
    public JackpotWinnerHolder() => InitializeComponent();

    public void Show(GlobalJackPotWinnerResponse winner, JackpotType family)
    {
        JackpotIcon.Of = Metal.Packets.Ratio(winner.JackpotLevel).Picture;
        Player.UserId = winner.UserId;
        Player.PlayerName = winner.Username;
        Player.Reference = winner.PictureUrl;
        Player.Country = winner.Flag;
        Player.Amount = winner.WinningJackpot;
        Player.Caption = $"<#F9C944>{Localization.Text("Minigames/Level", ("level", winner.Level))}</color> · {Use.ToTimeAgo(winner.Time)}";
        Cards.IsVisible = family == JackpotType.VideoPoker;
        // A win without cards gets five blanks, and its hand below reads "--" instead of being
        // named from HandId.
        Cards.Show(winner.Cards.Length > 0 ? winner.Cards : ["", "", "", "", ""]);
        Feat.Text = family switch
        {
            JackpotType.VideoPoker => winner.Cards.Length > 0 ? PayList.HandName(winner.HandId) : "--",
            JackpotType.Hilo => $"{Localization.Text("Minigames/RiskPoint")}: <size=30><#EAD129>{winner.RiskPoint.ToGrouped()}",
            _ => "",
        };
    }
}
