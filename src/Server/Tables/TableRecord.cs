namespace Vell.Server;

/// <summary>What is stored of a table. Seats are not: their chips never left the accounts.</summary>
sealed class TableRecord
{
    public const string Kind = "table";

    public RoomInfo Info { get; set; } = new();
    public StakeItem Level { get; set; } = new();
    public double JackpotRatio { get; set; }

    /// <summary>The progressive one.</summary>
    public long Jackpot { get; set; }

    /// <summary>What people have paid into that of the king modes.</summary>
    public long KingsJackpot { get; set; }

    // Of a table made by a player:
    public Password? Password { get; set; }
    public HashSet<string> Invited { get; set; } = [];
    public long Collectable { get; set; }
    public bool ClosesWhenEmpty { get; set; }

    public bool IsSound => Info is { RoomId: > 0, MaxPlayers: > 0 and <= 9, Stake: [> 0, _, _, _] } && Enum.IsDefined(Info.Mode);

    public static TableRecord Of(int roomId, PokerMode mode, StakeItem level, int maxPlayers) => new()
    {
        Level = level,
        JackpotRatio = level.JackpotRatio,
        Info = new()
        {
            RoomId = roomId,
            Name = $"{HouseRules.GroupNames[level.GroupId]} {roomId}",
            Mode = mode,
            GroupId = level.GroupId,
            Stake = level.Stake,
            MaxPlayers = maxPlayers,
            StartPlayers = mode.IsTournaments() ? maxPlayers : mode.IsDealerTable() ? 1 : 2,
            Speed = mode == PokerMode.Turbo ? "Fast" : "Normal",
            TurnTimeOut = mode == PokerMode.Turbo ? 10 : mode.IsTournaments() || mode.IsVellRules() || mode.IsDealerTable() ? 15 : 20,
        },
    };
}
