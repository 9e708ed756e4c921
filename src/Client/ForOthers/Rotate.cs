namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>Turns its child steadily while it is shown, about the axes that are switched on. Speeds are degrees a second.</summary>
public class Rotate : Decorator
{
    public Rotate() => this.WhileShown(() => Clock.EachFrame(Turn));

    public bool x { get; set; }
    public bool y { get; set; } = true;
    public bool z { get; set; }
    public double xSpeed { get; set; } = 100;
    public double ySpeed { get; set; } = 100;
    public double zSpeed { get; set; } = 100;

    void Turn(double seconds)
    {
        if (x) this.AngleX += xSpeed * seconds;
        if (y) this.AngleY += ySpeed * seconds;
        if (z) this.Angle += zSpeed * seconds;
    }
}
