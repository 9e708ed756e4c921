namespace Vell.Client;

/// <summary>The players whose chat is hidden, kept on this computer, and those whom the player has reported since signing in.</summary>
public static class MuteList
{
    const string MuteKey = "MuteList";
    static HashSet<string>? _muted;

    static HashSet<string> Reported => AccountState.Of<ReportedPlayers>();

    static HashSet<string> Muted => _muted ??= [.. StoredList.Read<string>(MuteKey)];

    public static bool PlayerIsMute(string? playerId) => playerId is not null && Muted.Contains(playerId);

    /// <summary>Mutes or unmutes, and tells whether the player is muted now.</summary>
    public static bool MutePlayer(string playerId)
    {
        var muted = Toggle(Muted, playerId);
        StoredList.Write(MuteKey, Muted);
        return muted;
    }

    public static bool PlayerIsReported(string playerId) => Reported.Contains(playerId);

    public static bool ReportPlayer(string playerId) => Toggle(Reported, playerId);

    /// <summary>As at the start of a run.</summary>
    internal static void Reset() => _muted = null;

    static bool Toggle(HashSet<string> players, string playerId) => !players.Remove(playerId) && players.Add(playerId);

    sealed class ReportedPlayers : HashSet<string>;
}
