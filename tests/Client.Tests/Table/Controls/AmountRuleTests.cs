/*
 * Pins down the arithmetic of raises and buy-ins and the choice of moves, without a table on
 * screen. RaiseRange and BuyInRange turn a slider step into an amount, and QuickRaises works out
 * two preset raises. Moves takes such results and lists the keys for the turn or the boxes ahead
 * of it.
 */
namespace Vell.Client.Tests;

public class AmountRuleTests : CoreTest
{
    /// <summary>
    /// From 250 to 1000 the top is 250 + 7 x 100 = 950, short of the maximum. From 200 to 1050 the
    /// ninth step is half a blind and stops at 1050.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(200, 1000, 100, 8, 1000)]
    [InlineData(250, 1000, 100, 7, 950)]
    [InlineData(200, 1050, 100, 9, 1050)]
    [InlineData(1050, 1050, 100, 0, 1050)]
    [InlineData(50, 90, 100, 0, 50)]
    [InlineData(200, 1000, 0, 0, 200)]
    [InlineData(2, 9_000_000_000_001, 1, 8_999_999_999_999, 9_000_000_000_001)]
    public void A_raise_climbs_in_big_blinds(long min, long max, long blind, long steps, long top)
    {
        var range = new RaiseRange(min, max, blind);
        Assert.Equal((steps, min, top), (range.Steps, range.AmountAt(0), range.AmountAt(range.Steps)));
    }

    /// <summary>
    /// An amount that reaches the stack is labelled "All in" but not cut down to it: 200 stays 200
    /// with 150 chips, and the larger raise becomes 0. An unknown type keeps 7 and 9 but loses the
    /// labels.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("blind", 0, 5000, 200, "x2 BLIND", 400, "x4 BLIND")]
    [InlineData("blind", 0, 400, 200, "x2 BLIND", 400, "All in")]
    [InlineData("blind", 0, 150, 200, "All in", 0, "All in")]
    [InlineData("raise", 0, 5000, 600, "x2 Raise", 1200, "x4 Raise")]
    [InlineData("pot", 901, 5000, 450, "1/2 POT", 901, "POT")]
    [InlineData("pot", 0, 5000, 0, "1/2 POT", 0, "POT")]
    [InlineData("other", 0, 5000, 7, "", 9, "")]
    public void Quick_raises_follow_the_hand(string type, long pot, long sitChip, long smaller, string smallerLabel, long larger, string largerLabel) =>
        Assert.Equal(new(smaller, larger, smallerLabel, largerLabel), new QuickRaises(7, 9, "a", "b").Next(type, 100, 300, pot, sitChip));

    /// <summary>
    /// The last step lands on the maximum whatever is left over: from 2050, step 79 gives 10,000
    /// and not 9950. A blind of 0 leaves one step, from minimum to maximum.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(1000, 10_000, 100, 90, 37, 4700)]
    [InlineData(1000, 10_050, 100, 91, 90, 10_000)]
    [InlineData(1000, 10_050, 100, 91, 91, 10_050)]
    [InlineData(2050, 10_000, 100, 79, 79, 10_000)]
    [InlineData(9950, 10_000, 100, 1, 0, 9950)]
    [InlineData(12_000, 12_000, 100, 0, 0, 12_000)]
    [InlineData(1000, 10_000, 0, 1, 1, 10_000)]
    public void A_buy_in_climbs_in_big_blinds_to_the_very_maximum(long min, long max, long blind, long steps, long step, long amount)
    {
        var range = new BuyInRange(min, max, blind);
        Assert.Equal((steps, amount), (range.Steps, range.AmountAt(step)));
    }

    /// <summary>
    /// With 9990 and a minimum of 2050, step 79 would cost 10,000, so step 78 is taken: 2050 + 7800
    /// = 9850.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(1000, 5050, 5000)]
    [InlineData(1000, 999, 1000)]
    [InlineData(1000, 10_000, 10_000)]
    [InlineData(2050, 9990, 9850)]
    public void Topping_off_takes_the_most_that_can_be_paid(long min, long balance, long amount)
    {
        var range = new BuyInRange(min, 10_000, 100);
        Assert.Equal(amount, range.AmountAt(range.HighestStepFor(balance)));
    }

    /// <summary>
    /// A personal limit above 10,000 lifts the maximum too. In the private rows the balance, held
    /// between 1000 and 10,000, is the minimum unless the limit is higher.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(false, 0, 5050, 1000, 10_000)]
    [InlineData(false, 2000, 5050, 2000, 10_000)]
    [InlineData(false, 12_000, 5050, 12_000, 12_000)]
    [InlineData(true, 2000, 5050, 5050, 10_000)]
    [InlineData(true, 0, 500, 1000, 10_000)]
    [InlineData(true, 0, 50_000, 10_000, 10_000)]
    [InlineData(true, 12_000, 5050, 12_000, 12_000)]
    public void The_least_buy_in_depends_on_player_and_table(bool privateTopOff, long limit, long balance, long min, long max)
    {
        var table = new RoomInfo { Stake = [50, 100, 1000, 10_000], IsPrivate = privateTopOff, IsAutoTopOff = true };
        Assert.Equal(new(min, max, 100), BuyInRange.Of(table, new() { MinBuyinForMe = limit }, balance));
    }

    /// <summary>
    /// A negative max stands for no raise range. A range of 200 to 200 has no steps, so Allin takes
    /// the place of the raise keys.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(false, 0, 0, 1000, "Fold Check Raise Raise1")]
    [InlineData(false, 1, 100, 200, "Fold Call Allin")]
    [InlineData(false, 1, 100, -1, "Fold Call")]
    [InlineData(true, 0, 100, 1000, "Fold Call")]
    [InlineData(true, 0, 0, 1000, "Fold Check")]
    [InlineData(true, 1, 0, 1000, "Fold Allin")]
    [InlineData(true, 1, 100, -1, "Fold Allin")]
    public void The_turn_offers_what_can_be_done(bool allInRules, int street, long call, long max, string keys) =>
        Assert.Equal(keys, string.Join(' ', new Moves(allInRules, street, false, call, new(200)).AtTurn(call, max < 0 ? null : new(200, max, 100))));

    [AvaloniaTheory]
    [InlineData(false, 0, true, 100, "Fold Call CallAny Raise1 Raise2")]
    [InlineData(false, 1, false, 0, "CheckFold Check CallAny Raise1 Raise2")]
    [InlineData(false, 1, true, 0, "Fold CallAny")]
    [InlineData(true, 0, false, 100, "Fold Call")]
    [InlineData(true, 0, false, 0, "Fold Check")]
    [InlineData(true, 1, false, 100, "Fold Allin")]
    public void Ahead_of_the_turn_the_boxes_fit_what_is_owed(bool allInRules, int street, bool hasActed, long owed, string boxes) =>
        Assert.Equal(boxes, string.Join(' ', new Moves(allInRules, street, hasActed, owed, new(200, 400)).AheadOfTurn()).Replace("Checker", ""));
}
