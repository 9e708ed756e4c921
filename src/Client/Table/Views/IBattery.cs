namespace Vell.Client;

public interface IBattery
{
    /// <summary>From 0 to 1.</summary>
    float Level { get; }

    bool IsCharging { get; }
}
