namespace Vell.Client;

/// <summary>The gift of a seat or of the dealer: it flies in from the sender, stays for five seconds and is gone. The next takes its place.</summary>
public sealed class RoomGiftItemObj : GiftPicture
{
    const double FadeSeconds = 0.3, FlightSeconds = 1, Stay = 5;

    public RoomGiftItemObj()
    {
        Width = 88;
        Height = 88;
        IsVisible = IsHitTestVisible = false;
    }

    /// <summary>Where it comes to rest.</summary>
    public Point Home { get; set; }

    public void SetMove(Sit from, RoomGiftSendInfo gift)
    {
        Stop();
        ShowStill(gift.GiftType, gift.GiftId);
        if (IsAnimated(gift.GiftId)) Animate(gift.GiftId);
        IsVisible = true;
        Opacity = 0;
        this.Scale = 0;
        this.Angle = 0;
        this.WorldPosition = from.WorldPosition;
        this.Sequence()
            .Append(this.JumpTo(Home, 80, FlightSeconds).Ease(Ease.OutSine))
            .Join(this.ScaleTo(1, FadeSeconds).Ease(Ease.Linear)).Join(this.FadeTo(1, FadeSeconds).Ease(Ease.Linear))
            .Append(this.PunchAngle(16, 1.2, vibrato: 3))
            .Insert(Stay, this.ScaleTo(0, FadeSeconds)).Join(this.FadeTo(0, FadeSeconds))
            .Call(Stop);
    }

    public void Stop()
    {
        this.KillTweens();
        IsVisible = false;
        Release();
    }
}
