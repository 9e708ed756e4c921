namespace Vell.Client;

/// <summary>
/// The bubble of somebody without a seat: the dealer, a spectator, or a friend who writes. A press on it opens the chat that it came from,
/// one on a spectator's name the profile.
/// </summary>
public sealed class pubMsgController : SitChatBubble
{
    readonly Avatar _picture = new() { Width = 48, Height = 48, Margin = new(0, 0, 10, 0) };
    readonly UserProfileClicker _clicker;
    SendMessageRequestTo? _private;

    public pubMsgController()
    {
        (IsHitTestVisible, this.Pivot) = (true, new(0.5, 0));
        Line.Children.Insert(0, _clicker = new() { Content = _picture });
        Tapped += (_, tap) =>
        {
            if (Words.LinkAt(tap.GetPosition(Words)) is { } userId) Viewers.Profile.Show(userId);
            else if (!_clicker.IsPointerOver) ToPrivateMessage();
        };
    }

    /// <param name="message">Markup.</param>
    public void SetText(string message, string? userId = null, string? userName = null)
    {
        _private = null;
        _clicker.IsVisible = false;
        Set(userName is null ? message : $"<b><link={Uri.EscapeDataString(userId ?? "")}>{Markup.Isolated(userName)}</link>:</b> {message}");
    }

    public void SetPrivate(SendMessageRequestTo message)
    {
        _private = message;
        _clicker.IsVisible = true;
        _clicker.UserId = message.FromId;
        _picture.Reference = message.Picture;
        var words = message.Type == MessageType.Audio ? "<sprite name=audioblack> " + message.audioLength : Markup.Literal(message.Data);
        Set($"<b>{Markup.Isolated(message.UserName)}:</b> {words}");
    }

    void ToPrivateMessage()
    {
        if (_private is { } message) Viewers.ChatBox.Answer(message);
        else Viewers.ChatBox.ToGlobalChat();
    }
}
