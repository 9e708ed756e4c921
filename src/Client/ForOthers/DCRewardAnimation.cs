namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>Dims the screen behind a reward, has the balances counted up and removes itself. It starts when it is put on the screen.</summary>
public class DCRewardAnimation : Panel
{
    readonly Border _veil = new() { Classes = { "veil" }, Opacity = 0 };

    public DCRewardAnimation() => Children.Add(_veil);

    protected override void OnInitialized()
    {
        base.OnInitialized();
        var run = this.Sequence().Append(_veil.FadeTo(0.85, 0.5)).Wait(2.5).Append(_veil.FadeTo(0, 0.25)).Call(3.5, this.Destroy);
        for (var i = 0; i < 5; i++) run.Call(1 + i * 0.25, Purse.Announce);
    }
}
