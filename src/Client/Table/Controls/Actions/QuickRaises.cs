namespace Vell.Client;

/// <summary>The two raises that take one press. An amount of 0 is not offered.</summary>
public sealed record QuickRaises(long Smaller = 0, long Larger = 0, string SmallerLabel = "", string LargerLabel = "")
{
    /// <param name="type">What they are measured by: "blind", "raise" or "pot".</param>
    public QuickRaises Next(string type, long bigBlind, long roundPot, long gamePot, long sitChip)
    {
        var (raise, allIn) = (Localization.Text("Room/Raise"), Localization.Text("Room/All-In"));
        var (blind, pot) = (Localization.Text("Actions/Blind"), Localization.Text("Actions/Pot"));
        QuickRaises next = type switch
        {
            "blind" => new(2 * bigBlind, 4 * bigBlind, "x2 " + blind, "x4 " + blind),
            "raise" => new(2 * roundPot, 4 * roundPot, "x2 " + raise, "x4 " + raise),
            "pot" => new(gamePot / 2, gamePot, "1/2 " + pot, pot),
            _ => new(Smaller, Larger),
        };
        if (next.Larger >= sitChip) next = next with { LargerLabel = allIn };
        return next.Smaller >= sitChip ? next with { SmallerLabel = allIn, Larger = 0 } : next;
    }
}
