using System.Runtime.InteropServices;

namespace Vell.Stage;

/// <summary>The memory that bitmaps and other native things take from the C library, which by itself gives little of it back.</summary>
public static class NativeHeap
{
    const int MapFrom = -3, MostHeaps = -8;

    /// <summary>A bitmap gets pages of its own, which end with it, and the threads share a few heaps. Call it before there are any.</summary>
    public static void KeepSmall()
    {
        if (!OperatingSystem.IsLinux()) return;
        _ = mallopt(MapFrom, 256 << 10);
        _ = mallopt(MostHeaps, 4);
    }

    [DllImport("libc")] static extern int mallopt(int option, int value);
}
