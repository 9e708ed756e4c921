/*
 * Runs the high card flush table: the static facts set up the base controller, Decisions offers
 * the calls that the viewer's hand permits, and JackPotWinner marks afresh the cards of all seats
 * and the board.
 */
namespace Vell.Client;

/// <summary>The longer the flush, the higher the call may be. A long straight flush made with the dealer's cards wins of the jackpot.</summary>
sealed class HighCardFlushController(Room room) : DealerTableController(room, Facts)
{
    static readonly DealerGame Facts = new(
        BetSpot.Ante, new("History/Name/Flush", SpotKind.Side), new("History/Name/StraightFlush", SpotKind.Side), BetSpot.Call)
    {
        Places = PositionType.HighCardFlush,
        RingScale = (0.78, 0.7),
        ChoiceSpot = 3,
        ChoiceFolds = [(0, 0)],
        AutoAnteReserve = 1,
        WinnerAfter = 2.9,
    };

    public void JackPotWinner(JackpotBetWinners info)
    {
        DealerChat.Set(LogSetType.JackpotBetWinners, info);
        Room.TakeFromJackpot(info.Reward, info.RoomJackpot);
        var winning = info.Sits.SelectMany(winner => winner.Cards.Split(',')).ToHashSet();
        foreach (var card in Room.Sits.Select(sit => sit.SitNo).Append(CardPool.Board).SelectMany(Room.CardPool.SitCards))
        {
            var isWinning = winning.Contains(card.CardValue.Value);
            // Has to be read before WinOrUnWin marks the card anew, since it tells how the card
            // lies now.
            var wasSunk = card.IsGreyedOut;
            card.WinOrUnWin(isWinning);
            // Only a card on the wrong level moves: a winning one that was sunk, or a losing one
            // that was not. The other two pairings stay put.
            if (isWinning == wasSunk) card.MoveYTo(card.Y + (isWinning ? HandReader.OffSuitDrop : -HandReader.OffSuitDrop), 0.2);
        }
        HoldemJackpotWon.Show(Room, info);
        if (info.Sits.Exists(winner => IsOwn(winner.SitNo))) AnalyticsEvents.EventSend("JackpotWin");
    }

    /// <summary>
    /// Without a hand the id counts as 0. Calls that are not allowed are left out.
    /// </summary>
    protected override IEnumerable<Decision> Decisions(int step, long ante) =>
        Offers(step, ante, BetSpot.Call.NameKey!, Choices.Bets(PokerMode.HighCardFlush, step, Room.CurrentUserHand?.Id ?? 0)).Where(key => key.IsAllowed);
}
