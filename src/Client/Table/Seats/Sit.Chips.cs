namespace Vell.Client;

// The chips of a seat, and what comes flying to it.
public partial class Sit
{
    static readonly Point CrownPlace = new(0, 78);

    Tween? _crowning;

    /// <summary>The chips in front of the player, as last set: the text may still be counting towards them.</summary>
    public long SitChip => Chip.Amount;

    public void SetSitChip(long chip, bool animate = false)
    {
        if (!animate)
        {
            Chip.Set(chip);
            return;
        }
        Chip.FillBalance(chip);
        if (IsOwn) Audio.Sfx.PlayOneShot(Audio._audio.ChipIncrementSound, 1.4);
    }

    public void WinnerChipColorAnim() => Chip.Flash();

    /// <summary>Lets an amount rise from the seat. Its chips change only with <paramref name="isSetChip"/>.</summary>
    public void IncrementSitChip(long chip, bool isSetChip)
    {
        if (isSetChip) SetSitChip(SitChip + chip);
        else if (IsOwn) Audio.PlayOneShot(Audio._audio.ProfitAnimation);
        Note(new(chip.ToDollars(), isGain: chip >= 0, seconds: 1.5));
    }

    public void ShowProfitOrLoss(long amount, bool isCurrentPlayer)
    {
        if (amount == 0) return;
        PlayerPossibleHand.Hide();
        Note(new(FormattableString.Invariant($"{amount:+#,0;-#,0}"), isGain: amount > 0, seconds: 3.5));
        if (isCurrentPlayer) Audio.PlayOneShot(amount > 0 ? Audio._audio.ShowProfitSound : Audio._audio.ShowLossSound);
    }

    public void AutoReBuy(long chip, bool isTopOff)
    {
        SetSitChip(chip);
        Play(new ReBuyEffect(chip, isTopOff));
    }

    /// <summary>The factor by which the seat's win is paid; it shows only above 1.</summary>
    public void ToggleMultiplier(int multiplier)
    {
        if (multiplier > 1) Play(new PayRatio(multiplier) { Position = new(this.X > 0 ? 140 : -140, 20) }); // clear of the open cards
        else Effects.Children.OfType<PayRatio>().FirstOrDefault()?.Leave();
    }

    public void ShowXp(XpEarneds earned) => Play(new LevelViewer(earned));

    /// <param name="from">Where the crown flies in from; without it, it is there at once.</param>
    public void SetKing(bool isKing, Point? from = null)
    {
        if (isKing == Crown.IsVisible) return;
        _crowning?.Kill();
        Crown.IsVisible = isKing;
        CrownFrame.IsVisible = isKing;
        Crown.Position = CrownPlace;
        CrownFrame.Value = 1;
        if (!isKing || from is not { } world) return;
        (Crown.WorldPosition, CrownFrame.Value) = (world, 0);
        _crowning = this.Sequence().Append(Crown.JumpTo(CrownPlace, 60, 1).Ease(Ease.InOutSine)).Insert(0.5, CrownFrame.To(Ring.ValueProperty, 1, 0.5));
    }

    void Note(SeatNote note)
    {
        Notes.DestroyChildren();
        Notes.Add(note);
    }
}
