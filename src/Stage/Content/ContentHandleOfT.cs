/*
 * Runs work on the thread pool and posts its outcome through Clock.
 */
namespace Vell.Stage;

/// <inheritdoc />
public sealed class ContentHandle<T> : ContentHandle
{
    T? _result;

    /// <summary>Nothing before it has succeeded and after its release.</summary>
    public T? Result => IsValid ? _result : default;

    internal Func<bool> IsAbandoned { get; init; } = () => false;

    internal ContentHandle<T> Run(Func<Task<T>> work)
    {
        Task.Run(work).ContinueWith(done => Clock.Post(() =>
        {
            if (IsAbandoned())
                return;
            // Set before Complete, whose continuations may read Result at once.
            if (done.IsCompletedSuccessfully)
                _result = done.Result;
            // A cancelled task carries no exception, and Complete would take null for success.
            Complete(done.IsCanceled ? new TaskCanceledException() : done.Exception?.InnerException);
        }), TaskScheduler.Default);
        return this;
    }
}
