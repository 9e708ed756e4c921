namespace Vell.Client;

/// <summary>What the screens say of VIP levels.</summary>
public static class VipLevels
{
    static readonly string[] Stones = ["Emerald", "Ruby", "Sapphire", "Onyx", "Amethyst", "Opal", "Diamond"];

    public static VipInfo Mine => Values.MyInfo.VipInfo;

    /// <summary>The points of the next level; at the top those of the last.</summary>
    public static int VipTarget => Values.SettingsOrDefaults.NextVipTarget(Mine.VipLevel);

    /// <summary>None at the top.</summary>
    public static VipConfig? Next => Values.SettingsOrDefaults.Vip.Find(level => level.Id > Mine.VipLevel);

    public static string GetStatusName(int level) =>
        level == 0 ? Localization.Text("General/None") : Use.ToListedName(Stones.ElementAtOrDefault(level - 1) ?? "None", Style.ToUpper);
}
