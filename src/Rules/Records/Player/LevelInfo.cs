namespace Vell.Rules;

public sealed class LevelInfo
{
    [JsonPropertyName("l")] public int Level { get; set; } = 1;

    /// <summary>The highest level whose reward was collected.</summary>
    [JsonPropertyName("c")] public int Current { get; set; }

    [JsonPropertyName("x")] public long Xp { get; set; }
    [JsonPropertyName("e")] public long EndXp { get; set; }

    /// <summary>The number of level rewards that wait.</summary>
    public int LevelDiff => Level - Current;

    public static LevelBonus LevelBonus(int level, GameSettings settings) => new()
    {
        Level = level,
        Chip = level * settings.Config.Rewards.LevelStart,
        Gold = level % 5 == 0 ? 1 : 0,
        Ticket = Math.Clamp(level, 5, 10),
        Pack = GetAlbumPack(level),
    };

    public static int GetAlbumPack(int level) => level switch
    {
        > 250 => level % 5 == 0 ? 255 : 0,
        > 0 when level == 5 || level % 25 == 0 => level,
        _ => 0,
    };
}
