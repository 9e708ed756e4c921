namespace Vell.Client;

/// <summary>A hand that one more card can make, and the cards that would, separated by commas.</summary>
public sealed record PossibleHandItem(int HandId, string Cards)
{
    /// <summary>The best hand above the present one that is worth a hint; none when no card of the deck brings one.</summary>
    public static PossibleHandItem? Best(IReadOnlyList<Card> cards, int handId, IEnumerable<Card> seenElsewhere, RoomInfo info) => Decks
        .GetCards(cards.Concat(seenElsewhere), info)
        .GroupBy(card => Rank([.. cards, card], info).Id)
        .Where(outs => outs.Key > Math.Max(handId, ModeFacts.Of(info.Mode).PossibleHandsTargetHandId))
        .Select(outs => new PossibleHandItem(outs.Key, string.Join(',', outs)))
        .MaxBy(item => item.HandId);

    /// <summary>The best five of a hand and the board, in any game but Omaha.</summary>
    internal static HandResponse Rank(IReadOnlyList<Card> cards, RoomInfo info) =>
        info.Mode == PokerMode.Joker ? HandEvaluate.JokerEvaluate(cards) : HandEvaluate.Evaluate(cards);
}
