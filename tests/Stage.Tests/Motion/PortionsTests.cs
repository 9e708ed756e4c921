/*
 * Checks that work too long for one frame is spread over several. InSmallPortions sets the shared
 * Portions.Share to 0, so that one part fills a frame, begins the work and counts what exists
 * after each of four steps.
 */
namespace Vell.Stage.Tests;

public class PortionsTests : SteppedTest
{
    [AvaloniaFact]
    public void A_list_whose_rows_take_long_to_make_fills_frame_by_frame()
    {
        var list = Show(new RecycledList { Width = 200, Height = 250 }).Row<int, Border>((row, _) => row.Height = 50);
        // Five rows of 50 fill the height of 250, so the count stops there.
        Assert.Equal([3, 4, 5, 5], InSmallPortions(() => list.Show(Enumerable.Range(0, 100)), () => list.Rows.Count()));
        Assert.Equal([0, 50, 100, 150, 200], list.Rows.Select(row => row.Bounds.Top));
        Assert.False(Clock.IsMoving);
    }

    [AvaloniaFact]
    public void Parts_that_are_still_to_come_are_dropped_with_their_job_or_element()
    {
        Panel[] panels = [Show(new Panel()), new(), new()];
        var counts = InSmallPortions(() =>
        {
            Job[] jobs = [.. panels.Select(panel => panel.InPortions(Enumerable.Repeat(() => panel.Children.Add(new Border()), 4)))];
            jobs[1].Cancel();
            panels[2].Destroy();
        }, () => panels.Sum(panel => panel.Children.Count));
        // Of twelve parts asked for, six are made: the cancelled job and the destroyed panel add
        // no more.
        Assert.Equal([4, 5, 6, 6], counts);
    }

    /// <summary>What there is after each of four frames that are full with one part.</summary>
    static int[] InSmallPortions(Action begin, Func<int> count)
    {
        // Shared by all tests, so it goes back to null even when one fails.
        Portions.Share = 0;
        Portions.BeginFrame(); // an earlier test may have filled the last one
        try
        {
            begin();
            return [.. Enumerable.Range(0, 4).Select(_ =>
            {
                Clock.Step();
                return count();
            })];
        }
        finally { Portions.Share = null; }
    }
}
