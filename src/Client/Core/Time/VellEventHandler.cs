namespace Vell.Client;

/// <summary>
/// Turns the servers' time-left values into countdowns, writes each tick back into <see cref="Values"/>
/// and announces it. Screens subscribe while they are shown. Each feature has its own countdowns in its folder, as a part of this class.
/// </summary>
public static partial class VellEventHandler
{
    public static Action? OnAmountChanged { get; set; }
    public static Action? OnBenefitChange { get; set; }

    /// <summary>The message of the kick error with the time that is left.</summary>
    public static event Action<string>? OnKickTimeTick;

    public static string TimeText(long seconds) => seconds >= 86_400 ? Use.ToReadableTime(seconds, false, 2) : $"{TimeSpan.FromSeconds(seconds)}";

    public static void SetKickFromRoom(float timeLeft) => Start("KickFromRoomCountdown", (long)timeLeft, left =>
    {
        Localization.SetToken("KickedTimeLeft", $"{TimeSpan.FromSeconds(left):mm':'ss}");
        OnKickTimeTick?.Invoke(Localization.Text("ErrorBox/Message/106"));
    });

    /// <summary>Ends a running countdown of that name even with no time left: it would write its old time into the new record.</summary>
    static void Start(string name, long seconds, Action<long>? tick, Action? end = null, bool tickAtStart = true)
    {
        Timer.StopAndRemove(name);
        var timer = new TimerType { TimerName = name, TimeLeft = seconds, StartOnTick = tickAtStart, OnEnd = _ => end?.Invoke() };
        timer.OnTick = _ => tick?.Invoke((long)timer.TimeLeft);
        Timer.StartNew(timer);
    }
}
