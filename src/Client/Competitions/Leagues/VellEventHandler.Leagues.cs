/*
 * Keeps the league period running: SetLeague counts it down and passes on each tick, and
 * EndLeaguePeriod settles it and starts the next.
 */
namespace Vell.Client;

public static partial class VellEventHandler
{
    public static Action? OnLeagueImageChange { get; set; }

    public static event Action<long>? OnLeagueTimeLeft;

    public static void SetLeague() => Start("LeagueSafeZoneTimer", Values.MyInfo.League.TimeLeft, left =>
    {
        Values.MyInfo.League.TimeLeft = left;
        OnLeagueTimeLeft?.Invoke(left);
    }, EndLeaguePeriod);

    static void EndLeaguePeriod()
    {
        var (mine, leagues) = (Values.MyInfo.League, Values.GameSettings?.League.Leagues ?? []);
        // A missing league or safe zone compares as false, so the player then stays.
        if (mine.CurrentChip < leagues.ElementAtOrDefault(mine.Id)?.SafeZone)
        {
            // Goes down one id; from id 0 there is none below, and the first league is taken.
            mine.Id = (leagues.FirstOrDefault(league => league.Id + 1 == mine.Id) ?? leagues[0]).Id;
            OnLeagueImageChange?.Invoke();
            OnBenefitChange?.Invoke();
        }
        (mine.CurrentChip, mine.TimeLeft) = (0, League.Period);
        Clock.After(1, SetLeague, realTime: true);
    }
}
