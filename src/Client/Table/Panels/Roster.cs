namespace Vell.Client;

/// <summary>Everybody at the table: the seated before the spectators, the richer first. Chips that come and go move nobody.</summary>
public sealed class Roster
{
    List<PlayerInfo> _players = [];

    public event Action? Changed;

    public IReadOnlyList<PlayerInfo> Data => _players;

    /// <summary>The viewer's balance is known better than the table tells it.</summary>
    public static long ChipsOf(PlayerInfo player) => player.Id == Values.MyInfo.UserId ? Values.MyInfo.Chip : player.ChipAmount;

    public PlayerInfo? Find(string? userId) => _players.Find(player => player.Id == userId);

    /// <summary>A player who is listed already only takes or leaves a seat.</summary>
    public void AddPlayer(PlayerInfo player, bool isSit)
    {
        if (Find(player.Id) is null) _players.Add(player);
        Change(player.Id, listed => listed.IsSit = isSit);
    }

    public PlayerInfo? RemovePlayer(string userId)
    {
        if (Find(userId) is not { } player) return null;
        _players.Remove(player);
        UpdateList();
        return player;
    }

    public void ClearList()
    {
        _players.Clear();
        UpdateList();
    }

    public void Change(string userId, Action<PlayerInfo> change)
    {
        if (Find(userId) is { } player) change(player);
        UpdateList();
    }

    public void UpdateChips(string? userId, long amount)
    {
        Find(userId)?.ChipAmount = amount;
        Changed?.Invoke();
    }

    public void UpdateList()
    {
        _players = [.. _players.OrderByDescending(player => (player.IsSit, ChipsOf(player)))];
        Changed?.Invoke();
    }
}
