/*
 * Joins the lists, the public chat, the private conversation and one shared input line. Whether
 * PrivateChatVAV is visible decides what Partner returns, and Partner in turn decides which parts
 * are shown and where typed text goes. Turn closes the conversation and Converse opens one; both
 * end in Present, which selects the tab, lets ShowPages work out the visible parts and opens the
 * panel. The constructor wires the pages to each other, so they do not call one another directly.
 */
namespace Vell.Client;

/// <summary>
/// The one chat screen. At a table it is narrow and shows one page at a time; in the lobby the lists stand beside the conversation.
/// </summary>
public sealed partial class ChatBox : SidePanel
{
    const double LobbyWidth = 1440, LobbyTalkWidth = 700;

    public ChatBox()
    {
        InitializeComponent();
        if (IsLobby) SpreadOut();
        TopBars.SelectionChanged += (_, _) => ShowPages();
        ChannelVAV.PublicChatAsked += ToGlobalChat;
        ChannelVAV.Opened += Converse;
        ChannelVAV.Removed += PrivateChatVAV.OnChannelRemoved;
        ChannelVAV.PartnerFound += PrivateChatVAV.SetLastSeenText;
        ChatFriendsVAV.Opened += Converse;
        PrivateChatVAV.BackAsked += () => Turn(Tab.Messages);
        PrivateChatVAV.Read += ChannelVAV.UpdateMessagesRead;
        PrivateChatVAV.Unfriended += ChannelVAV.OnChannelRemoved;
        GameLogKey.Click += (_, _) => ShowGameLog();
        Input.Sent += Send;
        // Asked for when needed, since the partner changes; an empty id stands for no open
        // conversation.
        Input.SoundRecorder.Receiver = () => Partner?.UserId ?? "";

        var filter = new ChatSettings();
        filter.Changed += ChatVAV.Fill;
        ((Flyout)FilterKey.Flyout!).Content = filter;

        // Whatever is pressed in a chat, typing goes on.
        Talk.AddHandler(PointerReleasedEvent, (_, _) => FocusInput(), handledEventsToo: true);
        TableTab.AddHandler(PointerReleasedEvent, (_, _) => FocusInput(), handledEventsToo: true);
    }

    /// <summary>
    /// The values are used as indexes into TopBars, so their order has to match the order of its
    /// tabs.
    /// </summary>
    enum Tab { Table, Messages, Friends }

    /// <summary>
    /// Fixed when the box is made, and the layout with it.
    /// </summary>
    public bool IsLobby { get; } = Values.Scripts.Room is null;

    /// <summary>Of the open conversation.</summary>
    public ChatPartner? Partner => PrivateChatVAV.IsVisible ? PrivateChatVAV.Partner : null;

    public void ShowPublicChat() => Turn(IsLobby ? Tab.Messages : Tab.Table);

    public void ToGlobalChat() => ShowPublicChat();

    public void ShowFriendsPage() => Turn(Tab.Friends);

    public void Answer(SendMessageRequestTo message) => ShowPrivateChat(message.FromId, message.UserName, message.Picture);

    /// <param name="presence">Where it is known.</param>
    public void ShowPrivateChat(string userId, string userName, string? picture, PlayerOnline? presence = null) =>
        Converse(new(userId, userName, picture ?? "", presence));

    /// <summary>For another table.</summary>
    public void ClearChat()
    {
        ChatVAV.Fill();
        ChannelVAV.ShowPublicLine();
    }

    /// <summary>After a cut line: asks for what was written meanwhile.</summary>
    public void Renew()
    {
        if (!this.IsShown) return;
        ChannelVAV.GetFriends();
        if (Partner is { } partner) PrivateChatVAV.GetMessages(partner);
    }

    /// <summary>The hand history takes the chat's place, and gives it back.</summary>
    public void ShowGameLog() => Viewers.HandHistory.Show(back: ShowPublicChat);

    protected override void OnShown() => ReportScreen(isOpen: true);

    protected override void OnHidden()
    {
        FilterKey.Flyout!.Hide();
        ReportScreen(isOpen: false);
    }

    /// <summary>
    /// Only the lobby chat is reported, and only over a connected socket.
    /// </summary>
    void ReportScreen(bool isOpen)
    {
        if (IsLobby && Connection.Socket.IsConnected) Connection.ToggleScreen(ClientActiveScreen.LobbyChat, isOpen);
    }

    void FocusInput()
    {
        if (Top == this && !FilterKey.Flyout!.IsOpen) Input.Chat_Input.Focus();
    }

    void SpreadOut()
    {
        FrameWidth = LobbyWidth;
        TableTab.IsVisible = PrivateChatVAV.GoBackBtn.IsVisible = false;
        Talk.Width = LobbyTalkWidth;
        Talk.Margin = new(24, 0, 0, 0);
        Grid.SetColumn(Talk, 1);
        Grid.SetRow(Talk, 0);
        Grid.SetRowSpan(Talk, 2);
    }

    void Turn(Tab tab)
    {
        // Has to come before Present: ShowPages reads Partner, which is null only once this is
        // hidden.
        PrivateChatVAV.IsVisible = false;
        Present(tab);
    }

    /// <summary>
    /// A presence that came with the partner wins over the one in the conversation list. A box open
    /// on the friends page stays there, so in the lobby the list beside the talk does not change.
    /// </summary>
    void Converse(ChatPartner partner)
    {
        PrivateChatVAV.GetMessages(partner with { Presence = partner.Presence ?? ChannelVAV.PresenceOf(partner.UserId) });
        Present(IsOpen && TopBars.SelectedIndex == (int)Tab.Friends ? Tab.Friends : Tab.Messages);
    }

    void Present(Tab tab)
    {
        TopBars.SelectedIndex = (int)tab;
        // Called explicitly because SelectionChanged stays silent when the tab was already
        // selected, while the partner may have changed.
        ShowPages();
        Show();
        Open();
        UpdateLayout();
        Input.Clear();
    }

    /// <summary>
    /// At a table an open conversation hides the tabs and with them the lists, leaving only the
    /// talk and its input. On the messages page without a partner it is the other way round. In the
    /// lobby tabs, lists and talk stay, and the input line appears only with a partner.
    /// </summary>
    void ShowPages()
    {
        var tab = (Tab)TopBars.SelectedIndex;
        TopBars.IsVisible = IsLobby || Partner is null;
        ChannelVAV.IsVisible = tab == Tab.Messages;
        ChatFriendsVAV.IsVisible = tab == Tab.Friends;
        Lists.IsVisible = TopBars.IsVisible && tab != Tab.Table;
        RoomChat.IsVisible = !IsLobby && tab == Tab.Table;
        LobbyChat.IsVisible = IsLobby && Partner is null;
        Input.IsVisible = Partner is not null || RoomChat.IsVisible;
        Talk.IsVisible = IsLobby || Input.IsVisible;
        GameLogKey.IsVisible = Values.Scripts.Room?.Bar.HistoryButton.IsVisible == true;
        ChannelVAV.Select(Partner?.UserId);

        var chatLevel = Values.SettingsOrDefaults.Config.Targets.LobyChatLevel;
        // With a required level of 5, a player of level 4 sees the block and one of level 5 does
        // not.
        LevelBlockBox.IsVisible = Values.MyInfo.LevelInfo.Level < chatLevel;
        ChatLevel.With(("chatLevel", chatLevel));
    }

    /// <summary>
    /// A private text that could not be sent is put back into the input line.
    /// </summary>
    void Send(string text)
    {
        if (Partner is null) Connection.PublicMessage(text);
        else PrivateChatVAV.SendMessage(text, notSent: () => Input.PutBack(text));
    }
}
