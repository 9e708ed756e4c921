using Avalonia.VisualTree;

namespace Vell.Client;

/// <summary>Where something can hang over a screen and hide the least of what is pressed and read there, as near to the top middle as may be.</summary>
static class FreePlace
{
    const double Step = 40, Edge = 16, Lowest = 640;

    /// <summary>What a unit of the way costs, measured in covered units; to stay where it is has an advantage.</summary>
    const double Aside = 20, Down = 40, Moving = 8000;

    /// <param name="now">Where it hangs already, if it does. There it stays while nothing lies under it.</param>
    /// <returns>The upper left corner.</returns>
    public static Point Find(Size size, Size canvas, Point? now, IReadOnlyList<(Rect Area, double Weight)> taken)
    {
        if (now is { } place && !taken.Any(other => other.Area.Intersects(new(place, size)))) return place;
        var middle = (canvas.Width - size.Width) / 2;
        var farthest = Math.Max(0, Math.Floor((middle - Edge) / Step));
        var places =
            from down in Enumerable.Range(0, (int)(Math.Max(0, Math.Min(Lowest, canvas.Height - size.Height) - Edge) / Step) + 1)
            from aside in Enumerable.Range((int)-farthest, (int)(2 * farthest) + 1)
            select new Point(middle + aside * Step, Edge + down * Step);
        return places.MinBy(Cost);

        double Cost(Point corner)
        {
            var cost = Aside * Math.Abs(corner.X - middle) + Down * corner.Y + (corner == now ? 0 : Moving);
            foreach (var (area, weight) in taken)
            {
                var hidden = area.Intersect(new(corner, size));
                cost += hidden.Width * hidden.Height * weight;
            }
            return cost;
        }
    }

    /// <summary>All that is to stay in sight of a screen, with what a covered unit of it costs.</summary>
    public static IEnumerable<(Rect Area, double Weight)> TakenBy(Visual screen, Visual canvas) =>
        from part in Sight.Inside(screen)
        let weight = part switch
        {
            Button or Slider or TextBox => 40,
            Avatar or CardObj or PlayingCard => 4,
            TextBlock { Text.Length: > 0 } => 3,
            _ => 0,
        }
        where weight > 0 && part.TransformToVisual(canvas) is not null
        let area = new Rect(part.Bounds.Size).TransformToAABB(part.TransformToVisual(canvas)!.Value)
        where area.Width * area.Height < canvas.Bounds.Width * canvas.Bounds.Height / 4 // what fills the screen lies behind the rest
        select (area, (double)weight);
}
