/*
 * Shows progress between two levels, with the jackpot as the last stop. If JackpotLevel were 51,
 * level 49 would lead to a honeycomb and level 50 to the jackpot icon, and from 51 on Complate
 * replaces the bar.
 */
namespace Vell.Client;

/// <summary>The way from the reached level of the rush pass to the next.</summary>
public sealed partial class RushLevelBar : View
{
    public RushLevelBar() => InitializeComponent();

    public void Show(RushInfo pass)
    {
        var jackpotLevel = RushInfo.Rules.JackpotLevel;
        ProgressBarParent.IsVisible = pass.Level < jackpotLevel;
        Complate.IsVisible = pass.Level >= jackpotLevel;
        RushJackPotIcon.IsVisible = pass.Level + 1 == jackpotLevel;
        RightHoneyComb.IsVisible = !RushJackPotIcon.IsVisible;
        RushCurrentLevelText.Text = $"{pass.Level}";
        RushNextLevelText.Text = $"{pass.Level + 1}";
        Points.Show(Use.ToShare(pass.Current, pass.End), $"<sprite name=target> {pass.Current} / {pass.End}", 0.5);
    }
}
