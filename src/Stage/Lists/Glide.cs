namespace Vell.Stage;

/// <summary>Scrolling that runs out by itself, after a throw or a turn of the wheel.</summary>
/// <param name="scroll">Scrolls by a distance and tells whether it could.</param>
sealed class Glide(Func<double, bool> scroll)
{
    const double ThrowFriction = 3.5, WheelFriction = 14, WheelNotch = 160;

    double _left, _friction;
    Job? _frames;

    public void Throw(double speed) => Start(speed / ThrowFriction, ThrowFriction);

    /// <summary>Notches towards the end; they add up while the wheel turns one way.</summary>
    public void Wheel(double notches) => Start(notches * WheelNotch + (notches * _left > 0 ? _left : 0), WheelFriction);

    public void Stop()
    {
        _left = 0;
        _frames?.Cancel();
    }

    void Start(double distance, double friction)
    {
        (_left, _friction) = (distance, friction);
        if (_frames is not { IsActive: true }) _frames = Clock.EachFrame(_ => Advance());
    }

    void Advance()
    {
        var step = Math.Abs(_left) < 1 ? _left : _left * (1 - Math.Exp(-_friction * Clock.RealDelta));
        _left -= step;
        if (step != 0 && !scroll(step) || _left == 0) Stop();
    }
}
