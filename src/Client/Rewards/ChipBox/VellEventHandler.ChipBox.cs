/*
 * Counts down the chip box's time on a named timer and writes each tick into the stored box.
 */
namespace Vell.Client;

public static partial class VellEventHandler
{
    public static Action? OnChipBoxChanged { get; set; }

    public static event Action? OnChipBoxTimeLeft;

    public static void SetChipBoxExpire(long expire) => Start("ChipBoxExpireTimeTick", expire, left =>
    {
        Values.MyInfo.ChipBox.Expire = (int)left;
        OnChipBoxTimeLeft?.Invoke();
    }, tickAtStart: false);
}
