namespace Vell.Rules;

/// <summary>One seat of a recorded hand.</summary>
public sealed class LogSitDto
{
    const long Returned = -1;

    [JsonPropertyName("s")] public int SitNo { get; set; }
    [JsonPropertyName("i")] public string UserId { get; set; } = "";
    [JsonPropertyName("n")] public string Username { get; set; } = "";
    [JsonPropertyName("p")] public string Picture { get; set; } = "";
    [JsonPropertyName("l")] public int Level { get; set; }

    /// <summary>The hole cards and the best hand, each comma-separated.</summary>
    [JsonPropertyName("c")] public string[] Cards { get; set; } = ["", ""];

    /// <summary>Indexed by <see cref="LogT"/>.</summary>
    [JsonPropertyName("v")] public long[] Values { get; set; } = new long[18];

    [JsonPropertyName("cs")] public string? Seed { get; set; }

    public bool IsFold { get; set; }
    public bool IsAllin { get; set; }
    public bool IsSitOut { get; set; }

    /// <summary>Five, or seven where blackjack's further bets were written.</summary>
    IEnumerable<int> Spots => Enumerable.Range(0, Values.Length > (int)LogT.Win_7 ? 7 : 5);

    /// <summary>How many bet spots have slots.</summary>
    public const int MostSpots = 7;

    /// <summary>The slots of a dealer game's bet spot, counted from 0.</summary>
    public static (LogT Bet, LogT Win) Slots(int spot) =>
        spot < 4 ? (LogT.Bet_1 + spot, LogT.Win_1 + spot) : (LogT.Bet_5 + 2 * (spot - 4), LogT.Win_5 + 2 * (spot - 4));

    public void Set(LogT t, long v)
    {
        if ((int)t >= Values.Length) Values = [.. Values, .. new long[(int)LogT.Win_7 + 1 - Values.Length]];
        Values[(int)t] = v;
    }

    public void Inc(LogT t, long v) => Set(t, Get(t) + v);

    public long Get(LogT t) => Values.ElementAtOrDefault((int)t);

    /// <summary>The last action and the bet of a street: 1 flop, 2 turn, 3 river, anything else before the flop.</summary>
    public (ActionType Action, long Bet) Get(int street)
    {
        var offset = street is >= 1 and <= 3 ? street : 0;
        return ((ActionType)Get(LogT.Holdem_Action_PreFlop + offset), Get(LogT.Holdem_PreFlop + offset));
    }

    /// <summary>The stakes on a dealer game's bet spots.</summary>
    public long[] BetTrio() => [.. Spots.Select(spot => Get(Slots(spot).Bet))];

    /// <summary>The wins on the bet spots; -1 marks a stake that was returned.</summary>
    public long[] WinTrio() => [.. Spots.Select(spot => Get(Slots(spot).Win))];

    /// <summary>The stakes, and what each paid to one; -1 for a stake that was returned.</summary>
    public (long[] Stakes, float[] Ratios) Trio()
    {
        var stakes = BetTrio();
        return (stakes, [.. stakes.Zip(WinTrio(), (stake, win) => win == Returned ? Returned : win < 1 || stake < 1 ? 0 : (float)win / stake)]);
    }

    /// <summary>Adds the seat's result to an amount: the wins, less the stakes that were lost.</summary>
    public long Profit(bool isTrio, long amount)
    {
        if (isTrio)
            return amount + BetTrio().Zip(WinTrio(), (stake, win) => win == Returned ? 0 : win > 0 ? win : win - stake).Sum();
        var won = Get(LogT.WinChip);
        return amount + (won != 0 ? won : -Enumerable.Range(0, 4).Sum(street => Get(street).Bet));
    }
}
