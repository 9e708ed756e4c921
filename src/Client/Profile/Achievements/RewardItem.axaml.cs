/*
 * Draws one kind of trophy with its count, and marks the one worn. Set may be called again with
 * another trophy, so it writes every part.
 */
namespace Vell.Client;

/// <summary>A kind of trophy, and how many of it the player has.</summary>
public sealed partial class RewardItem : Button
{
    public const double PlaceHeight = 240;

    public RewardItem()
    {
        InitializeComponent();
        Height = PlaceHeight;
    }

    public int ItemType { get; private set; }

    /// <summary>
    /// Without this the theme's button style would not be applied to the derived class.
    /// </summary>
    protected override Type StyleKeyOverride => typeof(Button);

    public void Set(int itemType, int count, bool isOwn)
    {
        ItemType = itemType;
        // Only on his own profile can a player choose.
        IsEnabled = isOwn;
        Use.ToItemTypeImg(Icon, itemType);
        HowManyOwn.IsVisible = count > 1;
        HowManyOwn.Content = $"x{count}";
        Green.IsVisible = itemType == Values.MyInfo.Item;
        Ground.Classes.Set("chosen", Green.IsVisible);
    }
}
