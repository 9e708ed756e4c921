namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>Draws the particles of a show to something that may move. It lies in their layer, and begins to pull once it has arrived.</summary>
public sealed class LeaguePointForceField(ParticleView forceField) : Control
{
    const double DefaultDrag = 0.08, UsualAspect = 1.77, MoveSeconds = 0.2, Pause = 0.1;

    Job? _following;

    /// <summary>On a display wider than usual the particles have further to go.</summary>
    static double DragAt(double aspect) => DefaultDrag * UsualAspect / Math.Max(aspect, UsualAspect);

    public void Set(Control followObj)
    {
        var display = TopLevel.GetTopLevel(this)?.Screens?.Primary?.Bounds.Size;
        forceField.Drag = DragAt(display?.AspectRatio ?? UsualAspect);
        _following?.Cancel();
        this.KillTweens();
        this.Sequence().Append(this.MoveToWorld(followObj.WorldPosition, MoveSeconds)).Wait(Pause).Call(() =>
        {
            forceField.Attractor = this;
            _following = Clock.EachFrame(_ => Follow(followObj));
        });
    }

    void Follow(Control followObj)
    {
        if (this.IsGone || followObj.IsGone) _following?.Cancel();
        else this.WorldPosition = followObj.WorldPosition;
    }
}
