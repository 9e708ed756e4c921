namespace Vell.Stage;

/// <summary>Tweens of an element's place, scale and turn, and the ways to end all its tweens.</summary>
public static class ElementTweens
{
    extension(Control element)
    {
        /// <summary>A sequence that ends with this element and counts among its tweens.</summary>
        public Sequence Sequence() => new(element);

        public bool IsTweening => RunningTweens.Of(element).Count > 0;

        /// <summary>Values stay, no callbacks.</summary>
        public void KillTweens() => Tween.KillAll(element);

        /// <summary>End values are set, with or without callbacks.</summary>
        public void CompleteTweens(bool callbacks = true) => Tween.CompleteAll(element, callbacks);

        public Tween<Point> MoveTo(Point position, double seconds) => element.Move(seconds, _ => position);

        public Tween<Point> MoveTo(double x, double y, double seconds) => element.MoveTo(new Point(x, y), seconds);

        /// <summary>To where another element, anywhere on the screen, is when the move begins.</summary>
        public Tween<Point> MoveTo(Control target, double seconds) =>
            element.Move(seconds, start => target.IsGone ? start : element.PositionAt(target.WorldPosition));

        public Tween<Point> MoveToWorld(Point world, double seconds) => element.Move(seconds, _ => element.PositionAt(world));

        public Tween<Point> MoveBy(double x, double y, double seconds) => element.Move(seconds, start => start + new Point(x, y));

        public Tween<double> MoveXTo(double x, double seconds) => element.To(() => element.X, value => element.X = value, x, seconds);

        public Tween<double> MoveYTo(double y, double seconds) => element.To(() => element.Y, value => element.Y = value, y, seconds);

        /// <summary>From where it is through the positions, at an even speed.</summary>
        public Tween<Point> MoveAlong(IEnumerable<Point> positions, double seconds, bool curved = true)
        {
            Route? route = null;
            return element.Move(seconds, start => (route = new Route([start, .. positions], curved)).At(1), (_, _, part) => route!.At(part));
        }

        public Tween<Point> JumpTo(Point position, double height, double seconds, int jumps = 1) => element.Move(seconds, _ => position, (from, to, part) =>
        {
            var arc = part * jumps % 1;
            return Blend.Points(from, to, part) + new Point(0, 4 * height * arc * (1 - arc));
        }).Ease(Ease.Linear);

        public Tween<double> ScaleTo(double scale, double seconds) => element.To(() => element.Scale, value => element.Scale = value, scale, seconds);

        public Tween<Vector> ScaleTo(double x, double y, double seconds) =>
            new(element, seconds, () => element.ScaleXY, value => element.ScaleXY = value, _ => new Vector(x, y), Blend.Vectors);

        public Tween<double> ScaleXTo(double scale, double seconds) => element.To(() => element.ScaleX, value => element.ScaleX = value, scale, seconds);

        public Tween<double> ScaleYTo(double scale, double seconds) => element.To(() => element.ScaleY, value => element.ScaleY = value, scale, seconds);

        /// <summary>The whole way, also beyond 360 degrees.</summary>
        public Tween<double> TurnTo(double degrees, double seconds) => element.Turn(seconds, _ => degrees);

        public Tween<double> TurnBy(double degrees, double seconds) => element.Turn(seconds, start => start + degrees);

        public Tween<double> TurnYTo(double degrees, double seconds) => element.To(() => element.AngleY, value => element.AngleY = value, degrees, seconds);

        /// <summary>Any number that belongs to the element.</summary>
        public Tween<double> To(Func<double> get, Action<double> set, double end, double seconds) => new(element, seconds, get, set, _ => end, Blend.Numbers);

        Tween<Point> Move(double seconds, Func<Point, Point> end, Func<Point, Point, double, Point>? blend = null) =>
            new(element, seconds, () => element.Position, value => element.Position = value, end, blend ?? Blend.Points);

        Tween<double> Turn(double seconds, Func<double, double> end) =>
            new(element, seconds, () => element.Angle, value => element.Angle = value, end, Blend.Numbers);
    }
}
