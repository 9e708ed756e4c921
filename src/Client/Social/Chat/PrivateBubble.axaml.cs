/*
 * Show fills and slides in one bubble that is reused for each message, and starts the timer that
 * fades it out again.
 */
namespace Vell.Client;

/// <summary>The latest private message, for a few seconds. A press opens the conversation.</summary>
public sealed partial class PrivateBubble : View
{
    const double StaySeconds = 3;

    SendMessageRequestTo _message = new();
    Job? _leaving;

    public PrivateBubble()
    {
        InitializeComponent();
        Tapped += (_, _) =>
        {
            // A press on the Clicker bubbles up to here as well and must not also open the
            // conversation.
            if (!Clicker.IsPointerOver) ToPrivateMessage();
        };
    }

    public void Show(SendMessageRequestTo message)
    {
        _message = message;
        Clicker.UserId = message.FromId;
        Face.Reference = message.Picture;
        Sender.Text = $"{Markup.Isolated(message.UserName)}:";
        Words.Text = ChatText.Preview(message.Type, message.Data, message.audioLength);
        this.KillTweens();
        this.FadeIn();
        this.MoveXTo(0, 0.35).From(120).Ease(Ease.OutBack);
        // With messages at 0 and 2 seconds, the first timer would hide the second message at 3;
        // restarted, the bubble stays until 5.
        _leaving?.Cancel();
        _leaving = this.After(StaySeconds, () => this.FadeOut());
        Audio.PlayOneShot(General.Audio_ChatBuble);
    }

    void ToPrivateMessage()
    {
        this.FadeOut();
        Viewers.ChatBox.Answer(_message);
    }
}
