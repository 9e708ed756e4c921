namespace Vell.Server;

/// <summary>A code that pays each player once.</summary>
/// <param name="Status">Anything but success is the answer that everyone gets.</param>
sealed record BonusCode(Reward Reward, PurchaseStatus Status = PurchaseStatus.Success);
