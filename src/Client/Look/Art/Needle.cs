/*
 * Paints a wheel's needle in a space of 100 by 140, from shadow and gold body to the jewel and its
 * shine. HasDiamond is the Subject, and it changes nothing but the jewel's colours.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>The needle over a wheel: gold, with a ruby, or over a gold wheel a diamond; its tip points down. Let it flick round its middle.</summary>
public class Needle : Painting
{
    public static readonly StyledProperty<bool> HasDiamondProperty = AvaloniaProperty.Register<Needle, bool>(nameof(HasDiamond));

    public bool HasDiamond { get => GetValue(HasDiamondProperty); set => SetValue(HasDiamondProperty, value); }

    protected override string Subject => $"{HasDiamond}";
    protected override double Bleed => 16;

    protected override void Paint(Easel canvas, float width, float height)
    {
        canvas.Scale(width / 100, height / 140);
        using var body = SKPath.ParseSvgPathData("M50,138C44,112 4,86 4,48A46,46 0 0 1 96,48C96,86 56,112 50,138Z");
        using (var shadow = Paints.Fill(0xA0100020).Blurred(6))
        {
            // Moves the canvas and not the path, so that one path serves shadow, body and edge;
            // the move back must match, or all that follows would sit too low.
            canvas.Translate(0, 9);
            canvas.DrawPath(body, shadow);
            canvas.Translate(0, -9);
        }
        using (var gold = Paints.Down(0, 138, 0xFFFFF9D8, 0xFFFFD65A, 0xFFE08E14, 0xFFA85C08)) canvas.DrawPath(body, gold);
        using (var edge = Paints.Line(0xC07A3E06, 2)) canvas.DrawPath(body, edge);
        using (var well = Paints.Fill(0xFF7A3E06)) canvas.DrawCircle(50, 47, 33, well);
        uint[] stone = HasDiamond ? [0xFFFFFFFF, 0xFF9AE4FF, 0xFF2470C8] : [0xFFFF9AA8, 0xFFF0203C, 0xFF8A0620];
        using (var jewel = Paints.Pool(44, 36, 42, 1, stone)) canvas.DrawCircle(50, 48, 30, jewel);
        using (var shine = Paints.Fill(0xB0FFFFFF).Blurred(2)) canvas.DrawOval(42, 34, 11, 7, shine);
    }
}
