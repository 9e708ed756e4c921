using System.Runtime.CompilerServices;

namespace Vell.Stage;

/// <summary>A download or load. It completes on the main thread and can be awaited there; awaiting never throws, <see cref="Status"/> tells.</summary>
public abstract class ContentHandle : INotifyCompletion
{
    Action? _completed;

    public ContentStatus Status { get; private set; }
    public Exception? Error { get; private set; }
    public bool IsCompleted => Status != ContentStatus.Running;
    public bool Succeeded => Status == ContentStatus.Succeeded;

    /// <summary>False once it is released.</summary>
    public bool IsValid { get; private set; } = true;

    /// <summary>What was not in the cache when it began.</summary>
    public long TotalBytes { get; internal init; }
    public long DownloadedBytes => Succeeded ? TotalBytes : Received?.Invoke() ?? 0;

    /// <summary>From 0 to 1; 0 while nothing needs fetching.</summary>
    public double Fraction => TotalBytes > 0 ? (double)DownloadedBytes / TotalBytes : 0;

    internal Func<long>? Received { get; init; }
    internal Action? Released { get; init; }

    /// <summary>Lets go of the result. Content leaves the memory with its last handle; the cache keeps it.</summary>
    public void Release()
    {
        if (IsValid)
            Released?.Invoke();
        IsValid = false;
    }

    /// <summary>Actions run in the order given; at once when the handle is already complete.</summary>
    public void OnCompleted(Action continuation)
    {
        if (IsCompleted)
            continuation();
        else
            _completed += continuation;
    }

    public ContentHandle GetAwaiter() => this;

    public void GetResult()
    {
    }

    private protected void Complete(Exception? error)
    {
        (Status, Error) = (error is null ? ContentStatus.Succeeded : ContentStatus.Failed, error);
        foreach (var action in Delegate.EnumerateInvocationList(_completed))
            Faults.Guard("Content", action);
        _completed = null;
    }
}
