namespace Vell.Client;

/// <summary>A card that stands behind the table games whatever the server offers: a mini game, or the rewarded video.</summary>
/// <param name="modType">Which mini game.</param>
public sealed record SideGroupModel(LobbyGroupModelType Kind, int modType = 0) : LobbyGroupModel(Kind, int.MaxValue)
{
    public static IEnumerable<SideGroupModel> All =>
        [.. MiniGameDoors.Cards.Select((_, game) => new SideGroupModel(LobbyGroupModelType.MiniGame, game)), new(LobbyGroupModelType.Video)];
}
