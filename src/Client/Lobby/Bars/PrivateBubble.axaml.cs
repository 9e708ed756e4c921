/*
 * Shows one private message at a time: it slides and fades in, then fades out when its time is up.
 * A new message replaces the one on show.
 */
namespace Vell.Client;

/// <summary>The latest private message, for a few seconds.</summary>
public sealed partial class PrivateBubble : View
{
    const double StaySeconds = 5;

    Job? _leaving;

    public PrivateBubble() => InitializeComponent();

    public void Show(SendMessageRequestTo message)
    {
        Face.Reference = message.Picture;
        Sender.Text = $"{Markup.Isolated(message.UserName)}:";
        Words.Text = message.Type == MessageType.Audio ? "<sprite name=audio> " + Markup.Literal(message.audioLength) : Markup.Literal(message.Data);
        this.KillTweens();
        this.FadeIn();
        this.MoveXTo(0, 0.35).From(120).Ease(Ease.OutBack);
        // Without this, a message that comes 3 seconds after another would be faded out by the
        // earlier job after only 2.
        _leaving?.Cancel();
        _leaving = this.After(StaySeconds, () => this.FadeOut());
    }
}
