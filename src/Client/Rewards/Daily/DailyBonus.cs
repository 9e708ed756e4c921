namespace Vell.Client;

/// <summary>One day of the calendar as it is for the player.</summary>
/// <param name="Level">The first day is 0.</param>
public sealed record DailyBonus(int Level, Earnings Earnings, int Gold, int Ticket)
{
    public long Chip => Earnings.GrantedReward;

    public bool IsCollectable => State.Daily == 0 && Level == State.DailyCurrent;
    public bool IsClaimed => Level < State.DailyCurrent || State.Daily >= 1 && Level == State.DailyCurrent;

    /// <summary>It is the one that is being waited for.</summary>
    public bool IsTimerer => State.Daily >= 1 && Level == Next.Level;

    public bool IsLoced => !IsCollectable && State.DailyCurrent < Level;

    /// <summary>The day that is due, or else the one after the last claim.</summary>
    public static DailyBonus Next => LevelBonus((State.DailyCurrent + (State.Daily >= 1 ? 1 : 0)) % RewardRules.CalendarDays);

    public string Name => Localization.Text("General/Day", ("Day", Level + 1));

    static BonusStateResponse State => Values.BonusState;

    public static DailyBonus LevelBonus(int day)
    {
        var (_, gold, tickets) = Values.SettingsOrDefaults.Config.Rewards.Daily(day);
        return new(day, RewardRules.Daily(Values.SettingsOrDefaults, Values.MyInfo, day), gold, tickets);
    }
}
