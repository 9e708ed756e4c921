using System.Diagnostics;

namespace Vell.Stage;

/// <summary>Builds what has many parts over several frames: once they have taken their share of one frame, the rest waits for the next.</summary>
public static class Portions
{
    const double DefaultShare = 0.01;

    static double _taken;

    public static bool IsFrameFull => _taken > (Share ?? (Clock.IsManual ? double.PositiveInfinity : DefaultShare));

    /// <summary>In seconds. Unless it is set, all stands at once in manual mode.</summary>
    internal static double? Share { get; set; }

    /// <summary>Makes at least one part now. Those still to come are dropped with the job, or with the element.</summary>
    public static Job InPortions(this Control owner, IEnumerable<Action> parts)
    {
        var left = new Queue<Action>(parts);
        Job job = null!;
        job = Clock.EachFrame(_ => Go());
        job.Owner = owner;
        Go();
        return job;

        void Go()
        {
            while (left.TryDequeue(out var part))
            {
                Take(part);
                if (IsFrameFull) break;
            }
            if (left.Count == 0) job.Cancel();
        }
    }

    /// <summary>Empties a panel, and the panels in it. Each action puts one part back, the outer before the inner.</summary>
    public static IReadOnlyList<Action> TakeApart(Panel whole, int levels = 2)
    {
        Control[] parts = [.. whole.Children];
        whole.Children.Clear();
        return
        [
            .. parts.SelectMany(part =>
                (Action[])[() => whole.Children.Add(part), .. levels > 1 && part is Panel inner ? TakeApart(inner, levels - 1) : []]),
        ];
    }

    internal static void Take(Action part)
    {
        var start = Stopwatch.GetTimestamp();
        part();
        _taken += Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    internal static void BeginFrame() => _taken = 0;
}
