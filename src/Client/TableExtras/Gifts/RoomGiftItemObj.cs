namespace Vell.Client;

/// <summary>The gift of a seat or of the dealer: it flies in from the sender, stays for five seconds and is gone. The next takes its place.</summary>
public sealed class RoomGiftItemObj : FlipBook
{
    const double FadeSeconds = 0.3, FlightSeconds = 1, Stay = 5;

    /// <summary>The sheet of an animated gift, loaded or on its way.</summary>
    ContentHandle<Atlas>? _operationHandle;

    public RoomGiftItemObj()
    {
        (Width, Height, IsVisible, IsHitTestVisible, FramesPerSecond) = (88, 88, false, false, 20);
        this.WhenGone(Release);
    }

    /// <summary>Where it comes to rest.</summary>
    public Point Home { get; set; }

    public static string SheetKey(int giftId) => $"RoomGift/EmojiSheet/{giftId}.png";

    public void SetMove(Sit from, RoomGiftSendInfo gift)
    {
        Stop();
        Use.ToRoomGiftSprite(this, gift.GiftType, gift.GiftId); // of an animated gift too, until its sheet has come, and if it fails to
        if (Values.Emojis.FirstOrDefault(emoji => emoji.Id == gift.GiftId) is { IsAnimate: true }) LoadSheet(gift.GiftId);
        (IsVisible, Opacity, this.Scale, this.Angle, this.WorldPosition) = (true, 0, 0, 0, from.WorldPosition);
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

    public void Release()
    {
        Frames = [];
        _operationHandle?.Release();
        _operationHandle = null;
    }

    void LoadSheet(int giftId)
    {
        var sheet = _operationHandle = AManager.LoadAssetAsync<Atlas>(SheetKey(giftId));
        sheet.OnCompleted(() =>
        {
            if (sheet == _operationHandle && sheet.Result is { } atlas) Frames = [.. atlas.Sprites.OrderBy(frame => frame.Name, StringComparer.Ordinal)];
        });
    }
}
