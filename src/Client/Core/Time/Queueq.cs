namespace Vell.Client;

/// <summary>The popups of one screen, shown one at a time.</summary>
public sealed class Queueq
{
    readonly Queue<QueueModel> _waiting = [];

    public QueueModel? Worker { get; private set; }
    public bool IsBusy => Worker is not null;
    public IReadOnlyCollection<QueueModel> Actions => _waiting;

    public void Add(string screen, Action action, bool isUniq = true)
    {
        if (isUniq && (Worker?.Screen == screen || _waiting.Any(entry => entry.Screen == screen))) return;
        _waiting.Enqueue(new(screen, action));
    }

    /// <summary>What opens the next popup, for the caller to run; nothing while one is open.</summary>
    public Action? Get() => IsBusy || _waiting.Count == 0 ? null : (Worker = _waiting.Dequeue()).Action;

    public void Complete(string screen)
    {
        if (Worker?.Screen == screen) Worker = null;
    }

    public void Reset()
    {
        _waiting.Clear();
        Worker = null;
    }
}
