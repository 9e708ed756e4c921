/*
 * Turns the playing time into an index into Frames; a new list starts again at its first picture.
 */
namespace Vell.Stage;

/// <summary>Shows pictures one after the other.</summary>
public class FlipBook : PlayingView
{
    public IReadOnlyList<IImage> Frames
    {
        get;
        set
        {
            field = value;
            Rewind();
        }
    } = [];

    public double FramesPerSecond { get; set; } = 24;

    public override double Duration => Frames.Count / FramesPerSecond;

    /// <summary>
    /// Position can equal Duration, which gives the index Count; the cap keeps the last picture.
    /// </summary>
    protected override void ShowAt(double seconds) => Source = Frames.Count == 0 ? null : Frames[Math.Min((int)(seconds * FramesPerSecond), Frames.Count - 1)];
}
