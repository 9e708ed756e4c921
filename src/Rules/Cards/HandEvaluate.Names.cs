namespace Vell.Rules;

public static partial class HandEvaluate
{
    /// <summary>The token that the high card flush names show: set it to the hand id before translating.</summary>
    public const string FlushSizeToken = "HighCardFlushNum";

    const string Suited = " <size=28><#9A9A9A>(Suited)</color></size>";

    public static IReadOnlyList<string> HandName { get; } =
        ["HIGH CARD", "ONE PAIR", "TWO PAIR", "TRIPS", "STRAIGHT", "FLUSH", "FULL HOUSE", "FOUR OF A KIND", "STRAIGHT FLUSH", "ROYAL FLUSH"];

    /// <summary>The translation key of a hand's name.</summary>
    public static string HandNameKey(int handId, PokerMode mode, bool isMini = false, bool isStraight = false) => mode switch
    {
        PokerMode.WildCardStud => $"General/Hands/WildCardStud/{handId}",
        PokerMode.HighCardFlush => isStraight ? "General/Hands/HighCardFlush/Straight" : "General/Hands/HighCardFlush",
        _ => $"General/Hands/{(isMini ? "Trio" : "Holdem")}/{handId}",
    };

    /// <summary>The translation key of a hold'em bonus side-bet hand.</summary>
    public static string HandNameHoldemBonusKey(int handId) => $"General/Hands/HoldemBonus/{handId}";

    public static string HandNameBlackJack(int handId, bool isJackpot) => handId switch
    {
        1 => "Straight Flush",
        2 => "Trips" + Suited,
        3 => "7-7-7",
        4 => "7-7-7" + Suited,
        >= 5 and <= 7 => isJackpot ? $"Win {handId} Cards" : $"Bust It {handId}",
        8 => isJackpot ? "Win 8+ Cards" : "Bust It 8+",
        _ => "-",
    };
}
