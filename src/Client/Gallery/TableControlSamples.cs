/*
 * Makes gallery samples of the controls that lie over a poker table: action bar, buy-in, banners
 * and results. Each goes through OverFelt, which returns a panel with backdrop and felt at once
 * and fills it on the next frame. WithBar, Buying and Result hold the steps their samples share,
 * while Table and Tournament make the room data. Several samples write to the static Values before
 * they open their control, and what they write stays there for whatever is shown next.
 */
namespace Vell.Client;

static class TableControlSamples
{
    [Sample("table-turn")] static Control Turn() => AtTurn(200_000, openSlider: false);
    [Sample("table-turn-raise")] static Control Raise() => AtTurn(200_000, openSlider: true);
    /// <summary>
    /// This blind leads to a Max of 13,333,200,000,000, which tries the bar with very long amounts.
    /// </summary>
    [Sample("table-turn-raise-huge")] static Control HugeRaise() => AtTurn(111_110_000_000, openSlider: true);

    /// <summary>
    /// Unlike AtTurn, this sends the bar no RaiseOption before it presses Call.
    /// </summary>
    [Sample("table-turn-ahead")]
    static Control Ahead() => WithBar(200_000, bar =>
    {
        bar.MarkTurn();
        Press(bar.btn_Cbox_Call);
    });

    [Sample("table-buy-in")] static Control BuyIn() => Buying(Table(200_000), 18_640_250, null);

    /// <summary>
    /// The balance is above 20 blinds, 1,000,000,000,000, but below the MinBuyinForMe of
    /// 3,250,000,000,000.
    /// </summary>
    [Sample("table-buy-in-short")]
    static Control ShortBuyIn() => Buying(Table(50_000_000_000), 1_234_567_890_123, new() { MinBuyinForMe = 3_250_000_000_000, TimeLeft = 284 });

    [Sample("table-buy-in-sit-n-go")]
    static Control TournamentBuyIn() => Buying(Tournament(seats: 5), 18_640_250, null);

    [Sample("table-buy-in-spin")] static Control SpinBuyIn() => Buying(Tournament(RoomInfo.SpinSeats), 18_640_250, null);

    [Sample("table-all-in")]
    static Control AllIn() => OverFelt(layer => layer.After(1, () => layer.Add(new VellToVellAnimate())));

    [Sample("table-banners")]
    static Control Banners() => OverFelt(layer =>
    {
        // Set first, because one of the votes below carries the same UserId, with no choice made
        // yet.
        Values.MyInfo.UserId = "me";
        layer.Add(new YouTurnBackToGame()).Show(15);
        layer.Add(new GenericText()).Show(Localization.Text("BuyIn/BringBack"));
        layer.Add(new JackpotNotification()).Show();
        layer.Add(new VoteKickScreen()).Show(new()
        {
            TimeLeft = 17_000,
            Username = "Maximiliana Featherstonehaugh",
            Picture = "avatar_7",
            Vote = [new() { UserId = "me" }, new() { Choice = KickChoice.Yes }],
        });
        layer.Add(new NextBlinds(), new Point(-800, 380)).Show(new() { SmallBlind = 250_000, BigBlind = 500_000, Time = 90 });
    });

    [Sample("table-sit-n-go-spin")]
    static Control Spin() =>
        OverFelt(layer => new SitNGoPrize(new() { WinningPayout = 3_000_000, Payouts = [2_000_000, 3_000_000, 5_000_000, 10_000_000] }).Open(layer));

    [Sample("table-sit-n-go-won")] static Control Won() => Result(new() { Position = 1, Reward = 3_000_000, Point = 100, XpEarned = new() { XpEarned = 100 } });
    [Sample("table-sit-n-go-ring")]
    static Control Ring() =>
        Result(new() { Position = 1, Reward = 3_000_000, Point = 3_900, XpEarned = new() { XpEarned = 100 } });
    /// <summary>
    /// The result is built at once, together with the sample; only Open waits for the next frame.
    /// Result, in contrast, builds its control inside the callback.
    /// </summary>
    [Sample("table-tournament-won")] static Control Prize() => OverFelt(new TournamentResult(Tournament(5), new() { Position = 2, Reward = 1_500_000 }).Open);
    [Sample("table-tournament-lost")] static Control NoPrize() => OverFelt(new TournamentResult(Tournament(5), new() { Position = 4 }).Open);
    [Sample("table-sit-n-go-lost")] static Control Lost() => Result(new() { Position = 4, XpEarned = new() { XpEarned = 40 } });

    static RoomInfo Table(long blind) => new() { MaxPlayers = 5, Stake = [blind / 2, blind, 20 * blind, 200 * blind] };

    static RoomInfo Tournament(int seats) => new() { Mode = PokerMode.SitNGo, MaxPlayers = seats, Stake = [10_000, 20_000, 1_000_000, 1_000_000] };

    static Control AtTurn(long blind, bool openSlider) => WithBar(blind, bar =>
    {
        // Max equals the 120 blinds that WithBar gives the player, so the most he can raise to is
        // all his chips. A blind of 200,000 gives a call of 600,000, a minimum of 1,200,000 and a
        // maximum of 24,000,000.
        bar.RaiseOption(new() { Call = 3 * blind, Min = 6 * blind, Max = 120 * blind });
        if (!openSlider) return;
        Press(bar.btn_Action_Raise);
        bar.RaiseSlider.Slider.Step = 37;
    });

    static Control WithBar(long blind, Action<PlayerActionButtonController> act) => OverFelt(layer =>
    {
        var bar = layer.Add(new PlayerActionButtonController(new() { Info = Table(blind), RoundPot = 3 * blind, CurrentUserSitChip = 120 * blind }));
        bar.AutoRaiseActivater("raise");
        act(bar);
    });

    static Control Buying(RoomInfo table, long balance, PlayerMinBuyIn? limit) => OverFelt(layer =>
    {
        (Values.MyInfo.Chip, Values.PlayerSettings.AutoTopOff) = (balance, true);
        var room = new Room { Info = table };
        room.BuyIn(limit);
        new Buyin(room, 0).Open(layer);
    });

    static Control Result(OverArenaResult result) => OverFelt(layer =>
    {
        // Each result starts from the same ring and points, whatever an earlier sample left
        // behind.
        var ring = Values.MyInfo.GetRing(RingPointType.Emerald);
        (ring.Ring, ring.CurrentPoint) = (2, 3_400);
        new SitNGoResult(new() { Mode = PokerMode.SitNGo }, result).Open(layer);
    });

    static void Press(Button key)
    {
        (key as ButtonActionChecker)?.IsChecked = true;
        // Raising Click by hand runs the handlers but not the button's own press logic, so a
        // checkable key is checked beforehand; other keys skip that step.
        key.RaiseEvent(new(Button.ClickEvent));
    }

    static Panel OverFelt(Action<Panel> fill)
    {
        var layer = new Panel { Children = { new RoomBackdrop(), new PokerFelt { Width = 1460, Height = 680, Y = 30 } } };
        // The wait gives the caller time to put the returned panel into the window before the
        // controls are added.
        Clock.NextFrame(() => fill(layer));
        return layer;
    }
}
