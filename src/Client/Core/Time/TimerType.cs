namespace Vell.Client;

/// <summary>One named countdown, to be handed to <see cref="Timer.StartNew"/>.</summary>
public sealed class TimerType
{
    public required string TimerName { get; init; }
    /// <summary>Seconds. A double, because a float of more than 194 days does not fall by one.</summary>
    public double TimeLeft { get; set; }
    /// <summary>Seconds of real time between two wakes.</summary>
    public double Wait { get; init; } = 1;
    public bool StartOnTick { get; init; }
    public Action<float>? OnTick { get; set; }
    public Action<float>? OnEnd { get; init; }
    /// <summary>The countdown stops without a word once this element is gone.</summary>
    public Control? destroyCheck { get; init; }
}
