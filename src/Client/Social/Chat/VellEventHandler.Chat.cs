namespace Vell.Client;

public static partial class VellEventHandler
{
    /// <summary>Who may not chat at the table, and for how many seconds; 0 lifts the ban.</summary>
    public static event Action<string, long>? OnRoomChatBan;
    /// <summary>The player's own ban: its time left or its price in <see cref="Values.MyInfo"/> has changed.</summary>
    public static event Action? OnChatBanChanged;

    public static void SetRoomChatBanned(ChatBannedInfo ban)
    {
        OnRoomChatBan?.Invoke(ban.UserId, ban.ExpireTime);
        Start("ChatBanned_" + ban.UserId, ban.ExpireTime, null, () => OnRoomChatBan?.Invoke(ban.UserId, 0));
    }

    public static void SetStartChatBanned(long timeLeft, int gold)
    {
        Values.MyInfo.ChatBanendReActiveGold = gold;
        Tick(timeLeft);
        Start("ChatBanned", timeLeft, Tick, tickAtStart: false);

        static void Tick(long left)
        {
            Values.MyInfo.ChatBannedTimeLeft = left;
            OnChatBanChanged?.Invoke();
        }
    }
}
