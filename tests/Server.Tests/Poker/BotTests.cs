namespace Vell.Server.Tests;

public class BotTests
{
    [Theory]
    [InlineData(ActionType.Raise)]
    [InlineData(ActionType.Call)]
    public void Every_temper_beats_a_player_who_calls_or_shoves_with_anything(ActionType always) => Parallel.ForEach(Temper.All, temper =>
    {
        const int Hands = 1500, BigBlind = 10;
        var (random, profit) = (new Random(1), 0L);
        for (var number = 0; number < Hands; number++)
        {
            HandSeat bot = new(0, 50 * BigBlind), rival = new(1, 50 * BigBlind);
            var deck = Deck.GetCards(Use.Sha256($"{number}"));
            var hand = new PokerHand(PokerMode.Holdem, BigBlind / 2, BigBlind, number % 2 == 0 ? [bot, rival] : [rival, bot], deck);
            for (hand.PostBlinds(); ; hand.DealStreet())
            {
                while (hand.Turn is { } turn)
                {
                    var view = BotView.Of(hand, turn, 5, raiseRate: always == ActionType.Raise ? 1 : 0);
                    var (action, amount) = turn == bot ? temper.Decide(view, random) : (always, long.MaxValue);
                    Assert.True(hand.Act(action, amount));
                }
                hand.CollectBets();
                if (hand.IsUncontested || hand.Street == PokerHand.River) break;
            }
            profit += hand.Awards(0).SelectMany(award => award.Shares).Where(share => share.Seat == bot).Sum(share => share.Chips) - bot.Paid;
        }
        Assert.True(profit > Hands * BigBlind / 4, $"{temper} won {(double)profit / Hands / BigBlind} big blinds a hand.");
    });
}
