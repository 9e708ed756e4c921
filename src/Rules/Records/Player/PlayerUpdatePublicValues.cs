namespace Vell.Rules;

/// <summary>A player changed what others see of the profile.</summary>
public sealed class PlayerUpdatePublicValues
{
    public string UserId { get; set; } = "";
    public string Username { get; set; } = "";
    public string Flag { get; set; } = "";
    public string Picture { get; set; } = "";
    public int Item { get; set; }
}
