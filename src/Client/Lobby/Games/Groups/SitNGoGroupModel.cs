namespace Vell.Client;

/// <summary>All sit-and-go tournaments as one group, with a level for each buy-in.</summary>
public sealed record SitNGoGroupModel(List<GameMode> Games) : LobbyGroupModel(LobbyGroupModelType.SitNGo, Games[0].OrderIndex, Games[0])
{
    public override IReadOnlyList<StakeItem> Levels { get; } =
        [.. Games.SelectMany(game => game.Stakes.Where(level => level.Enable).OrderBy(level => level.MinBuy))];
}
