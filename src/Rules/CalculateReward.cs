/*
 * Multiplies a base amount by bonuses that are summed, not compounded: 100 with 1, 2 and 3 gives
 * 700.
 */
namespace Vell.Rules;

public static class CalculateReward
{
    public static long ChipBase(long chipBase, long league, long vip, long multiplier) => chipBase * (league + vip + multiplier + 1);
}
