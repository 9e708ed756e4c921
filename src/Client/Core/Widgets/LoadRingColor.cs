namespace Vell.Client;

/// <summary>A small, fast spinner in the colour of the text around it, as for a button that waits.</summary>
public class LoadRingColor : Decorator
{
    public LoadRingColor()
    {
        Child = new Icon { Of = "spinner-gap" };
        this.WhileShown(() => this.TurnBy(-360, 0.4).Ease(Ease.Linear).Forever(), Kill);
    }

    public void Kill() => this.KillTweens();
}
