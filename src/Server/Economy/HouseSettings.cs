/*
 * Builds the settings object from constants, from the sums in Income, and from two tables that are
 * reckoned row by row. VipLevel makes a row from a point target and its position, League makes one
 * from the league's number, and both turn that number into rates through Share. No state is kept,
 * so each call of Create reckons the settings anew.
 */
namespace Vell.Server;

/// <summary>The house's numbers. Their yardstick: a dollar buys 350 million chips or 10 gold. What is given away follows from <see cref="Income"/>.</summary>
static class HouseSettings
{
    public const int StartGold = 50, LevelsPerGold = 10;

    /// <summary>
    /// Both are long, so that products such as 40 * B are reckoned in 64 bits; an int ends near 2.1
    /// billion.
    /// </summary>
    const long M = 1_000_000, B = 1_000 * M;
    const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    /// <summary>
    /// The nested braces without new write into objects that GameSettings already holds, so a value
    /// not named here keeps its default. Select hands VipLevel the position as second argument:
    /// 7,500 stands at index 3 and becomes level 3, so the order of that list is the order of the
    /// levels.
    /// </summary>
    public static GameSettings Create() => new()
    {
        Config = {
            FirstModeIndex = ModeCatalogue.FirstModeIndex,
            Times = {
                StreakNextEligibleSecond = Day,
                StreakResetSecond = 2 * Day,
                LuckyVideoBonusNextEligibleSecond = 5 * Minute,
            },
            Limits = {
                StartChip = Income.Start,
                LoginChip = Income.SocialSignIn,
                NameUpdateGoldAmount = 10,
                PictureUploadGoldAmount = 5,
                VoteKickGoldAmount = 2,
                RemoveReferralGoldAmount = 10,
                SoundSendGoldAmount = 1,
                SendChipLevel = 10,
                SendChipAmountMin = 10 * M,
            },
            Targets = {
                LobyChatLevel = 1, // the lobby has no room of its own that a level could open
            },
            Ratios = {
                TaxPayRatio = 0.25,
                Streak = [0, 0.1, 0.2, 0.3, 0.4, 0.5, 0.75],
                Reference = [0.05, 0.1, 0.15],
            },
        },
        Vip = [.. new[] { 0, 300, 2_000, 7_500, 25_000, 75_000, 200_000, 500_000 }.Select(VipLevel)],
        League = {
            Leagues = [.. Enumerable.Range(0, Leagues.Count).Select(League)],
            PlayOffReward = [[0, 0, 40 * B], [1, 1, 20 * B], [2, 2, 10 * B], [3, 9, 5 * B], [10, 24, 2 * B], [25, 49, B], [50, 99, B / 4]],
        },
        // Two places in five are paid 4.5 of 5 buy-ins, and each point brings the jackpot a fiftieth of one.
        Mini = { SitNGo = { Ratio = [0.01, 0.006, 0.004] }, CoinFlip = { Fee = 2 } },
        Mode = {
            Trio = { Play = [0, 0, 0, 1, 4, 5, 5], PairPlus = [0, 1, 3, 6, 30, 40, 100], SixCard = [0, 0, 0, 6, 10, 15, 25, 50, 200, 1000] },
            Ultimate = { Trips = [0, 0, 0, 3, 4, 6, 8, 30, 40, 50], Blind = [0, 0, 0, 0, 1, 1, 2, 5, 25, 250] },
            HighCardFlush = { Flush = [0, 0, 0, 0, 1, 10, 100, 300], Straight = [0, 0, 0, 8, 60, 100, 1000, 8000] },
            CasinoHoldem = { Ante = [1, 1, 1, 1, 1, 2, 3, 10, 20, 100], Bonus = [0, 7, 7, 7, 7, 20, 30, 40, 50, 100] },
            CaribbeanHoldem = { Ante = [1, 1, 1, 1, 1, 1, 3, 12, 25, 200] },
            CaribbeanStud = { Call = [1, 1, 2, 3, 4, 5, 7, 20, 50, 100], Bonus = [0, 0, 0, 7, 10, 15, 20, 100, 200, 1000] },
        },
    };

    /// <summary>
    /// Dividing by 100.0 keeps the fraction that integer division would drop: three steps of 25
    /// percent give 0.75.
    /// </summary>
    static double Share(int steps, int percent) => steps * percent / 100.0;

    /// <summary>
    /// The rates start at 0 for level 0, except Ticket, which counts ten steps more and so runs
    /// from 1.0 at level 0 to 1.7 at level 7.
    /// </summary>
    static VipConfig VipLevel(int points, int level) => new()
    {
        Id = level,
        Target = points,
        Purchase = Share(level, 10),
        LuckySpin = Share(level, 25),
        VideoSeries = Share(level, 20),
        Gift = Share(level, 15),
        Daily = Share(level, 25),
        LevelUp = Share(level, 20),
        Album = Share(level, 10),
        AlbumDupi = Share(level, 10),
        Ticket = Share(10 + level, 10),
        Xp = Share(level, 10),
        ChipSend = Share(level, 5),
        EventSpin = Share(level, 10),
        ChipBox = Share(level, 10),
    };

    /// <summary>Six metals of five tiers. A metal once reached is never lost: its first tier has no safe zone.</summary>
    static LeagueInfo League(int id)
    {
        // Each league's target is 1.4 times the one before, from 100 million at id 0. The name
        // table has six entries for five ids each, so an id above 29 would throw.
        var exact = 100 * M * Math.Pow(1.4, id);
        // The rounding step is five units of the second digit, so it grows with the target: 140
        // million has a step of 50 million, 1.05 billion one of 500 million.
        var target = Use.Round((long)exact, 5 * (long)Math.Pow(10, Math.Floor(Math.Log10(exact)) - 1));
        // The last league gets Target 0, yet its reward is still reckoned from the rounded target.
        return new()
        {
            Id = id,
            Name = new[] { "Bronze", "Silver", "Gold", "Platinum", "Diamond", "Master" }[id / 5],
            Tier = new[] { "I", "II", "III", "IV", "V" }[id % 5],
            Target = id < Leagues.Count - 1 ? target : 0,
            SafeZone = id % 5 == 0 ? 0 : target / 10,
            Reward = id > 0 ? (long)(target * Income.League) : 0,
            MinId = id - id % 5,
            ChipBox = id * Income.ChipBox / 20,
            GiftLimit = 10 + id,
            GiftBonus = (id + 1) * M / 2,
            Purchase = Share(id, 2),
            LuckySpin = Share(id, 5),
            VideoSeries = Share(id, 4),
            Daily = Share(id, 5),
            LevelUp = Share(id, 4),
            Album = Share(id, 2),
            AlbumDupi = Share(id, 2),
            Ticket = Share(id, 2),
            EventSpin = Share(id, 2),
        };
    }
}
