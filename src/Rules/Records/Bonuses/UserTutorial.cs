namespace Vell.Rules;

/// <summary>The player's progress through one tutorial.</summary>
public sealed class UserTutorial
{
    public UserTutorialKey Key { get; set; }

    /// <summary>Bit n is set once step n is done.</summary>
    public long StateBits { get; set; }

    public bool IsCompleted(int bit) => (StateBits & (1L << bit)) != 0;

    public void SetBit(int bit) => StateBits |= 1L << bit;

    public bool CheckAllCompleted(int pageCount) => StateBits == -1 || pageCount <= GetFirstZeroBitIndex();

    /// <summary>The first step not done; -1 when all 64 are.</summary>
    public int GetFirstZeroBitIndex() => StateBits == -1 ? -1 : (int)long.TrailingZeroCount(~StateBits);
}
