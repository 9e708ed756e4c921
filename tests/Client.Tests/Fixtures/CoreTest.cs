namespace Vell.Client.Tests;

/// <summary>A fresh run on the stepped clock, with all that is reported kept in <see cref="Reports"/>.</summary>
public abstract class CoreTest : IDisposable
{
    readonly Action<VellException>? _post;

    protected CoreTest()
    {
        Clock.Reset(new DateTime(2026, 3, 1, 12, 0, 0, DateTimeKind.Utc));
        CoreState.Reset();
        (_post, Logger.Post) = (Logger.Post, Reports.Add);
    }

    protected List<VellException> Reports { get; } = [];

    /// <summary>Steps the clock while other threads do their work.</summary>
    protected static void StepUntil(Func<bool> done, double seconds = Clock.FrameLength) => Assert.True(SpinWait.SpinUntil(() =>
    {
        Clock.Step(seconds);
        return done();
    }, TimeSpan.FromMinutes(1)));

    public virtual void Dispose()
    {
        Logger.Post = _post;
        CoreState.Reset();
        GC.SuppressFinalize(this);
    }
}
