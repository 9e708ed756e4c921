/*
 * Shows one metal's case as shut, ready to collect or emptied, and collects its reward. The page
 * calls Init with an owner, which sets every part anew from the state of the case. Collect asks
 * the server, marks the case in the owner's data, and if he is still shown has the page draw all
 * cases again before the opening is played.
 */
using static Vell.Rules.AchievementState;

namespace Vell.Client;

/// <summary>The case that all ten achievements of a metal open.</summary>
public sealed partial class AchievementCase : View
{
    const double Emptied = 0.4;
    readonly AchievementPage _page;
    readonly int _group;
    AchievementOwner _owner = new();
    Tween? _acceptPurchaseSeq;

    public AchievementCase(AchievementPage page, int group)
    {
        InitializeComponent();
        _page = page;
        _group = group;
        var metal = Medals.Of(group);
        Metal.TranslationName = metal.NameKey;
        Medal.Of = metal.Picture;
        Case.Lacquer = metal.Colour;
        CollectButton.Click += (_, _) => Collect();
    }

    public void Init(AchievementOwner owner)
    {
        _owner = owner;
        // A running opening also writes opacity and scale, so it is brought to its end before they
        // are set here.
        _acceptPurchaseSeq?.Complete();
        var state = owner.Achievement.Cases()[_group];
        var done = owner.Complete(_group);
        Case.IsShut = state != Collected;
        Case.Opacity = state == Collected ? Emptied : 1;
        Shine.IsVisible = state != Collected;
        CollectButton.IsVisible = state == Collectable && owner.IsCurrentUser;
        Ground.Classes.Set("best", CollectButton.IsVisible);
        // One of three shows: progress while uncollectable, the button for an owner who can
        // collect, else the done mark, also on another player's collectable case.
        Done.IsVisible = state != UnCollectable && !CollectButton.IsVisible;
        ChipAmount.IsVisible = state != Collected && owner.IsCurrentUser;
        ChipAmount.Amount = Medals.CaseReward(_group);
        Progress.IsVisible = state == UnCollectable;
        Progression.Text = $"{done} / {ProfileRules.AchievementsPerGroup}";
        Filler.Value = Use.ToShare(done, ProfileRules.AchievementsPerGroup);
    }

    public void Collect()
    {
        // Another profile may be shown before the reply comes; the state belongs to the owner who
        // asked.
        var owner = _owner;
        CollectButton.Send<long>((reply, failed) => Api.Achieve.ClaimCase(_group, reply, failed), chips =>
        {
            if (chips < 1)
            {
                Toast.Tell("🤷", "Request/Refused");
                return;
            }
            owner.Achievement.SetCase(_group, Collected);
            if (this.IsShown && owner == _owner) OnCollect(chips);
            Books.Grant(new() { Chips = chips });
        });
    }

    void OnCollect(long chips)
    {
        // This runs Init on this case too, which shows it emptied. The values for the start of the
        // animation must therefore be set after it.
        _page.ShowCases(_owner);
        Case.Opacity = 1;
        Done.Scale = 0;
        Audio.PlayOneShot(Audio._audio.LuckyRewardOpen);
        _page.Viewer.FlyChips(chips, Case);
        _acceptPurchaseSeq = this.Sequence()
            .Insert(0, Case.PunchScale(0.15, 0.4, vibrato: 5))
            .Insert(0.5, Case.FadeTo(Emptied, 0.5))
            .Insert(1.2, Done.ScaleTo(1, 0.5).Ease(Ease.OutBounce));
    }
}
