/*
 * Carries the end time, amounts, type and level of one global jackpot, followed by the players in
 * its race. Type and level stand here once for the whole list.
 */
namespace Vell.Rules;

/// <summary>The race for one global jackpot.</summary>
public sealed class GlobalJackPotCandidateResponse
{
    /// <summary>Unix seconds.</summary>
    [JsonPropertyName("ed")] public long EndDate { get; set; }

    [JsonPropertyName("j")] public long Jackpot { get; set; }
    [JsonPropertyName("ct")] public long Current { get; set; }
    [JsonPropertyName("jt")] public JackpotType Type { get; set; }
    [JsonPropertyName("jl")] public int JackpotLevel { get; set; }
    /// <summary>
    /// System.Text.Json writes the elements by their declared type, so a
    /// GlobalJackPotWinnerResponse placed here would lose its jt and jl keys.
    /// </summary>
    [JsonPropertyName("u")] public List<GlobalJackPotWinnerResponseBase> Users { get; set; } = [];
}
