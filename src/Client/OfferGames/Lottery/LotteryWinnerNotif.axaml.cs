/*
 * Plays a finished draw as one timed sequence: the marker runs, the losers fade, the winner's
 * panel replaces the row, and the banner leaves by itself or by its button. Leave then calls
 * CheckCollect, which opens the win panel if the win is the player's own and the lobby is there.
 * The run and the leaving share _sequence, so starting one stops the other. _winner and
 * _awaitsChips outlive the animation, because TakeChips needs them to tell whether the win has
 * been told already.
 */
namespace Vell.Client;

/// <summary>Tells a draw over whatever is open: a marker runs along the ten faces and stops on the winner.</summary>
public sealed partial class LotteryWinnerNotif : TopBanner
{
    const double Pitch = 125, StaySeconds = 15;
    const int Rounds = 3;

    readonly LotterySeat[] _seats;
    LotteryPlayerResponse? _winner;
    Sequence? _sequence;
    bool _awaitsChips;

    public LotteryWinnerNotif()
    {
        InitializeComponent();
        _seats = [.. Enumerable.Range(0, OfferRules.LotterySeats).Select(place => Pnl_Players.Add(new LotterySeat(104), new(PlaceOf(place), 0)))];
        CloseButton.Click += (_, _) => Hide();
    }

    /// <summary>The chips of the player's own win follow by a notice of their own.</summary>
    public static void Drawn(LotteryInfoResponse draw)
    {
        var winner = draw.Players.Find(player => player.WinAmount > 0);
        // Comes before the check of the setting, so the winner gets the album pack even with these
        // notices turned off.
        if (winner?.UserId == Values.MyInfo.UserId) AlbumPacks.Add(winner.SideProductModel?.AlbumPack);
        if (Values.PlayerSettings.LotteryWinnerNotif) Viewers.LotteryWinner.Show(draw);
    }

    public void Show(LotteryInfoResponse lottery)
    {
        var place = lottery.Players.FindIndex(player => player.WinAmount > 0);
        // FindIndex gives -1 for a draw without a winner. Such a draw, or a winner beyond the
        // seats, returns before a running banner is touched.
        if (place is < 0 or >= OfferRules.LotterySeats) return;
        _sequence?.Kill();
        Fill(lottery, _winner = lottery.Players[place]);
        // IsMine reads _winner, so this has to follow its assignment above.
        _awaitsChips = IsMine;
        SlideIn();

        var (run, time) = (_sequence = this.Sequence().RealTime(), 1.0);
        // Three full rounds and then on to the winner: with ten seats and place 3 the last step is
        // 33.
        var last = place + Rounds * _seats.Length;
        for (var step = 0; step <= last; step++)
        {
            var seat = step % _seats.Length;
            // Steps come 0.1 seconds apart until ten remain, then each takes 0.05 longer than the
            // one before, from 0.15 up to 0.6 for the last. With ten seats the run ends after 7.75
            // seconds at the latest, well within StaySeconds, which counts from the same start.
            time += 0.1 + Math.Max(0, step - last + 10) * 0.05;
            run.Call(time, () => Mark(seat));
        }
        run.Insert(time + 1, Arrows.FadeTo(0, 0.3));
        foreach (var loser in _seats.Where(seat => seat != _seats[place])) run.Insert(time + 1, loser.FadeTo(0.3, 0.3));
        run.Call(time + 2, () =>
        {
            Pnl_Players.FadeOut(0.3);
            Pnl_Player.FadeIn(0.3);
        }).Call(time + 2.3, Applaud).Call(StaySeconds, () => Leave(1));
    }

    public void Hide() => Leave(0.3);

    /// <summary>The chips of the player's win have come. True when the panel has told of them already, because the draw was closed early.</summary>
    public bool TakeChips()
    {
        // True only when CheckCollect has opened the win panel: it clears _winner but leaves the
        // flag standing. The flag is spent here, so the same win is not reported as told twice.
        var isTold = _awaitsChips && _winner is null;
        _awaitsChips = false;
        return isTold;
    }

    bool IsMine => _winner is not null && _winner.UserId == Values.MyInfo.UserId;

    /// <summary>
    /// Centres the row on zero: with ten seats the first lies at -562.5 and the last at 562.5.
    /// </summary>
    static double PlaceOf(int seat) => (seat - (OfferRules.LotterySeats - 1) / 2.0) * Pitch;

    void Leave(double collectAfter)
    {
        // Drops what is left of the run, including its own timed call to leave, so that a banner
        // closed by hand does not leave a second time.
        _sequence?.Kill();
        SlideOut();
        _sequence = this.Sequence().RealTime().Call(collectAfter, CheckCollect);
    }

    void CheckCollect()
    {
        if (IsMine && Values.Scripts.Lobby is not null)
        {
            Viewers.ChipReceive.Hide(); // it told of the same win
            new WinPanel("OfferGames/Lottery/YouWon", _winner!.WinAmount, _winner.SideProductModel).Open();
        }
        else
        {
            _awaitsChips = false; // at a table only their notice tells of them
        }
        _winner = null;
    }

    void Fill(LotteryInfoResponse lottery, LotteryPlayerResponse winner)
    {
        foreach (var (place, seat) in _seats.Index())
        {
            seat.Show(lottery.Players.ElementAtOrDefault(place));
            seat.Opacity = 1;
        }
        // A fade still running from the former draw would go on changing the opacity that is set
        // next.
        Pnl_Players.KillTweens();
        Pnl_Players.Opacity = Arrows.Opacity = 1;
        Pnl_Players.IsVisible = true;
        Arrows.X = PlaceOf(0);
        Pnl_Player.IsVisible = false;
        Pnl_Player.UserId = winner.UserId;
        Pnl_Player.Reference = winner.Picture;
        Pnl_Player.PlayerName = winner.UserName;
        Pnl_Player.Country = winner.Flag;
        Pnl_Player.Amount = winner.WinAmount;
        Pnl_Player.Caption = $"<#F9C944>{winner.Level}</color> · {Localization.Text($"OfferGames/Lottery/Ticket/{winner.Type}")}";
        var jackpot = OfferRules.LotteryJackpot(Values.MyInfo.Benefit(), Values.BonusState.SpecialLotteryPacket.Jackpot);
        Jackpot.Text = Localization.Text("Lottery/InfoText", ("LotteryWinPrice", Markup.Isolated(jackpot.ToDollars())));
    }

    void Mark(int seat)
    {
        _seats[seat].ScaleTo(1, 0.5).From(1.3);
        Arrows.KillTweens();
        // On seat 0 the marker jumps, as it would otherwise glide back across the whole row at
        // each new round.
        Arrows.MoveXTo(PlaceOf(seat), seat == 0 ? 0 : 0.1);
        Audio.PlayOneShot(Audio.Clip("wheel_tick"));
    }

    void Applaud()
    {
        Audio.PlayOneShot(Audio.Clip("applause"));
        ((Panel)Pnl_Player.Parent!).Add(ParticlePresets.Popper()).PlayOnce();
    }
}
