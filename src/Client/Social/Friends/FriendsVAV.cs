/*
 * Adds search, sorting, a chat key and a gift for all to the loaded list of friends. The order
 * lives in All, while the search only filters what ShowRows displays, so clearing it brings
 * everyone back in the same order. Presence news changes friends in place; a change in friendships
 * asks for the list again. ShowRows also decides whether the gift button can be pressed.
 */
namespace Vell.Client;

/// <summary>The player's friends: to search, to sort, to join, to write to, and to send the daily gift to.</summary>
public sealed class FriendsVAV : PlayerList
{
    readonly SearchField _search;
    readonly ParticleView _particles = ParticlePresets.Fountain("🎁");

    public FriendsVAV() : base("🤝", "Room/NoFriends", "Friends/NoFriendsAdvice")
    {
        var present = new Picture { Of = "🎁", Width = 44, Height = 44 };
        var caption = new LocalizedText { TranslationName = "Friends/SendAll", Classes = { "centred" } };
        sendAllButton.Content = new StackPanel { Classes = { "row" }, Children = { present, caption } };
        _search = AddSearch(new Panel { Children = { sendAllButton, _particles } }, sorter);
        sendAllButton.Click += (_, _) => SendGiftsAll();
        sorter.OnSortingChanged += SortList;
        FriendNews.Follow(this, OnFriendState);
        FollowFriendships();
    }

    public Button sendAllButton { get; } = new() { Name = nameof(sendAllButton), Classes = { "gold" } };

    public Sorter sorter { get; } = new();

    /// <summary>
    /// Read anew at each ShowRows, so an empty list points to waiting requests as long as there are
    /// any.
    /// </summary>
    protected override string EmptyAdvice => Values.InvitesCount > 0 ? "Friends/RequestWaits" : base.EmptyAdvice;

    protected override void Ask(Action<List<PlayerFriend>> reply, Action failed) => Api.Friends.List(reply, failed);

    protected override bool Shows(PlayerFriend friend) => _search.Finds(friend.Username);

    protected override IEnumerable<PlayerFriend> Order(IEnumerable<PlayerFriend> friends) => friends.OrderByDescending(KeyOf(SortSettings.Online));

    protected override PlayerCard NewCard()
    {
        var card = new PlayerCard();
        card.AddKey<PlayerFriend>("chat-circle-dots", "Friends/Write",
            friend => Viewers.ChatBox.ShowPrivateChat(friend.UserId, friend.Username, friend.PictureUrl, friend.PlayerOnline));
        return card;
    }

    protected override void GetFriends()
    {
        // Stays off until ShowRows finds a shown friend without a gift.
        sendAllButton.IsEnabled = false;
        base.GetFriends();
    }

    protected override void ShowRows()
    {
        base.ShowRows();
        sendAllButton.IsEnabled = All.Where(Shows).Any(friend => !friend.IsGiftSent);
    }

    static Func<PlayerFriend, IComparable> KeyOf(SortSettings setting) => setting switch
    {
        SortSettings.Name => friend => friend.Username ?? "",
        SortSettings.Chips => friend => friend.ChipAmount,
        SortSettings.League => friend => friend.LeagueId,
        SortSettings.Level => friend => friend.Level,
        _ => friend => (friend.PlayerOnline.Room is not null, friend.PlayerOnline.IsOnline, friend.PlayerOnline.LastOnline),
    };

    void SortList(SortSettings setting, bool isDescending)
    {
        // While the list is loading All is empty, and ShowRows would present it as a list without
        // friends.
        if (All.Count == 0) return;
        // All itself is reordered because FollowFriendships sorts by the places in it, which keeps
        // the chosen order when friends come or go. Equal keys keep their former order.
        All = [.. isDescending ? All.OrderByDescending(KeyOf(setting)) : All.OrderBy(KeyOf(setting))];
        ShowRows();
    }

    void SendGiftsAll()
    {
        // Picked before marking, so that a failure clears only these marks and not those of gifts
        // sent earlier.
        var receivers = All.FindAll(friend => !friend.IsGiftSent);
        Mark(isSent: true);
        Api.Bonus.SendGiftAll(() =>
        {
            Mark(isSent: false);
            Toast.Tell("📡", "Request/Failed");
        });
        // At least 6 and at most 20 particles: 3 receivers give 6, 12 give 12, 50 give 20.
        _particles.Emit(Math.Clamp(receivers.Count, 6, 20));
        Audio.PlayOneShot(Audio.Clip("whoosh_gift"));

        void Mark(bool isSent)
        {
            receivers.ForEach(friend => friend.IsGiftSent = isSent);
            if (All.Count > 0) ShowRows();
        }
    }
}
