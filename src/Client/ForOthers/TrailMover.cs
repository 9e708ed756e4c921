namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>A light that runs from corner to corner, with a second one opposite if wanted. Laid over a card, it runs round the card's edge.</summary>
public class TrailMover : Anchored
{
    public TrailMover()
    {
        IsHitTestVisible = false;
        Children.AddRange([trailParticle, trailBorder]);
        hasTrailBorder = false;
        this.WhileShown(() => Clock.EachFrame(Move));
    }

    /// <summary>From the middle; the corners of its own bounds unless set.</summary>
    public IReadOnlyList<Point>? Corners { get; set; }
    public Control trailParticle { get; } = Light();
    public Control trailBorder { get; } = Light();
    public bool hasTrailBorder { get => trailBorder.IsVisible; set => trailBorder.IsVisible = value; }

    /// <summary>Units a second.</summary>
    public double movementSpeed { get; set; } = 300;
    public int currentCornerIndex { get; private set; }

    static SpriteView Light() => new() { Sprite = "glint", Width = 64, Height = 64 };

    static Point Towards(Point from, Point to, double most) => Point.Distance(from, to) is var way && way <= most ? to : from + (to - from) * (most / way);

    protected override void OnSizeChanged(SizeChangedEventArgs e)
    {
        base.OnSizeChanged(e);
        if (Corners is not null) return;
        (currentCornerIndex, trailParticle.Position, trailBorder.Position) = (0, Edge()[0], -Edge()[0]);
    }

    Point[] Edge()
    {
        var (x, y) = Bounds.Size / 2;
        return [new(-x, y), new(x, y), new(x, -y), new(-x, -y)];
    }

    void Move(double seconds)
    {
        var corners = Corners ?? Edge();
        if (corners.Count == 0) return;
        var corner = corners[currentCornerIndex % corners.Count];
        trailParticle.Position = Towards(trailParticle.Position, corner, movementSpeed * seconds);
        trailBorder.Position = Towards(trailBorder.Position, -corner, movementSpeed * seconds);
        if (trailParticle.Position == corner) currentCornerIndex = (currentCornerIndex + 1) % corners.Count;
    }
}
