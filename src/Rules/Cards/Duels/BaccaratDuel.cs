namespace Vell.Rules;

/// <summary>The hand that is closer to nine wins. The spots: player, banker, player pair, banker pair, tie.</summary>
public sealed class BaccaratDuel : Duel
{
    const int Player = 0, Banker = 1, PlayerPair = 2, BankerPair = 3;
    const int Natural = 8, Stands = 6;

    public override decimal[] Odds { get; } = [1, 0.95m, 11, 11, 8];

    public override int? NextSide => (Hands[Player].Count, Hands[Banker].Count) switch
    {
        (var dealt, < 2 and var bankers) => dealt > bankers ? Banker : Player,
        (_, > 2) => null,
        ( > 2, _) => BankerAnswers(BaccaratInfo.Value([Hands[Player][2]])) ? Banker : null,
        _ when Math.Max(Value(Player), Value(Banker)) >= Natural => null,
        _ => Value(Player) < Stands ? Player : Value(Banker) < Stands ? Banker : null,
    };

    public override int Value(int side) => BaccaratInfo.Value(Hands[side]);

    public override bool? Wins(int spot) => spot switch
    {
        Player or Banker => Winner is null ? null : Winner == spot,
        PlayerPair or BankerPair => Hands[spot - PlayerPair] is [var first, var second, ..] && first.Rank == second.Rank,
        _ => Winner is null,
    };

    /// <summary>Whether the banker draws against the player's third card.</summary>
    bool BankerAnswers(int third) => (Value(Banker), third) is ( <= 2, _) or (3, not 8) or (4, >= 2 and <= 7) or (5, >= 4 and <= 7) or (6, 6 or 7);
}
