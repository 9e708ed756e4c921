/*
 * Plays a packet of daily rewards on a local record, with one named countdown driving it. While
 * CurrentStep is negative the offer itself counts down; a test purchase stops that, and closing
 * its panel leads to PurchaseSuccessClosed, which cuts the record to the chosen days and adds
 * their tiles. From then on SetReady works out the day states from the seconds left and starts the
 * next countdown, whose ticks go to Pass and whose end goes to NextDay. The round ends in
 * CloseSession once the last day is collected or missed.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>A packet of three or seven daily rewards. It runs on sample data, in which a day has six seconds; nothing is bought or paid.</summary>
public sealed partial class ThreeSevenMain : OfferPage
{
    const int DaySeconds = 6;
    const string CountdownName = "ThreeSevenTimer";

    /// <summary>
    /// A CurrentStep of -1 means that no packet runs. DailyTimesLeft holds the seconds until each
    /// day ends, not its length, so consecutive entries differ by DaySeconds.
    /// </summary>
    readonly ThreeSeven _record = new()
    {
        OfferTime = 45,
        CurrentStep = -1,
        DailyTimesLeft = [6, 12, 18, 24, 30, 36, 42],
        ChipRewards = [50_000_000_000, .. Enumerable.Repeat(30_000_000_000, 6)],
        GoldRewards = [.. Enumerable.Repeat(1L, 7)],
        States = new ThreeSevenState[7],
    };

    public ThreeSevenMain()
    {
        InitializeComponent();
        Offer(Three, totalDays: 3);
        Offer(Seven, totalDays: 7);
        CoinSpawner.targetTransform = Bar.ChipsBalance;
        go_CollectButton.Click += (_, _) => Collect();
    }

    public IReadOnlyList<ThreeSevenState> States => _record.States;

    public void Show()
    {
        Open();
        // Each tick writes the rest back to OfferTime, so showing the page again goes on from
        // there. Once a packet runs, its own countdown is left alone.
        if (_record.CurrentStep < 0) CountDown("OfferGames/Days/Ends", _record.OfferTime, left => _record.OfferTime = left, CloseSession);
    }

    /// <summary>Starts the packet, unless one runs already.</summary>
    public void PurchaseSuccessClosed(int totalDays)
    {
        if (_record.CurrentStep >= 0) return;
        _record.CurrentStep = 0;
        _record.TotalTimeLeft = totalDays * DaySeconds;
        // The arrays are cut before SetReady runs, because it takes the last entry of States for
        // the end of the packet.
        _record.DailyTimesLeft = _record.DailyTimesLeft[..totalDays];
        _record.States = _record.States[..totalDays];
        go_PurchasePanel.IsVisible = false;
        packetPanel.IsVisible = true;
        packetPanel.Scale = 0;
        packetPanel.ScaleTo(1, 0.4).Ease(Ease.OutBack).Delay(0.3);
        Audio.PlayOneShot(Audio.Clip("bonus_open"));
        for (var day = 0; day < totalDays; day++)
        {
            var tile = Days.Add(new ThreeSevenDailyItem(day));
            // Centres the row on 0: three days land at -244, 0 and 244.
            tile.MoveXTo((day - (totalDays - 1) / 2.0) * 244, 0.6).Delay(0.85).OnComplete(() => Audio.PlayOneShot(Audio.Clip("pop_up")));
        }
        SetReady();
    }

    public void Collect()
    {
        // Needs a running packet, as -1 is no index. A second press finds Collected and does
        // nothing.
        if (_record.States[_record.CurrentStep] != ThreeSevenState.Collectable) return;
        _record.States[_record.CurrentStep] = ThreeSevenState.Collected;
        CoinSpawner.SpawnCoin();
        SetReady();
    }

    void Offer(PacketCard card, int totalDays)
    {
        // The grade is 1 for three days and 5 for seven; the sums are 110 and 230 billion.
        card.Show(null, totalDays - 2, Localization.Text("OfferGames/Days/Packet", ("days", totalDays)), _record.ChipRewards.Take(totalDays).Sum());
        card.ShowExtras(new() { Gold = totalDays });
        card.BuyKey.IsVisible = card.Info.IsVisible = false;
        var key = new Button { Name = "TestPurchase", Classes = { "go" }, HorizontalAlignment = HorizontalAlignment.Stretch };
        key.Content = Localization.Text("OfferGames/Days/Try");
        card.Foot.Add(key).Click += (_, _) => TestPurchase(totalDays);
    }

    void TestPurchase(int totalDays)
    {
        // Stopped now, so that the offer cannot run out while the success panel is open.
        Timer.StopAndRemove(CountdownName);
        Countdown.IsVisible = false;
        var success = new WinPanel("OfferGames/Trio/Bought", _record.ChipRewards.Take(totalDays).Sum(), null);
        success.Closed += () =>
        {
            // The page may have been closed under the panel; then no packet is started.
            if (IsOpen) PurchaseSuccessClosed(totalDays);
        };
        Ask(success);
    }

    /// <summary>
    /// Derives each state from the seconds left, but keeps Collected. With 0, 6 and 12 left, day 0
    /// is missed unless collected, day 1 is collectable and becomes the current step, and day 2
    /// waits.
    /// </summary>
    void SetReady()
    {
        foreach (var (day, left) in _record.DailyTimesLeft.Index())
        {
            if (left is > 0 and <= DaySeconds) _record.CurrentStep = day;
            if (_record.States[day] != ThreeSevenState.Collected)
                _record.States[day] = left switch { <= 0 => ThreeSevenState.Missed, <= DaySeconds => ThreeSevenState.Collectable, _ => ThreeSevenState.Wait };
        }
        foreach (var tile in Days.Children.OfType<ThreeSevenDailyItem>()) tile.Set(_record);

        var canCollect = go_CollectButton.IsVisible = _record.States[_record.CurrentStep] == ThreeSevenState.Collectable;
        // After a collection CurrentStep stays on that day, so the same remaining seconds now
        // count towards the next one.
        if (_record.States[^1] is ThreeSevenState.Collected or ThreeSevenState.Missed) CloseSession();
        else CountDown(canCollect ? "OfferGames/Days/CollectWithin" : "OfferGames/Days/Next", _record.DailyTimesLeft[_record.CurrentStep], Pass, NextDay);
    }

    /// <summary>
    /// Takes the time since the last tick off all days, so their spacing holds. If the current day
    /// had 6 seconds and has 4 now, 2 have passed and the next day falls from 12 to 10.
    /// </summary>
    void Pass(int leftToday)
    {
        var passed = _record.DailyTimesLeft[_record.CurrentStep] - leftToday;
        _record.DailyTimesLeft = Array.ConvertAll(_record.DailyTimesLeft, left => left - passed);
        _record.TotalTimeLeft -= passed;
    }

    void NextDay()
    {
        // Brings the current day to exactly 0, whatever the last tick reported, so that SetReady
        // moves on.
        Pass(leftToday: 0);
        Audio.PlayOneShot(Audio.Clip("bell"));
        SetReady();
    }

    /// <summary>
    /// Replaces any countdown under the shared name. The end action runs 0.1 seconds after the
    /// timer's own end callback, so it can start a new timer of the same name outside that
    /// callback.
    /// </summary>
    void CountDown(string titleKey, int seconds, Action<int> tick, Action end)
    {
        CountdownTitle.TranslationName = titleKey;
        Countdown.IsVisible = true;
        Timer.StopAndRemove(CountdownName);
        Timer.StartNew(new()
        {
            TimerName = CountdownName,
            TimeLeft = seconds,
            StartOnTick = true,
            destroyCheck = this,
            OnTick = left =>
            {
                tick((int)left);
                CountdownTime.Time = $"{TimeSpan.FromSeconds((long)left)}";
            },
            OnEnd = _ => this.After(0.1, end),
        });
    }

    void CloseSession()
    {
        Timer.StopAndRemove(CountdownName);
        Countdown.IsVisible = go_CollectButton.IsVisible = false;
    }
}
