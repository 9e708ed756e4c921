namespace Vell.Stage;

/// <summary>Decides when the device is opened, run, rested and given up.</summary>
sealed class DeviceKeeper(SoundDesk desk, Func<SoundDesk, ISoundDevice?> open) : IDisposable
{
    const double FirstRetry = 5, LatestRetry = 30, RestAfter = 10, LostAfter = 2;

    ISoundDevice? _device;
    double _triedAt = double.NegativeInfinity, _retryAfter, _heardAt, _pulledAt;
    long _pulls;

    /// <summary>Answers whether it needs another look in a while, even if nothing changes on the desk.</summary>
    public bool Look(double now)
    {
        var audible = desk.IsAudible;
        if (audible)
            _heardAt = now;

        if (_device is null && now - _triedAt >= _retryAfter && (audible || double.IsInfinity(_triedAt)))
        {
            _triedAt = now;
            _device = open(desk);
            desk.HasDevice = _device is not null;
            _retryAfter = desk.HasDevice ? FirstRetry : Math.Min(_retryAfter + FirstRetry, LatestRetry); // a try is costly
        }
        if (_device is null)
            return audible;

        if (!_device.IsRunning || _device.Pulls != _pulls)
            (_pulls, _pulledAt) = (_device.Pulls, now);
        if (now - _pulledAt >= LostAfter)
        {
            Dispose();
            return true;
        }

        var wanted = audible || _device.IsRunning && now - _heardAt < RestAfter;
        if (wanted != _device.IsRunning)
            _device.IsRunning = wanted;
        return wanted;
    }

    public void Dispose()
    {
        var lost = _device;
        _device = null;
        desk.HasDevice = false;
        lost?.Dispose();
    }
}
