/*
 * Maps an achievement's id to its metal, texts, target and reward. The settings are read anew on
 * each call, so nothing here needs refreshing when they change.
 */
namespace Vell.Client;

/// <summary>The three groups of achievements, and what the settings say of them.</summary>
static class Medals
{
    static readonly (string Picture, string NameKey, Color Colour)[] Metals =
        [("🥉", "Ach/Bronze", Colors.Bronze), ("🥈", "Ach/Silver", Colors.Silver), ("🥇", "Ach/Gold", Colors.Gold)];

    static GameConfig Config => Values.SettingsOrDefaults.Config;

    public static (string Picture, string NameKey, Color Colour) Of(int group) => Metals.Ratio(group);

    /// <summary>
    /// Ids run metal by metal: with ten to a group, 13 / 10 gives 1, silver.
    /// </summary>
    public static int GroupOf(int id) => id / ProfileRules.AchievementsPerGroup;

    public static int Target(int id) => Config.Targets.Achievement.ElementAtOrDefault(id);

    public static long Reward(int id) => Config.Rewards.Achievement.At(id);

    public static long CaseReward(int group) => Config.Rewards.AchievementCase.At(group);

    public static string Name(int id, string? fallback = null) => Localization.Text($"Ach/Name/{id}", fallback ?? "");

    /// <summary>
    /// Asked first with an empty fallback to learn whether the text exists, then again with the
    /// target filled in.
    /// </summary>
    public static string Description(int id) =>
        Localization.Text($"Ach/Desc/{id}", "") == "" ? "Achievement_desc:NOTFOUND" : Localization.Text($"Ach/Desc/{id}", ("target", Target(id).ToGrouped()));
}
