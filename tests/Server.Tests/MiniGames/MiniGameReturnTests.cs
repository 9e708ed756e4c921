/*
 * Works out which share of the stake each mini game gives back under good play, and fails when it
 * lies outside 90 to 99 percent. The tests call the games' rule classes directly with the
 * configured payouts, without a client. Where the odds are known the return is an exact sum,
 * through Mean over HandShares; elsewhere it is sampled over the decks or boards that Hashes
 * yields, or found by working back from the end of a game. Check judges the result, so values must
 * reach it as a share of the stake and not in chips.
 */
namespace Vell.Server.Tests;

/// <summary>What each game returns to a player who makes no mistake.</summary>
public sealed class MiniGameReturnTests : ServerTest
{
    /// <summary>Of the 2,598,960 hands of five cards, by hand id.</summary>
    static readonly double[] HandShares = [.. new[]
    {
        1_302_540, 1_098_240, 123_552, 54_912, 10_200, 5108, 3744, 624, 36, 4,
    }.Select(hands => hands / 2_598_960.0)];

    MiniGameConfig Mini => World.Settings.Mini;

    [Theory]
    [InlineData(1, 16)]
    [InlineData(3, 4)]
    [InlineData(20, 1)]
    public void Mines(int mines, int picks)
    {
        const int games = 60_000;
        // True marks a mine in the shuffled cells. The shuffle makes all places alike, so opening
        // the first cells stands for any choice of as many.
        var survived = Hashes(games).Count(hash => !MineRules.MineShuffle(hash, mines).Take(picks).Contains(true));
        // Rate of survival times payout. With 20 mines among 25 cells one pick survives in 5 of 25
        // games, so a pay of 4.5 to 4.95 stakes is what keeps the share in range.
        Check(survived * MineRules.Pay(Mini.Mine, mines, picks) / games);
    }

    [Fact]
    public void Hilo_ladder()
    {
        var ladder = Mini.Hilo2.PayoutRatio;
        // What going on is worth at each level by the card's rank, were each card from a full deck. The play below counts the cards besides.
        var goingOn = new double[ladder.Length, 14];
        // Runs from the top down because each level needs the worth of the next one. The top row
        // stays 0, as there is nothing to go on for, and Best then takes the payout itself.
        for (var level = ladder.Length - 2; level >= 0; level--)
        {
            for (var rank = 1; rank <= 13; rank++) goingOn[level, rank] = Best(level, new(rank, "s"), Deck.Holdem).Worth;
        }
        // Plays real decks with that table. Best sees the cards still to come only as an average
        // over all of them, so the player doesn't know which one is next.
        Check(Hashes(40_000).Select(Deck.GetCards).Average(deck =>
        {
            for (var level = 0; level < ladder.Length - 1; level++)
            {
                var (guess, worth) = Best(level, deck[level], deck[(level + 1)..]);
                // Stops when going on is worth no more than the payout in hand. At level 0 there
                // is nothing to take, so the first guess is always made.
                if (level > 0 && worth <= ladder[level]) return ladder[level];
                // A wrong guess loses everything, including the levels already won.
                if (!Hilo2Rules.IsRight(guess, deck[level], deck[level + 1])) return 0;
            }
            return ladder[^1];
        }));

        (Hilo2Choice Guess, double Worth) Best(int level, Card current, IReadOnlyList<Card> unseen) => Enumerable.Range(0, 4)
            .Select(number => (Hilo2Choice)number)
            .Select(guess => (guess, worth: unseen.Average(next =>
                Hilo2Rules.IsRight(guess, current, next) ? Math.Max(ladder[level + 1], goingOn[level + 1, next.Rank1]) : 0)))
            .MaxBy(choice => choice.worth);
    }

    [Fact]
    public void Hilo_on_three_slots()
    {
        // The return is the rate of gold at which the best play breaks even.
        var (low, high) = (0.8, 1.1);
        // Halves the range until it is at most 0.01 wide, which takes five rounds from 0.3. A
        // dearer gold lowers the gain, so a positive gain moves low up and any other moves high
        // down.
        while (high - low > 0.01)
        {
            var rate = (low + high) / 2;
            if (ThreeSlotGain(rate * MiniStakes.GoldToChip) > 0) low = rate;
            else high = rate;
        }
        // Lies at most 0.01 under the break-even rate when that rate is within the starting range.
        Check(low);
    }

    [Fact]
    public void Spin_poker_with_the_jackpot_at_its_highest()
    {
        var config = Mini.SpinPoker;
        // Nine lines are read from each of 40,000 decks, which gives the 360,000 hands used below.
        var lines = Hashes(40_000).Select(Deck.GetCards)
            .SelectMany(deck => SpinPokerRules.LineCards.Select(places => HandEvaluate.Evaluate(places.Select(at => deck[at])).Id))
            .CountBy(id => id).ToDictionary();
        // Confirms that a line is as good as a fair hand of five cards, on which the use of Mean
        // below rests. The full house and higher hands are left out as too rare to compare: about
        // 519 full houses are expected in 360,000 lines.
        foreach (var id in Enumerable.Range(0, HandIds.FullHouse))
            Assert.InRange(lines[id] / 360_000.0 / HandShares[id], 0.88, 1.12);

        var hands = Mean(id => config.WinRatio[id]);
        // Starts from hands, a double, so the divisions that follow lose no fractions.
        var golden = hands * config.HandGoldRatio / 100 / SpinPokerRules.GoldenHandSize * SpinPokerRules.GridCards / Deck.Holdem.Count;
        var jackpot = 9 * Mean(id => SpinPokerRules.JackpotWin(config, id, SpinPokerPot.Most, MiniStakes.B)) / MiniStakes.B;
        // The lower limit must hold for the plain line wins alone, the upper one also with both
        // extras on top.
        Check(hands);
        Check(hands + golden + jackpot);
    }

    /// <param name="hasRace">The packet is bought at the very end of a jackpot race in which nobody leads.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Video_poker_with_all_hands_and_no_row_raised(bool hasRace)
    {
        var config = Mini.VideoPoker;
        // Adds the race jackpot to each hand from MinHandId up, so BestHold weighs it too when it
        // chooses what to keep.
        long[] pays = [.. config.PayOuts.Select((chips, id) => chips + (hasRace && id >= config.MinHandId ? config.Jackpot[0] : 0))];
        // Sorts the sampled deals by what they already hold, with a straight and everything better
        // in one group. Each group below counts with its exact share from HandShares and only the
        // average inside it is sampled, so 1200 deals are enough.
        var deals = Hashes(1200).Select(hash => Deck.GetCards(hash)[..5])
            .GroupBy(cards => Math.Min(HandEvaluate.Evaluate(cards).Id, HandIds.Straight)).ToList();
        // Made hands are rare and kept as they are, so they are counted instead of sampled.
        var perHand = deals.Where(kind => kind.Key < HandIds.Straight)
            .Sum(kind => HandShares[kind.Key] * kind.Average(cards => BestHold.Of(cards, pays).Worth))
            + Mean(id => id < HandIds.Straight ? 0 : pays[id]);
        // Chips won over a whole packet, divided by the gold it costs as chips. A packet's deals,
        // ratio and price are read at the same index and have to agree.
        foreach (var packet in Enumerable.Range(0, 4))
            Check(perHand * VideoPokerRules.Hands * config.Deals[packet] * config.Ratio[packet] / config.Golds[packet] / MiniStakes.GoldToChip);
    }

    [Theory]
    [InlineData("Th Jh Qh Kh Ks", "Th Jh Qh Kh")]
    [InlineData("9c 9d 2s 9h Kd", "9c 9d 9h")]
    [InlineData("5s 6d 7h 8c 9c", "5s 6d 7h 8c 9c")]
    public void The_suggested_hold_is_worth_what_all_its_draws_pay(string dealt, string kept)
    {
        var (cards, pays) = (HandEvaluate.ToCardValues(dealt), Mini.VideoPoker.PayOuts);
        var (hold, worth) = BestHold.Of(cards, pays);
        Assert.Equal(kept, string.Join(' ', cards.Where((_, place) => hold[place])));

        // The 47 cards that can still be drawn, without the five dealt, even those thrown away.
        Card[] rest = [.. Deck.Holdem.Where(card => !dealt.Contains(card.Value))];
        IEnumerable<Card[]> hands = [[.. HandEvaluate.ToCardValues(kept)]];
        // Adds one drawn card for each one thrown away. Two give 47 * 46 = 2162 hands, each pair
        // in both orders, which leaves the average as it is; none leaves the dealt hand alone.
        foreach (var _ in hold.Where(isKept => !isKept))
            hands = hands.SelectMany(hand => rest.Except(hand).Select(card => (Card[])[.. hand, card]));
        Assert.Equal(hands.Average(hand => pays[HandEvaluate.Evaluate(hand).Id]), worth, tolerance: 1);
    }

    [Fact]
    public void Lucky_hand_for_one_who_picks_anew_on_a_rich_board()
    {
        // The price of a life becomes a multiple of the stake, the same unit as Multiples. The
        // fixed seed gives the same result on each run.
        var (dice, life) = (new Random(1), (double)LuckyHands.LifePrice(PayType.Gold) / MiniStakes.Worth(PayType.Gold));
        // Sampling makes a board look richer or poorer than it is, so this gain is too high rather than too low.
        var gain = Hashes(60).Average(hash =>
        {
            // An array of its own, because the shuffles below reorder it in place.
            var board = Deck.GetCards(hash)[..LuckyHands.SlotCount].ToArray();
            double[] prizes = [.. Enumerable.Range(0, 5000).Select(_ =>
            {
                dice.Shuffle(board);
                return LuckyHands.Multiples[HandEvaluate.Evaluate(board[..5]).Id];
            })];
            var worth = prizes.Average();
            // Each pass adds one life: keep the prize, or pay for a life and get what the position
            // with one life fewer is worth. With prizes 0 and 4 equally likely and a life at 1,
            // worth goes from 2 to the average of 1 and 4, which is 2.5.
            for (var lives = 0; lives < LuckyHands.Lives; lives++) worth = prizes.Average(prize => Math.Max(prize, worth - life));
            // Returns only what the lives add. The worth of a plain hand is known exactly and is
            // added through Mean, so the luck of 60 sampled boards doesn't touch it.
            return worth - prizes.Average();
        });
        Check(Mean(id => LuckyHands.Multiples[id]) + gain);
    }

    [Fact]
    public void Sit_and_gos_for_one_who_holds_all_the_seats_and_takes_the_jackpot()
    {
        const long buyIn = 1_000_000;
        // Spreads the sum of all jackpot places over the target points, which gives the worth of
        // one point in chips.
        var pointWorth = Mini.SitNGo.Ratio.Select((_, place) => Mini.SitNGo.Jackpot(buyIn, place)).Sum() / (double)Mini.SitNGo.Target;
        var firstPoints = SitAndGo.RingPoints[0] / RaceRules.RingPointsPerPoint * pointWorth;
        // Whoever holds all the seats pays all the buy-ins and gets all the prizes, so it doesn't
        // matter who wins and nothing needs to be sampled.
        Check((HouseRules.FirstPrize(buyIn) * 1.5 + SitAndGo.RingPoints.Sum() / RaceRules.RingPointsPerPoint * pointWorth) / (5 * buyIn));
        // Each slice counts by its percentage, and the points of first place are added, as a share
        // of the buy-ins of all the seats.
        Check((SitAndGo.SpinSlices.Sum(slice => slice.BuyIns * slice.Percent / 100.0) * buyIn + firstPoints) / (RoomInfo.SpinSeats * buyIn));
    }

    [Fact]
    public void Scratch_cards_and_the_coin_flip()
    {
        // An exact sum over the printed cards. The cast keeps the division from cutting the share
        // down to a whole number.
        Check(ScratchCards.Prizes.Sum(prize => prize.Multiple * prize.Cards) / (double)ScratchCards.OutOf);
        // The index, 0 or 1, serves as the number of wins of one side. At a prize of 1.96 stakes,
        // winning half the games returns 0.98.
        Check(Hashes(100_000).Average(hash => new CoinFlipProof(hash).WinnerIndex * Mini.CoinFlip.Prize(1000)) / 1000);
    }

    /// <summary>
    /// Hashes of "0", "1", "2" and so on: they serve as random seeds, yet are the same on each run,
    /// so a failure can be repeated.
    /// </summary>
    static IEnumerable<string> Hashes(int count) => Enumerable.Range(0, count).Select(number => Use.Sha256($"{number}"));

    /// <summary>
    /// Weights the pay of each hand with its exact chance. The place in HandShares is the hand id,
    /// so its order must match the ids; the counts add up to 2,598,960, and a pay of 1 for all ids
    /// gives 1.
    /// </summary>
    static double Mean(Func<int, double> pays) => HandShares.Select((share, id) => share * pays(id)).Sum();

    static void Check(double share)
    {
        TestContext.Current.TestOutputHelper?.WriteLine($"Returns {share:P1}");
        Assert.InRange(share, 0.9, 0.99);
    }

    /// <summary>The chips won less the gold spent, with the best guess and the best use of lives in every position.</summary>
    double ThreeSlotGain(double goldWorth)
    {
        // The table of known positions holds for a single goldWorth, as the price of a life goes
        // into each value, so every call starts with an empty one.
        var (config, ranks) = (Mini.Hilo, Enumerable.Range(1, 13).ToArray());
        Dictionary<(int, int, int, int, int, int), double> known = [];
        var start = new HiloState();
        // Averages over the 13 * 13 * 13 = 2197 starting positions with equal weight and takes off
        // the price of the packet.
        return ranks.Average(a => ranks.Average(b => ranks.Average(c => Worth(0, start.Life, start.FreeLife, a, b, c)))) - config.Golds[0] * goldWorth;

        // Expected chips from this position on. Each step raises the level or uses up a life, so
        // the recursion ends.
        double Worth(int level, int lives, int free, int a, int b, int c)
        {
            if (level == HiloRules.Levels) return HiloRules.Payout(config, HiloPacket.Bronze, level);
            var (least, most) = (Math.Min(a, Math.Min(b, c)), Math.Max(a, Math.Max(b, c)));
            // The order of the slots doesn't matter, and lowest, sum and highest rank settle the
            // middle one: 5, 2, 9 and 9, 5, 2 both give 2, 16, 9. A free life counts as 0 from
            // FreeLifeLevels on, which also keeps it from being used there.
            var key = (level, lives, level < HiloRules.FreeLifeLevels ? free : 0, least, a + b + c, most);
            if (known.TryGetValue(key, out var worth)) return worth;
            return known[key] = Math.Max(Guess(a, b, c), Math.Max(Guess(b, a, c), Guess(c, a, b)));

            double Guess(int rank, int other, int third)
            {
                var (higher, lower) = (0.0, 0.0);
                foreach (var next in ranks)
                {
                    // The new card replaces the one guessed on, and the two others stay.
                    var right = Worth(level + 1, lives, key.Item3, next, other, third);
                    // A free life is used first and keeps the level. Without one the player takes
                    // the better of the payout reached and a bought life, which is only open while
                    // lives remain.
                    var wrong = key.Item3 > 0 ? Worth(level, lives, 0, next, other, third) : Math.Max(
                        HiloRules.Payout(config, HiloPacket.Bronze, level),
                        lives > 0 ? Worth(level, lives - 1, 0, next, other, third) - config.Life[0] * goldWorth : 0);
                    // An equal rank is wrong for both guesses, since both comparisons are strict.
                    higher += next > rank ? right : wrong;
                    lower += next < rank ? right : wrong;
                }
                return Math.Max(higher, lower) / ranks.Length;
            }
        }
    }
}
