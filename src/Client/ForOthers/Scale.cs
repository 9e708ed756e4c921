namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>Lets its child swell to <see cref="scalerVec"/> and back for ever, each way in <see cref="repeatRate"/> seconds.</summary>
public class Scale : Decorator
{
    /// <summary>1 leaves an axis alone.</summary>
    public Vector scalerVec { get; set; } = Vector.One;
    public double repeatRate { get; set; } = 2;

    protected override void OnInitialized()
    {
        base.OnInitialized();
        this.Sequence().Append(this.ScaleTo(scalerVec.X, scalerVec.Y, repeatRate)).Append(this.ScaleTo(1, 1, repeatRate)).Forever();
    }
}
