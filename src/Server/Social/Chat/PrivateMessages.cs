/*
 * Delivers and keeps private messages, with one Conversation for each owner and partner, keyed by
 * both ids. Send checks the two accounts, and its local Deliver then stores a copy through Keep
 * and pushes it, first for the sender and then for the receiver. The owner's ChatChannels counts
 * the unread messages by partner, and its keys double as the list of conversations that exist.
 * Keep makes that entry, Read sets it to zero and Remove takes it out with the messages, so the
 * two states have to change together.
 */
namespace Vell.Server;

/// <summary>Conversations between friends. Each side keeps its own copy, and may throw it away.</summary>
sealed class PrivateMessages(World world) : Feature
{
    public const int Sent = 1, Refused = 0, NoFriend = -1;
    /// <summary>
    /// Caps both the messages of one copy and the unread count, so a badge cannot exceed what can
    /// be read.
    /// </summary>
    public const int MostMessages = 2000;

    public override IEnumerable<Operation> Operations =>
    [
        Operation.Query("GET /chat/channels", call => Channels(call.Account)),
        Operation.Query("GET /chat/channels/*", call => Read(call.Account, call[0])),
        Operation.Noting("GET /chat/readMessage/*", call => Read(call.Account, call[0])),
        Operation.Noting("DELETE /chat/channels/*", call => Remove(call.Account, call[0])),
        Operation.Noting("POST /chat/RemoveChannels", call => call.Body<List<string?>>().ForEach(partnerId => Remove(call.Account, partnerId ?? ""))),
    ];

    public override void AddToLogin(Account account, LoginOkInfo greeting) =>
        greeting.PrivateMessageCount = Channels(account).Data!.Sum(channel => channel.Badge);

    /// <summary>
    /// Unlike a player's own deletion, this also removes the partner's copy. The keys are copied
    /// first because Remove takes entries out of the same dictionary.
    /// </summary>
    public override void Forget(Account account)
    {
        foreach (var partnerId in account.State<ChatChannels>().Unread.Keys.ToList())
        {
            Remove(account, partnerId);
            if (world.Accounts.Find(partnerId) is { } partner) Remove(partner, account.Id);
        }
    }

    /// <summary>A sender who is blocked sees the message as sent.</summary>
    public int Send(Account sender, Account? receiver, MessageType type, string data)
    {
        if (receiver is null || !world.Friends.AreFriends(sender, receiver)) return NoFriend;
        if (data == "" || !world.Sessions.MayChat(sender)) return Refused;
        var news = new SendMessageRequestTo
        {
            UserName = sender.Info.Username,
            Picture = sender.Info.PictureUrl,
            FromId = sender.Id,
            ToId = receiver.Id,
            Data = data,
            Type = type,
        };
        Deliver(sender, receiver);
        // The receiver is the owner of the block here. The sender's copy is already delivered and
        // the result stays Sent, so nothing gives the block away.
        if (!world.Blocks.Stops(receiver, sender, BlockType.Message)) Deliver(receiver, sender);
        if (receiver.IsBot) world.Get<Neighbours>().Answer(receiver, sender, type == MessageType.Text ? data : null);
        return Sent;

        void Deliver(Account owner, Account partner)
        {
            // Townsfolk keep no copies, so a conversation with one of them exists on the player's
            // side only.
            if (owner.IsBot) return;
            // UserId names the sender in both copies; Keep compares it with the owner to tell
            // incoming messages from outgoing ones.
            Keep(owner, partner, new() { UserId = sender.Id, Type = type, Data = data, CreatedDate = world.Now });
            owner.Push("PrivateMessage", news);
        }
    }

    public void Keep(Account owner, Account partner, Message message)
    {
        world.State<Conversation>(IdOf(owner, partner.Id)).Messages.AddWithin(message, MostMessages);
        var unread = owner.State<ChatChannels>().Unread;
        // With 3 unread, a message from the partner makes 4 and the owner's own leaves 3. Adding 0
        // still creates a missing entry, without which Read, Remove and Channels would not know
        // the conversation.
        unread[partner.Id] = Math.Min(MostMessages, unread.GetValueOrDefault(partner.Id) + (message.UserId == owner.Id ? 0 : 1));
    }

    static string IdOf(Account owner, string partnerId) => $"{owner.Id} {partnerId}";

    List<Message> MessagesOf(Account owner, string partnerId) => world.Peek<Conversation>(IdOf(owner, partnerId))?.Messages ?? [];

    List<Message> Read(Account owner, string partnerId)
    {
        var unread = owner.State<ChatChannels>().Unread;
        // An id without a conversation must not get an entry from the assignment below, or it
        // would count as one.
        if (!unread.ContainsKey(partnerId)) return [];
        unread[partnerId] = 0;
        return MessagesOf(owner, partnerId);
    }

    void Remove(Account owner, string partnerId)
    {
        if (owner.State<ChatChannels>().Unread.Remove(partnerId)) world.Drop<Conversation>(IdOf(owner, partnerId));
    }

    PagingModel<List<ChannelListReponse>> Channels(Account owner)
    {
        var channels = new List<ChannelListReponse>();
        foreach (var (partnerId, unread) in owner.State<ChatChannels>().Unread)
        {
            // Skips a partner whose account is not found and a conversation without messages,
            // since the card needs both a profile and a last message.
            if (world.Accounts.Find(partnerId) is not { } partner || MessagesOf(owner, partnerId) is not [.., var last]) continue;
            var presence = world.Presence.Of(partner);
            channels.Add(new()
            {
                Id = partnerId,
                UpdatedDate = last.CreatedDate,
                Message = last.Data,
                Type = last.Type,
                SendUserId = last.UserId,
                UserId = partnerId,
                Username = partner.Info.Username,
                Picture = partner.Info.PictureUrl,
                Flag = partner.Info.Flag,
                IsOnline = presence.IsOnline,
                LastOnline = presence.LastOnline,
                Badge = unread,
            });
        }
        return new() { Total = channels.Count, TotalPage = 1, Data = [.. channels.OrderByDescending(channel => channel.UpdatedDate)] };
    }

    sealed class Conversation
    {
        public List<Message> Messages { get; set; } = [];
    }

    sealed class ChatChannels
    {
        /// <summary>By partner; an entry for each conversation.</summary>
        public Dictionary<string, int> Unread { get; set; } = [];
    }
}
