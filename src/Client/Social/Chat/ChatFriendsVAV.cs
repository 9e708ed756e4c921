/*
 * Builds on PlayerList, which calls the overrides to ask for friends, filter, order and draw them.
 * What a card's key does depends on whether there is a room: it raises Opened for a conversation
 * or sends a game invitation. News of a friend's state sorts the list again.
 */
using static Vell.Rules.PlayerOnline.OnlineStatus;

namespace Vell.Client;

/// <summary>The friends in the chat, those first who could come: to write to in the lobby, to invite at a table.</summary>
public sealed class ChatFriendsVAV : PlayerList
{
    readonly SearchField _search;
    readonly LocalizedText _count = new() { TranslationName = "Chat/TotalFriends", Classes = { "caption", "centred" }, IsVisible = false };

    public ChatFriendsVAV() : base("🤝", "Room/NoFriends", "Friends/NoFriendsAdvice")
    {
        Rows.Columns = 1;
        Rows.Spacing = 8;
        _search = AddSearch(_count);
        FriendNews.Follow(this, OnFriendState);
        FollowFriendships();
    }

    public event Action<ChatPartner>? Opened;

    /// <summary>Of the friends listed last.</summary>
    public ChatPartner? PartnerOf(string userId) => All.Find(friend => friend.UserId == userId) is { } friend ? ToPartner(friend) : null;

    protected override void Ask(Action<List<PlayerFriend>> reply, Action failed) => Api.Friends.List(reply, failed);

    protected override bool Shows(PlayerFriend friend) => _search.Finds(friend.Username);

    /// <summary>
    /// Tuples compare by their first part, so the status decides and the amount only orders friends
    /// of equal status: one in the lobby with 100 chips (3, 100) comes before one in the same room
    /// with a million (2, 1000000). Friends in another room are ordered by its minimum buy-in, not
    /// by their own chips.
    /// </summary>
    protected override IEnumerable<PlayerFriend> Order(IEnumerable<PlayerFriend> friends) =>
        friends.OrderByDescending(friend => friend.PlayerOnline.StatusFromHere switch
        {
            InLobby => (3, friend.ChipAmount),
            InSameRoom => (2, friend.ChipAmount),
            InAnotherRoom => (1, friend.PlayerOnline.Room!.MinBuy),
            _ => (0, friend.ChipAmount),
        });

    protected override PlayerCard NewCard()
    {
        var card = new PlayerCard();
        if (Values.Scripts.Room is null) card.AddKey<PlayerFriend>("chat-circle-dots", "Friends/Write", GoToPrivateMessages);
        else card.AddKey<PlayerFriend>("user-plus", "Friends/InviteToTable", Invite, "gold");
        return card;
    }

    protected override void UpdateHolder(PlayerCard card, PlayerFriend friend)
    {
        card.Show(friend);
        if (Values.Scripts.Room is null) return;
        // Only a friend in the lobby or in another room can be invited; for one at this table or
        // offline the key is hidden.
        card.Key.IsVisible = friend.PlayerOnline.StatusFromHere is InLobby or InAnotherRoom;
        card.Key.IsEnabled = friend is { IsGameInvitable: true, GameInviteSent: false };
        card.KeyIcon.Of = !friend.IsGameInvitable ? "prohibit" : friend.GameInviteSent ? "check-bold" : "user-plus";
    }

    protected override void ShowRows()
    {
        // Counts the whole list, not just the friends the search lets through.
        _count.IsVisible = All.Count > 0;
        _count.With(("totalFriends", All.Count));
        base.ShowRows();
    }

    protected override void OnFriendState(PlayerState news)
    {
        base.OnFriendState(news);
        if (All.Count == 0) return;
        // A changed status can move a friend to another group, so the order is worked out anew
        // before the rows are drawn.
        All = [.. Order(All)];
        ShowRows();
    }

    static ChatPartner ToPartner(PlayerFriend friend) => new(friend.UserId, friend.Username, friend.PictureUrl, friend.PlayerOnline);

    void GoToPrivateMessages(PlayerFriend friend) => Opened?.Invoke(ToPartner(friend));

    void Invite(PlayerFriend friend)
    {
        // The friend is marked before the answer is known, which disables the key against a second
        // press; a refusal takes the mark back and enables it again.
        Mark(isSent: true);
        GameInviteOrState.Invite(friend.UserId, friend.Username, refused: () => Mark(isSent: false));

        void Mark(bool isSent)
        {
            friend.GameInviteSent = isSent;
            Rows.Refresh();
        }
    }
}
