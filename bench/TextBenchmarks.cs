/*
 * Measures the time and the garbage of the methods that write amounts and times, averaged over two
 * million calls each.
 */
using System.Diagnostics;

namespace Vell.Bench;

static class TextBenchmarks
{
    [Benchmark("text: amounts and times written")]
    static void Texts()
    {
        // The long factor keeps the product from overflowing an int: the last amount is
        // 15,837,992,081.
        Measure("short amount", i => Use.ToChipKMB(i * 7919L));
        Measure("countdown, hh:mm:ss", i => Use.ToSpecialOfferTimeText(i));
        Measure("readable time, two units", i => Use.ToReadableTime(i, true, 2, (_, _) => "h"));
    }

    static void Measure(string what, Func<int, string> write)
    {
        const int Calls = 2_000_000;
        // Lets the runtime compile the method in full before anything is measured.
        for (var i = 0; i < Calls; i++) write(i);
        var (bytes, start) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
        for (var i = 0; i < Calls; i++) write(i);
        var nanoseconds = Stopwatch.GetElapsedTime(start).TotalNanoseconds / Calls;
        // Whole-number division drops the fraction, and with it the few bytes that printing itself
        // allocates.
        Figure.Print(what, $"{nanoseconds:0} ns, {(GC.GetAllocatedBytesForCurrentThread() - bytes) / Calls} bytes", "no garbage but the text");
    }
}
