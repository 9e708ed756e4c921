/*
 * Shows the public talk of the table in a side panel and sends what the player types or picks. The
 * static NewPublicMessage stores each line in PublicMessages whether or not the panel is open,
 * then refills the open panel or counts the line as unread. AddToChatOutput checks and sends a
 * text but does not draw it: the line appears, and the cool-down begins, when it comes back
 * through NewPublicMessage. Opening goes through ShowPublicChat, which also catches up on a ban
 * that changed while the panel was hidden.
 */
using Avalonia.Input;

namespace Vell.Client;

/// <summary>The whole talk of the table, and the line to type into.</summary>
public sealed partial class ChatBox : SidePanel
{
    /// <summary>
    /// Kept out of PublicMessages and put in front at each Fill, so it survives ClearChat.
    /// </summary>
    readonly PublicMessage _welcome = new() { Type = MessageType.DefaultNotice };
    long _coolDownTime;

    public ChatBox()
    {
        InitializeComponent();
        Lines.Row<PublicMessage, ChatLine>((row, line) => row.Show(line), when: line => line.IsSpoken());
        Lines.Row<PublicMessage, RichText>(() => new() { Classes = { "caption" }, TextWrapping = TextWrapping.Wrap }, (row, line) => row.Text = line.Message);
        Chat_Input.MaxLength = HouseRules.MaxChatLength;
        Chat_Input.KeyDown += (_, press) =>
        {
            if (press.Key == Key.Enter) AddToChatOutput(Chat_Input.Text, preset: false);
        };
        // Whatever is pressed in the box, typing goes on.
        AddHandler(PointerReleasedEvent, (_, _) => Chat_Input.Focus(), handledEventsToo: true);
        SendButton.Click += (_, _) => AddToChatOutput(Chat_Input.Text, preset: false);
        ShowPresetButton.Click += (_, _) => Unfold(PresetTexts.IsVisible ? null : PresetTexts);
        EmojiKey.Click += (_, _) => Unfold(MiniEmojiesPanel.IsVisible ? null : MiniEmojiesPanel);
        // The emoji is added at the end of the text, wherever the caret was, and the caret is then
        // moved behind it.
        MiniEmojiesPanel.Clicked += emoji => Chat_Input.CaretIndex = (Chat_Input.Text += emoji).Length;
        ChatBannedReActiveButton.Click += (_, _) => ReActiveChat();
        // The event is static and would otherwise hold on to this panel and call it while hidden.
        this.WhileShown(() => VellEventHandler.OnChatBanChanged += ShowBan, () => VellEventHandler.OnChatBanChanged -= ShowBan);
    }

    /// <summary>The words that are not shown.</summary>
    public static HashSet<string> BlackList { get; } = [];

    public static List<PublicMessage> PublicMessages { get; } = [];

    /// <summary>
    /// Static, so ChatInputBar counts against the same memory and closing a panel does not reset
    /// the limits.
    /// </summary>
    public static FloodProtection floodProtection { get; internal set; } = new();

    public static bool IsShowing => !Viewers.IsNull(ViewerType.ChatBox) && Viewers.ChatBox.IsOpen;

    public static void NewPublicMessage(PublicMessage message)
    {
        PublicMessages.Add(message);
        var isMine = message.UserId == Values.MyInfo.UserId;
        // Fill sets the unread count to zero, so only the closed panel counts. The player's own
        // lines and the notices do not add to it.
        if (IsShowing) Viewers.ChatBox.Fill();
        else if (!isMine && message.IsSpoken()) Values.ChatPublicUnread++;
        // Comes after Fill, because ChatCooldown scrolls to the end and the new line must already
        // be in the list.
        if (IsShowing && isMine && message.IsSpoken()) Viewers.ChatBox.ChatCooldown();
    }

    public static void NewPrivateMessage(SendMessageRequestTo message)
    {
        if (message.FromId != Values.MyInfo.UserId) Values.ChatPrivateUnread++;
    }

    /// <summary>
    /// The order matters: the welcome text is set before Fill uses it, and ShowBan and the layout
    /// pass come before the focus, which only a visible input can take.
    /// </summary>
    public void ShowPublicChat()
    {
        PresetTexts.DestroyChildren();
        foreach (var text in Localization.Text("ChatPresetList").Split(',', StringSplitOptions.TrimEntries))
            PresetTexts.Add(new Button { Classes = { "small" }, Content = text, Focusable = false }).Click += (_, _) => AddToChatOutput(text, preset: true);
        _welcome.Message = Localization.Text("Chat/Welcome");
        Unfold(null);
        Show();
        Fill();
        Lines.ScrollToEnd();
        ShowBan();
        UpdateLayout();
        Chat_Input.Focus();
    }

    /// <summary>For another table.</summary>
    public void ClearChat()
    {
        PublicMessages.Clear();
        Fill();
    }

    void Fill()
    {
        Values.ChatPublicUnread = 0;
        // Muted players are left out here and not when a line is stored, so their lines return at
        // the next Fill once the mute is lifted.
        Lines.Show(PublicMessages.Where(line => !line.IsSpoken() || !MuteList.PlayerIsMute(line.UserId)).Prepend(_welcome));
    }

    void AddToChatOutput(string? text, bool preset)
    {
        // When an own line comes back at second 100, nothing leaves until the clock reads 101.
        // What was typed stays in the box meanwhile, as it is emptied only afterwards.
        if (string.IsNullOrWhiteSpace(text) || Use.GetTime < _coolDownTime) return;
        Chat_Input.Text = "";
        // A typed text is refused when it is more than 0.8 alike to one of the last 60 seconds:
        // "hello" after "hellos" differs by one letter in six, about 0.83, and is stopped.
        // Ready-made lines may repeat but still count towards a ban.
        if (!(preset ? floodProtection.CheckFloodPreset(text) : floodProtection.CheckFlood(text))) return;
        if (!preset) text = string.Join(' ', text.Split(' ').Select(word => BlackList.Contains(word.ToLowerInvariant()) ? "🤬" : word));
        Connection.PublicMessage(ArabicFixer.Fix(Use.RemoveNewLine(text)));
        Unfold(null);
    }

    void ChatCooldown()
    {
        _coolDownTime = Use.GetTime + 1;
        Lines.ScrollToEnd();
        // Stops a ring that is still running, so that only one tween drives the value.
        ProgressFiller.KillTweens();
        ProgressFiller.IsVisible = true;
        ProgressFiller.To(Ring.ValueProperty, 0, 1).From(1).OnComplete(() => ProgressFiller.IsVisible = false);
    }

    /// <summary>The ready-made lines or the emoji keyboard, or neither.</summary>
    void Unfold(Control? part)
    {
        PresetTexts.IsVisible = MiniEmojiesPanel.IsVisible = false;
        part?.FadeIn();
    }

    /// <summary>The ban takes the place of the input: first its time, then the price of chatting again, if it has one.</summary>
    void ShowBan()
    {
        // The input returns only when both are 0. While time is left the countdown shows and the
        // button stays hidden; a price that remains afterwards brings the button.
        var (left, price) = (Values.MyInfo.ChatBannedTimeLeft, Values.MyInfo.ChatBanendReActiveGold);
        var isBanned = left > 0 || price > 0;
        (ChatBannedBox.IsVisible, ChatInput.IsVisible) = (isBanned, !isBanned);
        (ChatBannedTimeLeftTxt.IsVisible, ChatBannedTimeLeftTxt.Text) = (left > 0, $"{TimeSpan.FromSeconds(left):dd':'hh':'mm':'ss}");
        ChatBannedReActiveButton.IsVisible = left <= 0 && !ChatBannedReActiveLoding.IsVisible;
        ChatBannedReActiveButtonTxt.Text = $"{price} <sprite name=gold>";
        BanReason.TranslationName = left > 0 ? "Chat/Banned" : "Chat/ReActive";
        // The ready-made lines send by themselves without the input row, so hiding that row alone
        // would leave them usable during a ban.
        if (isBanned) Unfold(null);
    }

    void ReActiveChat()
    {
        var me = Values.MyInfo;
        if (me.Gold < me.ChatBanendReActiveGold)
        {
            Toast.Tell("🪙", "Chat/NeedGold");
            return;
        }
        (ChatBannedReActiveLoding.IsVisible, ChatBannedReActiveButton.IsVisible) = (true, false);
        Api.User.ReActiveChat(Answered, () => Answered(false));

        void Answered(bool isLifted)
        {
            // The right side is worked out in full before anything is assigned, so the old price
            // is subtracted: 500 gold at 200 becomes 300 and 0.
            if (isLifted) (me.Gold, me.ChatBanendReActiveGold) = (me.Gold - me.ChatBanendReActiveGold, 0);
            // Cleared before ShowBan, which reads it. After a failure the price is still there, so
            // the button comes back for another try.
            ChatBannedReActiveLoding.IsVisible = false;
            ShowBan();
            // The answer may come after the panel was closed, and then the focus must stay where
            // it is.
            if (IsOpen) Chat_Input.Focus();
        }
    }
}
