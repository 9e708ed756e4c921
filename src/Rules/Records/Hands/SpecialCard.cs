/*
 * Grades the special cards; the order sets the numbers from Bronze at 0.
 */
namespace Vell.Rules;

public enum SpecialCard
{
    Bronze,
    Silver,
    Gold,
}
