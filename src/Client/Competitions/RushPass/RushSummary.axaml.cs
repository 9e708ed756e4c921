/*
 * Condenses the rush pass into a level bar, a key to the full page and a preview of rewards.
 * Refresh draws all of it from Values.RushInfo and has to be called again when that changes.
 */
namespace Vell.Client;

/// <summary>The rush pass at a glance: the level, and what the next two bring.</summary>
public sealed partial class RushSummary : View
{
    public RushSummary()
    {
        InitializeComponent();
        Festive.Dress(this);
        RushPassButton.Click += (_, _) => Viewers.RushPass.Show();
    }

    public void Refresh()
    {
        var (pass, jackpotLevel) = (Values.RushInfo, RushInfo.Rules.JackpotLevel);
        Level.Show(pass);
        Premium.Show(pass.IsActive);
        var next = Localization.Text("Challenges/Rushpass/NextLevel", "NEXT");
        rushSideBottomExampleText.Text = pass.Level < jackpotLevel
            ? $"<uppercase>{next}</uppercase> : {pass.Level + 1}  <sprite name=target>{Markup.Isolated($"{pass.Current} / {pass.End}")}"
            : Localization.Text("RushPass/Completed", style: Style.ToUpper);
        RushPassButton.Content = Localization.Text(pass.CollectableBonus() > 0 ? "General/Collect" : "RushPass/AllRewards");
        RushPassButton.Classes.Set("gold", pass.CollectableBonus() > 0);

        // If JackpotLevel were 51, level 49 would still preview 50 and 51; from level 50 on the
        // jackpot tile stands alone.
        RushItemsParent.IsVisible = pass.Level + 2 <= jackpotLevel;
        JackPotSideParent.IsVisible = !RushItemsParent.IsVisible;
        if (JackPotSideParent.IsVisible) JackPotSideParent.ShowJackpot(jackpotLevel);
        ShowLevel(pass.Level + 1, NextLevelText, NextPremium, NextFree);
        ShowLevel(pass.Level + 2, NextThereeLevelText, LaterPremium, LaterFree);
    }

    static void ShowLevel(int level, TextBlock number, RushRewardTile premium, RushRewardTile free)
    {
        var model = RushInfo.RushModel(level, Values.RushInfo);
        number.Text = $"{level}";
        free.Show(model, isPremium: false);
        // The jackpot level takes its premium reward from the pass instead of the level's model.
        if (level == RushInfo.Rules.JackpotLevel) premium.ShowJackpot(level);
        else premium.Show(model, isPremium: true);
        // Read after free.Show, which decides whether the free tile is visible; without one the
        // premium tile takes both columns.
        Grid.SetColumnSpan(premium, free.IsVisible ? 1 : 2);
    }
}
