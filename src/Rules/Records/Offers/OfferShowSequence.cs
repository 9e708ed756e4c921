namespace Vell.Rules;

/// <summary>The client's note of when an offer may next open by itself, in Unix seconds.</summary>
public sealed class OfferShowSequence
{
    public string Id { get; set; } = "";
    public long ShowTime { get; set; }
    public long ExpireTime { get; set; }
    public bool AutoShow { get; set; }
}
