namespace Vell.Client;

/// <summary>One level of the rush pass: the premium reward above the track, the free one below it.</summary>
public sealed partial class RushPassItems : View
{
    public RushPassItems() => InitializeComponent();

    public void SetItems(RushPassItemModel model)
    {
        var (pass, reached) = (Values.RushInfo, Values.RushInfo.Level);

        // The way to a level begins in the middle of the card before it.
        var head = reached + Use.ToShare(pass.Current, pass.End);
        ProgressFiller.Width = Width * Math.Clamp(head - model.ItemId + 0.5, 0, 1);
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
