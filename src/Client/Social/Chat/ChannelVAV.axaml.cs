/*
 * Holds the private conversations in MasterData and draws them through Rows, filtered by the
 * search field. GetFriends asks for the list and SetFriends takes it in; between the two _isLoaded
 * is false and ShowRows does nothing. New messages, read marks, presence and removals then change
 * MasterData in place, followed by a redraw. Removals leave the list without waiting for the
 * reply, and a failed one loads the list again. ChatBox connects the events to the open
 * conversation.
 */
namespace Vell.Client;

/// <summary>The player's conversations, newest first, under the way to the public chat. Their badges add up to the count of unread messages.</summary>
public sealed partial class ChannelVAV : DockPanel
{
    string? _openId;
    bool _isLoaded;

    public ChannelVAV()
    {
        InitializeComponent();
        Rows.Key = channel => ((ChannelListReponse)channel).UserId;
        // The open id and the picking state are read each time a row is shown, so changing them
        // needs no more than a Rows.Refresh.
        Rows.Row<ChannelListReponse, ChannelHolder>(() => new(Press, Remove), (row, channel) => row.Show(channel, channel.UserId == _openId, IsPicking));
        GlobalChat.Click += (_, _) => PublicChatAsked?.Invoke();
        RemoveChannelButton.Click += (_, _) => Pick(!IsPicking);
        ConfirmButton.Click += (_, _) => ConfirmRemoval();
        Search.TextChanged += (_, _) => ShowRows();
        FriendNews.Follow(this, OnFriendState);
        this.WhenShown(() =>
        {
            ShowPublicLine();
            GetFriends();
        });
    }

    public event Action? PublicChatAsked;
    public event Action<ChatPartner>? Opened;

    /// <summary>With the id of a partner whose conversation the player has thrown away.</summary>
    public event Action<string>? Removed;

    /// <summary>The partner of the open conversation was found to be there, or not.</summary>
    public event Action<PlayerOnline>? PartnerFound;

    public List<ChannelListReponse> MasterData { get; private set; } = [];

    /// <summary>
    /// The visibility of the confirm button is itself the state of the picking mode; there is no
    /// separate field.
    /// </summary>
    bool IsPicking => ConfirmButton.IsVisible;

    public void GetFriends()
    {
        _isLoaded = RemoveChannelButton.IsEnabled = false;
        Pick(false);
        Loading.Load<PagingModel<List<ChannelListReponse>>>((reply, failed) => Api.Chat.Channels(reply, failed), SetFriends);
    }

    /// <summary>Marks the conversation that is open.</summary>
    public void Select(string? userId)
    {
        _openId = userId;
        Rows.Refresh();
    }

    /// <summary>
    /// Null means that there is no such conversation here, which is not the same as a partner who
    /// is offline.
    /// </summary>
    public PlayerOnline? PresenceOf(string? userId) =>
        Find(userId) is { } channel ? new() { IsOnline = channel.IsOnline, LastOnline = channel.LastOnline } : null;

    public void ShowPublicLine()
    {
        // A line that arrives while the list is hidden is skipped here, since WhenShown calls this
        // again.
        if (!this.IsShown) return;
        GlobalFace.ShowPublic(ChatBox.PublicMessages.FindLast(line => line.IsSpoken() && !MuteList.PlayerIsMute(line.UserId)));
    }

    /// <param name="known">The partner, as far as he is known here: an own message does not name the other side.</param>
    public void NewMessage(SendMessageRequestTo message, bool countAsUnread, ChatPartner? known)
    {
        var partnerId = message.isMine ? message.ToId : message.FromId;
        // A first message makes its conversation on the spot. A partner who writes counts as
        // online; for an own message he does too, unless his known presence says otherwise.
        var channel = Find(partnerId) ?? new()
        {
            UserId = partnerId,
            Username = known?.Name ?? (message.isMine ? "???" : message.UserName),
            Picture = known?.Picture ?? (message.isMine ? "" : message.Picture),
            IsOnline = !message.isMine || known?.Presence?.IsOnline != false,
            Flag = "--",
        };
        // The total in Values.ChatPrivateUnread is not touched here: ChatBox.NewPrivateMessage has
        // already raised it by one for the same message.
        if (countAsUnread) channel.Badge++;
        channel.UpdatedDate = message.createdDate;
        channel.Message = message.Data;
        channel.Type = message.Type;
        channel.lastMessageAudioLength = message.audioLength;
        channel.SendUserId = message.FromId;
        // Moving the channel to the front keeps the list newest first without sorting it again.
        // For a channel just made the removal finds nothing.
        MasterData.Remove(channel);
        MasterData.Insert(0, channel);
        ShowRows();
    }

    /// <summary>Without the list, the count of what is still unread has to be asked for.</summary>
    public void UpdateMessagesRead(string userId)
    {
        Find(userId)?.Badge = 0;
        // While a request is under way nothing is asked, because SetFriends will count when the
        // reply comes.
        if (_isLoaded) BuildUnreadCount();
        else if (!Loading.IsWaiting) GetFriends();
        Rows.Refresh();
    }

    public void OnChannelRemoved(string userId)
    {
        if (MasterData.RemoveAll(channel => channel.UserId == userId) > 0 && _isLoaded) BuildUnreadCount();
        ShowRows();
    }

    ChannelListReponse? Find(string? userId) => MasterData.Find(channel => channel.UserId == userId);

    /// <summary>
    /// Missing data is taken as an empty list. _isLoaded has to be set before ShowRows, which would
    /// otherwise return at once, and the open conversation gets its fresh presence at the end.
    /// </summary>
    internal void SetFriends(PagingModel<List<ChannelListReponse>> page)
    {
        MasterData = [.. (page.Data ?? []).OrderByDescending(channel => channel.UpdatedDate)];
        // A loaded voice message carries its length and its text in one string. They are split
        // here because the preview takes them apart; NewMessage gets them separately already.
        foreach (var voice in MasterData.Where(channel => channel.Type == MessageType.Audio))
            (voice.lastMessageAudioLength, voice.Message) = ChatText.SplitVoice(voice.Message);
        _isLoaded = true;
        BuildUnreadCount();
        ShowRows();
        Rows.ScrollTo(0);
        if (PresenceOf(_openId) is { } presence) PartnerFound?.Invoke(presence);
    }

    /// <summary>
    /// Replaces the running total by the sum of the badges, with the open conversation counted as
    /// read: badges of 2 and 3 give 5, or 2 if the second one is open.
    /// </summary>
    void BuildUnreadCount()
    {
        Find(_openId)?.Badge = 0;
        Values.ChatPrivateUnread = (int)MasterData.Sum(channel => channel.Badge);
    }

    void ShowRows()
    {
        if (!_isLoaded) return;
        RemoveChannelButton.IsEnabled = MasterData.Count > 0;
        // An empty view has two causes: there are conversations but the search matches none, or
        // there are none at all. Only the latter comes with advice.
        Loading.EmptyTitle = MasterData.Count > 0 ? "Room/NoFriendsWithSearch" : "Chat/NoChannels";
        Loading.EmptyAdvice = MasterData.Count > 0 ? null : "Chat/NoChannelsAdvice";
        Loading.Show(() => Rows.Show(MasterData.Where(channel => Search.Finds(channel.Username))));
    }

    void OnFriendState(PlayerState friend)
    {
        if (Find(friend.UserId) is not { } channel) return;
        channel.IsOnline = friend.State.IsOnline;
        channel.LastOnline = friend.State.LastOnline;
        Rows.Refresh();
    }

    void Press(ChannelListReponse channel)
    {
        if (!IsPicking)
        {
            Opened?.Invoke(new(channel.UserId, channel.Username, channel.Picture, PresenceOf(channel.UserId)));
            return;
        }
        channel.isAddedToRemovalList = !channel.isAddedToRemovalList;
        ShowPicked();
    }

    /// <summary>
    /// The button is switched before ShowPicked, whose refresh makes the rows read IsPicking. Marks
    /// are cleared on entering as well as on leaving.
    /// </summary>
    void Pick(bool isPicking)
    {
        ConfirmButton.IsVisible = isPicking;
        PickIcon.Of = isPicking ? "x-bold" : "trash";
        MasterData.ForEach(channel => channel.isAddedToRemovalList = false);
        ShowPicked();
    }

    void ShowPicked()
    {
        var count = MasterData.Count(channel => channel.isAddedToRemovalList);
        ConfirmButton.Content = Localization.Text("Chat/DeletePicked", ("count", count));
        ConfirmButton.IsEnabled = count > 0;
        Rows.Refresh();
    }

    void ConfirmRemoval()
    {
        // The ids are copied out first, since each Drop takes its channel out of MasterData.
        List<string> picked = [.. MasterData.Where(channel => channel.isAddedToRemovalList).Select(channel => channel.UserId)];
        Api.Chat.RemoveChannels(picked, NotRemoved);
        picked.ForEach(Drop);
        Pick(false);
    }

    void Remove(string userId)
    {
        Api.Chat.RemoveChannel(userId, NotRemoved);
        // The row stays in the list until its slide has ended; dropped at once, it would vanish
        // without the movement.
        this.After(ChannelHolder.SlideSeconds, () => Drop(userId));
    }

    void Drop(string userId)
    {
        OnChannelRemoved(userId);
        Removed?.Invoke(userId);
    }

    void NotRemoved()
    {
        Toast.Tell("📡", "Request/Failed");
        // The reload waits as long as the slide, so that a Drop still pending from Remove does not
        // take the restored conversation out again.
        this.After(ChannelHolder.SlideSeconds, GetFriends);
    }
}
