/*
 * Each sample names one recording, which Replay reads and wraps in a HandReplay of its own, so no
 * two share their progress. The pay table sample also sets the ratios and opens the table over the
 * running replay.
 */
namespace Vell.Client;

/// <summary>Recorded rounds against the dealer, which play in real time: choose the moment of a picture with --at.</summary>
static class DealerSamples
{
    [Sample("dealer-casino-holdem")] static Control CasinoHoldem() => Replay("casino-holdem");
    [Sample("dealer-caribbean-stud")] static Control CaribbeanStud() => Replay("caribbean-stud");
    [Sample("dealer-trio")] static Control Trio() => Replay("trio");
    [Sample("dealer-caribbean-holdem")] static Control CaribbeanHoldem() => Replay("caribbean-holdem");
    [Sample("dealer-ultimate")] static Control Ultimate() => Replay("ultimate");
    [Sample("dealer-wild-card-stud")] static Control WildCardStud() => Replay("wild-card-stud");
    [Sample("dealer-holdem-bonus")] static Control HoldemBonus() => Replay("holdem-bonus");
    [Sample("dealer-ridem")] static Control Ridem() => Replay("ridem");
    [Sample("dealer-high-card-flush")] static Control HighCardFlush() => Replay("high-card-flush");
    [Sample("dealer-holdem-357")] static Control Holdem357() => Replay("holdem-357");
    [Sample("dealer-holdem-bet")] static Control HoldemBet() => Replay("holdem-bet");
    [Sample("dealer-blackjack-split")] static Control BlackJackSplit() => Replay("blackjack-split");
    [Sample("dealer-blackjack-insurance")] static Control BlackJackInsurance() => Replay("blackjack-insurance");
    [Sample("dealer-blackjack-rejoin")] static Control BlackJackRejoin() => Replay("blackjack-rejoin");
    [Sample("dealer-baccarat")] static Control Baccarat() => Replay("baccarat");
    [Sample("dealer-dragon-tiger")] static Control DragonTiger() => Replay("dragon-tiger");

    [Sample("dealer-pay-table")]
    static Control PayTable()
    {
        var replay = Replay("trio");
        // Invented ratios, given here because the pay table is opened without any passed to it.
        var pays = new TrioRatios { Play = [0, 0, 0, 1, 4, 5, 5], PairPlus = [0, 1, 3, 6, 30, 40, 100], SixCard = [0, 0, 0, 5, 10, 15, 25, 50, 200, 1000] };
        // Replaces all the settings, after the replay is made and before the table opens. The
        // inner braces assign into the Mode that the new settings already hold, instead of
        // creating one.
        Values.GameSettings = new() { Mode = { Trio = pays } };
        // Opens the table 0.3 seconds later, over the round in progress.
        replay.After(0.3, () => Viewers.PayTable.Show(PokerMode.Trio, multiplier: 3));
        return replay;
    }

    /// <summary>
    /// The name must be one that HandReplay.Read can find.
    /// </summary>
    static HandReplay Replay(string name) => new(HandReplay.Read(name));
}
