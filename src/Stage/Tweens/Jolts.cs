/*
 * Builds each punch or shake as a tween that adds a dying swing to a resting value. The public
 * methods work out all offsets at the call, so a shake's random ones are fixed from then on, and
 * pass them to Jolt with a getter and setter for the property. Jolt reads the resting value only
 * when the tween asks for its start; SwingAt then eases from one offset to the next.
 */
namespace Vell.Stage;

/// <summary>Punches and shakes: they die down and end where they began, also when one begins during another. Vibrato is swings a second.</summary>
public static class Jolts
{
    extension(Control element)
    {
        /// <summary>Elasticity, from 0 to 1, is how far it swings to the other side.</summary>
        public Tween PunchScale(double amount, double seconds, int vibrato = 10, double elasticity = 1) =>
            element.JoltScale(seconds, Punch(new Vector(amount, amount), seconds, vibrato, elasticity));

        public Tween PunchPosition(double x, double y, double seconds, int vibrato = 10, double elasticity = 1) =>
            element.JoltPosition(seconds, Punch(new Vector(x, y), seconds, vibrato, elasticity));

        public Tween PunchAngle(double degrees, double seconds, int vibrato = 10, double elasticity = 1) =>
            element.JoltAngle(seconds, Punch(new Vector(degrees, 0), seconds, vibrato, elasticity));

        public Tween ShakePosition(double x, double y, double seconds, int vibrato = 10) =>
            element.JoltPosition(seconds, Shake(new Vector(x, y), seconds, vibrato));

        public Tween ShakeScale(double amount, double seconds, int vibrato = 10) =>
            element.JoltScale(seconds, Shake(new Vector(amount, amount), seconds, vibrato));

        public Tween ShakeAngle(double degrees, double seconds, int vibrato = 10) =>
            element.JoltAngle(seconds, Shake(new Vector(degrees, 0), seconds, vibrato));

        Tween JoltScale(double seconds, Vector[] swings) => element.Jolt("scale", seconds, swings, () => element.ScaleXY, value => element.ScaleXY = value);

        Tween JoltPosition(double seconds, Vector[] swings) =>
            element.Jolt("position", seconds, swings, () => element.Position, value => element.Position = (Point)value);

        Tween JoltAngle(double seconds, Vector[] swings) =>
            element.Jolt("angle", seconds, swings, () => new Vector(element.Angle, 0), value => element.Angle = value.X);

        Tween Jolt(string what, double seconds, Vector[] swings, Func<Vector> get, Action<Vector> set)
        {
            // Rest uses this variable, so the getter must not run before the assignment.
            Tween jolt = null!;
            return jolt = new Tween<Vector>(element, seconds, Rest, set, rest => rest, (rest, _, part) => rest + SwingAt(swings, part)).Ease(Ease.Linear);

            Vector Rest()
            {
                // Completing an earlier jolt of the same property puts the element back at rest; a
                // value read in mid-swing would become the new rest. The label is set only
                // afterwards, or this tween would find and complete itself. A label set by the
                // caller stays, and then later jolts do not find this one.
                Tween.CompleteAll((element, what));
                jolt.Label ??= (element, what);
                return get();
            }
        }
    }

    static Vector[] Punch(Vector reach, double seconds, int vibrato, double elasticity) =>
        Swings(seconds, vibrato, index => index % 2 == 0 ? reach : -reach * elasticity);

    /// <summary>
    /// X changes sides with each swing, at half to full reach; Y falls anywhere within its reach.
    /// </summary>
    static Vector[] Shake(Vector reach, double seconds, int vibrato) => Swings(seconds, vibrato, index =>
        new Vector(reach.X * (index % 2 == 0 ? 1 : -1) * (0.5 + Random.Shared.NextDouble() / 2), reach.Y * (2 * Random.Shared.NextDouble() - 1)));

    static Vector[] Swings(double seconds, int vibrato, Func<int, Vector> reach)
    {
        // For 0.5 seconds at 10 a second: 4 swings at 4/4, 3/4, 2/4 and 1/4 of the reach between
        // two zeros, so 5 legs of 0.1 seconds.
        var count = Math.Max(1, (int)(seconds * vibrato) - 1);
        return [default, .. Enumerable.Range(0, count).Select(index => reach(index) * (count - index) / count), default];
    }

    static Vector SwingAt(Vector[] swings, double part)
    {
        var place = Math.Clamp(part, 0, 1) * (swings.Length - 1);
        // At part 1 the place is the last index; the cap keeps index + 1 inside the array.
        var index = Math.Min((int)place, swings.Length - 2);
        return Blend.Vectors(swings[index], swings[index + 1], Ease.InOutSine.At(place - index));
    }
}
