namespace Vell.Client;

/// <summary>The conversation with one other player.</summary>
public sealed class PrivateChatVAV
{
    public static PrivateChatVAV? Instance { get; set; }

    /// <summary>Somebody has sat down or stood up.</summary>
    public void CheckChatBanSameTable() { }
}
