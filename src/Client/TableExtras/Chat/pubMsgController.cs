namespace Vell.Client;

/// <summary>The bubble of somebody without a seat: the dealer, or a spectator. A press on it opens the chat.</summary>
public sealed class pubMsgController : SitChatBubble
{
    public pubMsgController()
    {
        (IsHitTestVisible, this.Pivot) = (true, new(0.5, 0));
        Tapped += (_, _) => Viewers.ChatBox.ShowPublicChat();
    }

    /// <summary>Both are markup.</summary>
    public void SetText(string message, string? sender = null) => Set(sender is null ? message : $"<b>{sender}:</b> {message}");
}
