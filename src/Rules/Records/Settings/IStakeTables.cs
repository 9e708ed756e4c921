namespace Vell.Rules;

/// <summary>The stakes of a game that is played for chips or for gold.</summary>
public interface IStakeTables
{
    long[] ChipAmounts { get; }
    long[] GoldAmounts { get; }

    /// <summary>None for a currency that does not exist.</summary>
    long[] Amounts(MiniGamePayType payType) => payType switch
    {
        MiniGamePayType.Chip => ChipAmounts,
        MiniGamePayType.Gold => GoldAmounts,
        _ => [],
    };
}
