using Avalonia.Dialogs;
using Avalonia.Media.Imaging;
using Avalonia.Platform.Storage;

namespace Vell.Client;

/// <summary>Brings a picture of the player's own to the cropper: from the system's file dialog, as a text, or from the screen.</summary>
public sealed partial class GetMediaFromDisk(ProfileEditPage profileEditPage)
{
    bool _isBusy;

    /// <summary>Where the desktop has no file dialog, the toolkit would open one of its own, which has no look in our theme.</summary>
    static GetMediaFromDisk() => Window.WindowOpenedEvent.AddClassHandler<Window>((dialog, _) =>
    {
        if (dialog.Content is not ManagedFileChooser) return;
        dialog.Close();
        throw new NotSupportedException("The desktop has no file dialog.");
    });

    public async void GetMedia()
    {
        if (_isBusy || !profileEditPage.CanUpload() || TopLevel.GetTopLevel(profileEditPage) is not { } window) return;
        _isBusy = true;
        try
        {
            var wanted = new FilePickerOpenOptions { Title = Localization.Text("UserProfile/PickTitle"), FileTypeFilter = [FilePickerFileTypes.ImageAll] };
            if (await window.StorageProvider.OpenFilePickerAsync(wanted) is [var file, ..]) Read(() => file.OpenReadAsync().GetAwaiter().GetResult());
        }
        catch (Exception fault)
        {
            // Whatever the desktop's dialog throws, it must not end the game.
            Logger.Note($"The file dialog failed: {fault.GetType().Name}");
            profileEditPage.ShowError(Localization.Text("UserProfile/NoFileDialog"));
        }
        finally
        {
            _isBusy = false;
        }
    }

    public void TakeScreenshot()
    {
        var window = GameWindow.Current!;
        using var shot = new RenderTargetBitmap(PixelSize.FromSize(window.ClientSize, 1));
        shot.Render(window);
        var png = new MemoryStream();
        shot.Save(png, PngBitmapEncoderOptions.Default);
        Read(() => new MemoryStream(png.ToArray()));
    }

    internal void Read(Func<Stream> open) => Task.Run(() =>
    {
        using var file = open();
        return Photo.Read(file);
    }).ContinueWith(read => Clock.Post(() => Offer(read.Exception is null ? read.Result : new(null, "UserProfile/ImageTypeError"))));

    [ConsoleCommand("photo", "FILE|screen", "hands a picture to the open profile editor, as the file dialog would")]
    static string Hand(string[] words)
    {
        if (PopupView.Top is not ProfileEditPage editor) return "Open the profile editor first.";
        if (words is ["screen"]) editor.Disk.TakeScreenshot();
        else editor.Disk.Read(() => File.OpenRead(string.Join(' ', words)));
        return "Done.";
    }

    void Offer(Photo photo)
    {
        if (profileEditPage.IsGone || !profileEditPage.IsOpen) return;
        if (photo.Picture is null) profileEditPage.ShowError(Localization.Text(photo.ErrorKey));
        else profileEditPage.Viewer.Crop(new ImageCrop(photo.Picture, cropped => profileEditPage.OnImageUpload(isFree: false, cropped)));
    }
}
