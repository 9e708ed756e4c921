/*
 * Builds a challenge's text from the localized task and the lobby's stakes, and wraps the RushInfo
 * calculations that take a Rush so that callers need not pass one. Both descriptions share
 * TaskText and differ in colour and in the line about stakes.
 */
namespace Vell.Client;

/// <summary>The words of a challenge, and the rush pass under this run's settings.</summary>
public static class ChallengeRecords
{
    /// <summary>
    /// Read afresh on each use, so that settings which arrive later count at once.
    /// </summary>
    static Rush Settings => Values.SettingsOrDefaults.Config.Rush;

    extension(Challenge challenge)
    {
        /// <summary>The task and, where it asks for stakes, the lowest blinds that count.</summary>
        public string Description()
        {
            var task = TaskText(challenge, "<color=yellow>");
            // Null before login, or when the lobby has no such mode or group; the description is
            // then the task alone.
            var stakes = Values.LoginOk?.LobbyItems.Find(game => game.Mode == challenge.Mode)?.Stakes.Find(level => level.GroupId == challenge.GroupId);
            // Needs at least two stakes, the first not zero: [50, 100] adds the line, [0, 100] or
            // [50] does not.
            return challenge is { Type: not ChallengeTargetType.Video, GroupId: not 0 } && stakes?.Stake is [not 0 and var small, var big, ..]
                ? $"{task}\n<#FFC764>{small.ToChipKMB()} / {big.ToChipKMB()}</color> {Localization.Text("ChallengeOrBetter")}"
                : task;
        }

        public string ShortDescription() => TaskText(challenge, "<#FFB358>");
    }

    extension(RushInfo pass)
    {
        public static Rush Rules => Settings;

        public static long Free_Chip(int level) => RushInfo.Free_Chip(level, Settings);

        public static long Point(int level) => RushInfo.Point(level, Settings);

        public static SideProductModel GetSideProduct(int level, int segment, string status) =>
            Use.GetSideProducts(RushInfo.SideProductId(level, segment, status));

        public static RushPassItemModel RushModel(int level, RushInfo rush) => RushInfo.RushModel(level, rush, Settings, id => Use.GetSideProducts(id));

        public int CollectableBonus() => pass.CollectableBonus(Settings);
    }

    static string TaskText(Challenge challenge, string colorTag)
    {
        // The token must be set before the text is looked up, and each call overwrites the last
        // target.
        Localization.SetToken("ChallengeTarget", $"{colorTag}{challenge.Target.ToChipKMB()}</color>");
        return Localization.Text($"ChallengeType/{(int)challenge.Type}");
    }
}
