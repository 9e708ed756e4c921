/*
 * Sends the calls about friends, invites and private conversations. Lists are fetched with `Ask`,
 * as questions that may be cancelled, while changes use `Get`, `Post` or `Delete` and have a lost
 * reply noted in the `Ledger`. The returned `ApiRequest` is already started. `Friends.Remove` and
 * `Chat.Messages` also hand back the id they were given, so one handler can serve several
 * requests.
 */
namespace Vell.Client;

public static partial class Api
{
    /// <summary>Friends, likes and the blacklist.</summary>
    public static partial class Friends
    {
        static readonly ApiFamily At = new(points => points.Friend);

        public static string Point => At.Point;
        public static ApiRequest List(Action<List<PlayerFriend>>? c, Action? e = null) => At.Ask($"/Friends", Reply.Of(c), e);
        public static ApiRequest LikedFriends(Action<List<PlayerFriend>>? c, Action? e = null) => At.Ask($"/LikedUsers", Reply.Of(c), e);
        public static ApiRequest BlackList(Action<List<PlayerFriend>>? c, Action? e = null) => At.Ask($"/BlackList", Reply.Of(c), e);
        public static ApiRequest Requests(Action<List<PlayerRequest>>? c, Action? e = null) => At.Ask($"/Requests", Reply.Of(c), e);
        public static ApiRequest Invites(Action<List<PlayerRequest>>? c, Action? e = null) => At.Ask($"/Invites", Reply.Of(c), e);
        public static ApiRequest SendInvite(string userId, Action? e = null) => At.Get($"/SendInvite/{userId}", Reply.None, e);
        public static ApiRequest AcceptInvite(string senderUserId, Action<FriendApiResponse>? c, Action? e = null) =>
            At.Get($"/AcceptInvite/{senderUserId}", Reply.Of(c), e);
        public static ApiRequest IgnoreInvite(string senderUserId, Action? c, Action? e = null) =>
            At.Get($"/IgnoreInvite/{senderUserId}", Reply.Signal(c), e);
        public static ApiRequest Like(string userId, Action<bool>? c, Action? e = null) => At.Get($"/Like/{userId}", Reply.Word(c), e);
        /// <summary>
        /// The reply is just a number, so a wrapper adds the captured `userId` before calling `c`.
        /// A null `c` is passed on as null, since a wrapper around it would call a null delegate
        /// when the reply comes.
        /// </summary>
        public static ApiRequest Remove(string userId, Action<string, int>? c, Action? e = null) =>
            At.Get($"/Remove/{userId}", Reply.Of<int>(c is null ? null : result => c(userId, result)), e);
    }

    /// <summary>Private conversations.</summary>
    public static class Chat
    {
        static readonly ApiFamily At = new(points => points.Chat);

        public static string Point => At.Point;
        public static ApiRequest Channels(Action<PagingModel<List<ChannelListReponse>>>? c, Action? e = null) => At.Ask($"/channels/", Reply.Of(c), e);
        public static ApiRequest ReadMessage(string toId, Action? e = null) => At.Get($"/readMessage/{toId}", Reply.None, e);
        public static ApiRequest RemoveChannels(List<string> removeList, Action? e = null) => At.Post($"/RemoveChannels", removeList, Reply.None, e);
        /// <summary>
        /// Shares its path with `Messages`; the DELETE method makes the difference. `toId` must not
        /// be empty, since that leaves `/channels/`, the path of the channel list.
        /// </summary>
        public static ApiRequest RemoveChannel(string toId, Action? e = null) => At.Delete($"/channels/{toId}", e);
        public static ApiRequest Messages(string toId, Action<List<Message>, string>? c, Action? e = null) =>
            At.Ask($"/channels/{toId}", Reply.Of<List<Message>>(c is null ? null : messages => c(messages, toId)), e);
    }
}
