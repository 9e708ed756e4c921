/*
 * Keeps the store's VIP strip up to date through Refresh, which runs when the strip is shown and
 * on each benefit change while it is. Refresh compares the level with the one it saw last to
 * decide on a celebration, then VipDOFill moves the bar and counts the points.
 */
using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>The player's VIP level, what it adds to a purchase, and the way to the next.</summary>
public sealed partial class VipStrip : UserControl
{
    long _points;
    /// <summary>
    /// Null until the first Refresh. A comparison with null is false, so the first showing never
    /// celebrates.
    /// </summary>
    int? _level;
    Tween? _counting;

    public VipStrip()
    {
        InitializeComponent();
        OpenVip.Click += (_, _) => Viewers.VipCenter.Show();
        this.WhileShown(() => VellEventHandler.OnBenefitChange += Refresh, () => VellEventHandler.OnBenefitChange -= Refresh);
        this.WhenShown(Refresh);
    }

    public void Refresh()
    {
        var level = VipLevels.Mine.VipLevel;
        Locked.IsVisible = level == 0;
        Vip_Current.IsVisible = level > 0;
        Use.ToGem(Vip_Current, level - 1);
        Status.Text = level == 0 ? Localization.Text("VipCenter/NotYet") : $"VIP {VipLevels.GetStatusName(level)}";
        vipInfoText.Text = level == 0 ? Localization.Text("VipCenter/HowTo") : ExtraText(Values.MyInfo.Benefit().Vip);

        Coming.IsVisible = VipLevels.Next is not null;
        // Gems count from zero, so the current level is the index of the next level's gem.
        Use.ToGem(Vip_Next, level);
        NextStatus.Text = VipLevels.GetStatusName(level + 1);
        NextInfo.Text = ExtraText(VipLevels.Next ?? new());

        if (level > _level) Celebrate();
        _level = level;
        VipDOFill();
    }

    static string ExtraText(VipConfig level) => Localization.Text("ModernLobby/Store/VIPInfoTextCurrent",
        ("nextExtraChip", $"<gradient=YellowToOrange><b>{Use.ToPercentText(level.Purchase)}</b></gradient>"));

    void Celebrate()
    {
        Use.BumpAnim(Vip_Current, 2, 1, 0.8);
        ((Panel)Vip_Current.Parent!).Add(ParticlePresets.Flash()).PlayOnce();
        Audio.PlayOneShot(Audio._audio.VipSpecialIcon, 0.4);
    }

    void VipDOFill()
    {
        var (points, target) = (VipLevels.Mine.CurrentPoint, VipLevels.VipTarget);
        filler.KillTweens();
        filler.To(RangeBase.ValueProperty, Use.ToShare(points, target), 0.4);

        _counting?.Kill();
        // Starts from the last number written, even if the count was cut short: stopped at 1,200
        // on the way to 1,500, it goes on from 1,200 to a new 1,800. The new target shows at once.
        Write(_points);
        _counting = Tween.Count(_points, points, 0.5, Write).On(this);

        void Write(long shown)
        {
            _points = shown;
            vipPointsText.Text = $"{shown.ToGrouped()} / {target.ToGrouped()}";
        }
    }
}
