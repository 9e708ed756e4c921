namespace Vell.Server;

/// <summary>The cards of a round that belong to no player.</summary>
/// <param name="Holes">The dealer's hole cards. In the games without a board the dealer's hand lies where the board would.</param>
sealed record Deal(List<Card> Holes, List<Card> Board, int Multiplier = 1);
