/*
 * Draws one FlagModel as a cell, setting each part anew on every Show so that nothing of an
 * earlier entry remains.
 */
namespace Vell.Client;

/// <summary>A cell of the avatars or the flags.</summary>
public sealed partial class FlagHolder : Button
{
    const double AvatarSide = 136, FlagSide = 80;

    public FlagHolder() => InitializeComponent();

    /// <summary>
    /// Without this the control theme of Button would not apply to the derived type.
    /// </summary>
    protected override Type StyleKeyOverride => typeof(Button);

    public void Show(FlagModel model, bool isSelected)
    {
        NameText.IsVisible = model.EnglishName is not null;
        // A flag of no known country shows its code in capitals.
        NameText.Text = model.EnglishName is "" ? model.Name.ToUpperInvariant() : Use.ToCountryName(model.Name);
        Picture.Source = model.Picture;
        Picture.Width = Picture.Height = NameText.IsVisible ? FlagSide : AvatarSide;
        Green.IsVisible = isSelected;
        Ground.Classes.Set("chosen", isSelected);
    }
}
