/*
 * Shows the ring count of one series, the points towards the next ring, and a button to wear the
 * ring. The series is fixed at construction; Set draws it for an owner, and the panel handles the
 * button's click with ItemType.
 */
namespace Vell.Client;

/// <summary>The rings of one city's sit-and-gos, and the way to the next.</summary>
public sealed partial class RingSeriesItem : View
{
    readonly RingPointType _group;

    public RingSeriesItem(RingPointType group)
    {
        InitializeComponent();
        _group = group;
        Use.ToRing(Jewel, (int)group);
        City.Text = Use.ToRingName((int)group);
    }

    public int ItemType => ProfileRules.FirstRingItem + (int)_group;

    public void Set(AchievementOwner owner)
    {
        // A player without an entry for this series is drawn from a new, empty one.
        var ring = owner.Rings?.Find(each => each.GroupId == _group) ?? new();
        var isWorn = owner.IsCurrentUser && Values.MyInfo.Item == ItemType;
        ProgressText.Text = $"{ring.CurrentPoint}/{ring.TargetPoint}";
        Filler.Value = Use.ToShare(ring.CurrentPoint, ring.TargetPoint);
        // Grey until the first ring is won, and only then can it be worn.
        Jewel.Grey = ring.Ring < 1 ? 1 : 0;
        HowManyText.Content = $"X{ring.Ring}";
        HowManyText.IsVisible = ring.Ring > 0;
        Ground.Classes.Set("own", isWorn);
        ShowProfileButton.IsVisible = owner.IsCurrentUser && ring.Ring > 0;
        ShowProfileButton.Classes.Set("go", !isWorn);
        ShowProfileButton.Content = Localization.Text(isWorn ? "UserProfile/RemoveFromProfile" : "UserProfile/ShowOnProfile");
    }
}
