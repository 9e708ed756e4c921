/*
 * Wraps the outcome of a friendship call, with nullable data and error.
 */
namespace Vell.Rules;

public sealed class FriendApiResponse
{
    /// <summary>
    /// A status, not a bool: its members start at 1, so an unset 0 matches none.
    /// </summary>
    public FriendResponseStatus Success { get; set; }
    public FriendInviteAndAccept? Data { get; set; }
    public object? Error { get; set; }
}
