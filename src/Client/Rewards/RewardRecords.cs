namespace Vell.Client;

/// <summary>The rewards of levels and videos under this run's settings, for the signed-in player.</summary>
public static class RewardRecords
{
    extension(LevelBonus bonus)
    {
        public bool IsCollected => bonus.IsCollectedBy(Values.MyInfo.LevelInfo);
        public bool IsCollectable => bonus.IsCollectableBy(Values.MyInfo.LevelInfo);
        public bool IsLocked => bonus.IsLockedFor(Values.MyInfo.LevelInfo);
    }

    extension(BonusVideoValue)
    {
        /// <param name="sideBonus">The chips are those of the video series, not of a plain video.</param>
        public static BonusVideoValue Get(bool sideBonus)
        {
            var series = Use.GetSideProducts("videoseries_20");
            var chips = sideBonus ? series.Chip : Values.SettingsOrDefaults.Config.Rewards.VideoBonus;
            return new() { Chip = chips, Gold = series.Gold, VipPoint = series.VipPoint };
        }
    }
}
