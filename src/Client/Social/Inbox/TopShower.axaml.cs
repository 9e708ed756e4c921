/*
 * Lays a gift's breakdown out over four items, either at once or as a timed show. Show fills the
 * total, the gift, the booster and the VIP bonus. When animated it builds one sequence that
 * springs the items in, launches the chips towards the total and then counts the figures up. Show
 * and Hide both kill the running tweens first, so two shows do not overlap.
 */
namespace Vell.Client;

/// <summary>How a collected gift is made up: the total, the gift itself, and what the booster and the VIP level added.</summary>
public sealed partial class TopShower : DockPanel
{
    const double Apart = 0.2, CountsAt = 1.7, CountSeconds = 1, Leg = 0.5;

    public TopShower() => InitializeComponent();

    /// <summary>Where the chips fly; it must be larger than the breakdown.</summary>
    public Panel? Sky { get; set; }

    public static bool IsGift() => Values.MyInfo.Boost.IsActive(BoostType.Gift);

    /// <param name="launched">Runs once the last chip of the animation is under way.</param>
    public void Show(Earnings? earnings, bool animate, Action? launched = null)
    {
        this.KillTweens();
        earnings ??= new();
        // Reward already contains the booster's share: while the booster is active, a reward of
        // 1,000 is shown as 500 for the gift and 500 for the booster.
        var gift = IsGift() ? earnings.Reward / 2 : earnings.Reward;
        GiftBoost.IsVisible = IsGift();
        (ShowerItem Item, long Amount)[] items =
            [(Granted, earnings.GrantedReward), (Base, gift), (GiftBoost, IsGift() ? gift : 0), (Vip, earnings.VipBonus)];
        // When animated, the items get no amount here, since the count that starts at CountsAt
        // writes it.
        foreach (var (item, amount) in items) item.Show(animate ? null : amount);
        Opacity = 1;
        IsVisible = true;
        if (!animate) return;

        Opacity = 0;
        var show = this.Sequence().Append(this.FadeTo(1, Apart));
        foreach (var (place, (item, amount)) in items.Index())
        {
            item.Scale = 0;
            show.Insert(place * Apart, item.ScaleTo(1, 0.4).Ease(Ease.OutElastic));
            show.Insert(CountsAt, Tween.Count(0, amount, CountSeconds, item.Write));
        }
        show.Call(CountsAt, () =>
        {
            Audio.PlayOneShot(Audio.Clip("pop_up"));
            Use.BumpAnim(Granted.ValueText, 0, 1, Apart);
        });
        for (var pop = 1; pop <= 5; pop++) show.Call(CountsAt + pop * Apart, () => Use.BumpAnim(Granted.Icon, 0, 1, Apart));
        // Chips leave at 0, 0.2 and 0.4 seconds and fly two legs of 0.5, so the last lands at 1.4,
        // before the count begins at 1.7.
        for (var chip = 0; chip < 3; chip++) show.Call(chip * Apart, Launch);
        if (launched is not null) Clock.After(2 * Apart, launched);
    }

    public void Hide()
    {
        this.KillTweens();
        IsVisible = false;
    }

    void Launch()
    {
        if (Sky.IsGone) return;
        var chip = Sky.Add(new CoinMaterialController { Sprite = CollectItemAnimate.Pref_Chips });
        chip.Position = chip.PositionAt(Vip.ValueText.WorldPosition);
        chip.Sequence()
            .Append(chip.MoveBy(-160, 200, Leg)).Join(chip.ScaleTo(1.6, Leg))
            .Append(chip.MoveTo(Granted.Icon, Leg).Ease(Ease.InSine)).Join(chip.ScaleTo(0.8, Leg))
            .OnComplete(chip.Destroy);
    }
}
