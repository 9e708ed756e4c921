namespace Vell.Client;

/// <summary>News of other players, and words from the house.</summary>
static class SocialPushes
{
    /// <summary>A player's name, flag, picture or frame.</summary>
    public static event Action<PlayerUpdatePublicValues>? LooksChanged;

    /// <summary>Somebody has come by the player's code, has left, or has earned him something.</summary>
    public static event Action? ReferralsChanged;

    public static void UserMessage(UserMessage message) =>
        Viewers.AdminMessage.Toggle(true, string.IsNullOrEmpty(message.MessageCode) ? message.Message ?? "" : Localization.Text(message.MessageCode));

    public static void FriendAccept(FriendInviteAndAccept friend)
    {
        friend.IsAccepted = true;
        FriendNews.Count(Values.MyInfo.FriendsCount + 1);
        Viewers.FriendInviteOrAccepted.Show(friend);
        ProfileViewer.RenewCard(friend.UserId);
        if (Values.InvitesCount > 0) FriendRequests.Renew(); // he may have asked as well
    }

    /// <param name="left">The number of friends that are left. Whose profile is open may be the one who has gone.</param>
    public static void FriendRemoved(int left)
    {
        FriendNews.Count(left);
        ProfileViewer.RenewCard(ProfileViewer.PProfile.UserId);
    }

    public static void FriendState(PlayerState friend)
    {
        if ((Values.Last100StateAction ?? Values.FriendsStateAction) is { } listener)
        {
            listener(friend);
        }
        else if (Values.Scripts.Lobby is not null && friend.State is { IsOnline: true, Room: { IsTournament: false, IsSecure: false, IsInvite: false } table })
        {
            Viewers.GameInviteOrState.Show(new()
            {
                IsState = true,
                Picture = friend.Picture,
                Username = friend.Username,
                FromUserId = friend.UserId,
                Server = friend.State.ServerId,
                Room = table,
            });
        }
    }

    public static void UpdatePublicValues(PlayerUpdatePublicValues values)
    {
        var isOwn = values.UserId == Values.MyInfo.UserId;
        if (isOwn && values.Picture?.StartsWith('/') == true) Values.MyInfo.UploadPicture = values.Picture;
        LooksChanged?.Invoke(values);
        ProfileViewer.Follow(values);
    }

    public static void ChipReceive(ChipSended chips)
    {
        if (chips.Type != PlayerRequestType.ChipGift)
        {
            Viewers.ChipReceive.Show(chips);
            return;
        }
        Values.InboxBonusCount++;
        Viewers.ChipSendGiftReceive.Show(chips);
    }

    /// <param name="available">All that waits to be claimed now.</param>
    public static void Referrals(long available)
    {
        Values.BonusState.RefAvailableChip = available;
        CircleNotifications.Check(CircleType.Referral);
        ReferralsChanged?.Invoke();
    }
}
