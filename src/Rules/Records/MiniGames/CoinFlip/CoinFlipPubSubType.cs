/*
 * Says which event a CoinFlipInfo reports; Create is 0, so an unset type reads as Create.
 */
namespace Vell.Rules;

public enum CoinFlipPubSubType
{
    Create,
    Join,
}
