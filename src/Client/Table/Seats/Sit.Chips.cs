namespace Vell.Client;

// The chips of a seat, and what comes flying to it.
public partial class Sit
{
    const double BottomRow = -220;

    /// <summary>The chips in front of the player, as last set: the text may still be counting towards them.</summary>
    public long SitChip => Chip.Amount;

    /// <summary>Over the seat, except at the bottom, where the winner's banner is: there on the viewer's face, or beside anyone else's open cards.</summary>
    Point NotePlace => this.Y > BottomRow ? new(0, 104) : IsOwn ? new(0, 30) : new(210, 10);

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
        Play(new SeatNote(chip.ToDollars(), isGain: chip >= 0, seconds: 1.5, NotePlace));
    }

    public void ShowProfitOrLoss(long amount, bool isCurrentPlayer)
    {
        if (amount == 0) return;
        PlayerPossibleHand.Hide();
        Play(new SeatNote(FormattableString.Invariant($"{amount:+#,0;-#,0}"), isGain: amount > 0, seconds: 3.5, NotePlace));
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
        if (multiplier > 1) Play(new PayRatio(multiplier));
        else Effects.Children.OfType<PayRatio>().FirstOrDefault()?.Leave();
    }

    public void SetKing(bool isKing)
    {
        if (isKing && !Crown.IsVisible) Use.BumpAnim(Crown, 0, 1, 0.8);
        Crown.IsVisible = isKing;
    }

    /// <summary>A gift flies in from a point of the table and stays beside the face.</summary>
    public void ShowGift(RoomGiftType type, int id, Point from)
    {
        if (IsFree) return;
        var flying = Effects.Add(new SpriteView { Width = Gift.Width, Height = Gift.Height }, from - this.Position);
        Use.ToRoomGiftSprite(flying, type, id);
        flying.ScaleTo(1.6, 0.4).Loops(2, Loop.Yoyo);
        flying.JumpTo(Gift.Position, 120, 0.8).OnComplete(() =>
        {
            (Gift.Sprite, Gift.IsVisible) = (flying.Sprite, true);
            Use.BumpAnim(Gift, 1.4, 1, 0.6);
            flying.Destroy();
        });
    }
}
