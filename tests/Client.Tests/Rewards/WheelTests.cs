/*
 * Plays the lucky wheel from the lobby and checks that the needle, the chips and the books of
 * client and server agree. The tests steer the server through console commands, press the spin key
 * with the helpers of the base class and let the clock run through the spin before they read the
 * page. Gold spins are bought in the store first.
 */
namespace Vell.Client.Tests;

public class WheelTests : RewardsTest
{
    const double WholeSpin = 14;

    static LuckyBonusV2 Page => Viewers.LuckyBonus;

    [AvaloniaTheory]
    [InlineData(LuckySpinMode.Mega)]
    [InlineData(LuckySpinMode.Gold)]
    public void The_needle_stops_on_the_slice_that_was_paid(LuckySpinMode mode)
    {
        Arrange("vip 2", "league 4", "megaspins 12");
        Page.Show();
        for (var slice = 0; slice < RewardRules.WheelSlices; slice++)
        {
            if (mode == LuckySpinMode.Gold) BuyGoldSpin();
            Command($"slice {slice}");
            var before = Values.MyInfo.Chip;
            Press("SpinKey");
            // Press has waited for the answer, so the wheel is turning now. A second call must
            // start no other spin, and the purse must still show the sum from before the prize.
            Page.SpinButton();
            Assert.Equal(before, Purse.Chips);
            Pass(10);

            // The slices are one text parted by ", ", in the order in which the spinner counts
            // them.
            var printed = Page.Wheel.Of.Split(", ")[Page.Wheel.Spinner.SliceUnderNeedle];
            Assert.Equal(slice, Page.Wheel.Spinner.SliceUnderNeedle);
            Assert.StartsWith(LuckySlices.Text(Values.MyInfo.Chip - before) + " ", printed, StringComparison.Ordinal);
            // With the 10 seconds above this makes the full 14, so the next pass begins with a
            // wheel at rest.
            Pass(WholeSpin - 10);
        }
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void After_a_failed_spin_it_spins_again_and_videos_go_on_to_their_prize()
    {
        var gold = Values.MyInfo.Gold;
        Page.Show();
        // Only the next spin request fails, so the second press below goes through.
        Command("failweb 1 LuckySpin");
        Press("SpinKey");
        Assert.Equal(ErrorMessageCode.ServerNotReady, ShownError);
        Viewers.ErrorBox.Close();

        Press("SpinKey");
        Pass(WholeSpin);
        var badge = Window.Root.Add(new CircleNotification { Type = CircleType.LuckyVideoCount });
        for (var video = 0; video < 3; video++)
        {
            // The badge counts down 3, 2, 1. After the third video the mode is gold and one gold
            // has been added.
            Assert.Equal((LuckySpinMode.Video, $"{3 - video}"), (Page.SpinMode, badge.Content));
            Watch("SpinKey");
            Pass(WholeSpin);
        }
        Assert.IsType<LuckyBonusWonPage>(PopupView.Top);
        Assert.Equal((LuckySpinMode.Gold, gold + 1), (Page.SpinMode, Values.MyInfo.Gold));
        AssertBooksAgree();
    }

    /// <summary>
    /// The wait is for a count of exactly one, so the gold spin bought before must be used up by
    /// now.
    /// </summary>
    void BuyGoldSpin()
    {
        Page.ToggleMode(LuckySpinMode.Gold);
        Find<StoreBuyChipButton>().OnClickLogic();
        RunUntil(() => PopupView.Top is PurchaseSheet);
        Press("Pay");
        RunUntil(() => State.GoldenSpin.Count == 1);
    }
}
