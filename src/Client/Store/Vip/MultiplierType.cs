namespace Vell.Client;

/// <summary>The kinds of reward to which VIP level and league add their shares.</summary>
public enum MultiplierType
{
    DailyBonusRatio,
    ChipPackRatio,
    TicketSpendRatio,
    LevelUpRatio,
    RushPass,
    Multi,
    Slot,
    Lottery,
    TrioWheel,
    GoldenSpin,
    LuckySpin,
    Album,
    Event,
}
