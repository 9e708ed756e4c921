namespace Vell.Client;

/// <summary>A hand that lies open in an all-in showdown, and what has been worked out about it.</summary>
public sealed record PlayersHand(int SitNo, IReadOnlyList<Card> Cards)
{
    public double Odds { get; init; }
    public bool IsBest { get; init; }
    public PossibleHandItem? Possible { get; init; }

    /// <summary>Runs on worker threads, and reads nothing but its arguments.</summary>
    public static async Task<PlayersHand[]> WeighAsync(PlayersHand[] hands, IReadOnlyList<Card> board, RoomInfo info, CancellationToken cancel = default)
    {
        var chances = await WinOdds.OfShownHandsAsync(hands.Select(hand => Use.ParseHand(hand.Cards)), Use.ParseHand(board), Decks.DeadCards(info), cancel)
            .ConfigureAwait(ConfigureAwaitOptions.ForceYielding);
        var best = chances.Max(chance => chance.Odds);
        return [.. hands.Zip(chances, (hand, chance) => hand with
        {
            Odds = chance.Odds, IsBest = chance.Odds == best, Possible = Hint([.. hand.Cards, .. board]),
        })];

        PossibleHandItem? Hint(Card[] cards) =>
            board.Count is 3 or 4 ? PossibleHandItem.Best(cards, PossibleHandItem.Rank(cards, info).Id, hands.SelectMany(hand => hand.Cards), info) : null;
    }
}
