using Microsoft.Data.Sqlite;

namespace Vell.Server;

// One step is one transaction: all that it changed is saved, and only then is anybody told. A step that fails has not happened.
sealed partial class World
{
    static readonly TimeSpan SaveRetry = TimeSpan.FromSeconds(1);

    readonly Lock _gate = new();

    /// <summary>Goes on from a moment, so that it grows over a restart.</summary>
    long _lastInOrder = DateTime.UtcNow.Ticks;

    /// <summary>The steps that wait for the disk, in their order.</summary>
    readonly List<Step> _untold = [];

    ITimer? _retry;
    bool _isSaveFailing;

    /// <summary>Null outside <see cref="Run"/>.</summary>
    public Step? Step { get => _gate.IsHeldByCurrentThread ? field : null; private set; }

    public bool IsClosed { get; private set; }

    /// <summary>For <see cref="MessageOrder"/>.</summary>
    public long NextInOrder() => Interlocked.Increment(ref _lastInOrder);

    /// <exception cref="SaveException" />
    public T Run<T>(Func<T> work)
    {
        if (Step is not null) return work();
        lock (_gate)
        {
            if (IsClosed) return work();
            var step = Step = new();
            try
            {
                var result = work();
                Commit(step);
                return result;
            }
            catch
            {
                RollBack(step);
                throw;
            }
            finally
            {
                Step = null;
            }
        }
    }

    public void Run(Action work) => Run(() =>
    {
        work();
        return true;
    });

    /// <summary>For a step that nobody has asked for: it stands, and its fault is only logged, since on a timer's thread that would end the process.</summary>
    public void RunUnasked(string what, Action work)
    {
        try
        {
            Run(() =>
            {
                if (IsClosed) return;
                Step!.MustStand = true;
                work();
            });
        }
        catch (Exception fault)
        {
            Log($"Fault in {what}: {fault}");
        }
    }

    /// <summary>Saves what is left, if it can. Rounds that still run are void, as after a crash.</summary>
    public void Dispose()
    {
        lock (_gate)
        {
            if (IsClosed) return;
            CatchUp();
            IsClosed = true;
            _retry?.Dispose();
            Database.Dispose();
        }
    }

    void Commit(Step step)
    {
        Accounts.WriteChanges();
        _documents.WriteChanges();
        try
        {
            Database.Save();
            _isSaveFailing = false;
        }
        catch (SqliteException failure)
        {
            ReportFailedSave(failure);
            if (Database.HasStepChanges && !step.MustStand && step.Tables.Count == 0) throw new SaveException(failure);
            Database.PostponeStep();
            _retry?.Dispose();
            _retry = Time.CreateTimer(_ => CatchUp(), null, SaveRetry, Timeout.InfiniteTimeSpan);
        }
        Accounts.EndStep();
        _documents.EndStep();

        _untold.Add(step);
        if (Database.IsBehind) return;
        _untold.ForEach(saved => saved.Tell());
        _untold.Clear();
    }

    void CatchUp() => RunUnasked("saving", () => { });

    void ReportFailedSave(Exception failure)
    {
        if (_isSaveFailing) return;
        _isSaveFailing = true;
        Log($"The world cannot be saved: {failure.Message}");
        foreach (var session in Sessions.All) session.Send(new("UserMessage", Json.ToElement(new UserMessage { MessageCode = "Books/CannotSave" })));
    }

    void RollBack(Step step)
    {
        Database.ForgetStep();
        Accounts.RollBack();
        _documents.RollBack();
        step.Appointments.ForEach(appointment => appointment.Dispose());
        step.HangUps.ForEach(session => session.HangUp());
        if (step.Tables.Count == 0) return;

        var recovery = Step = new();
        Tables.VoidRounds(step.Tables, uninformed: step.Pushes.Select(push => push.To.Account));
        Commit(recovery);
    }
}
