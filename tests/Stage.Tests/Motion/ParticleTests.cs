/*
 * Checks a ParticleView in both its uses: a burst of Count particles that fly to an Attractor, and
 * a loop that adds Rate particles a second. Its events go into Log, its picture is read from a
 * captured frame, and Clock.IsMoving tells whether it rests.
 */
using Avalonia.Headless;

namespace Vell.Stage.Tests;

public class ParticleTests : SteppedTest
{
    [AvaloniaFact]
    public void A_burst_flies_into_its_attractor_and_tells_of_each_arrival()
    {
        var root = Show(new Anchored { Background = Brushes.Black });
        var purse = root.Add(new Border(), new Point(600, 300));
        var coins =
            root.Add(new ParticleView { Count = 5, Speed = 300, Shape = ParticleShape.Paper, Size = 80, Tints = [Colors.Red], Attractor = purse, Scale = 2 });
        coins.Arrived += Note("arrived");
        coins.Finished += Note("finished");
        coins.Play();
        Clock.Step(0.995);
        Assert.Empty(Log);
        using var picture = Window.CaptureRenderedFrame()!;
        using var pixels = picture.ToSkia().PeekPixels();
        // Places count from the window's middle with y upwards, so the purse at (600, 300) is at
        // pixel (1560, 240).
        Assert.Equal((255, 0), (pixels.GetPixelColor(960 + 600, 540 - 300).Red, pixels.GetPixelColor(960, 540).Red));
        Clock.Step(0.1);
        Assert.Equal([.. Enumerable.Repeat("arrived", 5), "finished"], Log);
        Assert.False(Clock.IsMoving);
    }

    [AvaloniaFact]
    public void A_loop_follows_its_rate_and_rests_while_hidden()
    {
        var sparks = Show(new ParticleView { Rate = 10 });
        sparks.Play();
        Clock.Step(3);
        Assert.InRange(sparks.Alive, 9, 11);
        sparks.Rate = 100;
        Clock.Step(1);
        // About one second's worth stays alive, 100 at this rate.
        Assert.InRange(sparks.Alive, 97, 102);
        sparks.IsVisible = false;
        Clock.Step(1.1);
        Assert.False(Clock.IsMoving);
        sparks.IsVisible = true;
        Clock.Step(0.5);
        // Half a second at 100 gives 50, so nothing from before the hiding is left.
        Assert.InRange(sparks.Alive, 48, 52);
        sparks.Destroy();
        Assert.False(Clock.IsMoving);
    }
}
