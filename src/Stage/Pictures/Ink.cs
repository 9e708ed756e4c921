using SkiaSharp;

namespace Vell.Stage;

/// <summary>What an <see cref="Easel"/> draws with. It holds on to each shader or effect until Skia has taken its own hold.</summary>
public sealed class Ink : SKPaint
{
    public new SKShader? Shader { set => GC.KeepAlive(base.Shader = value); }
    public new SKMaskFilter? MaskFilter { set => GC.KeepAlive(base.MaskFilter = value); }
    public new SKPathEffect? PathEffect { set => GC.KeepAlive(base.PathEffect = value); }
    public new SKColorFilter? ColorFilter { set => GC.KeepAlive(base.ColorFilter = value); }
    public new SKImageFilter? ImageFilter { set => GC.KeepAlive(base.ImageFilter = value); }
}
