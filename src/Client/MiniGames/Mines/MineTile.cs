/*
 * Paints a tile in one of six looks, chosen by Kind. Hole, Glow and Fire are a single rounded pit
 * lit from its middle; Stone, Lit and Chosen are built up from shadow, side, edge, face and a
 * stamped gem, all in shades of one colour. The sizes are shares of the tile's width and height,
 * so it scales with its cell.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>A cut stone that covers a cell of the mine field, or the hole under it.</summary>
sealed class MineTile : Painting
{
    public static readonly StyledProperty<Look> KindProperty = AvaloniaProperty.Register<MineTile, Look>(nameof(Kind));

    /// <summary>
    /// The order counts: Paint takes everything from Hole on as a pit, so a new cover has to stand
    /// before Hole. Stone comes first and is thereby the default.
    /// </summary>
    public enum Look { Stone, Lit, Chosen, Hole, Glow, Fire }

    public Look Kind { get => GetValue(KindProperty); set => SetValue(KindProperty, value); }

    protected override double Bleed => 10;
    protected override string Subject => $"{Kind}";

    protected override void Paint(Easel canvas, float width, float height)
    {
        var radius = width * 0.14f;
        if (Kind >= Look.Hole)
        {
            var light = Kind switch { Look.Glow => 0xFF1FB8C8, Look.Fire => 0xFFFF5A2A, _ => 0xFF10203C };
            using var hole = Paints.Pool(
                width / 2, height / 2, width * 0.7f, 1, light, Paints.Mix(light, 0xFF070C22, 0.7f), 0xFF070C22);
            canvas.DrawRoundRect(2, 2, width - 4, height - 4, radius, radius, hole);
            return;
        }

        var colour = Kind switch { Look.Chosen => 0xFFF5B52E, Look.Lit => 0xFF58C8E8, _ => 0xFF2F8FC0 };
        // A share above zero mixes in white, one below zero a dark blue by the same amount, and
        // zero leaves the colour as it is.
        uint Shade(float share) => share > 0 ? Paints.Mix(colour, 0xFFFFFFFF, share) : Paints.Mix(colour, 0xFF0A0A38, -share);
        // The foot is the strip of side left showing below the edge: on a tile of 148 it is 8.88
        // high, and the bevel is 17.76 wide.
        float foot = height * 0.06f, bevel = width * 0.12f;
        using (var shadow = Paints.Fill(0x90000010).Blurred(3)) canvas.DrawRoundRect(0, 3, width, height, radius, radius, shadow);
        using (var side = Paints.Fill(Shade(-0.65f))) canvas.DrawRoundRect(0, 0, width, height, radius, radius, side);
        using (var edge = Paints.Along(default, new(width * 0.5f, height), Shade(0.55f), Shade(0), Shade(-0.45f)))
            canvas.DrawRoundRect(0, 0, width, height - foot, radius, radius, edge);
        var face = new SKRect(bevel, bevel, width - bevel, height - foot - bevel);
        using (var top = Paints.Down(face.Top, face.Bottom, Shade(-0.15f), Shade(0.12f))) canvas.DrawRoundRect(face, radius / 2, radius / 2, top);

        using var gem = new SKPath();
        var reach = width * 0.16f;
        gem.AddPoly([new(0, -reach), new(reach, 0), new(0, reach), new(-reach, 0)]);
        // The gem is drawn around zero and then moved to the middle of the face, which lies half a
        // foot above the middle of the tile.
        gem.Offset(face.MidX, face.MidY);
        // Dark above and light below, against the light on the edge, which makes the gem look
        // pressed in.
        using var stamp = Paints.Down(face.MidY - reach, face.MidY + reach, Shade(-0.35f), Shade(0.35f));
        canvas.DrawPath(gem, stamp);
    }
}
