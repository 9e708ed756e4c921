namespace Vell.Client;

/// <summary>Fresh chips arrive at a seat: sparks on its plate for a top-off, and for a re-buy a whole stack that drops into it.</summary>
sealed class ReBuyEffect : Anchored
{
    static readonly Point Plate = new(0, -96);

    public ReBuyEffect(long chips, bool isTopOff)
    {
        var sparks = this.Add(ParticlePresets.Flash(), Plate);
        (sparks.Area, sparks.Speed) = (new Size(140, 20), (60, 320));
        sparks.Finished += this.Destroy;
        if (isTopOff)
        {
            sparks.Play();
            return;
        }
        this.Add(new SeatNote(Localization.Text("Seat/ReBuy"), isGain: true, seconds: 1.2));
        var stack = this.Add(new ChipStack { Width = 120, Height = 100, Amount = chips, Scale = 0 }, new Point(0, 20));
        stack.Sequence()
            .Append(stack.ScaleTo(1, 0.35).Ease(Ease.OutBack))
            .Insert(0.8, stack.MoveTo(Plate, 0.3).Ease(Ease.InBack)).Join(stack.ScaleTo(0, 0.3).Ease(Ease.InCubic))
            .Call(sparks.Play)
            .Call(() => Audio.PlayOneShot(Audio.Clip("chip_stack")));
    }
}
