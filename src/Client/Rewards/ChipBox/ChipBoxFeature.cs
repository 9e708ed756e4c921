/*
 * Takes in the chip box that comes with the player, a purchase or a played hand, and passes it to
 * Update, which stores it, restarts its countdown, rechecks both badges and tells the views.
 * Storing has to come first, because badges and views read the box from Values.MyInfo.
 */
namespace Vell.Client;

sealed class ChipBoxFeature : Feature
{
    static ChipBox? Mine => Values.MyInfo.ChipBox;

    public override IEnumerable<Badge> Badges =>
    [
        new(CircleType.ChipBox, () => Mine?.Collectable > 0),
        new(CircleType.ChipBoxUpdate, () => Mine is { } box && (box.Current == box.Target || box.Hands < 1)),
    ];

    public override void PlayerArrived(CurrentUserInfo player) => Update(player.ChipBox);

    public override void TakeTotals(PurchaseSuccess result)
    {
        if (result.ChipBox is { } box) Update(box);
    }

    public override void HandPlayed(UpdateChipsInfo result)
    {
        // A hand whose result has no box leaves the stored one as it is.
        if (result.ChipBox is not { } box) return;
        Update(box);
        ChipBoxIcon.Instance?.SetAnim();
    }

    public static void Update(ChipBox box)
    {
        Values.MyInfo.ChipBox = box;
        VellEventHandler.SetChipBoxExpire(box.Expire);
        CircleNotifications.Check(CircleType.ChipBox);
        CircleNotifications.Check(CircleType.ChipBoxUpdate);
        VellEventHandler.OnChipBoxChanged?.Invoke();
    }

    [Opens(ViewerType.ChipBoxPanel)]
    static void Open() => Viewers.ChipBoxPanel.Show();
}
