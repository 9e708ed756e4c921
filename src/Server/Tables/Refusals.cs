/*
 * Builds the error objects that say why something was refused; the checks for chips and gold give
 * null when nothing stands in the way.
 */
namespace Vell.Server;

static class Refusals
{
    public static ErrorInfo Of(ErrorMessageCode code, object? data = null) => new() { ErrorMessageCode = code, Data = data };

    /// <summary>Null when there are chips enough.</summary>
    public static ErrorInfo? Chips(long needed, long available) => Shortage(ErrorMessageCode.NotEnoughChips, needed, available);

    /// <summary>Null when there is gold enough.</summary>
    public static ErrorInfo? Gold(long needed, long available) => Shortage(ErrorMessageCode.NotEnoughGold, needed, available);

    /// <summary>
    /// Exactly enough passes: 100 needed with 100 available gives null, with 99 an error that
    /// carries both numbers.
    /// </summary>
    static ErrorInfo? Shortage(ErrorMessageCode code, long needed, long available) =>
        available >= needed ? null : Of(code, new NeedAndAvailableChip { NeedChip = needed, AvailableChip = available });
}
