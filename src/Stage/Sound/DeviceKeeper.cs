namespace Vell.Stage;

/// <summary>Decides when the device is opened, run, rested and given up.</summary>
sealed class DeviceKeeper(SoundDesk desk, Func<SoundDesk, ISoundDevice?> open) : IDisposable
{
    const double FirstRetry = 5, LatestRetry = 30, RestAfter = 10, LostAfter = 2;

    ISoundDevice? device;
    double triedAt = double.NegativeInfinity, retryAfter, heardAt, pulledAt;
    long pulls;

    /// <summary>Answers whether it needs another look in a while, even if nothing changes on the desk.</summary>
    public bool Look(double now)
    {
        var audible = desk.IsAudible;
        if (audible)
            heardAt = now;

        if (device is null && now - triedAt >= retryAfter && (audible || double.IsInfinity(triedAt)))
        {
            triedAt = now;
            device = open(desk);
            desk.HasDevice = device is not null;
            retryAfter = desk.HasDevice ? FirstRetry : Math.Min(retryAfter + FirstRetry, LatestRetry); // a try is costly
        }
        if (device is null)
            return audible;

        if (!device.IsRunning || device.Pulls != pulls)
            (pulls, pulledAt) = (device.Pulls, now);
        if (now - pulledAt >= LostAfter)
        {
            Dispose();
            return true;
        }

        var wanted = audible || device.IsRunning && now - heardAt < RestAfter;
        if (wanted != device.IsRunning)
            device.IsRunning = wanted;
        return wanted;
    }

    public void Dispose()
    {
        var lost = device;
        device = null;
        desk.HasDevice = false;
        lost?.Dispose();
    }
}
