using System.Runtime.InteropServices;
using Avalonia.Headless;

namespace Vell.Client.Tests;

public class PaintingTests() : WindowTest(new Size(640, 360))
{
    [AvaloniaFact]
    public void What_another_thread_paints_ends_up_as_the_latest_subject_with_its_glow()
    {
        var card = Window.Root.Add<PlayingCard>(new Twin { Width = 300, Height = 420, Of = "2c", MayLag = true });
        Window.CaptureRenderedFrame()!.Dispose();
        (card.Of, card.Lit) = ("Qh", true);
        var lagging = Settled();

        card.Destroy();
        Window.Root.Add(new PlayingCard { Width = 300, Height = 420, Of = "Qh", Lit = true });
        Assert.InRange(Settled().Zip(lagging, (one, other) => Math.Abs(one - other)).Max(), 0, 2);
    }

    byte[] Settled()
    {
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
