namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>A small, fast spinner, as for a button that waits.</summary>
public class LoadRingColor : Decorator
{
    public LoadRingColor()
    {
        Child = new Ring { Value = 0.7, Thickness = 7 };
        this.WhileShown(() => this.TurnBy(-360, 0.4).Ease(Ease.Linear).Forever(), Kill);
    }

    public void Kill() => this.KillTweens();
}
