namespace Vell.Client;

/// <summary>Lets its child glow up and die down for ever.</summary>
public class GlowLoop : Decorator
{
    public double loopTime { get; set; } = 2;

    /// <summary>When set, each round follows this curve from dark instead of going evenly there and back.</summary>
    public Ease? loopCurve { get; set; }

    protected override void OnInitialized()
    {
        base.OnInitialized();
        Opacity = 0;
        this.FadeTo(1, loopTime).Ease(loopCurve ?? Ease.Linear).Forever(loopCurve is null ? Loop.Yoyo : Loop.Restart);
    }
}
