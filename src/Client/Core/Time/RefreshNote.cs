namespace Vell.Client;

/// <summary>"Updates in 04:59" under a list, which is then asked for anew.</summary>
public sealed class RefreshNote : RichText
{
    protected override Type StyleKeyOverride => typeof(RichText);

    /// <param name="name">Its countdown's, by which the screen stops it.</param>
    public void Start(string name, long seconds, Action refresh) => Timer.StartNew(new()
    {
        TimerName = name,
        TimeLeft = seconds,
        StartOnTick = true,
        destroyCheck = this,
        OnTick = left => Text = Localization.Text("Leaderboards/Refresher",
            ("RefresherTime", $"<b><#01E2FE>{TimeSpan.FromSeconds((long)left):mm':'ss}</color></b>")),
        OnEnd = _ => refresh(),
    });
}
