namespace Vell.Client;

/// <summary>A board and two hands, of which the player is to name the better.</summary>
/// <param name="Cards">The board's five, then the left hand's two, then the right hand's.</param>
public sealed record BlitzQuestion(Card[] Cards)
{
    public const int Size = 9;

    public HandResponse Left { get; } = HandEvaluate.Evaluate(Cards[..7]);
    public HandResponse Right { get; } = HandEvaluate.Evaluate([.. Cards[..5], .. Cards[7..]]);

    public bool IsEqual => Left.CompareTo(Right) == 0;
    public bool IsRightBigger => Right.CompareTo(Left) > 0;
    public HandResponse TrueResponse => IsRightBigger ? Right : Left;

    /// <summary>From two decks shuffled together, so a card may come twice.</summary>
    public static BlitzQuestion[] Deal(int count) =>
        [.. Deck.Holdem.Concat(Deck.Holdem).Select(card => new Card(card.Value)).Shuffle()
            .Chunk(Size).Take(count).Select(cards => new BlitzQuestion(cards))];

    public bool IsRight(bool choosesRight) => IsEqual || choosesRight == IsRightBigger;
}
