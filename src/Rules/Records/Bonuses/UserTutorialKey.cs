/*
 * Tells which tutorial the step bits of a UserTutorial belong to, held as a short.
 */
namespace Vell.Rules;

public enum UserTutorialKey : short
{
    LobyTutorial,
}
