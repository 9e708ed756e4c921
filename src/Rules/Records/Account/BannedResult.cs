/*
 * Reports an account's standing: its status, the ground for it and the time left; TokenResponse
 * carries one, or null.
 */
namespace Vell.Rules;

public sealed class BannedResult
{
    public string UserId { get; set; } = "";
    public UserStatus Status { get; set; }
    public BannedReason ReasonCode { get; set; }

    /// <summary>Seconds until a suspension ends.</summary>
    public long TimeLeft { get; set; }
}
