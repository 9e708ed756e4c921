/*
 * Runs the reels from their start to their landing. StartReels lifts the faces, swaps in the blurs
 * and calls back once the last reel turns; Deal changes the cards while they are hidden. SpinStop
 * then lands the reels from left to right, and Anticipate may hold back the last one. Landed
 * passes on to StartWin, or ends the round itself after an error. The running sequences are kept
 * in fields so that a stop click or a new round can kill them.
 */
namespace Vell.Client;

// How the reels start, turn and stop.
public sealed partial class SpinPoker
{
    const int LastColumn = SpinPokerRules.Columns - 1;

    /// <summary>
    /// Each blur takes over no later than its face has finished rising: the last face rises for 0.7
    /// s, but its reel spins from 0.5 s.
    /// </summary>
    static readonly double[] RiseHeights = [250, 225, 200, 175, 150], StartTimes = [0.3, 0.32, 0.36, 0.42, 0.5];
    static readonly string[] Blurs = ["Ah Ks 7d Qc", "9c Jd As 5h", "Kh 3s Td 8c", "Qs 6h Ac Jh", "Ts Ad 4c Kd"];

    /// <summary>By their place in the deck: three rows, then the cards that peep in from above, then those from below.</summary>
    readonly CardObj[] _cards = [.. Enumerable.Range(0, BoardCards).Select(_ => new CardObj
    {
        Width = 146, Height = 201, Margin = new(0, 3.5),
    })];
    readonly SlotReel[] _reels = [.. Blurs.Select(blur => new SlotReel { Symbols = blur })];
    SoundSource _audioSpin = null!, _audioSpinTick = null!;
    Tween? _sequenceSpin, _sequenceStop, _excitement;
    Job? _callStop;

    /// <summary>The cards on the grid, row by row.</summary>
    internal string[] Grid => [.. _cards.Take(SpinPokerRules.GridCards).Select(card => card.CardValue.Value)];

    public void SpinStopClick()
    {
        StopBtn.IsEnabled = false;
        // The timed stop may still be pending; left alone, it would land the reels a second time.
        _callStop?.Cancel();
        _sequenceSpin?.Kill();
        SpinStop(0, isErr: false);
    }

    /// <param name="turning">Called when the last reel has started.</param>
    internal void StartReels(Action turning)
    {
        Audio.PlayOneShot(Audio.Clip("chip_slide"));
        // Anticipate speeds this reel up, so its pace is set anew for each round.
        _reels[LastColumn].Speed = 2.5;
        var start = this.Sequence();
        foreach (var (column, reel) in _reels.Index())
        {
            reel.Rise(RiseHeights[column], 0.3 + 0.1 * column);
            start.Call(StartTimes[column], reel.Spin);
        }
        _sequenceSpin = start.Call(StartTimes[0], StartReelSound).Call(StartTimes[LastColumn], turning);
    }

    void BuildReels()
    {
        foreach (var (column, reel) in _reels.Index())
        {
            // From top to bottom: the card peeping in above, the three rows, the card below.
            // Column 2 gets cards 17, 2, 7, 12 and 22.
            reel.Face.Children.AddRange(((int[])[15, 0, 5, 10, 20]).Select(first => _cards[first + column]));
            Slot.Children.Add(reel);
        }
        _audioSpin = Looping("reel_spin");
        _audioSpinTick = Looping("reel_tick");

        SoundSource Looping(string clip)
        {
            var source = Audio.NewSource(owner: this);
            source.Clip = Audio.Clip(clip);
            source.Loop = true;
            source.Volume = 0;
            return source;
        }
    }

    void Deal(List<Card> deck, string? golden)
    {
        SpecialCards[] marks = string.IsNullOrEmpty(golden) ? [] : [new() { Type = SpecialCard.Gold, Value = golden }];
        // Zip pairs view and card by index and ends with the 25 views, so the rest of the deck is
        // not used.
        foreach (var (view, card) in _cards.Zip(deck)) view.SetCardValue(card.Value, golds: marks);
    }

    void StopAllAnimation()
    {
        foreach (var tween in (Tween?[])[_sequenceSpin, _sequenceStop, _sequenceWin, _excitement]) tween?.Kill();
        _winLoop?.Cancel();
        // The pulse that Anticipate starts runs forever, so it has to be killed and hidden here.
        Possible.KillTweens();
        Possible.IsVisible = false;
    }

    void StartReelSound()
    {
        // Gives 6/7, 1, 8/7 or 9/7, and also undoes the pitch that Anticipate raised.
        _audioSpin.Pitch = Random.Shared.Next(6, 10) / 7.0;
        foreach (var source in (SoundSource[])[_audioSpin, _audioSpinTick])
        {
            source.Play();
            source.FadeTo(1, 0.4);
        }
        Audio.PlayOneShot(Audio.Clip("swoosh"));
        Audio.PlayOneShot(Audio.Clip("swipe_in"));
    }

    /// <param name="delay">Until the first reel lands; with 0 they all land at once.</param>
    void SpinStop(double delay, bool isErr)
    {
        // A stop click can come while an earlier stop waits for its first reel. Without this both
        // would reach Landed, and the win would be shown twice.
        _sequenceStop?.Kill();
        var stopAnim = delay == 0 ? 0.2 : 0.5;
        // Only the line with the best finished hand is asked what it could have become.
        var hoped = !isErr && _spinResponse.MaxBy(line => line.Hand.Id) is { PossibleHandId: > HandIds.Flush } best ? best : null;
        var stop = this.Sequence();
        var at = 0.0;
        foreach (var (column, reel) in _reels.Index())
        {
            // A delay of 1 lands the reels at 1, 1.3, 1.6, 1.9 and 2.2 s.
            at = delay == 0 ? 0 : delay + 0.3 * column;
            if (column == LastColumn && hoped is not null)
            {
                stop.Call(at, () => Anticipate(hoped));
                // A better hope holds the reel longer: a possible hand id of 7 adds 3.5 s. This
                // applies after a stop click too, so then only the first four reels land together.
                at += hoped.PossibleHandId * 0.5;
            }
            // Reels that land together make one sound: the last reel's, or the first reel's as
            // well if the last is held back.
            var isHeard = delay > 0 || column == LastColumn || (column == 0 && hoped is not null);
            stop.Call(at, () =>
            {
                StopBtn.IsEnabled = false;
                reel.Land(stopAnim);
                if (isHeard) Audio.PlayOneShot(Audio.Clip($"meter_up{column}"));
            });
        }
        _sequenceStop = stop.Call(at, () => Landed(stopAnim, isErr, wasHoping: hoped is not null));
    }

    void Landed(double stopAnim, bool isErr, bool wasHoping)
    {
        _audioSpin.FadeTo(0, 1, _audioSpin.Stop);
        _audioSpinTick.FadeTo(0, 1, _audioSpinTick.Stop);
        if (wasHoping)
        {
            // Takes away the hopeful line and its lit cards before the real wins are marked.
            HideLines(all: false);
            Possible.KillTweens();
            Possible.FadeTo(0, 0.5).OnComplete(() => Possible.IsVisible = false);
        }
        if (!isErr)
        {
            StartWin(stopAnim);
            return;
        }
        // After an error no win is shown and EndRound is not reached, so the round is closed here.
        IsPlaying = false;
        Refresh();
    }

    /// <summary>The last reel is held back, for it could make a full house or better.</summary>
    void Anticipate(SpinPokerHand line)
    {
        var (handId, reel) = (line.PossibleHandId, _reels[LastColumn]);
        // Pitch and speed climb for handId seconds, twice as long as the reel is held, so it lands
        // while still speeding up.
        _excitement = this.Sequence()
            .Append(this.To(() => _audioSpin.Pitch, pitch => _audioSpin.Pitch = pitch, 2, handId))
            .Join(this.To(() => reel.Speed, speed => reel.Speed = speed, 6, handId));
        // The line's last card is left out, as its reel is still turning.
        Highlight(line.Line, SpinPokerRules.LineCards[line.Line][..^1]);
        var name = HandEvaluate.HandNameLocalization(handId, PokerMode.Holdem, style: Style.ToUpper);
        PossibleHandName.Text = $"{name}  <{Palette.Hex("InkGold")}>x{Config.WinRatio.ElementAtOrDefault(handId)}";
        Possible.KillTweens();
        Possible.IsVisible = true;
        Possible.FadeTo(1, 0.4).From(0.3).Forever(Loop.Yoyo);
        Audio.Sfx.PlayOneShot(Audio.Clip("suspense"), 0.5);
    }

    void Highlight(int line, int[] places)
    {
        Line.Show([line]);
        foreach (var (place, card) in _cards.Take(SpinPokerRules.GridCards).Index()) card.WinOrUnWin(places.Contains(place));
    }
}
