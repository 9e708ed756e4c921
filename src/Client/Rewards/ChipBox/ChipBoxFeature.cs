namespace Vell.Client;

sealed class ChipBoxFeature : Feature
{
    static ChipBox? Mine => Values.MyInfo.ChipBox;

    public override IEnumerable<Badge> Badges =>
    [
        new(CircleType.ChipBox, () => Mine?.Collectable > 0),
        new(CircleType.ChipBoxUpdate, () => Mine is { } box && (box.Current == box.Target || box.Hands < 1 || ChipBoxPanel.HasLesson)),
    ];
}
