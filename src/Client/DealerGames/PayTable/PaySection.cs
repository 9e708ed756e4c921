namespace Vell.Client;

/// <summary>What one bet pays, the best hand first.</summary>
public sealed record PaySection(string Title, (string Hand, string Pays)[] Rows)
{
    public static PaySection[] Of(PokerMode mode, ModeConfig pays, int multiplier)
    {
        return mode switch
        {
            PokerMode.Trio =>
            [
                Section("Play", pays.Trio.Play.SkipLast(1), Three, multiplier), Section("PairPlus", pays.Trio.PairPlus, Three, multiplier),
                Section("SixCard", pays.Trio.SixCard, Five, multiplier),
            ],
            PokerMode.HighCardFlush =>
            [
                Section("Flush", pays.HighCardFlush.Flush, Five),
                Section("StraightFlush", pays.HighCardFlush.Straight, id => HandEvaluate.HandNameLocalization(id, mode, isStraight: true)),
            ],
            PokerMode.Ultimate =>
            [
                Section("Trips", pays.Ultimate.Trips, Five, multiplier), Section("Blind", pays.Ultimate.Blind, Five, multiplier),
                AnyWin("Play"),
            ],
            PokerMode.HoldemBonus => [Section("Bonus", pays.HoldemBonus.Bonus, HandEvaluate.HandNameHoldemBonus)],
            PokerMode.Ridem =>
            [
                Section("Ante", pays.Ridem.Ante, id => id == HandIds.OnePair ? Localization.Text("PayTable/Tens") : Five(id)),
                Section("Lucky3", pays.Ridem.Lucy3, Three), Section("Lucky6", pays.Ridem.Lucy6, Five),
            ],
            PokerMode.Holdem357 =>
            [
                Section("Hand3", Holdem357Rules.Ratios[0], Three),
                Section("Hand5", Holdem357Rules.Ratios[1], id => id == HandIds.OnePair ? Localization.Text("PayTable/Sixes") : Five(id)),
                Section("Hand7", Holdem357Rules.Ratios[2], Five), Section("AllLose", [Holdem357Rules.AllLoseOdds], _ => Localization.Text("Holdem357/Needs/3")),
            ],
            PokerMode.HoldemBet => [Section("Main", HoldemBetRules.Ratios, spot => Localization.Text(HoldemBetController.Facts.Spots[spot].NameKey!))],
            PokerMode.BlackJack =>
            [
                Section("Hot3", pays.BlackJack.Hot3, id => Localization.Text($"PayTable/Hot3/{id}")),
                Section("First3", pays.BlackJack.First3, id => Localization.Text($"PayTable/First3/{id}")),
                Section("Pair", pays.BlackJack.Pair, id => Localization.Text($"PayTable/Pair/{id}")),
                Section("BustIt", pays.BlackJack.BustIt, cards => Bust(cards == pays.BlackJack.BustIt.Length - 1 ? $"{cards}+" : $"{cards}")),
            ],
            PokerMode.CasinoHoldem =>
            [
                Section("Ante", pays.CasinoHoldem.Ante, Five),
                Section("AcesBonus", pays.CasinoHoldem.Bonus, id => id == HandIds.OnePair ? Localization.Text("PayTable/Aces") : Five(id)),
            ],
            PokerMode.CaribbeanStud => [Section("Call", pays.CaribbeanStud.Call, Five), Section("FivePlusOne", pays.CaribbeanStud.Bonus, Five)],
            PokerMode.CaribbeanHoldem => [Section("Ante", pays.CaribbeanHoldem.Ante, Five), AnyWin("Call")],
            PokerMode.WildCardStud => [Section("Blind", WildCardStudRatios.Blind, Five), Section("Trips", WildCardStudRatios.Trips, Five)],
            PokerMode.Baccarat =>
            [
                new(Localization.Text("GameMode/Baccarat"),
                    [.. DuelGame.Baccarat().Round.Spots.Select(spot => (Localization.Text(spot.NameKey!), spot.Field!.Pays))]),
            ],
            _ => [],
        };

        PaySection AnyWin(string bet) => Section(bet, [1], _ => Localization.Text("PayTable/AnyWin"), multiplier);
        string Five(int id) => HandEvaluate.HandNameLocalization(id, mode);
        string Three(int id) => HandEvaluate.HandNameLocalization(id, mode, isMini: true);
    }

    /// <param name="ratios">By hand id; a hand with 0 does not pay.</param>
    static PaySection Section(string bet, IEnumerable<int> ratios, Func<int, string> nameOf, int multiplier = 1) => new(
        Localization.Text($"History/Name/{bet}"),
        [.. ratios.Index().Where(hand => hand.Item > 0).Reverse().Select(hand => (nameOf(hand.Index), $"{hand.Item * multiplier}:1"))]);

    static string Bust(string cards)
    {
        Localization.SetToken("bustCards", Markup.Isolated(cards));
        return Localization.Text("PayTable/Bust");
    }
}
