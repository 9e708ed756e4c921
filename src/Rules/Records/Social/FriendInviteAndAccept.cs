/*
 * Identifies the request by its own id and the player by user id, with the name and picture to
 * show.
 */
namespace Vell.Rules;

/// <summary>A friendship request, or its acceptance.</summary>
public sealed class FriendInviteAndAccept
{
    [JsonPropertyName("i")] public string RequestId { get; set; } = "";
    [JsonPropertyName("u")] public string UserId { get; set; } = "";
    [JsonPropertyName("n")] public string Username { get; set; } = "";
    [JsonPropertyName("p")] public string Picture { get; set; } = "";

    /// <summary>
    /// Tells an acceptance from a request; it starts false, so an unset value means a request.
    /// </summary>
    public bool IsAccepted { get; set; }
}
