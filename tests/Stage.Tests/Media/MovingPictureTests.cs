/*
 * Checks that the clip, the flip book and the endless strip show the right picture at a given
 * time. The tests step the shared clock by hand and read pixels or the current frame, so no real
 * time passes.
 */
namespace Vell.Stage.Tests;

public class MovingPictureTests : SteppedTest
{
    // Three frames of 0.1 s: all red; then only the left half, green; then only the right half, blue.
    static readonly byte[] Clip = Convert.FromBase64String(
        "UklGRrQAAABXRUJQVlA4WAoAAAACAAAABwAABwAAQU5JTQYAAAD/////AABBTk1GKAAAAAAAAAAAAAcAAAcAAGQAAAJWUDhMDwAAAC8HwAEABxD9j/4HIqL/AQBBTk1GKAAAAAAAAAAAAAMA" +
        "AAcAAGQAAABWUDhMDwAAAC8DwAEAB9D/iP4HIqL/AQBBTk1GKAAAAAIAAAAAAAMAAAcAAGQAAABWUDhMDwAAAC8DwAEABxDR//4HIqL/AQA=");

    [AvaloniaFact]
    public void A_clip_plays_seeks_and_ends_once()
    {
        var view = new ClipView { Loops = false };
        view.Ended += Note("ended");
        using var shot = new Snapshot(view);
        void Shows(Color left, Color right) => Assert.Equal([left, right], [shot[10, 50], shot[90, 50]]);

        Assert.True(view.Open(Clip));
        Shows(Colors.Red, Colors.Red);
        // At 0.15 s the second frame is showing. It covers only the left half, so the right keeps
        // the first frame's red.
        Clock.Step(0.15);
        Shows(Colors.Lime, Colors.Red);
        Clock.Step(1);
        Shows(Colors.Lime, Colors.Blue);
        Assert.Equal(["ended"], Log);
        Assert.False(Clock.IsMoving);

        view.Position = 0;
        Shows(Colors.Red, Colors.Red);
        // The third frame draws only the right half, so seeking has to build up the earlier frames
        // to get the green.
        view.Position = 0.25;
        Shows(Colors.Lime, Colors.Blue);
        Assert.False(view.Open([1, 2, 3]));
        Shows(Colors.Black, Colors.Black);
    }

    [AvaloniaFact]
    public void A_flip_book_loops_and_rests_while_hidden()
    {
        IImage[] frames = [Snapshot.Stripes(Colors.Red), Snapshot.Stripes(Colors.Blue)];
        var book = Show(new FlipBook { Frames = frames, FramesPerSecond = 10 });
        // 3.5 frames have passed, and frame 3 of a book of two is number 1.
        Clock.Step(0.35);
        Assert.Same(frames[1], book.Source);

        book.IsVisible = false;
        Assert.False(Clock.IsMoving);
        book.IsVisible = true;
        // The time goes on from 0.35 to 0.45 s, which is frame 4 and so number 0; starting over
        // would show number 1.
        Clock.Step(0.1);
        Assert.Same(frames[0], book.Source);
    }

    [AvaloniaFact]
    public void A_strip_brings_back_at_one_side_what_leaves_at_the_other()
    {
        using var shot = new Snapshot(new EndlessStrip { Source = Snapshot.Stripes(Colors.Red, Colors.Blue), Speed = -50 }, 250);
        // The strip has moved 250 to the left. The colours fit a tile 100 wide: x = 25 shows its
        // place 75, blue, and x = 75 its place 25, red.
        Clock.Step(5);
        Assert.Equal([Colors.Blue, Colors.Red, Colors.Blue], [shot[25, 50], shot[75, 50], shot[240, 50]]);
    }
}
