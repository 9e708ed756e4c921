/*
 * Selects a coin flip list: waiting games, completed ones, or the leaders of one of three periods.
 */
namespace Vell.Rules;

public enum CoinFlipGetType
{
    Waiting,
    Complete,
    LeadersDaily,
    LeadersWeekly,
    LeadersAllTime,
}
