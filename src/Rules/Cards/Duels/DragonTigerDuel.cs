namespace Vell.Rules;

/// <summary>One card each, and the higher wins; the ace is the lowest. The spots: dragon, tiger, tie, suited tie.</summary>
public sealed class DragonTigerDuel : Duel
{
    const int Dragon = 0, Tiger = 1, Tie = 2;

    public override decimal[] Odds { get; } = [1, 1, 11, 50];

    public override int? NextSide => Hands[Dragon].Count == 0 ? Dragon : Hands[Tiger].Count == 0 ? Tiger : null;

    public override int Value(int side) => Hands[side][^1].Rank1;

    /// <summary>The tie is all that the house earns on the two sides, so it beats both.</summary>
    public override bool? Wins(int spot) => spot switch
    {
        Dragon or Tiger => Winner == spot,
        Tie => Winner is null,
        _ => Winner is null && Hands[Dragon][^1].Suit == Hands[Tiger][^1].Suit,
    };
}
