using SkiaSharp;

namespace Vell.Client;

/// <summary>What lies over the reels of a <see cref="SlotCabinet"/> of the same size: the shade of the drums.</summary>
public class SlotGlass : SlotCabinet
{
    protected override void Body(Easel canvas, float width, float height) { }

    protected override void Reel(Easel canvas, SKRect window)
    {
        using (var drum = Paints.Down(window.Top, window.Bottom, 0xA00A0220, 0x200A0220, 0x000A0220, 0x000A0220, 0x000A0220, 0x200A0220, 0x900A0220))
            canvas.DrawRect(window, drum);
        using (var sides = Paints.Across(window.Left, window.Right, 0x900A0220, 0x000A0220, 0x000A0220, 0x000A0220, 0x000A0220, 0x000A0220, 0x900A0220))
            canvas.DrawRect(window, sides);
        using var shadow = Paints.Line(0xA0000010, 12).Blurred(6);
        canvas.DrawRoundRect(SKRect.Create(window.Left - 4, window.Top + 2, window.Width + 8, window.Height + 20), 16, 16, shadow);
    }
}
