/*
 * Numbers the kinds of product explicitly, with 2 left unassigned; Chip is 0, so a Product without
 * its type key reads as chips.
 */
namespace Vell.Rules;

public enum ProductType
{
    Chip = 0,
    Gold = 1,
    Multi = 3,
    Noel = 4,
    Slot = 5,
    Lottery = 6,
    Easter = 7,
    TrioWheel = 8,
    RushPass = 9,
    LuckySpin = 10,
    Bingo = 11,
    Offer1 = 12,
    Offer2 = 13,
    Offer3 = 14,
    Free = 15,
    Event = 16,
    Emoji = 17,
    Subscription = 18,
    GiftChip = 19,
}
