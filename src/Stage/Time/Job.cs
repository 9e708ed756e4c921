namespace Vell.Stage;

/// <summary>A call that the <see cref="Clock"/> will make, once or again and again, unless it is cancelled.</summary>
public sealed class Job : IDisposable
{
    Action? _call;

    internal Job(Action call) => _call = call;

    public bool IsActive => _call is not null;

    /// <summary>Seconds between two calls; none for a single call.</summary>
    internal double? Period { get; init; }
    internal Control? Owner { get; set; }

    public void Cancel() => _call = null;

    void IDisposable.Dispose() => Cancel();

    internal void Run()
    {
        var call = _call;
        var orphaned = Owner is { IsGone: true };
        if (Period is null || orphaned) Cancel();
        if (!orphaned) Faults.Guard(nameof(Clock), call);
    }
}
