/*
 * Presents the result that Played has left in _response and _spinResponse. StartWin lays out one
 * timeline: the amount is counted up, a big win gets its own show, then the winning lines are
 * labelled and EndRound closes the round. Without auto play, StartWinLoop afterwards goes through
 * the winning lines until a new round or a change of line cancels it. Nothing here changes the
 * balance except the release of the held chips.
 */
namespace Vell.Client;

// How a spin's wins are shown. They were booked when its reply came.
public sealed partial class SpinPoker
{
    const double LineSeconds = 1.5;

    /// <summary>By the best hand of the spin; the last is for every big win.</summary>
    static readonly double[] WinAmountDuration = [0.3, 0.3, 0.6, 0.5, 0.7, 1.0, 4.5];
    static readonly string[] Audio_Win =
    [
        "chip_single", "coin_single", "coins_short", "accept", "win_small", "complete", "win_big", "win_big", "jackpot",
    ];

    Tween? _sequenceWin;
    Job? _winLoop;

    /// <summary>
    /// Filtered anew at each read, so it follows _spinResponse.
    /// </summary>
    List<SpinPokerHand> WinnerLines => _spinResponse.FindAll(line => line.Hand.Id > HandIds.HighCard);

    void StartWin(double delay)
    {
        var win = _spinResponse.Sum(line => line.Win);
        var special = WinnerLines.MaxBy(line => line.Hand.Id);
        var handId = special?.Hand.Id ?? HandIds.HighCard;
        var duration = WinAmountDuration.Ratio(handId);
        var sound = Audio.Clip(Audio_Win.Ratio(handId));
        var isBig = handId > HandIds.Flush;
        // The jackpot is not part of the lines' sum, so it is added for the counter, while the big
        // win show gets it apart.
        var show = this.Sequence().Call(delay, () => CountWin(win + _response.Jackpot, duration, special));
        _sequenceWin = show;

        // For a big win with a delay of 0.5 and a duration of 4.5 the lines come at 10.475 s,
        // while BigWinShow is fading out.
        var linesAt = isBig ? delay + BigWinShow.Overhead + duration : delay;
        if (isBig) show.Call(delay, () => ShowBigWin(special!, win, duration, sound));
        if (special is not null)
        {
            show.Call(linesAt, () =>
            {
                Golden.GoldenAnim(_response.Golden);
                if (!isBig) Audio.PlayOneShot(sound);
                Line.Show(WinnerLines.Select(line => line.Line));
                foreach (var line in WinnerLines)
                    Line.Label(
                        line.Line,
                        $"x{Config.WinRatio.ElementAtOrDefault(line.Hand.Id)} <#FFF>{PayList.HandName(line.Hand.Id)}");
                Pays.Select(handId);
            });
        }
        // Without a winning line the round ends at once. A big win needs no further pause, because
        // its counting is long over by then.
        show.Call(special is null ? linesAt : linesAt + LineSeconds, () => EndRound(isBig ? 0 : duration));
    }

    void ShowBigWin(SpinPokerHand special, long win, double duration, SoundClip sound)
    {
        // Finds the views by card value, in the order of the hand. First throws if a card is not
        // on the board.
        CardObj[] onBoard = [.. special.Hand.GetCards.Select(text => _cards.First(view => view.CardValue.Value == text))];
        var ratio = Config.WinRatio.ElementAtOrDefault(special.Hand.Id);
        var show = Overlay.Add(new BigWinShow());
        // Fading over the machine has all of it drawn in each frame, so it is one picture meanwhile.
        Scaled.SetAsBitmap(Machine, true);
        show.WhenGone(() => Scaled.SetAsBitmap(Machine, false));
        // The machine is not drawn while it is fully covered, and returns just before the show
        // fades.
        show.Covers += covers => Main.Opacity = Backdrop!.Opacity = covers ? 0 : 1;
        show.Play(onBoard, special.Hand.Id, ratio, win, _response.Jackpot, duration, sound);
    }

    void CountWin(long amount, double duration, SpinPokerHand? best)
    {
        // Comes first because it ends older tweens and resets the caption that is set next.
        ShowWinAmount(0);
        if (best is not null) WinCaption.Text = PayList.HandName(best.Hand.Id);
        WinAmount.CountTo(amount, duration);
        WinAmount.Sequence()
            .Append(WinAmount.ScaleTo(1.2, duration).From(0))
            .Call(ReleaseChips)
            .Append(WinAmount.ScaleTo(1, 0.5).Ease(Ease.InOutElastic));
    }

    /// <summary>
    /// Null shows the no-win sign, whereas 0 shows a counter standing at zero.
    /// </summary>
    void ShowWinAmount(long? amount)
    {
        WinAmount.CompleteTweens();
        WinAmount.Amount = amount ?? 0;
        WinAmount.IsVisible = amount is not null;
        NoWin.IsVisible = amount is null;
        WinCaption.Text = Localization.Text("Minigames/SpinPoker/Win");
    }

    void StartWinLoop()
    {
        var (lines, turn) = (WinnerLines, 0);
        if (lines.Count == 0) return;
        _winLoop = this.Every(LineSeconds, () =>
        {
            var line = lines[turn++ % lines.Count];
            Highlight(line.Line, SpinPokerRules.LineCards[line.Line]);
            Pays.Select(line.Hand.Id);
            // Sparks run in the first pass only: with two lines, on ticks 1 and 2.
            if (turn <= lines.Count) Line.Shine(line.Line);
            // A single line needs no rotation; it stays highlighted after its one tick.
            if (lines.Count == 1) _winLoop!.Cancel();
        });
    }
}
