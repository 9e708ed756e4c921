/*
 * Paints a prize case in code, in one of three colourings and at one of six stages of opening.
 * Paint scales a drawing space of 240 by 210 to the real size, then calls the part painters from
 * back to front: lining, chips, lid, body. Frame decides which of them are needed and how far they
 * are moved or squeezed. All metal and lacquer colours come from Look, so the shapes are the same
 * for each grade.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>A prize case of bronze, silver or gold, from shut (frame 0) to wide open. Best 8 wide to 7 high.</summary>
public sealed class CaseArt() : Painting(hasClearEdges: true)
{
    public const int LastFrame = 5;

    public static readonly StyledProperty<int> GradeProperty = AvaloniaProperty.Register<CaseArt, int>(nameof(Grade));
    public static readonly StyledProperty<int> FrameProperty = AvaloniaProperty.Register<CaseArt, int>(nameof(Frame));

    /// <summary>
    /// The height at which lid and body meet. Lid and lining are squeezed towards this line, so
    /// they stay attached to the body while they move.
    /// </summary>
    const float Seam = 112;

    static readonly (uint Lacquer, uint Light, uint Metal, uint Deep, uint Stone)[] Grades =
    [
        (0xFF0F6E62, 0xFFFFDDB8, 0xFFD9853E, 0xFF7A3A12, 0xFF3CE0A0),
        (0xFF2450C0, 0xFFFFFFFF, 0xFFC4CEE0, 0xFF5E6A88, 0xFF40C8FF),
        (0xFFA01440, 0xFFFFF9D8, 0xFFFFCF50, 0xFFA8640C, 0xFFFF3858),
    ];

    public int Grade { get => GetValue(GradeProperty); set => SetValue(GradeProperty, value); }
    public int Frame { get => GetValue(FrameProperty); set => SetValue(FrameProperty, value); }

    protected override double Bleed => 28;
    /// <summary>
    /// Both numbers have one digit within their ranges, so each picture gets its own text: grade 1
    /// at frame 2 gives "12".
    /// </summary>
    protected override string Subject => $"{Grade}{Frame}";

    (uint Lacquer, uint Light, uint Metal, uint Deep, uint Stone) Look => Grades.Ratio(Grade);

    protected override void Paint(Easel canvas, float width, float height)
    {
        canvas.Scale(width / 240, height / 210);
        using (var shadow = Paints.Fill(0xB0060018).Blurred(5)) canvas.DrawOval(120, 199, 108, 9, shadow);

        // Until it is half open one sees the lid from outside, then its lining.
        var opening = (float)Frame / LastFrame;
        // Frames 0 to 2 (0, 0.2, 0.4) show the lid, frames 3 to 5 (0.6, 0.8, 1) the lining. The
        // body comes last because it must cover the foot of the heap, and its lock reaches up over
        // the lid's brim.
        if (opening > 0.5f) PaintLining(canvas, opening);
        if (opening > 0) PaintHeap(canvas, opening);
        if (opening <= 0.5f) PaintLid(canvas, opening);
        PaintBody(canvas);
    }

    void PaintLining(Easel canvas, float opening)
    {
        canvas.Save();
        // The square makes the lining rise slowly at first: 0.36 of its height at frame 3, 0.64 at
        // frame 4, all of it at frame 5.
        canvas.Scale(1, opening * opening, 0, Seam);
        using var lid = SKPath.ParseSvgPathData("M22,112L15,54C15,22 48,8 120,8C192,8 225,22 225,54L218,112Z");
        using (var velvet = Paints.Pool(120, 100, 130, 0.8f, Look.Lacquer, Paints.Mix(Look.Lacquer, 0xFF000000, 0.8f))) canvas.DrawPath(lid, velvet);
        using (var glow = Paints.Pool(120, Seam, 115, 0.8f, 0xF0FFF0A0, 0x70FFB040, 0x00FF9020)) canvas.DrawPath(lid, glow);
        using (var edge = Paints.Down(0, Seam, Look.Light, Look.Metal, Look.Deep).Stroked(9)) canvas.DrawPath(lid, edge);
        canvas.Restore();
    }

    static void PaintHeap(Easel canvas, float opening)
    {
        // The fixed seed gives the same chips in each frame, so the heap only rises and does not
        // flicker. Adding or reordering dice calls rearranges it.
        var dice = new Random(5);
        for (var row = 0; row < 4; row++)
        {
            for (var i = 0; i < 6; i++)
            {
                // Runs from -1 at the left to 1 at the right. Odd rows are shifted by half a chip:
                // row 0 spans -1 to 0.82, row 1 spans -0.82 to 1.
                var across = (i + row % 2 * 0.5f - 2.75f) / 2.75f;
                // The parabola makes a dome, highest in the middle. Later rows are lower and are
                // painted over the earlier ones, so they lie in front.
                var rise = (1 - across * across) * (40 - row * 9) + dice.Next(6) + 12 - row * 4;
                canvas.Save();
                canvas.Translate(120 + across * (60 + row * 4), Seam + 4 - rise * opening);
                canvas.RotateDegrees(dice.Next(-28, 29));
                canvas.Scale(0.27f);
                ChipStack.Chip(canvas, ChipStack.Million - 2 + dice.Next(7), dice.Next(60));
                canvas.Restore();
            }
        }
    }

    void PaintLid(Easel canvas, float opening)
    {
        canvas.Save();
        canvas.Translate(0, -opening * 70);
        // At frame 2 the lid is raised by 28 and squeezed to 60 percent of its height, as if it
        // tilted backwards.
        canvas.Scale(1, 1 - opening, 0, Seam);
        using var lid = SKPath.ParseSvgPathData("M14,112V84C14,50 40,34 76,34H164C200,34 226,50 226,84V112Z");
        PaintPlanks(canvas, lid, top: 34, bottom: Seam);
        canvas.Save();
        canvas.ClipPath(lid);
        using (var gloss = Paints.Down(38, 70, 0x70FFFFFF, 0x00FFFFFF)) canvas.DrawRoundRect(30, 39, 180, 32, 22, 16, gloss);
        // Ends the clip before the edge is drawn, which would otherwise lose the outer half of its
        // stroke.
        canvas.Restore();
        using (var edge = Paints.Down(34, Seam, Look.Light, Look.Metal, Look.Deep).Stroked(5)) canvas.DrawPath(lid, edge);
        // This brim is 12 high and ends at the seam, where the body's brim begins.
        PaintBrim(canvas, Seam - 12);
        canvas.Restore();
    }

    void PaintBody(Easel canvas)
    {
        using var front = SKPath.ParseSvgPathData("M14,112H226L218,190Q217,200 206,200H34Q23,200 22,190Z");
        PaintPlanks(canvas, front, top: Seam, bottom: 204);
        using (var foot = Paints.Down(186, 201, Look.Light, Look.Metal, Look.Deep)) canvas.DrawRoundRect(18, 187, 204, 14, 7, 7, foot);
        PaintBrim(canvas, Seam);

        using (var shadow = Paints.Fill(0x80100020).Blurred(3)) canvas.DrawRoundRect(95, 106, 50, 54, 14, 14, shadow);
        using (var plate = Paints.Down(100, 156, Look.Light, Look.Metal, Look.Deep)) canvas.DrawRoundRect(95, 101, 50, 54, 14, 14, plate);
        using var gem = SKPath.ParseSvgPathData("M120,109L136,128L120,147L104,128Z");
        using (var stone = Paints.Pool(116, 121, 24, 1, 0xFFFFFFFF, Look.Stone, Paints.Mix(Look.Stone, 0xFF000020, 0.55f))) canvas.DrawPath(gem, stone);
        using var line = Paints.Line(0x90201010, 1.3f);
        canvas.DrawPath(gem, line);
        canvas.DrawRoundRect(95, 101, 50, 54, 14, 14, line);
    }

    /// <summary>
    /// Fills a shape with lacquered wood, joints and two riveted metal bands. Joints and bands are
    /// plain lines and rectangles across the whole width, and the clip trims them to the shape.
    /// </summary>
    void PaintPlanks(Easel canvas, SKPath shape, float top, float bottom)
    {
        var lacquer = Look.Lacquer;
        using (var wood = Paints.Down(top, bottom, Paints.Mix(lacquer, 0xFFFFFFFF, 0.25f), lacquer, Paints.Mix(lacquer, 0xFF000000, 0.6f)))
            canvas.DrawPath(shape, wood);
        canvas.Save();
        canvas.ClipPath(shape);
        using var joint = Paints.Line(0x40000010, 1.5f);
        for (var y = top + 28; y < bottom; y += 24) canvas.DrawLine(0, y, 240, y, joint);
        // The bands are 24 wide and lie evenly about the middle at 120: 46 to 70 and 170 to 194.
        foreach (var x in new[] { 46, 170 })
        {
            using (var band = Paints.Across(x, x + 24, Look.Light, Look.Metal, Look.Deep)) canvas.DrawRect(x, top, 24, bottom - top, band);
            // Stops 20 short of the bottom. The body, from 112 to 204, gets rivets at 140 and 168.
            for (var y = top + 28; y < bottom - 20; y += 28)
            {
                using (var hole = Paints.Fill(0x80201010)) canvas.DrawCircle(x + 12, y + 1.2f, 4.4f, hole);
                using var rivet = Paints.Pool(x + 11, y - 1.5f, 5, 1, Look.Light, Look.Metal, Look.Deep);
                canvas.DrawCircle(x + 12, y, 3.8f, rivet);
            }
        }
        canvas.Restore();
    }

    void PaintBrim(Easel canvas, float y)
    {
        using (var brim = Paints.Down(y, y + 13, Look.Light, Look.Metal, Look.Deep)) canvas.DrawRoundRect(8, y, 224, 12, 5, 5, brim);
        using var line = Paints.Line(0x70201010, 1);
        canvas.DrawRoundRect(8, y, 224, 12, 5, 5, line);
    }
}
