namespace Vell.Client;

/// <summary>The deck that odds and hints reckon with. It is short at royal tables alone, though other modes deal short decks too.</summary>
public static class Decks
{
    public static IEnumerable<Card> GetCards(IEnumerable<Card> notIn, RoomInfo info) => Of(info).ExceptBy(notIn.Select(card => card.Value), card => card.Value);

    public static string DeadCards(RoomInfo info) => Use.ParseHand(Deck.Holdem.Except(Of(info)));

    static IReadOnlyList<Card> Of(RoomInfo info) => info.Mode != PokerMode.Royal ? Deck.Holdem : info.MaxPlayers is 7 or 9 ? Deck.Royal79 : Deck.Royal;
}
