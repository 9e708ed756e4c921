namespace Vell.Server;

/// <summary>What the date dresses the game in: winter, Valentine's week, Saint Patrick's and Easter. Clients learn it from their configuration.</summary>
sealed class TimeOfYear(World world) : Feature
{
    ConceptType? _forced;

    public ConceptType Look => _forced ?? Of(DateOnly.FromDateTime(world.Time.GetUtcNow().UtcDateTime));

    /// <summary>The picture that stands for the chips in the lobby.</summary>
    public List<LobbyChipModel> Chips => Look == ConceptType.Default
        ? []
        : [new() { Url = $"/chips/{Look}.webp".ToLowerInvariant(), IsActive = true, IsParticleActive = Look != ConceptType.Noel }];

    public override void AddCommands(Commands commands) => commands.Add("dress", "[Default|Noel|Valentine|SaintPatricks|Easter]",
        "dresses the game from the next visit to the lobby on, until a restart; alone, by the date", line =>
        {
            _forced = line.Words is [] ? null : line.Choice<ConceptType>(0);
            world.Sessions.PushToAll("RemoteConfigChanged");
        });

    public static ConceptType Of(DateOnly day) => day switch
    {
        { Month: 12 } or { Month: 1, Day: <= 6 } => ConceptType.Noel,
        { Month: 2, Day: >= 7 and <= 14 } => ConceptType.Valentine,
        { Month: 3, Day: >= 11 and <= 17 } => ConceptType.SaintPatricks,
        _ when (EasterSunday(day.Year).DayNumber - day.DayNumber) is >= -1 and <= 7 => ConceptType.Easter,
        _ => ConceptType.Default,
    };

    /// <summary>The Sunday after the first full moon of spring, by the Gregorian church calendar.</summary>
    static DateOnly EasterSunday(int year)
    {
        var century = year / 100;
        var moon = (19 * (year % 19) + century - century / 4 - (8 * century + 13) / 25 + 15) % 30;
        if (moon == 29 || (moon == 28 && year % 19 > 10)) moon--;
        var fullMoon = new DateOnly(year, 3, 21).AddDays(moon);
        return fullMoon.AddDays(7 - (int)fullMoon.DayOfWeek);
    }
}
