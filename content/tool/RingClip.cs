/*
 * Models a ring from four-cornered faces, turns and shades it in plain arithmetic and writes an
 * animated WebP for each pair of colours. WriteAll asks Frame for the pictures of a clip; Frame
 * paints room, ring and glints over one another, from back to front. Band, Setting and Stone build
 * their faces through Surface, and PaintRing turns, sorts and colours them with Shine. The motions
 * depend only on a time from 0 to 1 and must look the same at both ends, or the loop jumps.
 */
using System.Numerics;
using SkiaSharp;

namespace Vell.ContentTool;

/// <summary>The clip of a sit-and-go ring: a gold band with its stone that turns in a beam of light. Half a turn makes a loop.</summary>
sealed class RingClip(SKColor stone, SKColor room)
{
    /// <summary>
    /// A loop lasts 72 * 40 = 2880 milliseconds.
    /// </summary>
    const int Width = 256, Height = 512, Frames = 72, Milliseconds = 40, Oversampling = 2;
    /// <summary>
    /// Unit is the pixels to one unit of the model; Middle and Floor are heights in the picture,
    /// counted downwards.
    /// </summary>
    const float Unit = 88, Middle = 286, Floor = 420;

    static readonly SKColor Gold = 0xFFF2B030;
    static readonly Vector3 Light = Vector3.Normalize(new(-0.4f, 0.8f, 0.6f));
    /// <summary>
    /// The position here becomes the file name, 0.webp onwards, so a change of order renames the
    /// clips.
    /// </summary>
    static readonly RingClip[] All =
    [
        new(0xFF20D070, 0xFF0C7A48), new(0xFFF52848, 0xFFA01230), new(0xFF3080FF, 0xFF1644B0), new(0xFF3C3850, 0xFFB0700C), new(0xFFB050FF, 0xFF6A1CB8),
    ];

    readonly record struct Corner(Vector3 Place, Vector3 Normal);

    /// <summary>
    /// The four corners go round the face in order, as the split into triangles in PaintRing needs.
    /// </summary>
    sealed record Face(Corner[] Corners, bool IsStone);

    public static void WriteAll(string folder)
    {
        Directory.CreateDirectory(folder);
        foreach (var (ring, clip) in All.Index())
            File.WriteAllBytes(Path.Combine(folder, $"{ring}.webp"), AnimatedWebP.Join([.. Enumerable.Range(0, Frames).Select(clip.Frame)], Milliseconds));
    }

    SKImage Frame(int number)
    {
        // Runs from 0 to 71/72 and never reaches 1, which would show the first frame twice.
        var time = (float)number / Frames;
        using var large = SKSurface.Create(new SKImageInfo(Width * Oversampling, Height * Oversampling));
        var canvas = new Easel(large.Canvas);
        canvas.Scale(Oversampling);
        PaintRoom(canvas, time);
        PaintRing(canvas, time);
        PaintGlints(canvas, time);

        using var small = SKSurface.Create(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        new Easel(small.Canvas).DrawImage(large.Snapshot(), SKRect.Create(Width, Height), new SKSamplingOptions(SKFilterMode.Linear));
        return small.Snapshot();
    }

    void PaintRoom(Easel canvas, float time)
    {
        canvas.DrawPaint(new() { Shader = SKShader.CreateRadialGradient(new(Width / 2, 210), 330, [room, 0xFF140630], SKShaderTileMode.Clamp) });
        canvas.DrawPath(SKPath.ParseSvgPathData($"M98-20H158L250 {Floor}H6Z"), Soft(0x30FFFFFF, 14));
        canvas.DrawOval(Width / 2, Floor + 8, 112, 26, Soft(0x50FFFFFF, 12));
        // The shadow follows the turn: its half-width is 70 at time 0, 30 at 0.5 and 70 again at
        // 1.
        canvas.DrawOval(Width / 2, Floor + 8, 30 + 40 * MathF.Abs(float.CosPi(time)), 10, Soft(0x90100428, 7));

        // The fixed seed gives a speck the same place and phase in every frame. Another draw from
        // it, or a changed order of draws, moves the specks.
        var dust = new Random(7);
        for (var speck = 0; speck < 22; speck++)
        {
            // A speck rises 40 pixels in its life. Its glow is 0 at both ends and 170 halfway, so
            // the leap back to the start is not seen.
            var life = (time + dust.NextSingle()) % 1;
            var glow = new SKColor(255, 240, 190, (byte)(170 * float.SinPi(life)));
            canvas.DrawCircle(dust.Next(Width), dust.Next(Height) - 40 * life, 1.5f + 3 * dust.NextSingle(), Soft(glow, 1.2f));
        }
    }

    void PaintRing(Easel canvas, float time)
    {
        // The left matrix works first: the ring turns about its upright axis and is then tilted by
        // about 16 degrees. The other way round, half a turn would leave it leaning to the
        // opposite side, and the loop would not close.
        var turn = Matrix4x4.CreateRotationY(MathF.PI * (time + 0.12f)) * Matrix4x4.CreateRotationX(0.28f);
        // There is no depth buffer, so faces are sorted by their mean Z, the farthest first, and
        // nearer ones cover them. Each face becomes the triangles 0-1-2 and 0-2-3.
        var corners = Band().Concat(Setting()).Concat(Stone())
            .Select(face => face with
            {
                Corners =
                    Array.ConvertAll(face.Corners, corner => new Corner(Vector3.Transform(corner.Place, turn), Vector3.Transform(corner.Normal, turn))),
            })
            .OrderBy(face => face.Corners.Average(corner => corner.Place.Z))
            .SelectMany(face => new[] { 0, 1, 2, 0, 2, 3 }.Select(index => (Corner: face.Corners[index], face.IsStone))).ToArray();

        var middle = Middle + 5 * float.SinPi(2 * time);
        // Y is subtracted since it points up in the model and down in the picture.
        var points = Array.ConvertAll(corners, each => new SKPoint(Width / 2 + Unit * each.Corner.Place.X, middle - Unit * each.Corner.Place.Y));
        var colours = Array.ConvertAll(corners, each => Shine(each.Corner.Normal, each.IsStone));
        canvas.DrawTriangles(points, colours, new() { Color = SKColors.White });
    }

    static void PaintGlints(Easel canvas, float time)
    {
        foreach (var (x, y, start) in new[] { (92f, 132f, 0f), (172f, 150f, 0.35f), (136f, 118f, 0.68f) })
        {
            canvas.Save();
            canvas.Translate(x, y);
            // A glint swells and fades within 0.4 of the loop; afterwards Min holds the value at
            // 1, whose sine is 0, and nothing shows. With start 0.35 it is largest at time 0.55.
            // Adding 1 keeps the remainder positive before the start, so the glint of 0.68 can run
            // on into the next round.
            canvas.Scale(float.SinPi(Math.Min(1, (time - start + 1) % 1 / 0.4f)));
            canvas.DrawCircle(0, 0, 10, Soft(0xB0FFFFFF, 6));
            canvas.DrawPath(SKPath.ParseSvgPathData("M0-34Q2-2 34 0Q2 2 0 34Q-2 2-34 0Q-2-2 0-34Z"), Soft(SKColors.White, 0.4f));
            canvas.Restore();
        }
    }

    /// <summary>It grows broader towards the stone.</summary>
    static IEnumerable<Face> Band() => Surface(96, 24, isStone: false, (along, round) =>
    {
        // Along 0 is the top of the band, where the stone sits.
        var outwards = new Vector3(float.SinPi(2 * along), float.CosPi(2 * along), 0);
        // Half-measures of the section: 0.17 by 0.30 at the top, 0.11 by 0.14 at the bottom.
        var (thickness, breadth) = (0.14f + 0.03f * outwards.Y, 0.22f + 0.08f * outwards.Y);
        var (cos, sin) = (float.CosPi(2 * round), float.SinPi(2 * round));
        return new(outwards * (0.95f + thickness * cos) + Vector3.UnitZ * breadth * sin, outwards * cos + Vector3.UnitZ * sin);
    });

    static IEnumerable<Face> Setting() => Surface(48, 12, isStone: false, (along, round) =>
    {
        // A lying ring of radius 0.3 about height 1.17, which overlaps the band's top at 1.12 and
        // the stone's foot at 1.2.
        var outwards = new Vector3(float.SinPi(2 * along), 0, float.CosPi(2 * along));
        var normal = outwards * float.CosPi(2 * round) + Vector3.UnitY * float.SinPi(2 * round);
        return new(outwards * 0.3f + normal * 0.1f + Vector3.UnitY * 1.17f, normal);
    });

    static IEnumerable<Face> Stone()
    {
        (float Radius, float Height)[] outline = [(0.22f, 1.2f), (0.48f, 1.4f), (0.68f, 1.62f), (0.58f, 1.78f), (0.4f, 1.9f), (0, 1.9f)];
        return Surface(12, outline.Length - 1, isStone: true, (along, up) =>
        {
            // Up arrives as a fraction of the rows; rounding finds the index again where a plain
            // cast could cut 2.9999 to 2. The normal stays empty until Flat sets it.
            var (radius, height) = outline[(int)MathF.Round(up * (outline.Length - 1))];
            return new(new(radius * float.SinPi(2 * along), height, radius * float.CosPi(2 * along)), default);
        }).Select(Flat);

        static Face Flat(Face face)
        {
            // Corners run along and then up, so the product points outwards. The first three must
            // differ: a radius of 0 is possible at the end of the outline, but at its start
            // corners 0 and 1 would coincide and leave no normal.
            var normal = Vector3.Normalize(Vector3.Cross(face.Corners[1].Place - face.Corners[0].Place, face.Corners[2].Place - face.Corners[0].Place));
            // A facet is lit a little differently at each corner, as if one looked into the stone.
            return face with { Corners = [.. face.Corners.Select((corner, index) => corner with { Normal = normal + new Vector3(0.1f * index - 0.15f) })] };
        }
    }

    /// <summary>
    /// The last column ends at along 1, which sine and cosine bring back to 0, so the surface
    /// closes without a seam.
    /// </summary>
    static IEnumerable<Face> Surface(int columns, int rows, bool isStone, Func<float, float, Corner> at) =>
        from column in Enumerable.Range(0, columns)
        from row in Enumerable.Range(0, rows)
        select new Face([.. new[] { (X: 0f, Y: 0f), (X: 1, Y: 0), (X: 1, Y: 1), (X: 0, Y: 1) }
            .Select(step => at((column + step.X) / columns, (row + step.Y) / rows))], isStone);

    SKColor Shine(Vector3 normal, bool isStone)
    {
        // The normals of the stone were shifted in Flat and no longer have length 1.
        normal = Vector3.Normalize(normal);
        // The viewer looks along -Z, and the sine below lays bright and dark streaks over the
        // mirrored direction as if surroundings were reflected.
        var mirrored = Vector3.Reflect(-Vector3.UnitZ, normal);
        var reflection = isStone ? MathF.Sin(7 * mirrored.X + 5 * mirrored.Y) : MathF.Sin(4 * mirrored.Y + 2 * mirrored.X);
        var light = 0.62f + 0.4f * Vector3.Dot(normal, Light) + (isStone ? 0.34f : 0.2f) * reflection;
        // Light above 1 turns into white, beside a narrow highlight. At light 1.2 without
        // highlight a channel of 48 becomes 48 * 1.2 + 255 * 0.2, that is 108.
        var white = Math.Clamp(light - 1, 0, 1) + 0.9f * MathF.Pow(Math.Max(0, Vector3.Dot(mirrored, Light)), 12);
        var colour = isStone ? stone : Gold;
        return new(Channel(colour.Red), Channel(colour.Green), Channel(colour.Blue));

        byte Channel(byte value) => (byte)Math.Clamp(value * Math.Max(0.22f, light) + 255 * white, 0, 255);
    }

    static Ink Soft(SKColor colour, float blur) =>
        new() { IsAntialias = true, Color = colour, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) };
}
