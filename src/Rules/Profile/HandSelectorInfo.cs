namespace Vell.Rules;

/// <summary>One choice of a winner list's filter: a hand, the jackpot, or any win at all.</summary>
public sealed record HandSelectorInfo(int HandId = HandSelectorInfo.AnyHand)
{
    public const int AnyHand = -1;

    public bool isTrioMini { get; init; }
    public bool isStraightFlush { get; init; }
    public bool isJackpot { get; init; }

    /// <summary>For the games in which a hand id means one thing with the jackpot and another without.</summary>
    public bool isJackpotFalse { get; init; }

    /// <summary>The choice as a request's query; empty for any win.</summary>
    public string Query(long? minBuyIn = null)
    {
        string?[] parts =
        [
            minBuyIn is null ? null : $"minBuyIn={minBuyIn}",
            HandId == AnyHand ? null : $"handId={HandId}",
            isTrioMini ? "isTrioMini=true" : null,
            isStraightFlush ? "isStraightFlush=true" : null,
            isJackpot ? "isJackpot=true" : null,
            isJackpotFalse ? "isJackpot=false" : null,
        ];
        return string.Join('&', parts.OfType<string>());
    }

    public bool Matches(SpecialWinner win)
    {
        if (win.IsJackpot ? isJackpotFalse : isJackpot) return false;
        if (HandId == AnyHand) return (win.IsTrioMini || !isTrioMini) && (win.IsStraightFlush || !isStraightFlush);
        return win.HandId == HandId && win.IsTrioMini == isTrioMini && win.IsStraightFlush == isStraightFlush;
    }
}
