using Avalonia.VisualTree;

namespace Vell.Client;

/// <summary>Where something can hang over a screen and hide the least of what is pressed and read there.</summary>
static class FreePlace
{
    const double Step = 40;

    /// <summary>What a unit of the way costs, measured in covered units; to stay where it is has an advantage.</summary>
    const double Aside = 20, Down = 40, Moving = 8000;

    /// <summary>What it costs to cover a unit of a key.</summary>
    public const double Key = 40;

    const double Notice = 100, Rim = 4, Edge = 16, NoticeReach = 160;

    static readonly List<Control> Notices = [];

    /// <summary>For what tells something over the screens for a moment: while it is shown, nothing else hangs over it. Call once.</summary>
    public static void KeepFree(Control notice) => notice.WhileShown(() => Notices.Add(notice), () => Notices.Remove(notice));

    /// <summary>The world point nearest to this one at which a small notice hides little. It may be transparent, but has to be visible.</summary>
    /// <param name="owner">What the notice belongs to, and must not hide.</param>
    public static Point Near(Point world, Control notice, double aside = NoticeReach, Control? owner = null)
    {
        notice.UpdateLayout();
        if (GameWindow.Current is not { } window) return world;
        var (canvas, size) = (Scaled.CanvasSize, notice.Bounds.Size);
        var wanted = new Point((canvas.Width - size.Width) / 2 + world.X, (canvas.Height - size.Height) / 2 - world.Y);
        var best = wanted.WithX(Math.Clamp(wanted.X, Edge, Math.Max(Edge, canvas.Width - Edge - size.Width)));
        var taken = TakenIn(window, [notice]);
        if (owner is not null) taken.Add((AreaOf(owner, window.Root), Notice));
        var way = Find(size, best, new(aside, NoticeReach), null, taken) - wanted;
        return world + new Point(way.X, -way.Y);
    }

    /// <param name="best">The upper left corner that it would have on an empty screen.</param>
    /// <param name="reach">How far it may go from there, to either side and down.</param>
    /// <param name="now">Where it hangs already, if it does. There it stays while nothing lies under it.</param>
    public static Point Find(Size size, Point best, Size reach, Point? now, IReadOnlyList<(Rect Area, double Weight)> taken)
    {
        if (now is { } place && !taken.Any(other => other.Area.Intersects(new(place, size)))) return place;
        var aside = (int)(Math.Max(0, reach.Width) / Step);
        var places =
            from down in Enumerable.Range(0, (int)(Math.Max(0, reach.Height) / Step) + 1)
            from right in Enumerable.Range(-aside, 2 * aside + 1)
            let corner = best + new Point(right * Step, down * Step)
            where right == 0 || (corner.X >= Edge && corner.X + size.Width <= Scaled.CanvasSize.Width - Edge)
            select corner;
        return places.MinBy(Cost);

        double Cost(Point corner)
        {
            var cost = Aside * Math.Abs(corner.X - best.X) + Down * (corner.Y - best.Y) + (corner == now ? 0 : Moving);
            foreach (var (area, weight) in taken)
            {
                var hidden = area.Intersect(new(corner, size));
                cost += hidden.Width * hidden.Height * weight;
            }
            return cost;
        }
    }

    /// <summary>All that is to stay in sight of the screen on top, with what a covered unit of it costs.</summary>
    /// <param name="hanging">What looks for a place, and may be a part of the screen itself.</param>
    public static List<(Rect Area, double Weight)> TakenIn(GameWindow window, IReadOnlyList<Visual> hanging)
    {
        Visual?[] screens = PopupView.Top is not SidePanel and { } top ? [top] : [window.Scene, PopupView.Top];
        return
        [
            .. screens.OfType<Visual>().SelectMany(screen => TakenBy(screen, window.Root, hanging)),
            .. from notice in Notices.Except(hanging.OfType<Control>())
               where notice.TransformToVisual(window.Root) is not null
               select (AreaOf(notice, window.Root).Deflate(Rim), Notice),
        ];
    }

    static Rect AreaOf(Visual part, Visual canvas) => new Rect(part.Bounds.Size).TransformToAABB(part.TransformToVisual(canvas)!.Value);

    static IEnumerable<(Rect Area, double Weight)> TakenBy(Visual screen, Visual canvas, IReadOnlyList<Visual> hanging) =>
        from part in screen.VisibleParts
        let weight = part switch
        {
            Button or Slider or TextBox or ComboBox or ListBoxItem or TabItem or BetCountdown => Key,
            Avatar or CardObj or PlayingCard or SealedPack or AlbumCard or KeptClear => 4,
            TextBlock { Text.Length: > 0 } => 3,
            _ => 0,
        }
        where weight > 0 && part.TransformToVisual(canvas) is not null && !hanging.Any(banner => banner.IsVisualAncestorOf(part))
        let area = AreaOf(part, canvas)
        where area.Width * area.Height < canvas.Bounds.Width * canvas.Bounds.Height / 4 // what fills the screen lies behind the rest
        select (area, (double)weight);
}
