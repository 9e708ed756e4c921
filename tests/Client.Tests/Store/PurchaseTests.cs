/*
 * Follows purchases through the shop, the request to the server and the booking, and breaks them
 * off at different points. Begin presses a buy key, which opens the shop's Sheet; the test then
 * pays, dismisses or destroys it, while Shop.Mood and the console commands decide what goes wrong.
 * The outcome is read from the VIP points on the server, since a purchase booked twice or lost
 * shows in their sum. A purchase that is paid but not yet booked stays pending, and the tests wait
 * for Shop.IsPending to end.
 */
namespace Vell.Client.Tests;

public class PurchaseTests : ShoppingTest
{
    readonly List<LoadPurchaseType> _progress = [];

    /// <summary>
    /// The last thing that happened before the program ended: the shop was paid but withheld the
    /// purchase, the request was sent but failed, or the server booked it and the client did not
    /// hear.
    /// </summary>
    public enum Moment { Paid, Sent, Booked }

    int VipPointsOnServer => OnServer(account => account.Info.VipInfo.CurrentPoint);

    [AvaloniaTheory]
    [InlineData(Moment.Paid)]
    [InlineData(Moment.Sent)]
    [InlineData(Moment.Booked)]
    public void A_purchase_cut_off_by_the_end_of_the_program_is_there_exactly_once_afterwards(Moment cutOffWhen)
    {
        var ladder = Start("ladder");
        if (cutOffWhen == Moment.Paid) Shop.Mood = StandInShop.Behaviour.Withholds;
        if (cutOffWhen == Moment.Sent) Command("failweb 99 Purchases");
        Begin("offer_ladder_3", ladder);
        Press(Sheet!.Pay);

        // Without the client's turn, so that it never hears the reply.
        if (cutOffWhen == Moment.Booked) Assert.True(SpinWait.SpinUntil(() => VipPointsOnServer > 0, TimeSpan.FromMinutes(1)));
        else Until(() => Sheet is null);
        // Proves that the cut fell where intended: 300 points if the server has booked, none
        // otherwise.
        Assert.Equal(cutOffWhen == Moment.Booked ? 300 : 0, VipPointsOnServer);

        Connection.Socket.Close();
        AccountState.End();
        // Static, so it would outlive the sign-out and hand the next session a context that a
        // restarted program does not have.
        PurchaseContext.Last = default;
        Command("failweb 0");
        // The note in the local settings is what the next session can resume from.
        Assert.Contains("offer_ladder_3", LocalSettings.GetString("ShopPending"));

        SignIn();
        RunUntil(() => !Shop.IsPending("offer_ladder_3"));
        // Still 300 and not 600, also when the server had booked before the cut.
        Assert.Equal(300, VipPointsOnServer);
        Assert.Equal(ladder.ScheduleId, Master.LastOfferScheduleId);
        Assert.Empty(Master.GetPurchaseHistory());
        AssertBooksAgree();
    }

    [AvaloniaTheory, InlineData(false), InlineData(true)]
    public void What_a_purchase_brought_whose_reply_was_lost_is_told_by_the_players_record(bool isRefusedThen)
    {
        Command("losereply 2"); // it is sent again by another way
        Begin("chip_10");
        Pay();
        // The lost replies must be over before the refusal is ordered, so that it meets the later
        // attempt.
        Until(() => ApiRequest.UnderWay == 0);
        if (isRefusedThen) Command("refuse");
        RunUntil(() => !Shop.IsPending("chip_10"));
        CatchUp();
        Assert.Equal(1000, VipPointsOnServer);
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void A_pack_of_chips_brings_the_event_points_that_its_tile_promises()
    {
        // Read before buying, as the tile would show it.
        var promised = Use.GetEventPoints("chip_10");
        var before = Values.BonusState.Events[0].UserEvent.Point;
        Begin("chip_10");
        Pay();
        Assert.Equal(200, promised);
        Assert.Equal(before + promised, Values.BonusState.Events[0].UserEvent.Point);
    }

    [AvaloniaTheory, InlineData("bingo_3"), InlineData("emoji_3")]
    public void A_product_that_lies_on_no_shelf_is_bought_from_the_console(string product)
    {
        Assert.Equal("Done.", GameConsole.Run($"buy {product}"));
        Pay();
        RunUntil(() => !Shop.IsPending(product));
        Assert.True(VipPointsOnServer > 0);
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void A_purchase_that_is_not_paid_ends_with_an_error_and_leaves_no_notes()
    {
        var ladder = Start("ladder");
        Master.LoadPurchase = _progress.Add;

        Begin("offer_ladder_3", ladder);
        Sheet!.Dismiss();
        Begin("giftchip_3", to: "somebody");
        // Destroying the sheet must end the purchase just as dismissing it does, or the loader
        // would stay.
        Sheet!.Destroy();

        Shop.Mood = StandInShop.Behaviour.Declines;
        Begin("gold_3");
        Pay();
        Shop.Mood = StandInShop.Behaviour.Unavailable;
        // No payment follows here, because the error comes from the attempt to begin.
        Begin("gold_3");

        // Four purchases, each with a loader and then an error, make eight entries in this order.
        Assert.Equal(Enumerable.Repeat<LoadPurchaseType[]>([LoadPurchaseType.ShowLoader, LoadPurchaseType.Error], 4).SelectMany(pair => pair), _progress);
        Assert.Equal((0, 0, false), (VipPointsOnServer, Master.GetPurchaseHistory().Count, LocalSettings.Has("giftchip_3")));
        Assert.Null(Master.LastGiftChipUserId);
    }

    [AvaloniaFact]
    public void A_failed_request_is_sent_again_and_a_refused_one_is_not()
    {
        Command("failweb 99 Purchases");
        Begin("gold_5");
        Pay();
        // While the first gold_5 is pending, a second press must open no sheet, or the player
        // could pay twice.
        Begin("gold_5");
        Assert.Null(Sheet);

        Command("failweb 0");
        RunUntil(() => !Shop.IsPending("gold_5"));
        Assert.Equal(500, VipPointsOnServer);

        Command("refuse");
        Begin("gold_5");
        Pay();
        // The refused purchase is dropped, not kept for another try, and the points remain at 500.
        Assert.Equal((false, 500), (Shop.IsPending("gold_5"), VipPointsOnServer));
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void A_purchase_under_way_and_the_next_leave_each_other_alone()
    {
        Shop.Mood = StandInShop.Behaviour.Withholds;
        Begin("offer_ladder_3", Start("ladder"));
        Pay();
        Shop.Mood = StandInShop.Behaviour.Works;
        Begin("gold_3");
        Pay();
        Assert.Equal("offer_ladder_3", Assert.Single(Master.GetPurchaseHistory()).ProductId);

        // This sheet is open while the withheld purchase is restored, and it must still be payable
        // afterwards.
        Begin("gold_5");
        Shop.Restore();
        RunUntil(() => !Shop.IsPending("offer_ladder_3"));
        Assert.Empty(Master.GetPurchaseHistory());
        Pay();
        // The sum of all three purchases: 300 for the ladder, 300 for gold_3 and 500 for gold_5.
        RunUntil(() => VipPointsOnServer == 1100);
        AssertBooksAgree();
    }

    static void Begin(string productId, OfferScheduleResult? offer = null, string? to = null)
    {
        var key = new StoreBuyChipButton { toUserId = to };
        // The product and offer must be set before the click, which has nothing to sell without
        // them. The key is never put into a window, so its click is called directly.
        key.Sell(Use.FindProduct(productId), offer);
        key.OnClickLogic();
    }
}
