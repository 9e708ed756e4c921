/*
 * Puts the first three lines on the steps in list order, passing over the player's added row; a
 * missing one becomes null.
 */
namespace Vell.Client;

/// <summary>The best three of a board.</summary>
public sealed partial class LeaderPodium : View
{
    public LeaderPodium() => InitializeComponent();

    public void Show(IEnumerable<LeaderLine> lines)
    {
        var best = lines.Where(line => !line.IsAdded).Take(3).ToList();
        foreach (var (place, step) in new[] { First, Second, Third }.Index()) step.Show(best.ElementAtOrDefault(place));
    }
}
