namespace Vell.Client;

/// <summary>The coin flip between two players.</summary>
public sealed class CoinFlipScreen
{
    public static CoinFlipScreen? Instance { get; set; }

    public void EventTrigger(CoinFlipInfo info) { }
}
