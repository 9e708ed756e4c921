/*
 * Names the sizes of a lottery entry; the values 0 to 3 are ordinals, not fractions to calculate
 * with.
 */
namespace Vell.Rules;

public enum LotteryType
{
    Mini,
    Quarter,
    Half,
    Full,
}
