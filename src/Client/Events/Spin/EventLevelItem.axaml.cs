namespace Vell.Client;

/// <summary>A level on the spin event's map: its ingredient on a platform and, while it is the current one, the way into the slot.</summary>
public sealed partial class EventLevelItem : Anchored
{
    static readonly string[] Ingredients = ["🧪", "🍄", "🐸", "🦉", "🔮", "🐉"];

    public EventLevelItem() => InitializeComponent();

    public static string IngredientOf(int level) => Ingredients[level % Ingredients.Length];

    /// <summary>Locked and too small to be seen, until the map's show has come to it.</summary>
    public void SetItem(int index, EventLevel level)
    {
        this.Scale = 0;
        ItemImage.Sprite = IngredientOf(index);
        LevelText.With(("level", index + 1));
        RewardText.Amount = EventPage.RaisedChips(level.Rewards?.Chip ?? 0);
        Pack.Set(level.Rewards?.AlbumPack);
        SpinPanel.IsVisible = SunRise.IsVisible = false;
        ZIndex = 0;
        SetState(isReached: false, isPassed: false);
    }

    public void SetState(bool isReached, bool isPassed)
    {
        ItemImage.Grey = isReached ? 0 : 1;
        Platform.Fill = Palette.Brush(isReached ? "Go" : "Off");
        Platform.Stroke = Palette.Brush(isReached ? "RimGold" : "Rim");
        CheckMarkImage.IsVisible = isPassed;
    }

    public void ShowSpinPanel()
    {
        ZIndex = 1;
        SpinPanel.IsVisible = SunRise.IsVisible = true;
        SpinPanel.ScaleTo(1, 0.3).From(0).Ease(Ease.OutBack);
        this.Add(ParticlePresets.Flash(), ItemImage.Position).PlayOnce();
    }
}
