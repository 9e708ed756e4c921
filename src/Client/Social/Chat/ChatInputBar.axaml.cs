/*
 * Takes what the player types or picks, checks it and raises Sent with the finished text; sending
 * it is left to the listener. Typed and ready-made lines both go through AddToChatOutput, which
 * uses the flood memory held by ChatBox. ShowRow works out from Values.MyInfo and the recorder
 * whether the ban box, the input row or neither is visible, so it has to run after a change to
 * either. PutBack undoes a send that failed, and ChatCooldown starts the short pause after one
 * that succeeded.
 */
using Avalonia.Input;

namespace Vell.Client;

/// <summary>The foot of a chat: the line to type into, emoji, ready-made lines and the recorder, or the ban in their place.</summary>
public sealed partial class ChatInputBar : DockPanel
{
    /// <summary>The second in which the last text came back: in it no other leaves.</summary>
    long _coolDownTime;

    public ChatInputBar()
    {
        InitializeComponent();
        Chat_Input.MaxLength = HouseRules.MaxChatLength;
        Chat_Input.KeyDown += (_, press) =>
        {
            if (press.Key == Key.Enter) AddToChatOutput(Chat_Input.Text, preset: false);
        };
        // Changes made by code raise this too, so clearing the box or adding an emoji also swaps
        // the recorder and send buttons.
        Chat_Input.TextChanged += (_, _) => OnValueChanged(Chat_Input.Text);
        SendButton.Click += (_, _) => AddToChatOutput(Chat_Input.Text, preset: false);
        RecordIcon.Click += (_, _) => SoundRecorder.StartRecord();
        // The input row is hidden while the recorder is visible, so the row is worked out again
        // both when the recorder appears and when it goes.
        SoundRecorder.WhileShown(ShowRow, ShowRow);
        ShowPresetButton.Click += (_, _) => TogglePresetMessages(!PresetTexts.IsVisible);
        EmojiKey.Click += (_, _) => Unfold(MiniEmojiesPanel.IsVisible ? null : MiniEmojiesPanel);
        MiniEmojiesPanel.Clicked += Append;
        ChatBannedReActiveButton.Click += (_, _) => ReActiveChat();
        // The event is static: a handler left on it would keep this bar alive and redraw it while
        // hidden.
        this.WhileShown(() => VellEventHandler.OnChatBanChanged += ShowRow, () => VellEventHandler.OnChatBanChanged -= ShowRow);
    }

    /// <summary>With a text that has passed every check, ready to leave.</summary>
    public event Action<string>? Sent;

    /// <summary>For another chat: nothing typed, recorded or unfolded.</summary>
    public void Clear()
    {
        Chat_Input.Text = "";
        SoundRecorder.FinishRecording(cancelled: true);
        Unfold(null);
        ShowRow();
    }

    /// <summary>A text that did not leave comes back, unless another has been begun. It may be sent again at once.</summary>
    public void PutBack(string text)
    {
        // The flood memory noted the text when it was checked. Left there, it would make the same
        // text count as a repetition for the next 60 seconds. It is forgotten even if the box
        // holds a newer text and this one is not put back.
        ChatBox.floodProtection.ForgetLast();
        if (string.IsNullOrEmpty(Chat_Input.Text)) Chat_Input.CaretIndex = (Chat_Input.Text = text).Length;
    }

    public void AddToChatOutput(string? text, bool preset)
    {
        // Blank text and the cool-down return before the box is emptied, so what was typed stays.
        // A text refused by the flood check below is already gone from the box.
        if (string.IsNullOrWhiteSpace(text) || Use.GetTime == _coolDownTime) return;
        Chat_Input.Text = "";
        // The check also records the text and may start a ban: the sixth within 20 seconds does,
        // yet it still passes and leaves. ShowRow then runs from inside this call, through
        // OnChatBanChanged, before Sent is raised.
        if (!(preset ? ChatBox.floodProtection.CheckFloodPreset(text) : ChatBox.floodProtection.CheckFlood(text)))
        {
            Toast.Tell("🦜", "Chat/Repeated");
            return;
        }
        Unfold(null);
        // Words are compared with the black list as they were typed, before the other two steps
        // change the text. Ready-made lines skip that comparison.
        Sent?.Invoke(ArabicFixer.Fix(Use.RemoveNewLine(preset ? text : ChatText.WithoutBadWords(text))));
    }

    public void Append(string text) => Chat_Input.CaretIndex = (Chat_Input.Text += text).Length;

    public void ChatCooldown()
    {
        _coolDownTime = Use.GetTime;
        // A ring still running from an earlier text is stopped first, so that two tweens do not
        // drive the same value.
        ProgressFiller.KillTweens();
        ProgressFiller.IsVisible = true;
        ProgressFiller.To(Ring.ValueProperty, 0, 1).From(1).OnComplete(() => ProgressFiller.IsVisible = false);
    }

    public void TogglePresetMessages(bool show)
    {
        // The buttons are rebuilt at each call, so they follow the current language. The list is
        // cut at commas, so no line can contain one. The buttons take no focus, which leaves it in
        // the text box.
        PresetTexts.DestroyChildren();
        foreach (var text in Localization.Text("ChatPresetList").Split(',', StringSplitOptions.TrimEntries))
        {
            var item = PresetTexts.Add(new Button { Classes = { "small" }, Content = text, Focusable = false });
            item.Click += (_, _) => AddToChatOutput(text, preset: true);
            item.PointerEntered += (_, _) => Swell(item, 1.1);
            item.PointerExited += (_, _) => Swell(item, 1);
        }
        Unfold(show ? PresetTexts : null);
    }

    static void Swell(Button preset, double scale)
    {
        // A pointer that leaves within 0.3 seconds would otherwise have the growing and the
        // shrinking tween work against each other.
        preset.KillTweens();
        preset.ScaleTo(scale, 0.3);
    }

    void OnValueChanged(string? text)
    {
        RecordIcon.IsVisible = string.IsNullOrEmpty(text);
        SendButton.IsVisible = !RecordIcon.IsVisible;
    }

    /// <summary>The ready-made lines or the emoji keyboard, or neither.</summary>
    void Unfold(Control? part)
    {
        PresetTexts.IsVisible = MiniEmojiesPanel.IsVisible = false;
        part?.FadeIn();
    }

    /// <summary>A ban tells first its time, then the price of chatting again, if it has one.</summary>
    void ShowRow()
    {
        // Time goes before price: with 90 seconds left and a price of 50 the box shows 00:00:01:30
        // and no button; at 0 seconds the button with 50 appears; with both at 0 the input
        // returns.
        var (left, price) = (Values.MyInfo.ChatBannedTimeLeft, Values.MyInfo.ChatBanendReActiveGold);
        ChatBannedBox.IsVisible = left > 0 || price > 0;
        if (ChatBannedBox.IsVisible && SoundRecorder.IsVisible) SoundRecorder.FinishRecording(cancelled: true);
        ChatInput.IsVisible = !ChatBannedBox.IsVisible && !SoundRecorder.IsVisible;
        ChatBannedTimeLeftTxt.IsVisible = left > 0;
        ChatBannedTimeLeftTxt.Text = $"{TimeSpan.FromSeconds(left):dd':'hh':'mm':'ss}";
        ChatBannedReActiveButton.IsVisible = left <= 0 && !ChatBannedReActiveLoding.IsVisible;
        ChatBannedReActiveButtonTxt.Text = $"{price} <sprite name=gold>";
        BanReason.TranslationName = left > 0 ? "Chat/Banned" : "Chat/ReActive";
        // The focus is taken only while the chat is the topmost popup, so a ban ending underneath
        // another one does not pull the keyboard away from it.
        if (!ChatInput.IsVisible) Unfold(null);
        else if (PopupView.Top is ChatBox) Chat_Input.Focus();
    }

    void ReActiveChat()
    {
        if (Values.MyInfo.Gold < Values.MyInfo.ChatBanendReActiveGold)
        {
            Toast.Tell("🪙", "Chat/NeedGold");
            return;
        }
        // ShowRow reads this flag to hide the button, so it is set first; that keeps a second
        // request from being started while one is awaited.
        ChatBannedReActiveLoding.IsVisible = true;
        ShowRow();
        Api.User.ReActiveChat(Answered, () => Answered(false));

        void Answered(bool isLifted)
        {
            if (isLifted)
            {
                var me = Values.MyInfo;
                // The price is subtracted before it is zeroed: 500 gold at a price of 200 leaves
                // 300 and 0. The zero price is what lets ShowRow bring the input back.
                me.Gold -= me.ChatBanendReActiveGold;
                me.ChatBanendReActiveGold = 0;
            }
            else
            {
                Toast.Tell("📡", "Request/Failed");
            }
            ChatBannedReActiveLoding.IsVisible = false;
            ShowRow();
        }
    }
}
