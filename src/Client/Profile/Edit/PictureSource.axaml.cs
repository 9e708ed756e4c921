namespace Vell.Client;

/// <summary>A place that the player's picture can come from.</summary>
public sealed partial class PictureSource : Button
{
    public PictureSource() => InitializeComponent();

    public string CaptionKey { set => Caption.TranslationName = value; }

    protected override Type StyleKeyOverride => typeof(Button);

    /// <summary>A source without a picture is hidden.</summary>
    public void Show(string? picture, string inUse)
    {
        IsVisible = !string.IsNullOrEmpty(picture);
        Face.Reference = picture;
        Green.IsVisible = picture == inUse;
        Ground.Classes.Set("chosen", Green.IsVisible);
    }
}
