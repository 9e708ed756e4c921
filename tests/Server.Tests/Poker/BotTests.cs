/*
 * Lets the bots play thousands of poker hands against simple opponents and checks who wins chips
 * over all of them. Both tests drive PokerHand directly: blinds, then a decision for each turn,
 * then the bets collected and the next street dealt, until one player is left or the river is
 * done. The decks come from hashes of the hand number and the random source has a fixed seed, so
 * each run plays the same hands.
 */
namespace Vell.Server.Tests;

public class BotTests
{
    [Theory]
    [InlineData(ActionType.Raise)]
    [InlineData(ActionType.Call)]
    public void Every_temper_beats_a_player_who_calls_or_shoves_with_anything(ActionType always) => Parallel.ForEach(Temper.All, temper =>
    {
        // Every temper has its own random source and profit, so the parallel runs don't disturb
        // each other.
        const int Hands = 1500, BigBlind = 10;
        var (random, profit) = (new Random(1), 0L);
        for (var number = 0; number < Hands; number++)
        {
            HandSeat bot = new(0, 50 * BigBlind), rival = new(1, 50 * BigBlind);
            var deck = Deck.GetCards(Use.Sha256($"{number}"));
            // The order of the seats alternates, so neither side gains from its position.
            var hand = new PokerHand(PokerMode.Holdem, BigBlind / 2, BigBlind, number % 2 == 0 ? [bot, rival] : [rival, bot], deck);
            for (hand.PostBlinds(); ; hand.DealStreet())
            {
                while (hand.Turn is { } turn)
                {
                    // Tells the bot the rival's true habit: a raise rate of 1 against the one who
                    // shoves and 0 against the one who calls.
                    var view = BotView.Of(hand, turn, 5, raiseRate: always == ActionType.Raise ? 1 : 0);
                    var (action, amount) = turn == bot ? temper.Decide(view, random) : (always, long.MaxValue);
                    Assert.True(hand.Act(action, amount));
                }
                hand.CollectBets();
                if (hand.IsUncontested || hand.Street == PokerHand.River) break;
            }
            // Chips won from the pots less chips put in, so a folded hand counts as a loss. The
            // stacks are new in each hand.
            profit += hand.Awards(0).SelectMany(award => award.Shares).Where(share => share.Seat == bot).Sum(share => share.Chips) - bot.Paid;
        }
        // A quarter of a big blind per hand, which is 3750 chips over 1500 hands.
        Assert.True(profit > Hands * BigBlind / 4, $"{temper} won {(double)profit / Hands / BigBlind} big blinds a hand.");
    });

    /// <summary>With a fifth of the deck in sight, most hands are near the middle, and folding them to every bet would be dear.</summary>
    [Fact]
    public void In_a_short_deck_it_does_not_pay_to_shove_whatever_is_above_average()
    {
        const int Hands = 2500, BigBlind = 10, Players = 5;
        var (random, profit) = (new Random(1), 0L);
        var rates = new double[Players];
        for (var number = 0; number < Hands; number++)
        {
            List<HandSeat> seats = [.. Enumerable.Range(0, Players).Select(sitNo => new HandSeat(sitNo, (sitNo == 0 ? 10 : 40) * BigBlind))];
            var shover = seats[0];
            // Sorting by a bool puts false first and keeps the order otherwise, which turns the
            // table by one seat per hand: when number % 5 is 1 the seats run 2, 3, 4, 0, 1.
            var hand = new PokerHand(PokerMode.VellRoyal, BigBlind / 2, BigBlind, [.. seats.OrderBy(seat => seat.SitNo <= number % Players)],
                Deck.GetCards(PokerMode.VellRoyal, Players, Use.Sha256($"{number}")));
            for (hand.PostBlinds(); ; hand.DealStreet())
            {
                while (hand.Turn is { } turn)
                {
                    // The bots judge a bet by how often the seat with the highest one has been all
                    // in so far.
                    var view = BotView.Of(hand, turn, Players, rates[seats.MaxBy(seat => seat.Bet)!.SitNo]);
                    // The shover calls before the first dealt street, then goes all in with a
                    // strength over one half and folds the rest.
                    var (action, amount) = turn != shover ? Temper.All[(number + turn.SitNo) % Temper.All.Count].Decide(view, random)
                        : hand.Street == 0 ? (ActionType.Call, 0)
                        : (HandStrength.Of(view, 1, random) > 0.5 ? ActionType.Raise : ActionType.Fold, long.MaxValue);
                    // A refused action becomes a fold, as otherwise the same seat would stay on
                    // turn for ever.
                    if (!hand.Act(action, amount)) hand.Act(ActionType.Fold);
                }
                // Only the first dealt street counts. Each hand moves the rate a quarter of the
                // way to 1 or 0, so two shoves in a row give 0.25 and then 0.4375.
                foreach (var seat in seats.Where(_ => hand.Street == 1))
                    rates[seat.SitNo] = double.Lerp(rates[seat.SitNo], seat.IsAllIn ? 1 : 0, 0.25);
                hand.CollectBets();
                if (hand.IsUncontested || hand.Street == PokerHand.River) break;
            }
            profit += hand.Awards(0).SelectMany(award => award.Shares).Where(share => share.Seat == shover).Sum(share => share.Chips) - shover.Paid;
        }
        Assert.True(profit < 0, $"It won {(double)profit / Hands / BigBlind} big blinds a hand.");
    }
}
