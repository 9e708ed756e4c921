/*
 * Makes one game mode a list entry with its enabled stakes.
 */
namespace Vell.Client;

public sealed record StandartGroupModel(GameMode Game) : LobbyGroupModel(LobbyGroupModelType.Standard, Game.OrderIndex, Game)
{
    /// <summary>
    /// Filtered once, at construction; a stake enabled later needs a new model.
    /// </summary>
    public override IReadOnlyList<StakeItem> Levels { get; } = Game.Stakes.FindAll(level => level.Enable);
}
