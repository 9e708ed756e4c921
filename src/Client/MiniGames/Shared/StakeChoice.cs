namespace Vell.Client;

/// <summary>The currency and stake that the player has chosen in one game. It outlives that game's screen.</summary>
public sealed class StakeChoice(Func<IStakeTables> tables)
{
    int _index;

    public MiniGamePayType PayType { get; set; }

    public bool IsGold => PayType == MiniGamePayType.Gold;

    public long[] BetAmounts => tables().Amounts(PayType);

    /// <summary>Always within the table of the chosen currency.</summary>
    public int SelectedBetIndex
    {
        get => _index = Math.Clamp(_index, 0, Math.Max(0, BetAmounts.Length - 1));
        set => _index = value;
    }

    public long PayAmount => BetAmounts.ElementAtOrDefault(SelectedBetIndex);

    public bool IsCovered => (IsGold ? Values.MyInfo.Gold : Values.MyInfo.Chip) >= PayAmount;

    /// <summary>Books a stake on the player's own balance.</summary>
    public static void Debit(MiniGamePayType payType, long amount)
    {
        if (payType == MiniGamePayType.Gold) Values.MyInfo.Gold -= amount;
        else Values.MyInfo.Chip -= amount;
    }

    public void Step(int by) => SelectedBetIndex = OnPointerPressedConverter.Next(SelectedBetIndex, by, BetAmounts.Length);

    /// <summary>Takes over the stake of a game that is already running.</summary>
    public void Adopt(MiniGamePayType payType, long amount)
    {
        PayType = payType;
        SelectedBetIndex = Array.IndexOf(BetAmounts, amount);
    }

    public void OpenStore() =>
        Viewers.ChipStore.Show(IsGold ? StoreType.Gold : StoreType.Chip, IsGold ? "ShopGoldClick" : "ShopChipClick");
}
