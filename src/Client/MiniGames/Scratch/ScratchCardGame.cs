/*
 * Keeps two bitmaps, the whole foil and a worn copy in which pixels are cleared. The copy is made
 * at the first stroke; until then Render draws the foil itself.
 */
using System.Runtime.InteropServices;
using Avalonia.Input;
using Avalonia.Media.Imaging;
using Avalonia.Platform;

namespace Vell.Client;

/// <summary>
/// Foil that wears off under the pointer: each move takes about half of what lies under the brush. Set its Width and
/// Height.
/// </summary>
public sealed class ScratchCardGame : Control
{
    const int BrushSize = 24;

    WriteableBitmap? _worn;
    Bitmap? _cover;

    /// <summary>
    /// Painted once at first use, so a later change of size isn't followed.
    /// </summary>
    Bitmap Cover => _cover ??= new ScratchFoil().ToBitmap((int)Width, (int)Height);

    public override void Render(DrawingContext context) => context.DrawImage(_worn ?? Cover, new Rect(Bounds.Size));

    public void EraseCover(Point at)
    {
        var isNew = _worn is null;
        _worn ??= new(Cover.PixelSize, Cover.Dpi, PixelFormat.Bgra8888, AlphaFormat.Premul);
        using var pixels = _worn.Lock();
        // Copied at the first stroke alone, or each move would bring the foil back.
        if (isNew) Cover.CopyPixels(pixels);
        var middle = new PixelPoint((int)Math.Ceiling(at.X), (int)Math.Ceiling(at.Y));
        // The bounds keep every write inside the bitmap: at Y = 10 the rows run from 1 to 34.
        for (var y = Math.Max(1, middle.Y - BrushSize); y <= Math.Min(pixels.Size.Height - 1, middle.Y + BrushSize); y++)
        {
            for (var x = Math.Max(1, middle.X - BrushSize); x <= Math.Min(pixels.Size.Width - 1, middle.X + BrushSize); x++)
            {
                var isUnderBrush = Math.Round(double.Hypot(x - middle.X, y - middle.Y)) <= BrushSize;
                // Zero makes the pixel fully transparent. One pass leaves about half, a second
                // about a quarter.
                if (isUnderBrush && Random.Shared.Next(2) == 0)
                    Marshal.WriteInt32(pixels.Address, y * pixels.RowBytes + x * sizeof(int), 0);
            }
        }
        InvalidateVisual();
    }

    protected override void OnPointerMoved(PointerEventArgs e) => EraseCover(e.GetPosition(this));
}
