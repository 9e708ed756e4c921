namespace Vell.Client;

/// <summary>The rest of a turn: how full the ring is and which colour it has, from green over yellow to red by thirds.</summary>
public readonly struct TurnTime(double length, double elapsed)
{
    static readonly Color Yellow = Color.FromRgb(255, 235, 4), Red = Color.FromRgb(255, 0, 0);

    public double Left => Math.Clamp(length - elapsed, 0, Math.Max(0, length));
    public double Fill => length > 0 ? Left / length : 0;

    /// <param name="progress">0 now, 1 when the time is up.</param>
    public Color ColorAt(double progress)
    {
        var (thirdsUsed, thirds) = (3 * (1 - Fill), 3 * progress);
        if (thirdsUsed > 2) return Red;
        if (thirdsUsed > 1) return Mix(Color.FromRgb(255, Level(2 - thirdsUsed), 0), Red, thirds);
        return thirds < 1 ? Mix(Color.FromRgb(Level(thirdsUsed), 255, 0), Yellow, thirds) : Mix(Yellow, Red, thirds - 1);
    }

    static byte Level(double share) => (byte)Math.Round(255 * share);

    static Color Mix(Color from, Color to, double share) => Color.FromUInt32(Paints.Mix(from.ToUInt32(), to.ToUInt32(), (float)Math.Min(1, share)));
}
