namespace Vell.Stage;

// Tweens of values that are no element's property. Give them an element with .On(element), so that they end with it.
public abstract partial class Tween
{
    public static Tween<double> Value(double from, double to, double seconds, Action<double> set) =>
        new(null, seconds, () => from, set, _ => to, Blend.Numbers);

    public static Tween<Point> Value(Point from, Point to, double seconds, Action<Point> set) => new(null, seconds, () => from, set, _ => to, Blend.Points);

    public static Tween<Color> Value(Color from, Color to, double seconds, Action<Color> set) => new(null, seconds, () => from, set, _ => to, Blend.Colours);

    /// <summary>Counts through whole numbers, exact over all 64 bits, and tells only of changes.</summary>
    public static Tween<long> Count(long from, long to, double seconds, Action<long> set)
    {
        long? told = null;
        return new(null, seconds, () => from, value => { if (told != value) set((told = value).Value); }, _ => to, Blend.Amounts);
    }

    /// <summary>Kills all tweens and sequences with this tag.</summary>
    public static void KillAll(object tag) => RunningTweens.Of(tag).ForEach(tween => tween.Kill());

    public static void CompleteAll(object tag, bool callbacks = true) => RunningTweens.Of(tag).ForEach(tween => tween.Complete(callbacks));
}
