namespace Vell.Client;

/// <summary>The pages of the reward center, in the order of their tabs.</summary>
public enum RewardPage { Daily, Levels, Cases, Cards, CashBank }
