/*
 * Checks which events go out to the analytics services and what is written to the crash log. The
 * class is itself the receiver: the constructor puts it into the static Services together with a
 * list of known events, Send collects what arrives, and Dispose empties both statics so that no
 * later test sends here. Faults that the code under test reports are counted in Reports.
 */
namespace Vell.Client.Tests;

public sealed class AnalyticsTests : CoreTest, IAnalytics
{
    readonly List<(AnalyticsService Service, string Name, string? Data)> _sent = [];
    /// <summary>
    /// While this is set, Send throws before anything is added to the list.
    /// </summary>
    bool _isBroken;

    public AnalyticsTests()
    {
        AnalyticsEvents.Services = this;
        // An event is looked up here by name, and a name that is missing raises a report. "Once"
        // may go out a single time, and "pack" has the token that the attribution service gets as
        // its name.
        AnalyticsEvents.eventModels =
        [
            new() { Name = "Once", IsUnique = true }, new() { Name = "pack", Token = "t1" },
            .. "Level5 Level10 Level15 Level20 Level250 VIP1 VIP2 VIP3 VIP7 OfferPurchaseSuccess UniquePayingUser"
                .Split(' ').Select(name => new EventModel { Name = name }),
        ];
    }

    /// <summary>
    /// Counts one service only, so an event that goes to several is named once, in the order of
    /// sending.
    /// </summary>
    string Events => string.Join(' ', _sent.Where(sent => sent.Service == AnalyticsService.AppMetrics).Select(sent => sent.Name));

    public override void Dispose()
    {
        (AnalyticsEvents.Services, AnalyticsEvents.eventModels) = (null, []);
        base.Dispose();
    }

    /// <summary>
    /// The start is left out and the end is included: from 4 to 16 passes 5, 10 and 15, while from
    /// 5 to 9 passes nothing, as 5 was reached before. Reports must stay empty, so no level without
    /// an event may be asked for.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(false, 4, 16, "Level5 Level10 Level15"), InlineData(false, 5, 9, ""), InlineData(false, 250, 300, "")]
    [InlineData(true, 0, 3, "VIP1 VIP2 VIP3"), InlineData(true, 7, 9, "")]
    public void Every_milestone_passed_is_sent(bool isVip, int from, int to, string expected)
    {
        (isVip ? AnalyticsEvents.VipEvent : (Action<int, int>)AnalyticsEvents.LevelUpEvent)(from, to);
        Assert.Equal((expected, 0), (Events, Reports.Count));
    }

    /// <summary>
    /// A failed send uses up the one chance too: with firstFails nothing is ever sent, and there
    /// are two reports, one for the failure and one for "once". Without it there is only the
    /// latter, as names are matched by case.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(false, "Once"), InlineData(true, "")]
    public void A_unique_event_gets_one_chance_and_an_unlisted_one_raises_an_alert(bool firstFails, string expected)
    {
        _isBroken = firstFails;
        AnalyticsEvents.EventSend("Once");
        _isBroken = false;
        AnalyticsEvents.EventSend("Once");
        AnalyticsEvents.EventSend("once");
        Assert.Equal((expected, firstFails ? 2 : 1), (Events, Reports.Count));
        Assert.Equal("Methot Name : EventSend --- Message : *once* EventModel icerisinde bulunamadi.", Reports[^1].customMessage);
    }

    [AvaloniaFact]
    public void A_purchase_reaches_all_three_services_and_its_receipt_no_log()
    {
        Values.Products = [new() { Id = "pack", Price = 4.99f }];
        var paid = new StoreProduct { TransactionID = "x7", HasReceipt = true, Receipt = """{"Payload":"{\"json\":\"hush\",\"signature\":\"hush\"}"}""" };
        // A product that is not in the list must add no event of its own, so what follows belongs
        // to "pack" alone.
        AnalyticsEvents.PurchaseEvent(new() { ProductId = "unknown" }, paid);
        AnalyticsEvents.PurchaseEvent(new() { ProductId = "pack", ProductType = ProductType.Lottery }, paid);
        Assert.Equal("pack OfferPurchaseSuccess UniquePayingUser Revenue", Events);
        Assert.Contains("\"x7\"", Assert.Single(_sent, sent => sent is (AnalyticsService.Attribution, "t1", _)).Data);
        // The price is sent in millionths: 4.99 becomes 4990000.
        Assert.Contains(":4990000,", _sent[^1].Data);
        // The receipt is JSON inside a JSON string, so the mask has to work through the escaped
        // quotes as well.
        Assert.DoesNotContain("hush", Secrets.Mask(_sent[^1].Data));
    }

    [AvaloniaFact]
    public void A_fault_of_any_thread_is_filed_with_its_trail_and_the_file_stays_small()
    {
        // A new folder for each run, because the files in it are counted at the end.
        var path = DataFolder.PathOf(Path.Combine(Use.NewGuid, "crashes.log"));
        Logger.Crashes = new CrashFile(new(path, mostBytes: 20_000));
        for (var i = 0; i < 200; i++) Logger.CrashlyticsSendLog($"step {i} ?pw=hush");
        // i / 2 gives 30 different faults, each raised twice in a row, and the repeat must not be
        // reported. Waiting for each task keeps them in order though they run on other threads.
        for (var i = 0; i < 60; i++)
        {
            Task.Run(() => Reporting.Report("Test", new InvalidOperationException($"fault {i / 2}")), TestContext.Current.CancellationToken).Wait();
            Clock.Step();
        }
        Logger.Crashes = null;

        var text = File.ReadAllText(path);
        Assert.Equal((30, true, true, false), (Reports.Count, text.Contains("fault 29"), text.Contains("step 199"), text.Contains("hush")));
        // Exactly two files are expected, each within the limit of 20,000 bytes and 100 more for
        // what the last entry may run over.
        Assert.Equal([true, true], Directory.GetFiles(Path.GetDirectoryName(path)!).Select(file => new FileInfo(file).Length <= 20_100));
    }

    void IAnalytics.Send(AnalyticsService service, string name, string? data) => _sent.Add(_isBroken ? throw new IOException() : (service, name, data));
}
