/*
 * Plays offer screens as a player would: a test starts an offer on the server, opens its screen,
 * presses keys and pays, then checks what the screen shows against the client's Values and the
 * server's account. Start yields the schedule, Open shows it and waits until it has loaded, and
 * All and Element search the screen that is open at that moment. The later tests need no running
 * offer: they build trees or tiles from data written on the spot and look at the elements that
 * result. A screen may close itself after a purchase, so waits for its end ask
 * DynamicOffer.Instance and not Screen.
 */
using Avalonia.VisualTree;
using Vell.Server;
using static Vell.Server.Elements;

namespace Vell.Client.Tests;

public class OfferScreenTests : ShoppingTest
{
    /// <summary>
    /// Valid while an offer is open; once it has closed this is null and any use of it throws.
    /// </summary>
    static DynamicOffer Screen => DynamicOffer.Instance!;

    [AvaloniaFact]
    public void The_steps_of_a_tree_give_what_they_show_and_the_last_closes_the_offer()
    {
        Open("ladder");
        for (var step = 0; step < 3; step++)
        {
            // The number of visible "Purchased" marks equals the steps already bought: 0, then 1,
            // then 2.
            Assert.Equal(step, All<OfferElement>().Count(element => element.IsVisible && element.NameEndsWith("Purchased")));
            // Read before the purchase, since the label and the chips may both change with it.
            var promised = Values.MyInfo.Chip + Use.ToLong(Element($"ct{step}").Label!.Text!);

            Press(Element($"O{step}On").Elements.Single().Key!);
            Pay();
            Assert.Equal(promised, ChipsOnServer);
            // A closed offer also passes, because null != true; Screen.IsLoading would throw after
            // the last step.
            RunUntil(() => DynamicOffer.Instance?.IsLoading != true);
        }

        RunUntil(() => DynamicOffer.Instance is null);
        Assert.DoesNotContain(Values.BonusState.Offers, offer => offer.OfferId == "ladder");
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void The_slider_begins_at_what_the_player_spends_and_a_refused_purchase_keeps_the_choice()
    {
        var treasure = Start("treasure");
        // Set before opening, since the slider takes its first position from it: 3000 points begin
        // at $9.99.
        Values.MyInfo.VipInfo.CurrentPoint = 3000;
        Open(treasure);
        Assert.Equal("$9.99", Element("p").Label!.Text);

        // Three steps to the right lead from $9.99 to $49.99, a choice that the refusal must not
        // reset.
        for (var press = 0; press < 3; press++) Press(Element("rightSlideButton").Key!);
        Command("refuse");
        Press(Element("buy").Key!);
        Pay();
        RunUntil(() => !Screen.IsLoading);
        // Sorted by text, so the check does not depend on where the labels lie in the tree.
        Assert.Equal(["$49.99", "1 day", "800 TURN"], All<OfferElement>().Where(part => part.Name is "p" or "sa").Select(part => part.Label!.Text).Order());
    }

    [AvaloniaFact]
    public void The_trail_moves_on_with_each_gift_and_each_purchase()
    {
        Open("trail");
        var trail = (SwappableOffer)Screen.Shown!;
        // These are the products that move to the front after a press, not the ones being
        // collected: the first press brings offer_trail_free_1, the second offer_trail_3.
        foreach (var next in (string[])["offer_trail_free_1", "offer_trail_3"])
        {
            Press(trail.Items[0].Collect);
            // The loader must show at once on the press, before any reply, and be gone when the
            // next card has moved up.
            Assert.True(trail.collectLoader.IsVisible);
            RunUntil(() => trail.Items[0].prodId == next);
            Assert.False(trail.collectLoader.IsVisible);
        }

        trail.Items[0].Buy.OnClickLogic();
        Pay();
        RunUntil(() => trail.Items[0].prodId == "offer_trail_free_3");
        // The card at the front is open and the three behind it are locked.
        Assert.Equal([false, true, true, true], trail.Items.Select(card => card.IsLocked));
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void A_packet_brings_each_of_its_extras_once_and_is_then_sold_out()
    {
        Open("picks");
        var eventPoints = Values.BonusState.Events[0].UserEvent.Point;
        All<DynamicAddressableOfferPacket>().ElementAt(1).buyButton.OnClickLogic();
        Pay();
        RunUntil(() => !Screen.IsLoading);
        CatchUp();

        // A fresh answer from the server, to be held against what the client has booked for
        // itself. Were an extra booked twice or not at all, the two would differ.
        var state = Ask<BonusStateResponse>((reply, failed) => Api.Bonus.State(reply, failed));
        Assert.Equal(1000, Values.BonusState.Events[0].UserEvent.Point - eventPoints);
        Assert.Equal(state.Events[0].UserEvent.Point, Values.BonusState.Events[0].UserEvent.Point);
        Assert.Equal(state.Album!.Packs.Select(pack => pack.Id), Values.AlbumUser!.Packs.Select(pack => pack.Id));
        Assert.Equal(OnServer(account => account.Info.ChipBox.Hands), Values.MyInfo.ChipBox.Hands);
        Assert.InRange(Values.MyInfo.Boost.Xp, 86_000, 86_400);
        Window.UpdateLayout();
        // The second packet was bought, so it alone is switched off. The layout pass before this
        // lets the visual tree catch up.
        Assert.Equal([true, false, true], All<DynamicAddressableOfferPacket>().Select(packet => packet.enable.IsVisible));
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void A_weekly_pack_is_bought_collected_and_then_waits()
    {
        Open("weekly");
        All<WeeklyPacket>().First().buyButton.OnClickLogic();
        Pay();
        RunUntil(() => All<WeeklyPacket>().First().collectButton.IsVisible);

        // Looked up after the collect key has appeared, and the chips are noted now, so that what
        // the purchase itself brought is not counted in.
        var (pack, before) = (All<WeeklyPacket>().First(), Values.MyInfo.Chip);
        Press(pack.collectButton);
        Until(() => pack.refreshButton.IsVisible);
        // One day's share is a seventh of the whole: 6,143,375,000 / 7 = 877,625,000.
        Assert.Equal(before + 6_143_375_000 / 7, Values.MyInfo.Chip);
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void An_offer_that_runs_anew_is_sold_under_its_new_schedule_and_one_that_cannot_be_read_closes()
    {
        Open("strike");
        CloseAll();
        Clock.Step(5);
        var anew = Start("strike");
        Open(anew);
        // The same offer id now has another schedule, and the buy key must carry the new one, not
        // that of the screen shown before.
        Assert.Equal(anew.ScheduleId, ((SpecialOfferLuckyStrike)Screen.Shown!).Buy.offerScheduleId);

        CloseAll();
        Command("failweb 2 DynamicOffers"); // the closed screen's own question may still be on its way
        // Opened without the helper, which would wait on Screen.IsLoading and throw when the
        // screen closes.
        OfferDoors.Open(anew, isUserCall: true);
        RunUntil(() => DynamicOffer.Instance is null);
    }

    [AvaloniaFact]
    public void No_offer_shows_itself_before_the_first_hand()
    {
        // With no hand played, entries may be listed but their ShowTime has to stay 0.
        Assert.All(Values.OfferShowSequence, entry => Assert.Equal(0, entry.ShowTime));

        // One point of experience is enough to count as having played; the offer started next then
        // gets a time to show itself.
        OnServer(account => account.Info.LevelInfo.Xp = 1);
        Start("picks");
        Assert.Single(Values.OfferShowSequence, entry => entry.ShowTime > 0);
    }

    [AvaloniaFact]
    public void A_tree_may_have_a_handle_of_its_own_a_raw_picture_and_a_way_to_another_screen()
    {
        var tree = Build(Box("root", 0, 0, 900, 500).Holding(
            Box("slider", 0, 0, 400, 60).With(ComponentType.Slider).Holding(Box("Handle", 0, 0, 40, 40).Picture("null")),
            Box("raw", 0, 0, 90, 90).With(ComponentType.RawImage, new RawImageData { value = OfferPictures.Gift }),
            Box("door", 0, 0, 90, 90).With(ComponentType.PanelProvider, new ButtonPanelProviderData { panelIndex = (int)ViewerType.ChipStore })));
        tree.Slider!.Reset(4);
        tree.Slider.Step = 3;
        // The elements come in the order in which the boxes were given to Holding.
        var (slider, raw, door) = (tree.Root.Elements.First(), tree.Root.Elements.ElementAt(1), tree.Root.Elements.Last());
        // Step 3 of 4 puts the handle at 3 / 4 = 0.75 of the width.
        Assert.Equal(0.75, Anchored.GetAnchorMin(slider.Elements.Single()).X);
        Assert.NotNull(raw.Image!.Source);

        Press(door.Key!);
        Assert.IsType<ChipStore>(PopupView.Top);
    }

    [AvaloniaFact]
    public void A_tree_may_tell_a_pack_by_its_stars()
    {
        var tree = Build(Box("root", 0, 0, 900, 500).Holding(
            Box("ct", 0, 0, 90, 30).Label(20),
            Box("sa", 0, 0, 90, 30).Label(20),
            Box("sim", 0, 0, 90, 90).Icon(),
            Box("minof", 0, 0, 90, 30).Label(20),
            Box("row", 0, 0, 90, 30).Holding(Box("albmstar", 0, 0, 90, 30).Label(20))));
        var pack = CardPacks.OfSize(3, AlbumPackWinType.Purchase);
        var product = new DynamicProduct { Id = "chip_10", SideProducts = [new() { Type = SideProductType.AlbumPack, Model = pack }] };
        new ProductBinding(tree, new(), null).Bind(new() { Products = [product] });

        var model = Use.ReturnPackModel(pack)!;
        Assert.Equal($"{model.Total}", tree.SideTexts.Single().Label!.Text);
        // Counts whole visible characters, since a star may take more than one char and Length
        // could then be too large.
        Assert.Equal(model.MaxCardStar, new System.Globalization.StringInfo(tree.AlbumStars.Single().Label!.Text!).LengthInTextElements);
        Assert.True(tree.Root.Elements.Last().IsVisible);
    }

    [AvaloniaFact]
    public void A_ribbon_may_lie_on_a_host()
    {
        var product = Use.FindProduct("chip_10")!;
        // The picture's name is a full address on the host, so it has to be loaded, and the test
        // waits for its Source before measuring.
        product.Ribbon = [new() { Name = Values.EndPoints!.Zelbrit + OfferPictures.Gift, Size = [60, 40], Position = [10, 20] }];
        var ribbon = Window.Root.Add(new ProductTile(product, 1)).Trim.Children.OfType<SpriteView>().Single(part => part.Name == "ribbonChip");
        RunUntil(() => ribbon.Source is not null);
        Assert.Equal((60, 40, new Point(10, 20)), (ribbon.Width, ribbon.Height, ribbon.Position));
    }

    static IEnumerable<T> All<T>() => Screen.GetVisualDescendants().OfType<T>();

    /// <summary>
    /// Throws when the name is missing or occurs twice, so a test cannot press the wrong element
    /// unnoticed.
    /// </summary>
    static OfferElement Element(string name) => All<OfferElement>().Single(element => element.Name == name);

    OfferTree Build(ObjectbaseData root)
    {
        var isReady = false;
        var tree = new OfferTree(root, Window.Root.Add(new Anchored()));
        // A fault fails the test at once; otherwise the last callback reports that the tree is
        // ready.
        tree.Build(fault => Assert.Fail(fault.ToString()), () => { }, () => isReady = true);
        RunUntil(() => isReady);
        return tree;
    }

    void Open(string offerId) => Open(Start(offerId));

    void Open(OfferScheduleResult offer)
    {
        OfferDoors.Open(offer, isUserCall: true);
        RunUntil(() => !Screen.IsLoading);
        // Lays the screen out, so that the elements have their places before a test presses them.
        Window.UpdateLayout();
    }
}
