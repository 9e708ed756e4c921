namespace Vell.Server;

sealed class SpinPokerPlayer
{
    public FairSeeds Seeds { get; set; } = new();
    public List<string> GoldenHand { get; set; } = [];
    /// <summary>
    /// The least stake, in chips, of the spins that gave its cards: raising the stake for the last card gains nothing.
    /// </summary>
    public long GoldenStake { get; set; }
    /// <summary>For the console: the hand that the next spin is to show.</summary>
    public int? ForcedHand { get; set; }

    public LastSpinPoker Tell() => new() { Server = Seeds.ServerPair, Player = Seeds.PlayerPair, Hand = [.. GoldenHand] };
}
