namespace Vell.Stage;

/// <summary>What can be chained to a tween or sequence, before it starts or joins a sequence.</summary>
public static class TweenOptions
{
    extension<T>(T tween) where T : Tween
    {
        public T Ease(Ease ease) => With(tween, tween.Curve = ease);

        public T Delay(double seconds) => With(tween, tween.Lead = Math.Max(0, seconds));

        /// <summary>Rounds in all: there and back is 2. A negative count goes on for ever.</summary>
        public T Loops(int count, Loop loop = Loop.Restart)
        {
            if (tween is Sequence && loop == Loop.Incremental) throw new ArgumentException("Only a single value can loop incrementally.", nameof(loop));
            (tween.Rounds, tween.Looping) = (count < 0 ? double.PositiveInfinity : Math.Max(1, count), loop);
            return tween;
        }

        /// <summary>Until it is killed or its element is gone. It rests while its element is hidden.</summary>
        public T Forever(Loop loop = Loop.Restart) => tween.Loops(-1, loop);

        public T RealTime() => With(tween, tween.InRealTime = true);

        /// <summary>The element it belongs to and ends with.</summary>
        public T On(Control element) => With(tween, tween.Target = element);

        /// <summary>For <see cref="Tween.KillAll"/> and <see cref="Tween.CompleteAll"/>.</summary>
        public T Tag(object tag) => With(tween, tween.Label = tag);

        /// <summary>When its delay is over.</summary>
        public T OnStart(Action action) => With(tween, tween.Started += action);

        public T OnUpdate(Action action) => With(tween, tween.Updated += action);

        /// <summary>Between two rounds.</summary>
        public T OnLoop(Action action) => With(tween, tween.Looped += action);

        public T OnComplete(Action? action) => With(tween, tween.Completed += action);

        /// <summary>Once, however it ends: also when it is killed or its element is gone. For tidying up.</summary>
        public T OnEnd(Action action) => With(tween, tween.Ended += action);
    }

    static T With<T, TSetting>(T tween, TSetting _) => tween;
}
