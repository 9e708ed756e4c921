/*
 * Adds shorter forms of RushInfo's members that supply the settings and the side products
 * themselves.
 */
namespace Vell.Client;

/// <summary>The rush pass under this run's settings.</summary>
public static class RushRecords
{
    /// <summary>
    /// Read anew at each use, so newly arrived settings replace the defaults without any reset
    /// here.
    /// </summary>
    static Rush Settings => Values.SettingsOrDefaults.Config.Rush;

    extension(RushInfo pass)
    {
        public static Rush Rules => Settings;

        public static SideProductModel GetSideProduct(int level, int segment, string status) =>
            Use.GetSideProducts(RushInfo.SideProductId(level, segment, status));

        public static RushPassItemModel RushModel(int level, RushInfo rush) => RushInfo.RushModel(level, rush, Settings, id => Use.GetSideProducts(id));

        public int CollectableBonus() => pass.CollectableBonus(Settings);
    }
}
