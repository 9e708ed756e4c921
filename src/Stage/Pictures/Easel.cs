/*
 * Passes each call straight on to an SKCanvas, then keeps the Skia objects it was given reachable
 * until that call has returned. Calls that take plain values need no such hold, and overloads that
 * forward leave it to their target. Matrix, clip and the stack of saves live in the canvas, so
 * easels over one canvas share them, and the order of calls matters.
 */
using SkiaSharp;

namespace Vell.Stage;

/// <summary>
/// The canvas on which all our art is painted. Skia gets bare pointers, so the collector may free a path or a picture while it is being drawn:
/// the easel holds whatever it is given until the stroke is done.
/// </summary>
public sealed class Easel(SKCanvas canvas)
{
    /// <summary>
    /// Puts matrix and clip on the canvas's stack; each Save or SaveLayer needs its own Restore, or
    /// later drawing inherits the changes.
    /// </summary>
    public void Save() => canvas.Save();

    public void Restore() => canvas.Restore();

    /// <summary>What is drawn until the next <see cref="Restore"/> goes through the ink's filter as one.</summary>
    public void SaveLayer(Ink ink)
    {
        canvas.SaveLayer(ink);
        // Skia copies the paint as the layer opens, so the ink need not be held until Restore.
        GC.KeepAlive(ink);
    }

    /// <summary>
    /// Moves the origin for what is drawn afterwards, within the matrix already set: Translate(10,
    /// 0) and then Scale(2) puts x = 3 at 16.
    /// </summary>
    public void Translate(float x, float y) => canvas.Translate(x, y);

    public void Translate(SKPoint way) => canvas.Translate(way);

    public void Scale(float both) => canvas.Scale(both);

    public void Scale(float x, float y) => canvas.Scale(x, y);

    /// <summary>
    /// The pivot stays where it is: doubling about 10 takes 12 to 14.
    /// </summary>
    public void Scale(float x, float y, float pivotX, float pivotY) => canvas.Scale(x, y, pivotX, pivotY);

    public void RotateDegrees(float degrees) => canvas.RotateDegrees(degrees);

    public void RotateDegrees(float degrees, float pivotX, float pivotY) => canvas.RotateDegrees(degrees, pivotX, pivotY);

    /// <summary>
    /// Discards the current matrix, the host's included. To add to it, read it first, join the two
    /// and set it back at the end, as SpeckDrawing does.
    /// </summary>
    public void SetMatrix(SKMatrix matrix) => canvas.SetMatrix(matrix);

    /// <summary>
    /// Clips without smoothing, unlike the two below. A clip can only narrow until Restore.
    /// </summary>
    public void ClipRect(SKRect area) => canvas.ClipRect(area);

    /// <summary>
    /// Intersect keeps what lies inside the shape; Difference keeps what lies outside.
    /// </summary>
    public void ClipPath(SKPath shape, SKClipOperation operation = SKClipOperation.Intersect)
    {
        canvas.ClipPath(shape, operation, antialias: true);
        GC.KeepAlive(shape);
    }

    public void ClipRoundRect(SKRoundRect shape, SKClipOperation operation = SKClipOperation.Intersect)
    {
        canvas.ClipRoundRect(shape, operation, antialias: true);
        GC.KeepAlive(shape);
    }

    /// <summary>
    /// Replaces the pixels within the clip, by default with transparency, where DrawColor blends
    /// over them.
    /// </summary>
    public void Clear(SKColor colour = default) => canvas.Clear(colour);

    public void DrawColor(SKColor colour, SKBlendMode mode = SKBlendMode.SrcOver) => canvas.DrawColor(colour, mode);

    /// <summary>Fills all that is not clipped away.</summary>
    public void DrawPaint(Ink ink)
    {
        canvas.DrawPaint(ink);
        GC.KeepAlive(ink);
    }

    public void DrawPath(SKPath path, Ink ink)
    {
        canvas.DrawPath(path, ink);
        // Has to follow the call: once the native pointer has been read, nothing else here keeps
        // the object reachable.
        GC.KeepAlive(path);
        GC.KeepAlive(ink);
    }

    public void DrawLine(float x0, float y0, float x1, float y1, Ink ink)
    {
        canvas.DrawLine(x0, y0, x1, y1, ink);
        GC.KeepAlive(ink);
    }

    public void DrawRect(SKRect place, Ink ink)
    {
        canvas.DrawRect(place, ink);
        GC.KeepAlive(ink);
    }

    public void DrawRect(float x, float y, float width, float height, Ink ink) => DrawRect(SKRect.Create(x, y, width, height), ink);

    public void DrawRoundRect(SKRoundRect shape, Ink ink)
    {
        canvas.DrawRoundRect(shape, ink);
        GC.KeepAlive(shape);
        GC.KeepAlive(ink);
    }

    /// <summary>What lies within one shape but not in the other.</summary>
    public void DrawRoundRectDifference(SKRoundRect outer, SKRoundRect inner, Ink ink)
    {
        // Skia expects the inner shape to lie within the outer one.
        canvas.DrawRoundRectDifference(outer, inner, ink);
        GC.KeepAlive(outer);
        GC.KeepAlive(inner);
        GC.KeepAlive(ink);
    }

    public void DrawRoundRect(SKRect place, float radiusX, float radiusY, Ink ink)
    {
        canvas.DrawRoundRect(place, radiusX, radiusY, ink);
        GC.KeepAlive(ink);
    }

    public void DrawRoundRect(float x, float y, float width, float height, float radiusX, float radiusY, Ink ink) =>
        DrawRoundRect(SKRect.Create(x, y, width, height), radiusX, radiusY, ink);

    /// <summary>
    /// Takes the middle and half the extents: (50, 20, 10, 5) covers x from 40 to 60 and y from 15
    /// to 25.
    /// </summary>
    public void DrawOval(float x, float y, float radiusX, float radiusY, Ink ink)
    {
        canvas.DrawOval(x, y, radiusX, radiusY, ink);
        GC.KeepAlive(ink);
    }

    public void DrawCircle(float x, float y, float radius, Ink ink)
    {
        canvas.DrawCircle(x, y, radius, ink);
        GC.KeepAlive(ink);
    }

    public void DrawCircle(SKPoint middle, float radius, Ink ink) => DrawCircle(middle.X, middle.Y, radius, ink);

    /// <summary>
    /// Degrees run clockwise from three o'clock, so a start of -90 and a sweep of 90 cover the top
    /// right quarter. With useCenter the arc closes through the middle into a wedge.
    /// </summary>
    public void DrawArc(SKRect oval, float startAngle, float sweepAngle, bool useCenter, Ink ink)
    {
        canvas.DrawArc(oval, startAngle, sweepAngle, useCenter, ink);
        GC.KeepAlive(ink);
    }

    /// <param name="colours">One for each corner, to be multiplied by the ink's.</param>
    public void DrawTriangles(SKPoint[] corners, SKColor[]? colours, Ink ink)
    {
        // Every three corners form a triangle of their own, and colours, if given, must match the
        // corners in number. The using holds the copy past the draw, so it needs no KeepAlive.
        using var triangles = SKVertices.CreateCopy(SKVertexMode.Triangles, corners, colours);
        canvas.DrawVertices(triangles, SKBlendMode.Modulate, ink);
        GC.KeepAlive(ink);
    }

    /// <summary>
    /// The y is the baseline, not the top; align decides whether x is the left end, the middle or
    /// the right end.
    /// </summary>
    public void DrawText(string text, float x, float y, SKTextAlign align, SKFont font, Ink ink)
    {
        canvas.DrawText(text, x, y, align, font, ink);
        GC.KeepAlive(font);
        GC.KeepAlive(ink);
    }

    public void DrawImage(SKImage image, SKRect place, SKSamplingOptions sampling, Ink? ink = null) =>
        DrawImage(image, SKRect.Create(image.Width, image.Height), place, sampling, ink);

    /// <summary>
    /// The part is in the image's pixels, the place in canvas units; the image is stretched where
    /// their proportions differ.
    /// </summary>
    public void DrawImage(SKImage image, SKRect part, SKRect place, SKSamplingOptions sampling, Ink? ink = null)
    {
        canvas.DrawImage(image, part, place, sampling, ink);
        GC.KeepAlive(image);
        GC.KeepAlive(ink);
    }

    public void DrawPicture(SKPicture strokes)
    {
        canvas.DrawPicture(strokes);
        GC.KeepAlive(strokes);
    }
}
