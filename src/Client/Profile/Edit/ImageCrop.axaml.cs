/*
 * Puts a CropArea in a popup with a zoom slider, and hands the cut square to the callback when it
 * is taken; cancelling only closes.
 */
using Avalonia.Media.Imaging;

namespace Vell.Client;

/// <summary>Lets the player choose the square of a photo that becomes his picture.</summary>
public sealed partial class ImageCrop : PopupView
{
    const double ZoomPerNotch = 0.08;

    public ImageCrop(Bitmap picture, Action<Bitmap> cropped)
    {
        InitializeComponent();
        Area.Show(picture);
        TakeText.Text = $"{Localization.Text("UserProfile/UsePicture")}  {Values.SettingsOrDefaults.Config.Limits.PictureUploadGoldAmount}<sprite name=gold>";
        // Needs the picture, so Area.Show has to come before.
        Zoom.IsEnabled = Area.CanZoom;
        Zoom.ValueChanged += (_, _) => Area.Zoom(Zoom.Value);
        // The wheel turns the slider and not the area, so both keep the same zoom.
        Area.PointerWheelChanged += (_, wheel) => Zoom.Value += wheel.Delta.Y * ZoomPerNotch;
        Cancel.Click += (_, _) => Close();
        Take.Click += (_, _) =>
        {
            Close();
            cropped(Area.Crop());
        };
    }
}
