/*
 * Holds the seed that Lottery puts on the player's next ticket.
 */
namespace Vell.Server;

sealed class LotteryPlayer
{
    public string Seed { get; set; } = FairSeeds.Clean(null);
}
