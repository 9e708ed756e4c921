using Avalonia.Media.Imaging;

namespace Vell.Client;

/// <summary>A picture that remembers the address it shows, so that the loader neither loads it twice nor puts a late one in the wrong place.</summary>
public class RawImageValue : SpriteView
{
    Bitmap? _downloaded;

    public RawImageValue() => this.WhenGone(ClearValue);

    public string Value { get; set; } = "";

    /// <summary>Shows a bitmap that belongs to this view alone and is freed with it. Shared art goes into <see cref="SpriteView.Source"/>.</summary>
    public void ShowDownloaded(Bitmap bitmap)
    {
        Source = bitmap;
        _downloaded = bitmap;
    }

    public void ClearValue()
    {
        Value = "";
        if (_downloaded != null) Source = null;
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property != SourceProperty) return;
        _downloaded?.Dispose();
        _downloaded = null;
    }
}
