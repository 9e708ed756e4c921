using Avalonia.VisualTree;

namespace Vell.Client.Tests;

public class OfferScreenTests : ShoppingTest
{
    static DynamicOffer Screen => DynamicOffer.Instance!;

    [AvaloniaFact]
    public void The_steps_of_a_tree_give_what_they_show_and_the_last_closes_the_offer()
    {
        Open("ladder");
        for (var step = 0; step < 3; step++)
        {
            Assert.Equal(step, All<OfferElement>().Count(element => element.IsVisible && element.NameEndsWith("Purchased")));
            var promised = Values.MyInfo.Chip + Use.ToLong(Element($"ct{step}").Label!.Text!);

            Press(Element($"O{step}On").Elements.Single().Key!);
            Pay();
            Assert.Equal(promised, ChipsOnServer);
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
        Values.MyInfo.VipInfo.CurrentPoint = 3000;
        Open(treasure);
        Assert.Equal("$9.99", Element("p").Label!.Text);

        for (var press = 0; press < 3; press++) Press(Element("rightSlideButton").Key!);
        Command("refuse");
        Press(Element("buy").Key!);
        Pay();
        RunUntil(() => !Screen.IsLoading);
        Assert.Equal(["$49.99", "1 day", "800 TURN"], All<OfferElement>().Where(part => part.Name is "p" or "sa").Select(part => part.Label!.Text).Order());
    }

    [AvaloniaFact]
    public void The_trail_moves_on_with_each_gift_and_each_purchase()
    {
        Open("trail");
        var trail = (SwappableOffer)Screen.Shown!;
        foreach (var next in (string[])["offer_trail_free_1", "offer_trail_3"])
        {
            Press(trail.Items[0].Collect);
            RunUntil(() => trail.Items[0].prodId == next);
        }

        trail.Items[0].Buy.OnClickLogic();
        Pay();
        RunUntil(() => trail.Items[0].prodId == "offer_trail_free_3");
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

        var state = Ask<BonusStateResponse>((reply, failed) => Api.Bonus.State(reply, failed));
        Assert.Equal(1000, Values.BonusState.Events[0].UserEvent.Point - eventPoints);
        Assert.Equal(state.Events[0].UserEvent.Point, Values.BonusState.Events[0].UserEvent.Point);
        Assert.Equal(state.Album!.Packs.Select(pack => pack.Id), Values.AlbumUser!.Packs.Select(pack => pack.Id));
        Assert.Equal(OnServer(account => account.Info.ChipBox.Hands), Values.MyInfo.ChipBox.Hands);
        Assert.InRange(Values.MyInfo.Boost.Xp, 86_000, 86_400);
        Window.UpdateLayout();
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

        var (pack, before) = (All<WeeklyPacket>().First(), Values.MyInfo.Chip);
        Press(pack.collectButton);
        Until(() => pack.refreshButton.IsVisible);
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
        Assert.Equal(anew.ScheduleId, ((SpecialOfferLuckyStrike)Screen.Shown!).Buy.offerScheduleId);

        CloseAll();
        Command("failweb 1");
        OfferDoors.Open(anew, isUserCall: true);
        RunUntil(() => DynamicOffer.Instance is null);
    }

    [AvaloniaFact]
    public void No_offer_shows_itself_before_the_first_hand()
    {
        Assert.All(Values.OfferShowSequence, entry => Assert.Equal(0, entry.ShowTime));

        OnServer(account => account.Info.LevelInfo.Xp = 1);
        Start("picks");
        Assert.Single(Values.OfferShowSequence, entry => entry.ShowTime > 0);
    }

    static IEnumerable<T> All<T>() => Screen.GetVisualDescendants().OfType<T>();

    static OfferElement Element(string name) => All<OfferElement>().Single(element => element.Name == name);

    void Open(string offerId) => Open(Start(offerId));

    void Open(OfferScheduleResult offer)
    {
        OfferDoors.Open(offer, isUserCall: true);
        RunUntil(() => !Screen.IsLoading);
        Window.UpdateLayout();
    }
}
