namespace Vell.Rules;

public sealed class Rewards
{
    [JsonPropertyName("a")] public long[] Achievement { get; set; } = [];
    [JsonPropertyName("ac")] public long[] AchievementCase { get; set; } = [];

    /// <summary>The base values of the lucky wheel's twelve slices.</summary>
    [JsonPropertyName("lb")] public long[] luckyBonus { get; set; } = [];

    [JsonPropertyName("lrg")] public int LuckyGold { get; set; }
    [JsonPropertyName("ls")] public long LevelStart { get; set; }
    [JsonPropertyName("ds")] public long DailyStart { get; set; }
    [JsonPropertyName("dn")] public long DailyNext { get; set; }

    /// <summary>Every how many days the daily reward adds gold: 0 never, -1 always.</summary>
    [JsonPropertyName("dm")] public int DailyGoldMod { get; set; }

    [JsonPropertyName("dg")] public int DailyGoldAmount { get; set; }
    [JsonPropertyName("dml")] public int[] DailyMultiplier { get; set; } = [];
    [JsonPropertyName("dt")] public int[] DailyTicket { get; set; } = [];
    [JsonPropertyName("vb")] public long VideoBonus { get; set; }

    /// <summary>The chips that one gold takes out of the cash bank.</summary>
    [JsonPropertyName("cp")] public long CashPay { get; set; }

    /// <summary>The daily reward before any VIP or league share; the first day is 0.</summary>
    public (long Chip, int Gold, int Ticket) Daily(int day)
    {
        var count = day + 1;
        var hasGold = DailyGoldMod == -1 || (DailyGoldMod > 0 && count % DailyGoldMod == 0);
        return (DailyMultiplier.Ratio(count / 5) * DailyStart + count * DailyNext, hasGold ? DailyGoldAmount : 0, DailyTicket.Ratio(day / 5));
    }
}
