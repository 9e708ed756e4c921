/*
 * Checks what a SpriteView draws by reading pixels from a Snapshot, and what Atlas.Read refuses.
 * ReadAtlas pairs an index in JSON with a sheet of red, lime and blue stripes, so a colour tells
 * which part of the sheet has landed at a point. A view gets its picture by name, through the
 * shared Sprites, or directly through Source.
 */
using System.Text;

namespace Vell.Stage.Tests;

public class SpriteViewTests
{
    static Atlas ReadAtlas(string index) =>
        Atlas.Read(new MemoryStream(Snapshot.StripesFile(Colors.Red, Colors.Lime, Colors.Blue)), new MemoryStream(Encoding.UTF8.GetBytes(index)));

    [AvaloniaFact]
    public void Shows_its_sprite_while_an_atlas_has_it()
    {
        using var shot = new Snapshot(new SpriteView { Sprite = "middle" });
        var atlas = ReadAtlas("""{"middle":[10,5,10,10]}""");
        Sprites.Add(atlas);
        Assert.Equal([Colors.Lime, Colors.Lime], [shot[0, 0], shot[99, 99]]);
        Sprites.Remove(atlas);
        Assert.Equal(Colors.Black, shot[50, 50]);
    }

    /// <summary>
    /// The sheet is 30 by 30: 25 + 10 runs past its right edge, -1 starts before its left one, and
    /// three numbers make no rectangle.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("""{"a":[25,0,10,10]}""")]
    [InlineData("""{"a":[-1,0,10,10]}""")]
    [InlineData("""{"a":[0,0,10]}""")]
    public void A_sprite_off_its_sheet_is_refused(string index) => Assert.Throws<InvalidDataException>(() => ReadAtlas(index));

    [AvaloniaFact]
    public void A_sliced_border_keeps_its_width()
    {
        using var shot = new Snapshot(new SpriteView { Source = ReadAtlas("""{"frame":[0,0,30,30,10,10,10,10]}""")["frame"] }, 300);
        // The borders stay 10 pixels wide, so lime runs from 10 to 290; a plain stretch to 300
        // would make x 30 red and x 270 blue.
        Assert.Equal([Colors.Red, Colors.Lime, Colors.Lime, Colors.Blue], [shot[5, 50], shot[30, 50], shot[270, 50], shot[295, 50]]);
    }

    [AvaloniaTheory]
    [InlineData(FillDirection.Right, 0.5, "1010")]
    [InlineData(FillDirection.Left, 0.5, "0101")]
    [InlineData(FillDirection.Up, 0.5, "0011")]
    [InlineData(FillDirection.Down, 0.5, "1100")]
    [InlineData(FillDirection.Clockwise, 0.25, "0100")]
    [InlineData(FillDirection.Clockwise, 0.99, "1111")]
    [InlineData(FillDirection.CounterClockwise, 0.75, "1011")]
    [InlineData(FillDirection.Clockwise, 0, "0000")]
    public void Fills_its_corners_in_order(FillDirection direction, double fill, string corners)
    {
        using var shot = new Snapshot(new SpriteView { Source = Snapshot.Stripes(Colors.White), FillDirection = direction, Fill = fill });
        // Reads top left, top right, bottom left, bottom right; the integer division gives 1 for a
        // full 255 and 0 for anything darker.
        Assert.Equal(corners, string.Concat(new[] { shot[2, 2], shot[97, 2], shot[2, 97], shot[97, 97] }.Select(color => color.R / 255)));
    }

    [AvaloniaFact]
    public void Tints_greys_masks_and_glows()
    {
        var view = new SpriteView { Source = Snapshot.Stripes(Colors.Yellow), Tint = Colors.Cyan, Margin = new(20) };
        using var shot = new Snapshot(view);
        // Tinting multiplies: yellow (255, 255, 0) by cyan (0, 255, 255) leaves (0, 255, 0).
        Assert.Equal(Colors.Lime, shot[50, 50]);

        (view.Tint, view.Grey) = (Colors.White, 1);
        Assert.Equal(Color.FromRgb(227, 227, 227), shot[50, 50]);

        (view.Grey, view.IsRound) = (0, true);
        // The margin leaves a square from 20 to 80. From its centre (22, 22) is about 39 away,
        // outside the radius of 30, and (22, 50) about 28.
        Assert.Equal([Colors.Black, Colors.Yellow], [shot[22, 22], shot[22, 50]]);

        (view.IsRound, view.SoftEdge) = (false, 20);
        Assert.InRange(shot[30, 50].R, 110, 150);
        Assert.InRange(shot[50, 69].R, 110, 150);

        view.Glow = Colors.Blue;
        // The sprite begins at x 20, so blue at 17 comes from the glow.
        Assert.InRange(shot[17, 50].B, 60, 220);
    }

    /// <summary>As for the paintings: what Skia gets and nobody holds ends the process, on two processors with the same two settings.</summary>
    [AvaloniaFact(Explicit = true)]
    public void Small_copies_outlive_a_collector_that_never_rests()
    {
        var isDone = false;
        var collector = Task.Run(() =>
        {
            // Collects and waits for finalizers without a pause, so that whatever is unreferenced
            // is finalized while copies are still being made.
            for (; !isDone; GC.WaitForPendingFinalizers()) GC.Collect(0);
        });
        var picture = Snapshot.Stripes(Colors.Red, Colors.Lime, Colors.Blue);
        for (var round = 0; round < 50_000; round++) picture.ReducedTo(new(1 + round % 20, 1 + round % 30))!.Wait();
        isDone = true;
        collector.Wait();
    }
}
