namespace Vell.Client;

/// <summary>A ring on the felt that a bet is put into.</summary>
public sealed class BetRing() : Painting(hasClearEdges: true)
{
    /// <summary>Only the light that asks for a bet, to be laid over a plain ring.</summary>
    public bool IsLit { get; init; }

    protected override double Bleed => 24;
    protected override string Subject => $"{IsLit}";

    protected override void Paint(Easel canvas, float width, float height)
    {
        float x = width / 2, y = height / 2, line = width / 36;
        using (var ground = IsLit ? Paints.Fill(0x48FFE27A) : Paints.Pool(x, y, x, 0.6f, 0x50001810, 0x30001810)) canvas.DrawOval(x, y, x, y, ground);
        using (var glow = Paints.Line(IsLit ? 0xFFFFD24A : 0, 12).Blurred(7)) canvas.DrawOval(x, y, x, y, glow);
        using (var ring = (IsLit ? Paints.Fill(0xFFFFF3C0) : Paints.Down(0, height, 0x90FFE9A8, 0xD0FFE9A8)).Stroked(line)) canvas.DrawOval(x, y, x, y, ring);
        using (var ring = Paints.Line(0x50FFE9A8, 1.5f)) canvas.DrawOval(x, y, x - 2.2f * line, y - 1.8f * line, ring);
    }
}
