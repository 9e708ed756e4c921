namespace Vell.Client;

/// <summary>
/// Turns the servers' time-left values into countdowns, writes each tick back into <see cref="Values"/>
/// and announces it. Screens subscribe while they are shown.
/// </summary>
public static partial class VellEventHandler
{
    public static Action? OnAmountChanged { get; set; }
    public static Action? OnLeagueImageChange { get; set; }
    public static Action? OnBenefitChange { get; set; }
    public static Action<PokerEventScheduleResponse, bool>? OnPokerEventPointUpdate { get; set; }

    public static event Action<long>? OnLeagueTimeLeft;
    public static event Action? OnChallengesTimeLeft;
    public static event Action? OnRushTimeLeft;
    public static event Action? OnChipBoxTimeLeft;
    public static event Action<string, PokerMode>? OnDynamicGameMode;
    public static event Action<float>? OnNextDailyTick;
    public static event Action? OnDailyReady;
    public static event Action<float>? OnNextFreeBingoTimeTick;
    /// <summary>Kind, time text, ended.</summary>
    public static event Action<BoostType, string, bool>? OnBoosterTimeTick;
    /// <summary>Who may not chat at the table, and for how many seconds; 0 lifts the ban.</summary>
    public static event Action<string, long>? OnRoomChatBan;
    /// <summary>The player's own ban: its time left or its price in <see cref="Values.MyInfo"/> has changed.</summary>
    public static event Action? OnChatBanChanged;
    /// <summary>The message of the kick error with the time that is left.</summary>
    public static event Action<string>? OnKickTimeTick;

    public static string TimeText(long seconds) => seconds >= 86_400 ? Use.ToReadableTime(seconds, false, 2) : $"{TimeSpan.FromSeconds(seconds)}";

    public static void SetChallenges() => Start("ChallengeTimer", Values.ChallengeInfov2.TimeLeft, left =>
    {
        Values.ChallengeInfov2.TimeLeft = left;
        OnChallengesTimeLeft?.Invoke();
    }, tickAtStart: false);

    public static void SetRushInfo() => Start("RushInfoTimer", Values.RushInfo.TimeLeft, left =>
    {
        Values.RushInfo.TimeLeft = left;
        OnRushTimeLeft?.Invoke();
    }, tickAtStart: false);

    public static void SetChipBoxExpire(long expire) => Start("ChipBoxExpireTimeTick", expire, left =>
    {
        Values.MyInfo.ChipBox.Expire = (int)left;
        OnChipBoxTimeLeft?.Invoke();
    }, tickAtStart: false);

    public static void SetVideoTimer(long seconds) =>
        Start("VideoTimer", seconds, left => Values.BonusState.NextVideoTime = (int)left, () => Values.BonusState.VideoRemaining = 1, tickAtStart: false);

    public static void SetBingo() => Start("BingoTimeLeft", Values.BonusState.Bingo, left => Values.BonusState.Bingo = (int)left, tickAtStart: false);

    public static void SetEndOfDay() =>
        Start("EndOfDayForServer", Values.BonusState.EndOfDay, left => Values.BonusState.EndOfDay = (int)left, BeginDay, tickAtStart: false);

    /// <summary>Friends' gifts are limited by the day.</summary>
    static void BeginDay()
    {
        (Values.BonusState.EndOfDay, Values.BonusState.GiftCollected) = (86_400, 0);
        Values.SetInboxCounts();
        Clock.After(1, SetEndOfDay, realTime: true);
    }

    public static void SetBooster()
    {
        foreach (var type in Enum.GetValues<BoostType>())
        {
            Start($"Booster{type}TimeTick", Use.BoostTimeLeft(type), left =>
            {
                Values.MyInfo.Boost.Set(type, left);
                OnBoosterTimeTick?.Invoke(type, TimeText(left), left == 0);
            });
        }
    }

    public static void SetRoomChatBanned(ChatBannedInfo ban)
    {
        OnRoomChatBan?.Invoke(ban.UserId, ban.ExpireTime);
        Start("ChatBanned_" + ban.UserId, ban.ExpireTime, null, () => OnRoomChatBan?.Invoke(ban.UserId, 0));
    }

    public static void SetStartChatBanned(long timeLeft, int gold)
    {
        Values.MyInfo.ChatBanendReActiveGold = gold;
        Tick(timeLeft);
        Start("ChatBanned", timeLeft, Tick, tickAtStart: false);

        static void Tick(long left)
        {
            Values.MyInfo.ChatBannedTimeLeft = left;
            OnChatBanChanged?.Invoke();
        }
    }

    public static void SetKickFromRoom(float timeLeft) => Start("KickFromRoomCountdown", (long)timeLeft, left =>
    {
        Localization.SetToken("KickedTimeLeft", $"{TimeSpan.FromSeconds(left):mm':'ss}");
        OnKickTimeTick?.Invoke(Localization.Text("ErrorBox/Message/106"));
    });

    public static void SetLeague() => Start("LeagueSafeZoneTimer", Values.MyInfo.League.TimeLeft, left =>
    {
        Values.MyInfo.League.TimeLeft = left;
        OnLeagueTimeLeft?.Invoke(left);
    }, EndLeaguePeriod);

    static void EndLeaguePeriod()
    {
        var (mine, leagues) = (Values.MyInfo.League, Values.GameSettings?.League.Leagues ?? []);
        if (mine.CurrentChip < leagues.ElementAtOrDefault(mine.Id)?.SafeZone)
        {
            mine.Id = (leagues.FirstOrDefault(league => league.Id + 1 == mine.Id) ?? leagues[0]).Id;
            OnLeagueImageChange?.Invoke();
            OnBenefitChange?.Invoke();
        }
        (mine.CurrentChip, mine.TimeLeft) = (0, League.Period);
        Clock.After(1, SetLeague, realTime: true);
    }

    public static void NextDaily() => Start("Daily", Values.BonusState.Daily, left =>
    {
        Values.BonusState.Daily = (int)left;
        OnNextDailyTick?.Invoke(left);
    }, () =>
    {
        CircleNotifications.Check(CircleType.Daily);
        CircleNotifications.Check(CircleType.RewardCenter);
        if (++Values.BonusState.DailyCurrent > 29) Values.BonusState.DailyCurrent = 0;
        OnDailyReady?.Invoke();
    });

    public static void NextFreeBingo() => Start("NextFreeBingo", Values.BonusState.FreeBingo, left =>
    {
        Values.BonusState.FreeBingo = (int)left;
        OnNextFreeBingoTimeTick?.Invoke(left);
    }, () => CircleNotifications.Check(CircleType.Bingo));

    public static void DynamicGameMode()
    {
        foreach (var mode in Enum.GetValues<PokerMode>()) Timer.StopAndRemove($"DynamicGameMode_{mode}");
        foreach (var game in Values.LoginOk?.LobbyItems?.Where(game => game.IsDynamic) ?? [])
        {
            Start($"DynamicGameMode_{game.Mode}", game.TimeLeft, left =>
            {
                game.TimeLeft = (int)left;
                OnDynamicGameMode?.Invoke(TimeText(left), game.Mode);
            });
        }
    }

    /// <summary>Ends a running countdown of that name even with no time left: it would write its old time into the new record.</summary>
    static void Start(string name, long seconds, Action<long>? tick, Action? end = null, bool tickAtStart = true)
    {
        Timer.StopAndRemove(name);
        var timer = new TimerType { TimerName = name, TimeLeft = seconds, StartOnTick = tickAtStart, OnEnd = _ => end?.Invoke() };
        timer.OnTick = _ => tick?.Invoke((long)timer.TimeLeft);
        Timer.StartNew(timer);
    }
}
