namespace Vell.Client;

/// <summary>The picture of a gift or an emoji. An animated one plays its sheet once that has come.</summary>
public class GiftPicture : FlipBook
{
    /// <summary>The sheet of an animated gift, loaded or on its way.</summary>
    ContentHandle<Atlas>? _operationHandle;

    public GiftPicture()
    {
        FramesPerSecond = 20;
        this.WhenGone(Release);
    }

    public static string SheetKey(int giftId) => $"RoomGift/EmojiSheet/{giftId}.png";

    public static bool IsAnimated(int giftId) => Values.Emojis.Exists(emoji => emoji.Id == giftId && emoji.IsAnimate);

    public void ShowStill(RoomGiftType type, int giftId)
    {
        Release();
        Use.ToRoomGiftSprite(this, type, giftId);
    }

    /// <summary>The still picture stays until the sheet has come, and if it fails to. <paramref name="loaded"/> follows either way.</summary>
    public void Animate(int giftId, Action? loaded = null)
    {
        var sheet = _operationHandle = AManager.LoadAssetAsync<Atlas>(SheetKey(giftId));
        sheet.OnCompleted(() =>
        {
            if (sheet != _operationHandle) return;
            if (sheet.Result is { } atlas) Frames = [.. atlas.Sprites.OrderBy(frame => frame.Name, StringComparer.Ordinal)];
            loaded?.Invoke();
        });
    }

    public void Release()
    {
        Frames = [];
        _operationHandle?.Release();
        _operationHandle = null;
    }
}
