/*
 * Writes the player's own data onto the plate in three separate parts: profile, level and VIP.
 * Each method reads Values.MyInfo anew and nothing here listens for changes, so a caller must run
 * the matching method after one.
 */
namespace Vell.Client;

/// <summary>The player in the lobby's corner: face, level, name and the way to the next VIP level.</summary>
public sealed partial class PlayerPlate : View
{
    const int VipItems = 500;

    public PlayerPlate() => InitializeComponent();

    public void ShowProfile()
    {
        userName.Text = Use.CheckBlueTick(Markup.Literal(Values.MyInfo.Username));
        Use.Download(ProfilePicture, Values.MyInfo.PictureUrl);
    }

    public void ShowLevel()
    {
        var level = Values.MyInfo.LevelInfo;
        Level.Content = level.Level;
        Experience.KillTweens();
        Experience.To(Ring.ValueProperty, Use.ToShare(level.Xp, level.EndXp), 0.9).Delay(0.4);
    }

    public void ShowVip()
    {
        var (level, points) = (Values.MyInfo.VipInfo.VipLevel, Values.MyInfo.VipInfo.CurrentPoint);
        (Vip.IsVisible, VipLevel.Text) = (level > 0, level > 0 ? $"VIP {level}" : "VIP");
        // The gem's index starts at 0, so level 1 gives 0; level 0 is raised to 1 to stay in
        // range.
        Use.ToVipCardGem(Vip, Math.Clamp(level, 1, HouseRules.TopVipLevel) - 1);
        vipFillerRect.Value = Use.ToShare(points, Values.SettingsOrDefaults.NextVipTarget(level));
        // Pictures the next level: level 0 gives item 501, and the top level stays at its own.
        Use.ToItemTypeImg(VipProfileItem, VipItems + Math.Min(level + 1, HouseRules.TopVipLevel));
        // Reads the bar's value, so it must follow the line that fills it.
        maxLabel.IsVisible = level >= HouseRules.TopVipLevel && vipFillerRect.Value >= 1;
        VipProfileItem.IsVisible = !maxLabel.IsVisible;
    }
}
