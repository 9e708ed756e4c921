namespace Vell.Client;

/// <summary>A light that sweeps over an ornament every few seconds.</summary>
public sealed class RoyalLightAnim : Decorator
{
    readonly CardSheen _light = new();
    Job? _wait;

    public RoyalLightAnim()
    {
        (Child, IsHitTestVisible) = (_light, false);
        this.WhileShown(Wait, () => _wait?.Cancel());
    }

    void Wait() => _wait = this.After(1 + 3 * Random.Shared.NextDouble(), () =>
    {
        _light.Sweep().On(this);
        _wait = this.After(1, Wait);
    });
}
