namespace Vell.Client;

/// <summary>The kinds of notification that call the player back.</summary>
public enum NotificationType
{
    Normal, DailyBonus, LuckyBonus, WeeklyBonus, ClaimBonus, ShowPopup,
}
