/*
 * Draws a winning line as one path through the middle of the chosen row on each reel, stroked
 * three times from wide and soft to thin and bright to look like glowing light.
 */
using Avalonia.Collections;
using SkiaSharp;

namespace Vell.Client;

/// <summary>The lit line of a win across the reels: Rows holds a row, 0 to 2, for each reel.</summary>
public class WinLine : Painting
{
    public static readonly StyledProperty<AvaloniaList<int>> RowsProperty = AvaloniaProperty.Register<WinLine, AvaloniaList<int>>(nameof(Rows), []);

    public AvaloniaList<int> Rows { get => GetValue(RowsProperty); set => SetValue(RowsProperty, value); }

    protected override double Bleed => 30;
    protected override string Subject => string.Join(',', Rows);

    protected override void Paint(Easel canvas, float width, float height)
    {
        // Without rows there is no reel width to work out and no first or last row to read.
        if (Rows.Count == 0) return;
        float reel = width / Rows.Count, row = height / 3;
        using var line = new SKPath();
        // The end points repeat the first and last row, so the line enters and leaves level. Rows
        // 0, 1, 2 at 300 by 300 give (0, 50), (50, 50), (150, 150), (250, 250), (300, 250).
        line.AddPoly([new(0, (Rows[0] + 0.5f) * row), .. Rows.Select((at, i) => new SKPoint((i + 0.5f) * reel, (at + 0.5f) * row)),
            new(width, (Rows[^1] + 0.5f) * row)], close: false);
        foreach (var (colour, thick, soft) in new[] { (0xB0FF9A1E, 34f, 14f), (0xFFFFB62E, 16f, 3f), (0xFFFFF6C8, 7f, 0.6f) })
        {
            using var light = Paints.Line(colour, thick).Blurred(soft);
            light.StrokeCap = SKStrokeCap.Round;
            canvas.DrawPath(line, light);
        }
    }
}
