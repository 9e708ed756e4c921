namespace Vell.Server;

/// <summary>A player's cards and stakes in a round of blackjack. A seat doubles or splits once: both put their stake on the one extra spot.</summary>
sealed class BlackJackSeat(Wager wager)
{
    public long[] Stakes => wager.Stakes;
    public long Bet { get; } = wager.Ante;

    /// <summary>The house has put up the extra stake: it pays when it wins, and costs nothing.</summary>
    public bool IsExtraFree { get; set; }

    public List<List<Card>> Hands { get; } = [wager.Cards];

    /// <summary>How many of the hands have been played to their end.</summary>
    public int HandsDone { get; set; }

    public bool IsSplit => Hands.Count > 1;
    public bool HasBlackJack => !IsSplit && BlackJackValue.IsBlackJack(Hands[0]);
    public bool CanDouble => !IsSplit && Hands[0].Count == 2;
    public bool CanSplit => CanDouble && Hands[0][0].BlackJackRank == Hands[0][1].BlackJackRank;

    public bool IsFree(ActionType choice) => choice switch
    {
        ActionType.BlackJackDouble => CanDouble && BlackJackValue.Of(Hands[0]).Best is >= 9 and <= 11,
        ActionType.BlackJackSplit => CanSplit && Hands[0][0].BlackJackRank != 10,
        _ => false,
    };

    public long PriceOf(ActionType choice) => choice is ActionType.BlackJackDouble or ActionType.BlackJackSplit && !IsFree(choice) ? Bet : 0;

    public bool May(ActionType choice, long chips) => PriceOf(choice) <= chips && choice switch
    {
        ActionType.BlackJackDouble => CanDouble,
        ActionType.BlackJackSplit => CanSplit,
        _ => choice is ActionType.BlackJackHit or ActionType.BlackJackStand,
    };
}
