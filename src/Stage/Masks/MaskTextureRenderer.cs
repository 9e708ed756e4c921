using Avalonia.Media.Imaging;
using Avalonia.VisualTree;
using SkiaSharp;

namespace Vell.Stage;

/// <summary>Composes a mask's picture from several.</summary>
public static class MaskTextureRenderer
{
    const int Side = 256;

    /// <summary>The pictures that are shown inside the frame, each at its place and over the earlier ones; none when there are none.</summary>
    /// <param name="ground">Opaque black for a mask that reads a colour, clear for one that reads alpha.</param>
    public static Bitmap? render(Control frame, SKColor ground)
    {
        var nodes = frame.GetSelfAndVisualDescendants().OfType<SpriteView>().Where(node => node is { IsEffectivelyVisible: true, Image: not null }).ToList();
        return nodes.Count == 0 ? null : Raster.Paint(Side, Side, canvas =>
        {
            canvas.Clear(ground);
            foreach (var node in nodes)
            {
                if (UIAdvancedMask.MatrixOn(frame, node) is not { } toFrame) continue;
                canvas.SetMatrix(UIAdvancedMask.ToSkia(toFrame * Matrix.CreateScale(Side, -Side) * Matrix.CreateTranslation(0, Side)));
                var place = SKRect.Create((float)node.Bounds.Width, (float)node.Bounds.Height);
                canvas.DrawImage(node.Image!.ToSkia(), place, new SKSamplingOptions(SKFilterMode.Linear));
            }
        });
    }
}
