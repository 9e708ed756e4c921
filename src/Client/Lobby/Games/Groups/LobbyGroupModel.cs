/*
 * Turns the open game modes and the bonus state into the entries of the lobby's list. Build
 * filters each source, wraps what passes in the record for its kind and sorts them together by
 * OrderIndex. Records with stakes override Levels; for the others it stays empty.
 */
namespace Vell.Client;

/// <summary>One playable thing of the lobby's game list.</summary>
public abstract record LobbyGroupModel(LobbyGroupModelType modelType, int OrderIndex, GameMode? GameMode = null, string? imageUrl = null)
{
    public PokerMode Mode => GameMode?.Mode ?? PokerMode.Any;

    /// <summary>What the stake slider chooses from.</summary>
    public virtual IReadOnlyList<StakeItem> Levels => [];

    /// <summary>All that is on offer now, in the order of the list.</summary>
    public static List<LobbyGroupModel> Build(IEnumerable<GameMode> modes, BonusStateResponse bonus)
    {
        // A mode that is switched on but has no enabled stake is left out too.
        var open = modes.Where(game => game.IsEnable && game.Stakes.Exists(level => level.Enable)).OrderBy(game => game.OrderIndex).ToList();
        List<LobbyGroupModel> groups = [.. open.Where(game => game.Mode != PokerMode.SitNGo).Select(game => new StandartGroupModel(game))];
        if (bonus.IsReady)
        {
            groups.AddRange(bonus.Events.Where(PokerEventGroupModel.IsListed).Select(running => new PokerEventGroupModel(running)));
            groups.AddRange(bonus.Offers.Where(offer => offer is { IsDynamic: true, TimeLeft: > 0 } && offer.IsShownIn(OfferShowArea.Lobby))
                .Select(offer => new DynamicOfferGroupModel(offer)));
        }
        // The pattern fails on an empty list, which SitNGoGroupModel could not take, since it
        // reads Games[0].
        if (open.FindAll(game => game.Mode == PokerMode.SitNGo) is [_, ..] tournaments) groups.Add(new SitNGoGroupModel(tournaments));
        // The sort is stable: at equal OrderIndex, games come before events, events before offers,
        // and tournaments last.
        return [.. groups.OrderBy(group => group.OrderIndex)];
    }
}
