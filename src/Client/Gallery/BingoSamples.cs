/*
 * Shows the bingo key, card and buy-in screens over a table, as named samples. AtTable first
 * replaces the settings and bonus state, then hands a made-up card to Bingo.CheckCard, and opens
 * the panel only if it was given something to do there. Buying builds on it and sets the chosen
 * packet before the buy-in screen opens.
 */
namespace Vell.Client;

static class BingoSamples
{
    /// <summary>
    /// Five rows of five cells; the double spaces between rows are only for reading and are dropped
    /// when it is split.
    /// </summary>
    const string Playing = "? Ah ? Kd 4s  ? ? ? ? ?  7h Td ? 2c ?  ? Qs 5d ? 8h  Jc ? 3h 6s ?";

    [Sample("bingo-key")] static Control Key() => AtTable(BingoCardState.InProgress, open: null);
    [Sample("bingo-waiting")] static Control Waiting() => AtTable(BingoCardState.WaitPurchase, _ => { });
    [Sample("bingo-playing")] static Control InProgress() => AtTable(BingoCardState.InProgress, _ => { });
    [Sample("bingo-complete")] static Control Complete() => AtTable(BingoCardState.Complete, _ => { });
    [Sample("bingo-rules")] static Control Rules() => AtTable(BingoCardState.WaitPurchase, panel => panel.OpenBuyIn(isInfo: true));
    [Sample("bingo-buy")] static Control Buy() => Buying(packet: 13);
    [Sample("bingo-buy-wait")] static Control Wait() => Buying(packet: 0);
    [Sample("bingo-replace")] static Control Replace() => Buying(packet: 1, screen => screen.BuyIn());

    [Sample("bingo-key-new")]
    static Control BesideTheNearestSeat()
    {
        var replay = new HandReplay(HandReplay.Read("blackjack-split"));
        Values.BonusState = new() { Bingo = 3600, IsReady = true };
        replay.After(0.3, () => Bingo.CheckCard(new()));
        return replay;
    }

    /// <summary>
    /// Runs after AtTable has put in its new bonus state, so FreeBingo is not lost. SelectedIndex
    /// is static and keeps its value afterwards, which is why each sample sets it.
    /// </summary>
    static HandReplay Buying(int packet, Action<BingoBuyInScreen>? then = null) => AtTable(BingoCardState.InProgress, panel =>
    {
        (BingoBuyInScreen.SelectedIndex, Values.BonusState.FreeBingo) = (packet, 3725);
        panel.OpenBuyIn(isInfo: false);
        then?.Invoke(panel.BingoBuyInScreen);
    });

    /// <summary>
    /// Null leaves the panel closed, so only what CheckCard itself brings up is seen. WaitPurchase
    /// gets an empty card in place of the filled one.
    /// </summary>
    static HandReplay AtTable(BingoCardState state, Action<Bingo>? open) => TablePanelSamples.AtTable(_ =>
    {
        Values.GameSettings = new() { Mini = { Bingo = { CardRatio = 0.08, GoldReward = 35_000_000 } } };
        Values.BonusState = new() { Bingo = 3600, IsReady = true };
        var cards = Playing.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        Bingo.CheckCard(state == BingoCardState.WaitPurchase ? new() : new() { State = state, Cards = cards, Life = 17, Prize = 58_800_000_000 });
        if (open is null) return;
        Viewers.Bingo.Show();
        open(Viewers.Bingo);
    });
}
