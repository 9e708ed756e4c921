using Avalonia.Layout;

namespace Vell.Client;

/// <summary>A pack beside other prizes: its cards and the stars it promises. About 250 x 84; it shrinks into less.</summary>
public sealed partial class SideAlbumPack : Viewbox
{
    public SideAlbumPack() => InitializeComponent();

    /// <summary>Where it has to shrink far: figure and stars alone, with the words in its tip.</summary>
    public bool IsShort { get; init; }

    public static string CardsWord(int count) =>
        Translation.StyleFormat(Style.ToUpper, Localization.Text("General/SideProduct/NoOfCards", ("count", count)));

    /// <summary>Hides it for no pack, and while there is no album.</summary>
    public void Set(AlbumPackItem? pack)
    {
        var model = Use.ReturnPackModel(pack);
        IsVisible = model is not null;
        if (model is null) return;
        PackImage.Show(model);
        CardNo.Text = $"{model.Total}";
        Cards.Text = CardsWord(model.Total);
        MinOf.IsVisible = model.MaxCardStar > 0;
        MinOf.Text = MinOf.IsVisible ? Localization.Text("General/SideProduct/MinOf", ("AlbumPackMin", model.MaxStarCount)) : "";
        Stars.Text = AlbumPacks.StarsOf(model);
        Stars.IsVisible = Stars.Text != "";
        if (IsShort) Shorten();
    }

    void Shorten()
    {
        ToolTip.SetTip(this, $"{CardNo.Text} {Cards.Text} · {MinOf.Text} {Stars.Text}");
        Words.Orientation = Orientation.Horizontal;
        Words.Spacing = 8;
        Cards.IsVisible = MinOf.IsVisible = false;
        (CardNo.FontSize, Stars.FontSize) = (56, 34);
    }
}
