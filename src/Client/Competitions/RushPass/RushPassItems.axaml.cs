namespace Vell.Client;

/// <summary>One level of the rush pass: the premium reward above the track, the free one below it.</summary>
public sealed partial class RushPassItems : View
{
    public RushPassItems() => InitializeComponent();

    public void SetItems(RushPassItemModel model)
    {
        var reached = Values.RushInfo.Level;
        ProgressFiller.Value = model.fillAmount;
        Circle.Classes.Set("done", reached >= model.ItemId);
        Circle.Classes.Set("now", model.ItemId == reached + 1);
        LevelCheck.IsVisible = reached >= model.ItemId;
        levelText.IsVisible = reached < model.ItemId;
        levelText.Text = $"{model.ItemId}";
        PremiumTile.Show(model, isPremium: true);
        FreeTile.Show(model, isPremium: false);
        NoFree.IsVisible = !FreeTile.IsVisible;
        getAllButton.IsVisible = model.IsCollectButtonActive;
    }
}
