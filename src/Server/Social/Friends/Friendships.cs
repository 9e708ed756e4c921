/*
 * Manages the social ties that each account keeps in its Circle. A request is stored with the
 * player who was asked, and Ask, Accept and Befriend turn it into a friendship that both circles
 * list and both profiles count. Remove undoes both sides again. Likes are one-sided, with a list
 * at the admirer and a number at the other. Gifts go through the inbox and are limited by the day
 * noted at the sender. Neighbours reacts for the bots, and Presence is told whenever a friendship
 * begins or ends.
 */
namespace Vell.Server;

/// <summary>Friends and the requests that make them, their daily gifts, likes, and the players met at the tables.</summary>
sealed class Friendships(World world) : Feature
{
    const int MostMet = 100, MostRequests = 100, MostLiked = 500;

    public override IEnumerable<Operation> Operations =>
    [
        Operation.Query("GET /friend/Friends", call => Cards(call.Account, Circle.Of(call.Account).Friends)),
        Operation.Query("GET /friend/Friends/*", call =>
            Cards(call.Account, Circle.Of(call.Account).Friends).FindAll(card => card.PlayerOnline.IsOnline || !call.Value<bool>(0))),
        Operation.Query("GET /friend/LikedUsers", call => Cards(call.Account, Circle.Of(call.Account).Liked)),
        Operation.Query("GET /user/Last100", call => Cards(call.Account, Circle.Of(call.Account).Met.AsEnumerable().Reverse())),
        Operation.Query("GET /friend/Invites", call => Invites(call.Account)),
        Operation.Refusable("GET /friend/SendInvite/*", call => Other(call) is { } other && Ask(call.Account, other), _ => false),
        Operation.Refusable("GET /friend/AcceptInvite/*", call => new FriendApiResponse { Success = Accept(call.Account, Other(call)) },
            _ => new FriendApiResponse { Success = FriendResponseStatus.Limit }),
        Operation.Noting("GET /friend/IgnoreInvite/*", call => call.Account.State<Circle>().Requests.Remove(call[0])),
        Operation.Query("GET /friend/Remove/*", call => Remove(call.Account, Other(call))),
        Operation.Refusable("GET /friend/Like/*", call => Other(call) is { } other && ToggleLike(call.Account, other),
            call => Circle.Of(call.Account).Liked.Contains(call[0])),
        Operation.Noting("GET /bonus/SendGift/*", call => SendGift(call.Account, Other(call), isAnnounced: true)),
        Operation.Noting("GET /bonus/SendGiftAll", call => Of(call.Account).ForEach(friend => SendGift(call.Account, friend, isAnnounced: true))),
    ];

    /// <summary>
    /// Counting goes through Invites, which first lets the townsfolk catch up, so this call can
    /// itself add a request or gifts.
    /// </summary>
    public override void AddToState(Account account, BonusStateResponse state) => state.InvitesCount = Invites(account).Count;

    public override void HandFinished(FinishedHand hand)
    {
        var met = hand.Account.State<Circle>().Met;
        foreach (var other in hand.Table.Seats.Select(seat => seat.Account).Where(other => other != hand.Account))
        {
            // Taking the id out first moves a player met again to the end instead of listing him
            // twice; the list is shown in reverse, latest first.
            met.Remove(other.Id);
            met.AddWithin(other.Id, MostMet);
            if (other.IsBot) world.Presence.Wake(other);
        }
    }

    public override void Forget(Account account)
    {
        // Of builds a new list, so Remove can change the friends while this loop runs.
        foreach (var friend in Of(account)) Remove(account, friend);
        // Everyone in this list is liked, so the toggle takes each like back and lowers the
        // other's number.
        foreach (var liked in Find(Circle.Of(account).Liked)) ToggleLike(account, liked);
    }

    public List<Account> Of(Account account) => Find(Circle.Of(account).Friends);

    public bool AreFriends(Account one, Account other) => Circle.Of(one).Friends.Contains(other.Id);

    public bool HasAsked(Account asker, Account asked) => Circle.Of(asked).Requests.Contains(asker.Id);

    /// <summary>
    /// Both sides need room already for the request, and the other's settings and blocks count, not
    /// the asker's. A request that waits in the opposite direction does not prevent it; Ask turns
    /// that case into a friendship.
    /// </summary>
    public bool CanAsk(Account asker, Account asked) => asker != asked && !AreFriends(asker, asked) && !HasAsked(asker, asked)
        && asked.Settings.FriendInvite && !world.Blocks.Stops(asked, asker, BlockType.Invite) && HasRoom(asker) && HasRoom(asked);

    public bool Likes(Account admirer, Account other) => Circle.Of(admirer).Liked.Contains(other.Id);

    public int LikesOf(Account account) => Circle.Of(account).Likes;

    /// <summary>Sends a friend request. Two who ask each other are friends.</summary>
    public bool Ask(Account asker, Account asked, bool isAnnounced = true)
    {
        if (!CanAsk(asker, asked)) return false;
        // If B has asked A and now A asks B, no second request is stored. A gets the news here,
        // and B gets it from Accept, which treats B as the asker.
        if (HasAsked(asked, asker))
        {
            asker.Push("FriendAccept", NewsOf(asked));
            return Accept(asker, asked) == FriendResponseStatus.Success;
        }
        asked.State<Circle>().Requests.AddWithin(asker.Id, MostRequests);
        if (isAnnounced) asked.Push("FriendInvite", NewsOf(asker));
        // A bot does not answer at once; Consider does it after a short delay.
        if (asked.IsBot) world.Get<Neighbours>().Consider(asker);
        return true;
    }

    public FriendResponseStatus Accept(Account asked, Account? asker)
    {
        // The order of the checks decides the answer: two friends get AlreadyExistsFriend even
        // though no request is left.
        if (asker is null) return FriendResponseStatus.InviteNotExist;
        if (AreFriends(asked, asker)) return FriendResponseStatus.AlreadyExistsFriend;
        if (!HasAsked(asker, asked)) return FriendResponseStatus.InviteNotExist;
        // Room is checked again since either side may have made friends while the request waited.
        // At the limit the request stays and can be accepted later.
        if (!HasRoom(asked) || !HasRoom(asker)) return FriendResponseStatus.Limit;
        Befriend(asked, asker);
        asker.Push("FriendAccept", NewsOf(asked));
        return FriendResponseStatus.Success;
    }

    /// <summary>
    /// The caller must make sure that the two are not friends yet and have room. A second call
    /// would list and count each of them twice.
    /// </summary>
    public void Befriend(Account one, Account other)
    {
        foreach (var (side, friend) in new[] { (one, other), (other, one) })
        {
            // Requests in both directions go, so none is left between friends.
            side.State<Circle>().Requests.Remove(friend.Id);
            side.State<Circle>().Friends.Add(friend.Id);
            side.Info.FriendsCount++;
        }
        world.Presence.Changed();
    }

    /// <summary>Once a day to each friend. The house pays for it, by the sender's league.</summary>
    /// <param name="isAnnounced">The friend is told at once, not when he next asks for his bonuses.</param>
    public void SendGift(Account sender, Account? friend, bool isAnnounced = false)
    {
        if (friend is null || !AreFriends(sender, friend) || IsGiftSent(sender, friend)) return;
        // The day is noted before the block is checked. A blocked sender therefore sees the gift
        // as sent and cannot try again that day, while the friend receives nothing.
        sender.State<Circle>().GiftDays[friend.Id] = world.Gifts.Today;
        if (world.Blocks.Stops(friend, sender, BlockType.ChipSend)) return;
        var chips = sender.Info.Benefit(world.Settings).League.GiftBonus;
        if (isAnnounced) world.Inbox.Send(friend, PlayerRequestType.Gift, chips, from: sender);
        else world.Inbox.Put(friend, PlayerRequestType.Gift, chips, from: sender);
    }

    /// <summary>These players as the viewer's lists show them.</summary>
    public List<PlayerFriend> Cards(Account viewer, IEnumerable<string> ids) => Find(ids).ConvertAll(player => new PlayerFriend
    {
        UserId = player.Id,
        Username = player.Info.Username,
        ChipAmount = player.Info.Chip,
        Level = player.Info.LevelInfo.Level,
        PictureUrl = player.Info.PictureUrl,
        Flag = player.Info.Flag,
        PlayerOnline = world.Presence.Of(player),
        IsGiftSent = IsGiftSent(viewer, player),
        LeagueId = player.Info.League.Id,
        IsLiked = Likes(viewer, player),
        IsGameInvitable = world.Blocks.MayInvite(viewer, player),
    });

    /// <summary>
    /// The limit grows or shrinks with the VIP level as HouseRules gives it; at exactly the limit
    /// there is no room.
    /// </summary>
    static bool HasRoom(Account account) => Circle.Of(account).Friends.Count < HouseRules.FriendLimit(account.Info.VipInfo.VipLevel);

    static FriendInviteAndAccept NewsOf(Account other) =>
        new() { RequestId = other.Id, UserId = other.Id, Username = other.Info.Username, Picture = other.Info.PictureUrl };

    /// <summary>
    /// Gives null for an unknown id and for the caller himself, so the operations that use it need
    /// no check of their own against self-requests or self-likes.
    /// </summary>
    Account? Other(WebCall call) => world.Accounts.Find(call[0]) is { } other && other != call.Account ? other : null;

    /// <summary>
    /// Ids without an account are left out and the order is kept, so a list can be shorter than the
    /// ids behind it.
    /// </summary>
    List<Account> Find(IEnumerable<string> ids) => [.. ids.Select(world.Accounts.Find).OfType<Account>()];

    /// <summary>
    /// A gift of day 20 still counts on day 20 and no longer on day 21. A friend without an entry
    /// reads as day 0.
    /// </summary>
    bool IsGiftSent(Account sender, Account friend) => Circle.Of(sender).GiftDays.GetValueOrDefault(friend.Id) >= world.Gifts.Today;

    List<PlayerRequest> Invites(Account account)
    {
        // Runs first so that a request made by it is already in the list below.
        world.Get<Neighbours>().CatchUp(account);
        return Find(Circle.Of(account).Requests.AsEnumerable().Reverse())
            .ConvertAll(asker => new PlayerRequest { Id = asker.Id, Type = PlayerRequestType.Invite, User = asker.AsSender() });
    }

    /// <summary>Gives the number of friends that are left.</summary>
    int Remove(Account account, Account? friend)
    {
        // Only a friend who was really listed is counted off, so repeating the call changes
        // nothing and returns the same number.
        if (friend is not null && account.State<Circle>().Friends.Remove(friend.Id))
        {
            friend.State<Circle>().Friends.Remove(account.Id);
            friend.Info.FriendsCount--;
            account.Info.FriendsCount--;
            world.Presence.Changed();
            // The friend is sent his own new count; the caller gets his as the result.
            friend.Push("FriendRemoved", friend.Info.FriendsCount);
        }
        return account.Info.FriendsCount;
    }

    /// <summary>
    /// Gives whether the other is liked afterwards. Removal is tried before the limit is checked,
    /// so a player with 500 likes can still take one back, while a new one is refused.
    /// </summary>
    bool ToggleLike(Account admirer, Account other)
    {
        var liked = admirer.State<Circle>().Liked;
        if (liked.Remove(other.Id))
        {
            other.State<Circle>().Likes--;
            return false;
        }
        if (liked.Count >= MostLiked) return false;
        liked.Add(other.Id);
        other.State<Circle>().Likes++;
        return true;
    }
}
