/*
 * Adds the jackpot's type and level to the shared player fields, so an entry can stand without a
 * GlobalJackPotCandidateResponse around it.
 */
namespace Vell.Rules;

public sealed class GlobalJackPotWinnerResponse : GlobalJackPotWinnerResponseBase
{
    [JsonPropertyName("jt")] public JackpotType Type { get; set; }
    [JsonPropertyName("jl")] public int JackpotLevel { get; set; }
}
