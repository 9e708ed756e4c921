namespace Vell.Stage;

/// <summary>Leads one value from where it is to its end; eases out (quadratically) unless told otherwise.</summary>
/// <param name="end">Gives the end value for the start value, when the tween begins.</param>
public sealed class Tween<T>(Control? target, double seconds, Func<T> get, Action<T> set, Func<T, T> end, Func<T, T, double, T> blend) : Tween(target)
{
    (T From, T To)? _way;

    public override double Length { get; } = seconds > 0 ? seconds : 0;

    /// <summary>The other way round: jumps to the given value now and goes to the one it had.</summary>
    public Tween<T> From()
    {
        var now = get();
        return Between(end(now), now);
    }

    /// <summary>Jumps to a start value now.</summary>
    public Tween<T> From(T start) => Between(start, end(start));

    Tween<T> Between(T from, T to)
    {
        _way = (from, to);
        set(from);
        return this;
    }

    private protected override void Show(double time, int round, bool callbacks)
    {
        if (_way is null)
        {
            var start = get();
            _way = (start, end(start));
        }
        var part = (Curve ?? Ease.OutQuad).At(time < 0 ? 0 : time >= Length ? 1 : time / Length);
        set(blend(_way.Value.From, _way.Value.To, Looping == Loop.Incremental ? part + round : part));
    }
}
