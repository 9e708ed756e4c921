using Avalonia.Media.Imaging;

namespace Vell.Client;

/// <summary>
/// Turns any disc clockwise and stops it with a chosen slice under the needle. The slices are of one size and follow each other
/// clockwise; at angle 0 the needle points at the middle of the first, as on a <see cref="WheelDisc"/>.
/// </summary>
public sealed class WheelSpinner(Control disc, int slices)
{
    const double TopSpeed = 620, RunUpSeconds = 1.2, IdleSpeed = 36, BlurringStep = 2;

    Tween? _turning;
    double _speed;

    /// <summary>A peg has passed the needle in a spin.</summary>
    public event Action? Ticked;

    public int Slices { get; set; } = slices;

    public int SliceUnderNeedle => (int)((Math.Round(disc.Angle / Step) % Slices + Slices) % Slices);

    public bool IsTurning => _turning is { IsActive: true };

    double Step => 360.0 / Slices;

    /// <summary>Drifts slowly round once, and rests.</summary>
    public void Idle()
    {
        Begin(disc.TurnBy(-360, 360 / IdleSpeed).Ease(Ease.OutSine));
        _speed = 0;
    }

    /// <summary>Runs up and keeps turning while the server is asked. <see cref="StopOn"/> or <see cref="Halt"/> ends it.</summary>
    public void Whirl()
    {
        const double Longest = 3600;
        var start = disc.Angle;
        Begin(Tween.Value(0, Longest, Longest, time =>
        {
            var runUp = Math.Min(time, RunUpSeconds);
            _speed = TopSpeed * runUp / RunUpSeconds;
            Turn(start - _speed * runUp / 2 - TopSpeed * (time - runUp));
        }).Ease(Ease.Linear).On(disc));
    }

    /// <summary>Slows down until the slice stands under the needle; a disc at rest is given a push first.</summary>
    /// <param name="aside">How far from the slice's middle, in slices.</param>
    public Tween StopOn(int slice, double seconds = 7, double aside = 0)
    {
        var isWhirling = IsTurning && _speed > 0;
        var speed = isWhirling ? _speed : TopSpeed;
        var toSlice = ((disc.Angle - (Math.Clamp(slice, 0, Slices - 1) + aside) * Step) % 360 + 360) % 360;
        var way = toSlice + 360 * Math.Max(1, Math.Round((speed * seconds / 3 - toSlice) / 360));

        // The power at which it sets out with the speed that it has.
        var power = Math.Max(2, speed * seconds / way);
        var slowing = new Ease(time => 1 - Math.Pow(1 - (isWhirling ? time : Pushed(time)), power));
        _speed = 0;
        return Begin(Tween.Value(disc.Angle, disc.Angle - way, seconds, Turn).Ease(slowing).On(disc));
    }

    /// <summary>Rolls out anywhere: the spin has failed.</summary>
    public void Halt()
    {
        if (!IsTurning) return;
        Begin(disc.TurnBy(-_speed / 4, 0.5).Ease(Ease.OutQuad));
        _speed = 0;
    }

    /// <summary>Time that begins slowly.</summary>
    static double Pushed(double time)
    {
        const double Push = 0.1;
        return (time < Push ? time * time / (2 * Push) : time - Push / 2) / (1 - Push / 2);
    }

    Tween Begin(Tween turning)
    {
        _turning?.Kill();
        return _turning = turning.OnEnd(() => RenderOptions.SetBitmapInterpolationMode(disc, BitmapInterpolationMode.Unspecified));
    }

    void Turn(double angle)
    {
        // Smoothing is half the cost of a frame, and at speed nobody misses it.
        var isBlur = Math.Abs(angle - disc.Angle) > BlurringStep;
        RenderOptions.SetBitmapInterpolationMode(disc, isBlur ? BitmapInterpolationMode.None : BitmapInterpolationMode.Unspecified);

        var before = SliceUnderNeedle;
        disc.Angle = angle;
        if (SliceUnderNeedle != before) Ticked?.Invoke();
    }
}
