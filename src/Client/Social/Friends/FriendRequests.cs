namespace Vell.Client;

/// <summary>The two answers to a friend request, from the list or from the banner.</summary>
static class FriendRequests
{
    /// <summary>What waits after an answer, wherever it was given.</summary>
    public static event Action<List<PlayerRequest>>? Renewed;

    public static bool IsListFull => Values.MyInfo.FriendsCount >= HouseRules.FriendLimit(Values.MyInfo.VipInfo.VipLevel);

    /// <param name="answered">Learns whether the two are friends now. A refusal has been told to the player.</param>
    public static void Accept(string userId, Action<bool> answered) => Api.Friends.AcceptInvite(userId, reply =>
    {
        var isAccepted = reply.Success == FriendResponseStatus.Success;
        if (isAccepted)
        {
            FriendNews.Count(Values.MyInfo.FriendsCount + 1);
            CountDown();
            Audio.PlayOneShot(Audio.Clip("complete"));
        }
        else
        {
            Toast.Tell("🤷", reply.Success == FriendResponseStatus.Limit ? "Friends/Limit" : "Friends/RequestGone");
        }
        answered(isAccepted);
        Renew();
    }, () =>
    {
        Toast.Tell("📡", "Request/Failed");
        answered(false);
    });

    /// <param name="failed">The request waits as before.</param>
    public static void Ignore(string userId, Action? failed = null)
    {
        CountDown();
        Api.Friends.IgnoreInvite(userId, Renew, () =>
        {
            Values.InvitesCount++;
            Toast.Tell("📡", "Request/Failed");
            failed?.Invoke();
        });
    }

    public static void Renew() => Api.Friends.Invites(requests =>
    {
        Values.InvitesCount = Math.Max(0, requests.Count - Viewers.FriendInviteOrAccepted.Uncounted);
        Renewed?.Invoke(requests);
    });

    static void CountDown() => Values.InvitesCount = Math.Max(0, Values.InvitesCount - 1);
}
