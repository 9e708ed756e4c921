namespace Vell.Client;

/// <summary>A hand as the table has ranked it, for the hand history.</summary>
/// <param name="SitNo">-1 is the dealer.</param>
/// <param name="Cards">The cards that make the hand, comma-separated.</param>
public sealed record HandSetter(int SitNo, int HandId, string Cards = HandSetter.NoCards)
{
    public const string NoCards = "-";
}
