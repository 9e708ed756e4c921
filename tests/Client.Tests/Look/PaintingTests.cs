/*
 * Checks card paintings that may be finished later than the frame that asked for them. One test
 * compares the pixels of a lagging card with those of a card painted afresh, and the explicit one
 * repaints the samples while a second thread keeps collecting garbage. Both rely on
 * Painting.Finish to complete outstanding work before they look at or destroy anything.
 */
using System.Runtime.InteropServices;
using Avalonia.Headless;
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

public class PaintingTests() : WindowTest(new Size(640, 360))
{
    [AvaloniaFact]
    public void What_another_thread_paints_ends_up_as_the_latest_subject_with_its_glow()
    {
        var card = Window.Root.Add<PlayingCard>(new Twin { Width = 300, Height = 420, Of = "2c", MayLag = true });
        // This frame sets off the painting of 2c, so the new subject and its glow arrive when work
        // has already begun.
        Window.CaptureRenderedFrame()!.Dispose();
        (card.Of, card.Lit) = ("Qh", true);
        var lagging = Settled();

        card.Destroy();
        Window.Root.Add(new PlayingCard { Width = 300, Height = 420, Of = "Qh", Lit = true });
        // Compares byte by byte and allows a difference of 2, so slight rounding doesn't fail the
        // test.
        Assert.InRange(Settled().Zip(lagging, (one, other) => Math.Abs(one - other)).Max(), 0, 2);
    }

    /// <summary>
    /// Whatever is freed while it is drawn with ends the process, most likely on two processors (taskset -c 0,1)
    /// with DOTNET_TieredCompilation=0 and MALLOC_PERTURB_=165.
    /// </summary>
    [AvaloniaFact(Explicit = true)]
    public void Paintings_outlive_a_collector_that_never_rests()
    {
        const int Rounds = 12;
        var isDone = false;
        var collector = Task.Run(() =>
        {
            for (; !isDone; GC.WaitForPendingFinalizers()) GC.Collect(0);
        });
        var painted = new HashSet<(Type, Size)>();
        foreach (var name in Samples.Names)
        {
            var sample = Window.Root.Add(Samples.Open(name));
            Window.CaptureRenderedFrame()!.Dispose();
            foreach (var painting in sample.GetVisualDescendants().OfType<Painting>().ToArray())
            {
                var size = painting.Bounds.Size;
                // Skips what is too small to paint, and any type already painted at this size.
                if (size.Width < 1 || size.Height < 1 || !painted.Add((painting.GetType(), size))) continue;
                painting.Height = size.Height;
                for (var round = 1; round <= Rounds; round++)
                {
                    painting.Width = size.Width + round / 1000.0; // so that it is painted anew
                    Painting.Prepare(painting);
                }
            }
            // Must come before Destroy, so that no painting is still under way when its sample
            // goes.
            Painting.Finish();
            sample.Destroy();
        }
        isDone = true;
        collector.Wait();
    }

    byte[] Settled()
    {
        // The first capture starts the painting, Finish waits for it, and only the second capture
        // shows the result.
        Window.CaptureRenderedFrame()!.Dispose();
        Painting.Finish();
        using var frame = Window.CaptureRenderedFrame()!;
        using var locked = frame.Lock();
        var pixels = new byte[locked.RowBytes * locked.Size.Height];
        Marshal.Copy(locked.Address, pixels, 0, pixels.Length);
        return pixels;
    }

    /// <summary>Paintings of one type would share their bitmap.</summary>
    sealed class Twin : PlayingCard;
}
