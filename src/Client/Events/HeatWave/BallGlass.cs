/*
 * Simulates the balls in a round dome and moves their views to match. Fill drops them in 0.1
 * seconds apart, and OnFrame then steps the physics and copies the places into the views. A ball
 * has the same index in _views, _places and _speeds, and _views.Count tells how many are live. A
 * drop or a change of IsStirred wakes the frames; unstirred, they stop three seconds after the
 * last waking.
 */
namespace Vell.Client;

/// <summary>The balls that tumble in the machine's dome. They fall, bounce off the glass and each other, and are stirred from below.</summary>
public sealed class BallGlass : View
{
    const int Balls = 14;
    const double Radius = 186, BallRadius = 28, Floor = -146, Gravity = 1500, Bounce = 0.55, SettleSeconds = 3, Substep = 1 / 120.0;

    readonly Anchored _inside = new();
    readonly List<Control> _views = [];
    readonly Vector[] _places = new Vector[Balls], _speeds = new Vector[Balls];
    double _restIn;

    public BallGlass() => Content = _inside;

    public bool IsStirred
    {
        get;
        set
        {
            field = value;
            Wake();
        }
    }

    public void Fill() => this.Sequence().Wait(0.1).Call(Drop).Loops(Balls);

    protected override void OnFrame(double seconds)
    {
        // A long frame counts as 0.05 seconds at most and is cut into about six steps, so that a
        // hitch can't carry a ball far through the glass.
        for (var left = Math.Min(seconds, 0.05); left > 0; left -= Substep) Advance(Math.Min(left, Substep));
        foreach (var (i, view) in _views.Index())
        {
            view.Position = (Point)_places[i];
            view.Angle -= _speeds[i].X * seconds;
        }
        if (!IsStirred) WantsFrames = (_restIn -= seconds) > 0;
    }

    void Wake()
    {
        _restIn = SettleSeconds;
        WantsFrames = true;
    }

    void Drop()
    {
        if (_views.Count == Balls) return;
        var place = _places[_views.Count] = new(Random.Shared.Next(-90, 90), 110);
        _views.Add(_inside.Add(new HeatBallArt(_views.Count) { Width = 2 * BallRadius, Height = 2 * BallRadius }, (Point)place));
        Wake();
    }

    void Advance(double seconds)
    {
        for (var i = 0; i < _views.Count; i++)
        {
            var isPushed = IsStirred && _places[i].Y < Floor + 2.5 * BallRadius && Math.Abs(_places[i].X) < 70;
            var push = isPushed ? new Vector(Random.Shared.Next(-2000, 2000), Random.Shared.Next(1500, 2500)) * 6 : default;
            _speeds[i] += (push - new Vector(0, Gravity)) * seconds;
            _places[i] += _speeds[i] * seconds;
            // Looking at lower indices alone parts each pair once a step.
            for (var other = 0; other < i; other++) Part(i, other);
            // The dome's centre is the origin: a ball 170 out has a depth of 170 + 28 - 186 = 12
            // and is put back to 158.
            Push(i, -_places[i].Normalize(), _places[i].Length + BallRadius - Radius);
            Push(i, Vector.UnitY, Floor + BallRadius - _places[i].Y);
        }
    }

    void Push(int ball, Vector inward, double depth)
    {
        if (depth <= 0) return;
        _places[ball] += inward * depth;
        // Min leaves a ball that already moves inward alone; one that hits at 100 leaves at 55.
        _speeds[ball] -= inward * (1 + Bounce) * Math.Min(0, Vector.Dot(_speeds[ball], inward));
    }

    void Part(int one, int other)
    {
        var between = _places[one] - _places[other];
        // Two balls on the same spot have no direction to part in, so they are left as they are.
        if (between.Length is 0 or >= 2 * BallRadius) return;
        var apart = between.Normalize();
        // Each ball gives way by half the overlap: at a distance of 40 both move 8, which makes
        // 56, two radii.
        var shift = apart * (BallRadius - between.Length / 2);
        var kick = apart * (1 + Bounce) / 2 * Math.Min(0, Vector.Dot(_speeds[one] - _speeds[other], apart));
        _places[one] += shift;
        _places[other] -= shift;
        _speeds[one] -= kick;
        _speeds[other] += kick;
    }
}
