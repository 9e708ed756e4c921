/*
 * Checks the pay rules of the card games against the house directly on CardGame, with no table
 * involved. One test compares the result of each spot for fixed cards; the other, run on demand,
 * plays millions of rounds with the advised choices and measures what each bet gives back. Results
 * use one code in both: a positive number is profit, 0 a lost stake and -1 a stake returned.
 * Wager.Proceeds turns that code into the chips handed back.
 */
namespace Vell.Server.Tests;

public class CardGameTests
{
    static readonly ModeConfig Pays = HouseSettings.Create().Mode;

    /// <summary>
    /// CardTableTests plays the same list, so a mode added here must also work at a real table.
    /// </summary>
    public static TheoryData<PokerMode> Modes { get; } =
    [
        PokerMode.CasinoHoldem, PokerMode.CaribbeanHoldem, PokerMode.CaribbeanStud, PokerMode.Trio, PokerMode.Ultimate, PokerMode.WildCardStud,
        PokerMode.Ridem, PokerMode.HoldemBonus, PokerMode.HighCardFlush,
    ];

    /// <summary>With 10 chips on every spot.</summary>
    [Theory]
    [InlineData(PokerMode.CasinoHoldem, "7s 2h", "3d 3c", "Ks Qd 9c 8h 5s", 1, "10 0 -1")]
    [InlineData(PokerMode.CasinoHoldem, "Ks Kh", "4d 4c", "As Qd 9c 8h 5s", 1, "10 0 10")]
    [InlineData(PokerMode.CasinoHoldem, "As 2s", "Ad Kc", "Ah 9s 7s 5s Td", 1, "20 70 10")]
    [InlineData(PokerMode.CasinoHoldem, "As 2s", "Ad Kc", "Ah 9s 7s 5h Td", 1, "0 70 0")]
    [InlineData(PokerMode.CasinoHoldem, "2s 3s", "2d 3c", "Ah Kd Qs Jh Td", 1, "-1 0 -1")]
    [InlineData(PokerMode.CaribbeanHoldem, "9h 9d", "Ad Kc", "Ah 9s 7s 7h Td", 3, "30 30")]
    [InlineData(PokerMode.CaribbeanStud, "9h 9d 9c 2s 3s", "", "Ah Qs 7s 6h 4d", 1, "10 70 -1")]
    [InlineData(PokerMode.CaribbeanStud, "9h 9d 2c 2s 3s", "", "9s As Kh 6h 4d", 1, "10 200 20")]
    [InlineData(PokerMode.CaribbeanStud, "Ah Kd 8c 2s 3s", "", "9s As Kh 8h 8d", 1, "0 0 0")]
    [InlineData(PokerMode.Trio, "5h 3d 2c", "", "Js 9s 7h", 1, "10 0 0 -1")]
    [InlineData(PokerMode.Trio, "Ah 3d 2c", "", "4s 5s 6h", 1, "0 60 100 -1")]
    [InlineData(PokerMode.Trio, "8h 8d 8c", "", "Qs 5s 3h", 2, "10 600 120 90")]
    [InlineData(PokerMode.Trio, "Kh 9d 4c", "", "Ks 9s 4h", 5, "-1 0 0 -1")]
    [InlineData(PokerMode.Ultimate, "As Qh", "Kd 3c", "2h 9s 7s 5h Td", 1, "-1 -1 0 10")]
    [InlineData(PokerMode.Ultimate, "3s 4h", "Kd 3c", "2h 9s 7s Jh Td", 1, "-1 0 0 0")]
    [InlineData(PokerMode.Ultimate, "9h 9d", "Kd 3c", "7h 9s 7s Jh Td", 2, "10 40 160 20")]
    [InlineData(PokerMode.Ultimate, "7c 2d", "Kd Qc", "7h 9s 7s Jh Td", 1, "0 0 30 0")]
    [InlineData(PokerMode.WildCardStud, "Xs Xh 9d 9c 9s", "", "Xd As Ks Qs 3h", 1, "10 300 600 10")]
    [InlineData(PokerMode.WildCardStud, "Xs 4h 9d Jc Ks", "", "5d As Kh Qs 3h", 1, "-1 -1 0 10")]
    [InlineData(PokerMode.Ridem, "9h 9d 2c", "", "Ks 4h 9s", 1, "0 0 0 10 70")]
    [InlineData(PokerMode.Ridem, "Th 7d 2c", "", "Ts 4h 9s", 1, "10 10 10 0 0")]
    [InlineData(PokerMode.HoldemBonus, "As Ks", "Qd 3c", "2h 9s 7d 5h Td", 1, "-1 10 10 10 250")]
    [InlineData(PokerMode.HoldemBonus, "Jh 8s", "Qd 3c", "2h 9s 7d 5h Td", 1, "10 10 10 10 0")]
    [InlineData(PokerMode.HoldemBonus, "As Ah", "Ad Ac", "2d 9d 7d 5d Ts", 1, "0 0 0 0 10000")]
    [InlineData(PokerMode.HighCardFlush, "2s 3s 4s 9s Kh Qd 7c", "", "Ah Qh Jh 5d 6d 8c 9c", 1, "10 10 80 10")]
    [InlineData(PokerMode.HighCardFlush, "2s 5s 4h 9h Kc Qd 7c", "", "8h 6h 2h Ad 6d Ac 9c", 1, "10 0 0 -1")]
    [InlineData(PokerMode.HighCardFlush, "2s 5s 8s 9h Kc Qd 7c", "", "9d 6d 2d Ah 6h Ac 9c", 1, "0 0 0 0")]
    public void Each_spot_is_won_lost_or_returned_by_the_rules(PokerMode mode, string own, string dealer, string board, int multiplier, string results)
    {
        var game = CardGame.Of(mode, Pays);
        var wager = new Wager(game.Layout.Spots);
        // Even spots that are optional or come later in a round get a stake, so the row lists a
        // result for all of them. In casino hold'em, "20 70 10" is ante, bonus and call. A dealer
        // with a pair of threes gives "10 0 -1": the ante is paid and the call goes back, though
        // the player's hand is worse. A multiplier does not touch the -1, as the tie in Trio with
        // 5 shows.
        Array.Fill(wager.Stakes, 10);
        wager.Cards.AddRange(HandEvaluate.ToCardValues(own));

        Assert.Equal(results, string.Join(' ', game.Results(wager, new(HandEvaluate.ToCardValues(dealer), HandEvaluate.ToCardValues(board), multiplier))));
    }

    /// <summary>Takes minutes: for whoever changes a pay table. The first figure is that of the ante and all bets that follow from it.</summary>
    [Theory(Explicit = true)]
    [MemberData(nameof(Modes))]
    public void With_sensible_play_every_bet_returns_most_but_not_all(PokerMode mode)
    {
        var game = CardGame.Of(mode, Pays);
        var sides = game.Layout.Open[game.Layout.AnteSpots..];
        // Entry 0 is for the ante and what follows from it, the last for the jackpot, and the side
        // bets lie between.
        var (staked, back) = (new long[sides.Length + 2], new long[sides.Length + 2]);
        var rules = JackpotRules.Of(mode);
        for (var round = 0; round < 3_000_000; round++)
        {
            // The cards come from a hash of the round's number, so a run can be repeated exactly.
            var cards = Deck.GetCards(mode, 3, Use.Sha256($"{round}"));
            var wager = new Wager(game.Layout.Spots);
            foreach (var spot in game.Layout.Open) wager.Stakes[spot] = 1;
            // A copy, because a pass may change the stakes in the wager while the chips once
            // placed still have to count as staked.
            var placed = wager.Stakes.ToArray();
            var deal = game.DealFrom(new(cards), [wager]);
            var step = 0;
            var open = 0;
            foreach (var phase in game.Phases)
            {
                open = game.OpenAfter(phase, open);
                if (phase != Phase.Decision || !game.MustDecide(wager)) continue;
                // The advice sees just the board cards that are open by now, as a player would.
                var choice = game.Advise(++step, wager, deal.Board[..open]);
                if (choice == Choices.Pass) game.Pass(step, wager);
                else placed[game.SpotOf(step)] = wager.Stakes[game.SpotOf(step)] += choice;
            }
            foreach (var (spot, result) in game.Results(wager, deal).Index())
            {
                // IndexOf gives -1 for a spot that is no side bet, and the + 1 turns this into
                // entry 0.
                staked[sides.IndexOf(spot) + 1] += placed[spot];
                // Proceeds can pay a win even on a stake of 0, as free bets in blackjack need, so
                // spots without a bet are skipped.
                if (wager.Stakes[spot] > 0) back[sides.IndexOf(spot) + 1] += Wager.Proceeds(wager.Stakes[spot], result);
            }
            if (rules is null) continue;
            staked[^1] += 100;
            // The jackpot stands halfway between Least and Most, scaled to a bet of 100: 50 times
            // the sum is 100 times the average.
            back[^1] += rules.Prize(game.JackpotHand(wager, deal)!, 50 * (rules.Least + rules.Most), bet: 100);
        }

        // Without a jackpot its entry has no stakes and drops out here, which also avoids a
        // division by zero.
        var returns = staked.Zip(back).Where(bet => bet.First > 0).Select(bet => Math.Round(100.0 * bet.Second / bet.First, 2)).ToList();
        TestContext.Current.TestOutputHelper!.WriteLine($"{mode} returns {string.Join(", ", returns)}; {staked[0] / 3e6:0.00} antes a round");
        Assert.All(returns, percent => Assert.InRange(percent, 90, 99.5));
    }
}
