namespace Vell.Server;

/// <summary>Casino hold'em without the bonus. In its place a multiplier may raise what the call wins.</summary>
sealed class CaribbeanHoldem(CaribbeanHoldemRatios pays) : CardGame
{
    public override PokerMode Mode => PokerMode.CaribbeanHoldem;
    public override BetLayout Layout { get; } = new(Spots: 2, Open: [0]) { Reserve = 2 };
    public override Phase[] Phases { get; } = [Phase.Flop, Phase.Decision, Phase.Multiplier, Phase.Showdown, Phase.Street, Phase.River];
    public override int DealerHoles => 2;

    public override int Advise(int step, Wager wager, List<Card> board) => CasinoHoldem.AdviseOnFlop(wager.Cards, board);

    public override long[] Results(Wager wager, Deal deal)
    {
        var (ante, call) = CasinoHoldem.Showdown(wager, wager.Stakes[1], deal, pays.Ante);
        return [ante, call];
    }
}
