/*
 * Shows the history with one partner and joins to it the messages pushed while it loads.
 * GetMessages sets the partner, opens the _early buffer and asks for the history; SetMessages
 * merges the two, fills the list and raises Read. NewMessage only buffers until then and appends
 * directly afterwards. A non-null _early therefore means that a history is awaited, and whoever
 * changes the list has to respect that.
 */
namespace Vell.Client;

/// <summary>The conversation with one other player.</summary>
public sealed partial class PrivateChatVAV : DockPanel
{
    const int NoFriend = -1;

    /// <summary>What was pushed while the history is awaited; none once it is here.</summary>
    List<Message>? _early;

    public PrivateChatVAV()
    {
        InitializeComponent();
        GoBackBtn.Click += (_, _) => BackAsked?.Invoke();
        FriendNews.Follow(this, OnFriendState);
    }

    public event Action? BackAsked;

    /// <summary>Both with the partner's id.</summary>
    public event Action<string>? Read, Unfriended;

    public static PrivateChatVAV? Instance => ChatBox.Instance?.PrivateChatVAV;

    public ChatPartner Partner { get; private set; } = new("", "", "", null);

    public void GetMessages(ChatPartner partner)
    {
        Partner = partner;
        IsVisible = true;
        TopPictureClicker.UserId = partner.UserId;
        TopPicturePrivate.Reference = partner.Picture;
        TopUserName.Text = Markup.Literal(partner.Name);
        SetLastSeenText(partner.Presence);
        CheckChatBanSameTable();
        // Opened before the request starts, so a message pushed before the answer is not lost.
        _early = [];
        Lines.Playback.StopPlaying();
        Loading.Load<List<Message>>((reply, failed) => Api.Chat.Messages(partner.UserId, (history, _) => reply(history), failed), SetMessages);
    }

    /// <summary>It is shown when the server sends it back.</summary>
    public void SendMessage(string text, Action notSent)
    {
        // The player may have moved to another conversation before the answer comes. The id is
        // kept so that the failure concerns the right partner, and the text is not put back into
        // somebody else's chat.
        var toId = Partner.UserId;
        Connection.PrivateMessage(new() { ToId = toId, Data = text }, answer =>
        {
            if (answer == NoFriend) FriendRemoveError(toId, notSent);
        }, Failed);

        void Failed()
        {
            Toast.Tell("📡", "Request/Failed");
            if (Partner.UserId == toId) notSent();
        }
    }

    public void NewMessage(SendMessageRequestTo news)
    {
        // The sender is not compared with Partner, so the caller must pass only messages of this
        // conversation.
        var message = new Message { UserId = news.FromId, Type = news.Type, Data = news.CopyMessage, CreatedDate = news.createdDate };
        if (_early is not null) _early.Add(message);
        else Append(ChatEntry.Of(message, Partner.Picture));
    }

    public void OnChannelRemoved(string userId)
    {
        // While a history is awaited the list is left alone, since SetMessages will fill it
        // anyway.
        if (userId == Partner.UserId && _early is null) Loading.Show(() => Lines.Fill([]));
    }

    /// <summary>Somebody has sat down or stood up.</summary>
    public void CheckChatBanSameTable() =>
        ChatBanSameTable.IsVisible = Values.Scripts.Room is { CurrentUserIsSit: true } room && room.SitOf(Partner.UserId) is not null;

    /// <summary>
    /// Expects a local date without a time. On the 10th, the 10th gives 0 and the 9th gives 1;
    /// anything else, a date ahead included, is written out.
    /// </summary>
    static string DayLabel(DateTime day) => (Clock.UtcNow.ToLocalTime().Date - day).Days switch
    {
        0 => Localization.Text("General/Today"),
        1 => Localization.Text("General/Yesterday"),
        _ => Use.ToDateText(day),
    };

    /// <summary>
    /// The time is not compared, so equal texts from the same sender count as the same message.
    /// </summary>
    static bool IsSame(Message one, Message other) => one.UserId == other.UserId && one.Data == other.Data;

    /// <summary>
    /// Finds the longest end of the history that equals the start of the early messages and skips
    /// it there. With history A B C and early B C D, three do not match but two do, so only D is
    /// added. A count of 0 matches trivially, so there is a result even when either list is empty.
    /// </summary>
    internal void SetMessages(List<Message> history)
    {
        var early = _early ?? [];
        _early = null;
        // The first few of those that came meanwhile may be the last of the history.
        var known = Enumerable.Range(0, Math.Min(early.Count, history.Count) + 1)
            .Last(count => history.TakeLast(count).Zip(early).All(pair => IsSame(pair.First, pair.Second)));
        Lines.Fill(WithDays(history.Concat(early.Skip(known))));
        Read?.Invoke(Partner.UserId);
    }

    IEnumerable<ChatEntry> WithDays(IEnumerable<Message> messages)
    {
        // Starting from the lowest date gives the first message a banner. Messages must come
        // oldest first, as a banner appears only when the date moves forward.
        var day = DateTime.MinValue;
        foreach (var entry in messages.Select(message => ChatEntry.Of(message, Partner.Picture)))
        {
            if (entry.Time.Date > day) yield return ChatEntry.Banner(DayLabel(entry.Time.Date));
            day = entry.Time.Date;
            yield return entry;
        }
    }

    void Append(ChatEntry entry) => Loading.Show(() => Lines.Append(entry));

    void FriendRemoveError(string userId, Action notSent)
    {
        // The channel goes whichever conversation is open; only the steps after the comparison
        // belong to the visible one.
        Api.Chat.RemoveChannel(userId);
        Unfriended?.Invoke(userId);
        if (userId != Partner.UserId) return;
        notSent();
        // A day banner is followed by a message, so a banner at the very end can only be the
        // notice below, and it is not added twice.
        if (Lines.Entries is [.., { IsBanner: true }]) return;
        // Ends the wait for the history, so later messages are appended; SetMessages treats the
        // null as an empty buffer.
        _early = null;
        Append(ChatEntry.Banner(Localization.Text("Chat/UserRemovedFriend")));
    }

    void OnFriendState(PlayerState friend)
    {
        if (friend.UserId == Partner.UserId) SetLastSeenText(friend.State);
    }

    /// <summary>Nothing is said where it is not known.</summary>
    internal void SetLastSeenText(PlayerOnline? presence)
    {
        Seen.IsVisible = presence is not null;
        if (presence is null) return;
        TopPrivateIsOnline.Fill = Palette.Brush(presence.IsOnline ? "InkGain" : "InkLoss");
        TopLastSeen.Foreground = Palette.Brush(presence.IsOnline ? "InkGain" : "InkSoft");
        TopLastSeen.Text = presence.IsOnline ? Localization.Text("General/Online")
            : $"{Localization.Text("General/LastSeen")}: <color=white>{Use.FormatDateTimeAgoText(Use.TimeToDateTime(presence.LastOnline))}";
    }
}
