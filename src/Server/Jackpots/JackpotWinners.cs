/*
 * Keeps the jackpot payouts that Jackpots records, lists and trims.
 */
namespace Vell.Server;

sealed class JackpotWinners
{
    /// <summary>The latest first.</summary>
    public List<GlobalJackPotWinnerResponse> Rows { get; set; } = [];
}
