/*
 * Collects a star score and a message, and sends both through SendButton. A reply fades the form
 * out and the thanks in, then closes the popup after 1.5 seconds.
 */
namespace Vell.Client;

/// <summary>Sends the house a rating and a message, either of which may be left out.</summary>
public sealed partial class FeedBack : PopupView
{
    public FeedBack()
    {
        InitializeComponent();
        Message.MaxLength = HouseRules.LongestFeedback;
        Message.TextChanged += (_, _) => MessageTxtChange();
        SendButton.Click += (_, _) => Send();
        // Fills the counter before the first keystroke, since TextChanged only reports later
        // edits.
        MessageTxtChange();
    }

    public void Send()
    {
        var feedback = new FeedbackInfo { Score = Stars.Score, Message = Message.Text ?? "" };
        SendButton.Send<string>((reply, failed) => Api.User.Feedback(feedback, reply, failed), _ =>
        {
            // The reply may come after the player has closed the popup; the feedback is sent, but
            // nothing is left to animate.
            if (!IsOpen) return;
            Audio.PlayOneShot(Audio._audio.Inbox_Accept);
            SenderCg.IsEnabled = false;
            SenderCg.FadeTo(0, 0.5);
            SendedCg.FadeIn(0.5);
            SendedIcon.ScaleTo(1, 0.3).From(0).Ease(Ease.OutBack);
            this.After(1.5, Close);
        });
    }

    [Opens(ViewerType.FeedBack)]
    internal static void Show() => new FeedBack().Open();

    void MessageTxtChange() => CharCount.Text = $"{Message.Text?.Length ?? 0} / {HouseRules.LongestFeedback}";
}
