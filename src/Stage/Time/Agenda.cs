namespace Vell.Stage;

/// <summary>Jobs by the time they are due; those due together keep the order they came in.</summary>
sealed class Agenda
{
    readonly PriorityQueue<Job, (double Due, long Number)> _jobs = new();
    long _added;

    public double NextDue
    {
        get
        {
            while (_jobs.TryPeek(out var job, out var when))
            {
                if (job.IsActive) return when.Due;
                _jobs.Dequeue();
            }
            return double.PositiveInfinity;
        }
    }

    public void Add(Job job, double due) => _jobs.Enqueue(job, (due, _added++));

    public void Clear()
    {
        while (_jobs.TryDequeue(out var job, out _)) job.Cancel();
    }

    /// <summary>What the jobs add meanwhile waits for the next run. A repeating job keeps its beat and skips the beats it has missed.</summary>
    public void Run(double now)
    {
        var added = _added;
        while (_jobs.TryPeek(out var job, out var when) && when.Due <= now + Clock.Instant && when.Number < added)
        {
            _jobs.Dequeue();
            job.Run();
            if (job is { IsActive: true, Period: { } period }) Add(job, when.Due + period * (1 + Math.Floor(Math.Max(0, now - when.Due) / period)));
        }
    }
}
