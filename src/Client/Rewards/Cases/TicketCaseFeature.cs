/*
 * Lights the prize badge while the tickets exceed the first case's price; without prices it stays
 * dark.
 */
namespace Vell.Client;

sealed class TicketCaseFeature : Feature
{
    public override IEnumerable<Badge> Badges =>
        [new(CircleType.Prize, () => Values.GameSettings?.Config.Targets.TicketCase is [var price, ..] && Values.BonusState.Ticket > price)];
}
