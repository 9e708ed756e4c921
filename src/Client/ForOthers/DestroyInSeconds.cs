namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>Removes itself and its child a while after it is put on the screen.</summary>
public class DestroyInSeconds : Decorator
{
    public double seconds { get; set; }

    protected override void OnInitialized()
    {
        base.OnInitialized();
        this.Destroy(seconds);
    }
}
