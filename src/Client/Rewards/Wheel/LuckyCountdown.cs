namespace Vell.Client;

/// <summary>The time to the next free spin, which runs on at the tables too.</summary>
public static class LuckyCountdown
{
    const string Name = "LuckyBonusButton";

    public static event Action? Ticked;

    public static void Start()
    {
        var state = Values.BonusState;
        Timer.StopAndRemove(Name);
        Timer.StartNew(new()
        {
            TimerName = Name,
            TimeLeft = state.LuckyTime,
            OnTick = left =>
            {
                state.LuckyTime = (long)left;
                Ticked?.Invoke();
            },
        });
    }
}
