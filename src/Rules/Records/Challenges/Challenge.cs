namespace Vell.Rules;

/// <summary>A challenge, which travels as the 14 numbers of <see cref="ToArry"/>.</summary>
public sealed class Challenge
{
    public const int Length = 14;

    public Challenge()
    {
    }

    public Challenge(long[] values)
    {
        Index = values[0];
        Mode = (PokerMode)values[1];
        Status = (ChallengeStatus)values[2];
        Type = (ChallengeTargetType)values[3];
        ChallengeSort = (ChallengeSort)values[4];
        GroupId = values[5];
        Current = values[6];
        Target = values[7];
        Skippable = values[8];
        Reward_Chip = values[9];
        Reward_Gold = values[10];
        Reward_Ticket = values[11];
        Reward_RushPoint = values[12];
        Level = values[13];
    }

    /// <summary>Its number within its sort and mode.</summary>
    public long Index { get; set; }

    public PokerMode Mode { get; set; }
    public ChallengeStatus Status { get; set; }
    public ChallengeTargetType Type { get; set; }
    public ChallengeSort ChallengeSort { get; set; }

    /// <summary>The lowest stake group that counts; 0 for any.</summary>
    public long GroupId { get; set; }

    public long Current { get; set; }
    public long Target { get; set; }

    /// <summary>Above 0 when it may be skipped.</summary>
    public long Skippable { get; set; }

    public long Reward_Chip { get; set; }
    public long Reward_Gold { get; set; }
    public long Reward_Ticket { get; set; }
    public long Reward_RushPoint { get; set; }

    /// <summary>Counted from 0.</summary>
    public long Level { get; set; }

    [JsonIgnore] public bool IsDone => Status is ChallengeStatus.Completed or ChallengeStatus.Claimed;

    /// <summary>The same task, in whatever state.</summary>
    public bool IsSame(Challenge other) => Mode == other.Mode && ChallengeSort == other.ChallengeSort && Index == other.Index;

    public bool CountsAt(PokerMode table, int group) => (Mode == PokerMode.Any || Mode == table) && group >= GroupId;

    /// <summary>What the account gets when it is done; the rush points go to the pass.</summary>
    public Reward Reward() => new() { Chips = Reward_Chip, Gold = Reward_Gold, Tickets = (int)Reward_Ticket };

    public long[] ToArry() =>
    [
        Index, (long)Mode, (long)Status, (long)Type, (long)ChallengeSort, GroupId, Current, Target, Skippable,
        Reward_Chip, Reward_Gold, Reward_Ticket, Reward_RushPoint, Level,
    ];
}
