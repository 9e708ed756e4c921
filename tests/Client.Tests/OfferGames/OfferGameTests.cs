/*
 * Plays the offer games from purchase to payout and checks that what is shown matches what is
 * booked. Buy and Open bring a test to its game, Command fixes the server's next outcome or loses
 * its replies, and the clock is stepped through the animations. Values.MyInfo holds the booked
 * balance and Purse the one on show, which may lag behind until a win is revealed.
 * AssertBooksAgree closes the tests that move money.
 */
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

public class OfferGameTests : ShoppingTest
{
    [AvaloniaFact]
    public void The_trio_wheel_stops_on_every_slice_that_it_pays()
    {
        // Slices that lead on to the next wheel are left out, since the game does not end on them.
        foreach (var slice in Enumerable.Range(0, 28).Where(slice => !TrioRules.IsNext(slice)))
        {
            // A packet is bought only when no spin is left, so one purchase can serve several
            // rounds of the loop.
            if (!Values.BonusState.TrioWheel.IsSpinable) Buy("triowheel_3");
            var page = Viewers.SpecialTrioWheel;
            Command($"trio {slice}");
            Press(page.spinButton);
            Until(() => page.state == SpecialTrioWheel.GameState.FirstSpin);
            // The win is already booked while the wheel still turns, so the purse must show the
            // balance without it.
            Assert.Equal(Values.MyInfo.Chip - Values.BonusState.TrioWheel.Amount, Purse.Chips);

            while (page.state != SpecialTrioWheel.GameState.ReadyToSpin) Clock.Step(1);
            var wheel = TrioRules.WheelOf(slice);
            // Slices are numbered through over all wheels, so the first number of the wheel plus
            // the stop on it must give back the slice.
            Assert.Equal(slice, TrioRules.FirstOf(wheel) + page.Stops.ElementAt(wheel));
        }
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void The_trio_wheel_follows_a_state_that_tells_of_a_packet_and_stays_after_its_last_spin()
    {
        var page = Viewers.SpecialTrioWheel;
        page.Show(isUserCall: true);
        Assert.Equal((false, false), Told(won: 0, least: 0));
        Assert.Equal((true, false), Told(won: 0, least: 800));
        Assert.Equal((true, true), Told(won: 900, least: 800));

        (bool IsWheel, bool LeadsToPackets) Told(long won, long least)
        {
            Values.BonusState.TrioWheel = new() { Data = new() { WinValue = won, MinValue = least, StartValue = 100 } };
            Bonuses.Announce();
            return (page.cg_Game.IsVisible, page.Go_ToPurchase.IsEffectivelyVisible);
        }
    }

    [AvaloniaFact]
    public void The_mini_slot_stops_on_every_row_that_it_pays_and_shows_the_win_only_when_it_is_collected()
    {
        for (var row = 0; row < OfferRules.SlotValueCount; row++)
        {
            // Taken before the purchase, so the check after the spin shows that neither the
            // purchase nor the win has changed the purse until Collect is pressed.
            var before = Values.MyInfo.Chip;
            Command($"minislot {row}");
            Buy("slot_3");
            var machine = Viewers.SpecialMiniSlot.Cg_Slot.Children.OfType<MiniSlot>().Single();
            Press(machine.SpinButton);
            Clock.Step(5);
            Assert.Equal((row, before), (machine.Row, Purse.Chips));

            Press(machine.CollectButton);
            Clock.Step(3);
            Assert.Equal(before + Values.BonusState.LastMiniSpin.Values[row], Purse.Chips);
        }
        AssertBooksAgree();
    }

    [AvaloniaTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_magic_slot_stops_on_what_was_paid_also_after_a_lost_reply(bool isPlayedTwice)
    {
        var slot = Open<SpecialMagicSlot>("magic");
        var before = (Values.MyInfo.Chip, Values.MyInfo.Gold);
        var offer = Values.BonusState.Offers.Single(offer => offer.OfferId == "magic");
        // It is sent again by another way. Not every server knows that it is the same spin.
        if (isPlayedTwice) Ask<OfferBarSlotResult>((reply, failed) => Api.Products.SpinBarSlotOffer(offer.OfferId, offer.ScheduleId, reply, failed));
        else Command("losereply 2");
        Press(slot.Spin0);
        // In the doubled case the spin made through Api has used up one of the three, so Spin1 is
        // left out and Spin2 follows Spin0.
        foreach (var key in ((Button[])[slot.Spin1, slot.Spin2]).Skip(isPlayedTwice ? 1 : 0))
        {
            RunUntil(() => key.IsEnabled);
            Press(key);
        }
        RunUntil(() => slot.spinnerIndex == 5);

        var shown = slot.Middles.ToList();
        // The first reel gives chips and the second the factor for them; the third gives gold. The
        // sum from the reels on show must equal what was booked.
        Assert.Equal(before.Chip + OfferRules.Multiplied(Use.Cast<long>(shown[0]), Use.Cast<double>(shown[1])), Values.MyInfo.Chip);
        Assert.Equal(before.Gold + Use.Cast<int>(shown[2]), Values.MyInfo.Gold);
        RunUntil(() => RewardShow.IsOn);
        Assert.Single(Window.VisibleParts.OfType<Balances>());
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void After_a_lost_last_spin_the_magic_slot_goes_on_with_the_next_game_and_books_nothing_twice()
    {
        var slot = Open<SpecialMagicSlot>("magic");
        var offer = Values.BonusState.Offers.Single(offer => offer.OfferId == "magic");
        foreach (var key in (Button[])[slot.Spin0, slot.Spin1, slot.Spin2])
        {
            RunUntil(() => key.IsEnabled);
            // Set only before the third press, so the first two spins are answered as usual. With
            // the offer query failing as well, the page cannot learn at once how the last spin
            // ended.
            if (key == slot.Spin2)
            {
                Command("losereply 2");
                Command("failweb 1 DynamicOffers");
            }
            Press(key);
        }
        RunUntil(() => slot.Spin2.IsEnabled);
        // At the next request the server gives up the lost reply, so the next spin is a new one.
        Ask<DynamicOfferResponse>((reply, failed) => Api.Products.GetDynamicSpecialOfferProducts(offer.OfferId, offer.ScheduleId, reply, failed));
        OnServer(account => account.State<Vell.Server.MagicSlotPlayer>().LastFreeGame = 0); // the next one is due
        Press(slot.Spin2);
        RunUntil(() => slot.Spin1.IsEnabled);
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void A_packet_counts_its_factors_however_they_are_marked_and_chips_only_as_a_chance()
    {
        (SideProductType, object, SideProductProcessType)[] sides =
        [
            (SideProductType.Chip, 50_000, SideProductProcessType.OfferIn),
            (SideProductType.Chip, 200_000, SideProductProcessType.OfferIn),
            (SideProductType.Chip, 900_000, SideProductProcessType.BuyPurchase),
            (SideProductType.Factor, 2, SideProductProcessType.OfferIn),
            (SideProductType.Factor, 3, SideProductProcessType.BuyPurchase),
        ];
        var packet = new DynamicProduct
        {
            SideProducts = [.. sides.Select(side => new SideProductResponse { Type = side.Item1, Model = side.Item2, ProcessType = side.Item3 })],
        };
        var card = new RandomRewardOfferPacket();
        card.SetPacket(new() { Products = [packet] }, 0, new(), bought: null);
        // The larger chance of 200,000 times the factors' sum 2 + 3 gives 1,000,000. The chips
        // marked BuyPurchase do not count, though the factor marked so does. Adding the chances
        // would give 1,250,000 and multiplying the factors 1,200,000.
        Assert.Equal(1_000_000, card.Amount.Amount);
    }

    [AvaloniaTheory]
    [InlineData("boxes")]
    [InlineData("cups")]
    public void Picks_are_booked_also_when_the_offer_is_closed_before_the_last_answer(string offerId)
    {
        var game = Open<PickGameOffer>(offerId);
        game.GetVisualDescendants().OfType<StoreBuyChipButton>().First().OnClickLogic();
        Pay();
        RunUntil(() => game.state == PickGameOffer.GameState.Pick);
        var boxes = game.GetVisualDescendants().OfType<PickBox>().Take(3).ToList();
        RunUntil(() => boxes[0].Key.IsHitTestVisible);
        Command("losereply 2");
        Command("failweb 1 DynamicOffers"); // the question how the offer stands after that
        Press(boxes[0].Key);
        foreach (var box in boxes.Skip(1))
        {
            RunUntil(() => box.Key.IsHitTestVisible);
            Press(box.Key);
            // The second press on the same box must not use up another pick.
            Press(box.Key);
        }
        Assert.False(boxes[0].IsEmpty);
        // The offer is closed while answers may still be due. The picks must reach the server all
        // the same, which the empty list of games shows once no request is under way.
        DynamicOffer.Instance!.Destroy();
        Until(() => ApiRequest.UnderWay == 0);
        Assert.Empty(OnServer(account => account.State<Vell.Server.PickPlayer>().Games));
        AssertBooksAgree();
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_lottery_win_comes_once_the_marker_has_stopped_whether_draws_are_announced_or_not(bool isAnnounced)
    {
        Values.PlayerSettings.LotteryWinnerNotif = isAnnounced;
        Buy("lottery_3");
        Buy("chip_3");
        Assert.Contains(Values.BonusState.SpecialLotteryPacket.Info!.Players, player => player.UserId == Values.MyInfo.UserId);

        var before = Values.MyInfo.Chip;
        Command("lottery win");
        CatchUp();
        Assert.Equal(isAnnounced, Viewers.LotteryWinner.IsVisible);
        // The win is still unbooked after 10 seconds and booked by 11.5. The win panel is not up
        // at 15 seconds and is up at 17, but only when draws are announced; the booking does not
        // depend on that setting.
        Clock.Step(10);
        CatchUp();
        Assert.Equal(before, Values.MyInfo.Chip);
        Clock.Step(1.5);
        Until(() => Values.MyInfo.Chip > before);
        AssertBooksAgree();

        Clock.Step(3.5);
        Assert.IsNotType<WinPanel>(PopupView.Top);
        Clock.Step(2);
        Assert.Equal(isAnnounced, PopupView.Top is WinPanel);
    }

    [AvaloniaFact]
    public void Who_closes_the_draw_early_is_told_of_the_win_once()
    {
        var before = Values.MyInfo.Chip;
        foreach (var isClosedEarly in new[] { true, false })
        {
            Command("lottery win");
            CatchUp();
            Clock.Step(3);
            // Closing at 3 seconds brings the win panel forward, ahead of the booking. When the
            // chips come, 11.5 seconds after the draw began, the chip notice must stay away in
            // that case, or the player would be told twice.
            if (isClosedEarly) Viewers.LotteryWinner.Hide();
            Clock.Step(0.5);
            Assert.Equal(isClosedEarly, PopupView.Top is WinPanel);
            if (PopupView.Top is WinPanel panel) panel.Close();

            Clock.Step(8);
            Until(() => Values.MyInfo.Chip > before);
            Assert.Equal(!isClosedEarly, Viewers.ChipReceive.IsVisible);
            before = Values.MyInfo.Chip;
        }
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void The_ladder_pays_each_packet_as_shown_and_begins_again()
    {
        var page = Viewers.SpecialOfferMulti;
        page.Show(isUserCall: true);
        // The ladder has five packets, so the sixth purchase is the first packet again. The
        // promise is read before buying, as the purchase changes the page.
        for (var bought = 0; bought < 6; bought++)
        {
            var promised = Values.MyInfo.Chip + ((PacketCard)page.Packets.Children[bought % 5]).Amount.Amount;
            Buy(page.BuyChip.product!.Id);
            Assert.Equal(promised, Values.MyInfo.Chip);
        }
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void A_day_of_the_sample_packet_is_missed_unless_it_is_collected_in_time()
    {
        var page = Viewers.ThreeSeven;
        page.Show();
        page.PurchaseSuccessClosed(3);
        // After 8 seconds the first day has passed uncollected and the second is the one that
        // Collect takes. Another 6 seconds open the third.
        Clock.Step(8);
        page.Collect();
        Clock.Step(6);
        Assert.Equal([ThreeSevenState.Missed, ThreeSevenState.Collected, ThreeSevenState.Collectable], page.States);
    }

    [AvaloniaFact]
    public void The_stores_tile_leads_back_to_the_seven_days_and_closing_their_thanks_starts_the_packet()
    {
        var page = Viewers.ThreeSeven;
        page.Show();
        Viewers.ChipStore.Show(StoreType.Chip, "ShopClickLobby");
        Press(Viewers.ChipStore.Row.Tiles.OfType<StoreThreeSevenItem>().Single());
        // The tile must bring back the same page and not a second one. The packet's panel stays
        // hidden until the thanks are dismissed, and then shows seven days.
        Assert.Same(page, PopupView.Top);
        Assert.False(page.packetPanel.IsVisible);

        var thanks = new ChipTreePurchaseSuccess(page);
        thanks.StartPanel();
        thanks.Dismiss();
        Assert.Equal((true, 7), (page.packetPanel.IsVisible, page.Days.Children.Count));
    }

    /// <summary>
    /// Starts the purchase and then lets Pay complete it, so the goods are there on return. The id
    /// has to be one that Use.FindProduct knows.
    /// </summary>
    void Buy(string productId)
    {
        Purchaser.Instance.Buy(Use.FindProduct(productId)!, default);
        Pay();
    }

    /// <summary>
    /// Starts the offer and waits until its game is the one on show, so T has to be the type that
    /// belongs to offerId or the wait is never met. The layout pass comes before the return because
    /// callers search the visual tree for buttons and boxes.
    /// </summary>
    T Open<T>(string offerId) where T : DynamicPartialOffer
    {
        OfferDoors.Open(Start(offerId), isUserCall: true);
        RunUntil(() => DynamicOffer.Instance?.Shown is T);
        Window.UpdateLayout();
        return (T)DynamicOffer.Instance!.Shown!;
    }
}
