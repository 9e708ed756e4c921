using System.Runtime.CompilerServices;

namespace Vell.Stage;

/// <summary>A wait to be awaited. The method goes on inside the clock's own frame, so a stepped clock drives it exactly.</summary>
public readonly struct Pause(double seconds, bool realTime, Control? owner, CancellationToken cancel) : INotifyCompletion
{
    public bool IsCompleted => cancel.IsCancellationRequested;

    public Pause GetAwaiter() => this;

    public void GetResult() => cancel.ThrowIfCancellationRequested();

    public void OnCompleted(Action continuation)
    {
        CancellationTokenRegistration registration = default;
        var job = Clock.After(seconds, () =>
        {
            registration.Unregister();
            continuation();
        }, realTime);
        job.Owner = owner;
        registration = cancel.Register(() => Clock.Post(job.Run));
    }
}
