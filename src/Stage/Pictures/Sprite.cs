using Avalonia.Media.Imaging;

namespace Vell.Stage;

/// <summary>A named picture. <see cref="Slice"/> is the border, in pixels, that keeps its size when the picture is stretched.</summary>
public sealed class Sprite(string name, Bitmap bitmap, Thickness slice = default) : IImage
{
    public string Name => name;
    public Bitmap Bitmap => bitmap;
    public Thickness Slice => slice;
    public Size Size => bitmap.Size;

    public void Draw(DrawingContext context, Rect sourceRect, Rect destRect) => context.DrawImage(bitmap, sourceRect, destRect);
}
