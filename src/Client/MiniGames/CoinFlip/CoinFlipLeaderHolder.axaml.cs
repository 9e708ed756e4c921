/*
 * Fills one row of a board from a player's totals and marks the viewer's own row.
 */
namespace Vell.Client;

/// <summary>A player on one of the coin flip's boards.</summary>
public sealed partial class CoinFlipLeaderHolder : UserControl
{
    public CoinFlipLeaderHolder() => InitializeComponent();

    public void Show(CoinFlipLeader leader, int place)
    {
        // One ratio feeds the percentage, the bar and its colour, so they can't disagree.
        var ratio = (float)Use.ToShare(leader.TotalWin, leader.TotalPlay);
        Bg.Classes.Set("own", leader.UserId == Values.MyInfo.UserId);
        Player.Place = place;
        Player.UserId = leader.UserId;
        Player.PlayerName = leader.Username;
        Player.Reference = leader.Picture;
        Player.Country = leader.Flag;
        Player.Caption = $"<#EFE569>{Localization.Text("Minigames/Level", ("level", leader.Level))}";
        Player.Amount = leader.TotalWinChipAmount;
        Value.Text = $"{leader.TotalWin} / {leader.TotalPlay}";
        Ratio.Text = Use.ToPercentText(ratio, "0.##");
        RatioFiller.Value = ratio;
        // Exactly 0.5 counts as good: a ratio of 0.5 gets the Go brush, 0.49 the Danger one.
        RatioFiller.Foreground = Palette.Brush(ratio < 0.5 ? "Danger" : "Go");
    }
}
