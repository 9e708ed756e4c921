namespace Vell.Client;

/// <summary>The lobby's key to the leagues: the way from the player's own to the next, and how long the play-off still runs.</summary>
public sealed partial class LeagueKey : LobbyKey
{
    const int Day = 86_400;

    /// <summary>None until the server has told, and while the last day is counted down.</summary>
    long? _playOffSeconds;

    public LeagueKey()
    {
        InitializeComponent();
        Click += (_, _) => Viewers.BigLeague.Show(playOff: true);
        this.WhileShown(() => VellEventHandler.OnLeagueImageChange += ShowLeague, () => VellEventHandler.OnLeagueImageChange -= ShowLeague);
        this.WhileShown(() => Localization.OnLocalizationChanged += ShowPlayOffTime, () => Localization.OnLocalizationChanged -= ShowPlayOffTime);
        this.WhenShown(ShowLeague);
        this.WhenShown(ShowPlayOffTime);
    }

    public void ShowLeague()
    {
        var (mine, leagues) = (Values.MyInfo.League, Values.SettingsOrDefaults.League.Leagues);
        Use.ToLeagueObj(currentLeageIcon, mine.Id);
        Use.ToLeagueObj(nextLeagueIcon, mine.Id + 1);
        nextLeagueIcon.IsVisible = leagues.Exists(league => league.Id > mine.Id);
        Progress = Use.ToShare(mine.CurrentChip, leagues.ElementAtOrDefault(mine.Id)?.Target ?? 0);
    }

    /// <summary>Asks how long the play-off still runs, and counts its last day down.</summary>
    public void LeadersTimeLeft() => Api.User.Leaders(new Leaders.LeadersData<object> { Type = Leaders.LeadersType.PlayOff }, board =>
    {
        _playOffSeconds = board.TimeLeftPlayOff > Day ? board.TimeLeftPlayOff : null;
        ShowPlayOffTime();
        Timer.StopAndRemove("PlayOffRefresher");
        if (board.TimeLeftPlayOff > Day) return;
        Timer.StartNew(new()
        {
            TimerName = "PlayOffRefresher",
            TimeLeft = board.TimeLeftPlayOff + 1,
            StartOnTick = true,
            destroyCheck = this,
            OnTick = left => Note = VellEventHandler.TimeText((long)left),
            OnEnd = _ => LeadersTimeLeft(),
        });
    }).CancelWith(this);

    void ShowPlayOffTime()
    {
        if (_playOffSeconds is { } left) Note = Use.ToReadableTime(left, isShort: true, take: 3);
    }
}
