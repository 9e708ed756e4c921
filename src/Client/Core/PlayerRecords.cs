/*
 * Compares the user id in each kind of record with the signed-in player's, and supplies the
 * current settings to the benefit lookup.
 */
namespace Vell.Client;

/// <summary>What records say about the signed-in player.</summary>
public static class PlayerRecords
{
    /// <summary>
    /// A missing or empty id matches nobody, so a record without a sender is not taken for the
    /// player's while MyInfo has no id either.
    /// </summary>
    static bool IsMe(string? userId) => !string.IsNullOrEmpty(userId) && userId == Values.MyInfo.UserId;

    extension(CurrentUserInfo player)
    {
        public (VipConfig Vip, LeagueInfo League) Benefit() => player.Benefit(Values.SettingsOrDefaults);
    }

    extension(PlayerProfile profile)
    {
        public bool IsCurrentUser() => IsMe(profile.UserId);
    }

    extension(PublicMessage message)
    {
        public bool IsMine => IsMe(message.UserId);
    }

    extension(Message message)
    {
        public bool IsMine => IsMe(message.UserId);
    }

    extension(SendMessageRequestTo message)
    {
        public bool isMine => IsMe(message.FromId);
    }

    extension(ChipTransfer transfer)
    {
        public bool isSent => IsMe(transfer.FromUserId);
    }
}
