namespace Vell.Client;

/// <summary>
/// The bubble of somebody without a seat: the dealer or a spectator.
/// A press on a spectator's name opens the profile, elsewhere the table's chat.
/// </summary>
public sealed class pubMsgController : SitChatBubble
{
    public pubMsgController()
    {
        (IsHitTestVisible, this.Pivot) = (true, new(0.5, 0));
        Tapped += (_, tap) =>
        {
            if (Words.LinkAt(tap.GetPosition(Words)) is { } userId) Viewers.Profile.Show(userId);
            else Viewers.ChatBox.ToGlobalChat();
        };
    }

    /// <param name="message">Markup.</param>
    public void SetText(string message, string? userId = null, string? userName = null) =>
        Set(userName is null ? message : $"<b><link={Uri.EscapeDataString(userId ?? "")}>{Markup.Isolated(userName)}</link>:</b> {message}");
}
