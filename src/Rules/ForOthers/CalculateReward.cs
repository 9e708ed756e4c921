namespace Vell.Rules;

// Nothing in the game itself uses this: it is there for callers from outside.
public static class CalculateReward
{
    public static long ChipBase(long chipBase, long league, long vip, long multiplier) => chipBase * (league + vip + multiplier + 1);
}
