namespace Vell.Client;

/// <summary>What the player last chose in each game. It outlives the games' screens.</summary>
sealed class MiniGameChoices
{
    public static MiniGameChoices Own => AccountState.Of<MiniGameChoices>();

    public StakeChoice Mines { get; } = new(() => Values.SettingsOrDefaults.Mini.Mine);
    public StakeChoice Hilo { get; } = new(() => Values.SettingsOrDefaults.Mini.Hilo2);
    public StakeChoice SpinPoker { get; } = new(() => Values.SettingsOrDefaults.Mini.SpinPoker);

    public int MineCount { get; set; } = 3;
    public int LastLine { get; set; } = SpinPokerRules.LineCards.Count - 1;
}
