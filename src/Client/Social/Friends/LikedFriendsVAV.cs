/*
 * Shows the liked players with a heart on each card that asks the server to change the like. The
 * reply, not the press, decides how the heart looks. The base class loads the list, and presence
 * news updates it while it is shown.
 */
namespace Vell.Client;

/// <summary>The players whom the player likes, those at a table first. A heart that is taken back stays in the list until it is loaded again.</summary>
public sealed class LikedFriendsVAV : PlayerList
{
    readonly HashSet<PlayerFriend> _asking = [];

    public LikedFriendsVAV() : base("💖", "Friends/NoLikes", "Friends/NoLikesAdvice") => FriendNews.Follow(this, OnFriendState);

    protected override void Ask(Action<List<PlayerFriend>> reply, Action failed) => Api.Friends.LikedFriends(reply, failed);

    /// <summary>
    /// At a table ranks 2, online elsewhere 1, offline 0; equal ranks keep the order of the reply.
    /// </summary>
    protected override IEnumerable<PlayerFriend> Order(IEnumerable<PlayerFriend> players) =>
        players.OrderByDescending(player => !player.PlayerOnline.IsOnline ? 0 : player.PlayerOnline.Room is null ? 1 : 2);

    protected override PlayerCard NewCard()
    {
        var card = new PlayerCard();
        card.AddKey<PlayerFriend>(new LikeHeart { Width = 60, Height = 60 }, "Friends/Like", player => LikeProfile(card, player), "bare");
        return card;
    }

    protected override void UpdateHolder(PlayerCard card, PlayerFriend player)
    {
        card.Show(player);
        HeartOf(card).Show(player.IsLiked);
    }

    static LikeHeart HeartOf(PlayerCard card) => (LikeHeart)card.Key.Content!;

    void LikeProfile(PlayerCard card, PlayerFriend player)
    {
        // One request at a time for a player: further presses do nothing until a reply or a
        // failure removes the entry.
        if (!_asking.Add(player)) return;
        Api.Friends.Like(player.UserId, isLiked =>
        {
            _asking.Remove(player);
            player.IsLiked = isLiked;
            // The like is already stored in the player, so a card that now shows someone else is
            // left alone and UpdateHolder draws the right heart later.
            if (!card.IsShown || card.DataContext != player) return;
            HeartOf(card).Show(isLiked, seconds: 0.5);
            card.Cheer(sparkles: isLiked);
        }, () =>
        {
            _asking.Remove(player);
            Toast.Tell("📡", "Request/Failed");
        });
    }
}
