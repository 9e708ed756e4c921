/*
 * Shows an achievement's progress, claim button or done mark, and claims its reward. The page
 * calls Set with an owner; Claim sends the request, changes that owner's data and the shared
 * count, and then calls Set again. Only the effects and the redrawing depend on the row still
 * showing the same owner.
 */
using static Vell.Rules.AchievementState;

namespace Vell.Client;

/// <summary>The row of one achievement: how far it is, and for its owner the key to its reward.</summary>
public sealed partial class AchievementItem : View
{
    readonly AchievementPage _page;
    AchievementOwner _owner = new();

    public AchievementItem(AchievementPage page, int id)
    {
        InitializeComponent();
        _page = page;
        Id = id;
        Information.Click += (_, _) => page.BringExplanationPanel(id);
        ClaimButton.Click += (_, _) => Claim();
    }

    public int Id { get; }

    public void Set(AchievementOwner owner)
    {
        _owner = owner;
        // Lists too short for this id give the default state and 0 points.
        var state = owner.Achievement.State.ElementAtOrDefault(Id);
        var points = owner.Achievement.Point.ElementAtOrDefault(Id);
        Badge.Show(Id, isAchieved: state != UnCollectable);
        Title.Text = Medals.Name(Id);
        Task.Text = Medals.Description(Id);
        // A target missing from the settings is 0, and the bar then reckons with 1.
        Filler.Value = Use.ToShare(points, Math.Max(1, Medals.Target(Id)));
        Value.Text = $"{points} / {Medals.Target(Id)}";

        Progress.IsVisible = state == UnCollectable;
        ClaimButton.IsVisible = owner.IsCurrentUser && state == Collectable;
        Information.IsVisible = !ClaimButton.IsVisible;
        Complete.IsVisible = state != UnCollectable && !ClaimButton.IsVisible;
        Ground.Classes.Set("own", ClaimButton.IsVisible);
    }

    public void Claim()
    {
        var owner = _owner;
        ClaimButton.Send<int>((reply, failed) => Api.Achieve.Claim(Id, reply, failed), paid =>
        {
            // Only a negative reply is a refusal. Any other, 0 included, is the index by which the
            // reward is looked up.
            if (paid < 0)
            {
                Toast.Tell("🤷", "Request/Refused");
                return;
            }
            owner.Achievement.State[Id] = Collected;
            // The shared count feeds the badges and must not fall below 0.
            Values.CollectableAchievement = Math.Max(0, Values.CollectableAchievement - 1);
            var chips = Medals.Reward(paid);
            var isShown = this.IsShown && owner == _owner;
            // The chips fly from the claim button, which Set hides, so this comes before the
            // redrawing. The grant is booked whether or not the row is shown.
            if (isShown) Celebrate(chips);
            Books.Grant(new() { Chips = chips });
            if (isShown) Set(owner);
        });
    }

    void Celebrate(long chips)
    {
        Audio.PlayOneShot(Audio.Clip("complete"));
        var viewer = _page.Viewer;
        viewer.Burst(ParticlePresets.Flash(), Badge);
        viewer.FlyChips(chips, ClaimButton);
        Badge.PunchScale(0.25, 0.5, vibrato: 4);

        var amount = viewer.Effects.Add(new SpendingPopup { Padding = new(28, 4), AudioBellRing = null });
        // The popup lives in the viewer's effects layer, so the row's position is turned into that
        // layer's coordinates; from there it moves by 50.
        amount.stayPosition = viewer.Effects.ToLocal(this.WorldPosition);
        amount.goPosition = amount.stayPosition + new Point(0, 50);
        amount.SpendingAnim(chips.ToDollars());
        amount.Destroy(2);
    }
}
