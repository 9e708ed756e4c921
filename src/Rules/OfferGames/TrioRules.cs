namespace Vell.Rules;

/// <summary>The three wheels, whose 28 slices are numbered from the inner one outwards.</summary>
public static class TrioRules
{
    /// <summary>The value of a slice that passes the spin on.</summary>
    public const long Next = -1;

    public static int[] Sizes => [8, 8, 12];

    public static int WheelOf(int slice) => Math.Min(slice / 8, 2);

    public static int FirstOf(int wheel) => 8 * wheel;

    public static bool IsNext(int slice) => slice is 0 or 1 or 8;

    /// <summary>The slices on which the wheels stop that get to turn; the last one is paid.</summary>
    public static int[] Path(IReadOnlyList<int> stops)
    {
        int[] slices = [.. stops.Take(3).Select((stop, wheel) => FirstOf(wheel) + stop)];
        return slices[..(Array.FindIndex(slices, slice => !IsNext(slice)) + 1)];
    }

    public static long[] SliceValues(Ratios ratios, long start) =>
        [.. ratios.SOTrioWheel.SelectMany(wheel => wheel).Select((ratio, slice) => IsNext(slice) ? Next : (long)(ratio * start))];

    public static TrioWheelData Packet(long value) => new() { PacketValue = value, MinValue = (long)(0.8 * value), StartValue = value / 10 };

    /// <summary>The total from which a packet brings a pack of cards.</summary>
    public static long PackMark(Ratios ratios, TrioWheelData packet) => (long)((ratios.SOTrioWheelAlbumCardRate + 1) * packet.MinValue);
}
