namespace Vell.Client;

/// <summary>Owns what a hand has under way: cards in flight, steps that wait and answers from worker threads. Nothing of it outlives the hand.</summary>
public sealed class HandMotion(Control table)
{
    readonly List<Job> _waiting = [];
    CancellationTokenSource _work = new();

    public Sequence Sequence() => table.Sequence().Tag(this);

    public void After(double seconds, Action step)
    {
        _waiting.RemoveAll(job => !job.IsActive);
        _waiting.Add(table.After(seconds, step));
    }

    /// <summary>Shows the answer on the main thread, unless something newer has been asked meanwhile.</summary>
    public void Compute<T>(Func<CancellationToken, Task<T>> question, Action<T> show)
    {
        DropWork();
        var cancel = _work.Token;
        var answered = question(cancel).ContinueWith(answer => Clock.Post(() =>
        {
            if (!cancel.IsCancellationRequested) show(answer.Result);
        }), TaskScheduler.Default);
        if (Clock.IsManual) answered.Wait(); // a stepped clock would run away from the worker
    }

    /// <summary>Cards land at once; what has not begun is dropped.</summary>
    public void Finish()
    {
        Tween.CompleteAll(this);
        Stop();
    }

    public void Stop()
    {
        Tween.KillAll(this);
        _waiting.ForEach(job => job.Cancel());
        _waiting.Clear();
        DropWork();
    }

    public void DropWork()
    {
        _work.Cancel();
        _work = new();
    }
}
