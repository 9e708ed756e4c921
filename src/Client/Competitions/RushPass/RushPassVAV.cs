using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The levels of the rush pass side by side, and the jackpot after them.</summary>
public sealed class RushPassVAV : RecycledList
{
    public RushPassVAV()
    {
        Orientation = Orientation.Horizontal;
        Row<RushPassItemModel, RushPassJackPot>(() => Wired(new RushPassJackPot(), card => card.collectButton), (card, model) => card.SetJackPot(model),
            when: model => model.modelType == RushPassItemType.JackPot);
        Row<RushPassItemModel, RushPassItems>(() => Wired(new RushPassItems(), card => card.getAllButton), (card, model) => card.SetItems(model));
    }

    public event Action? CollectAsked;

    /// <summary>The one collect key stands after the last level that has something due; at the last level, on it.</summary>
    public static List<RushPassItemModel> Models(RushInfo pass)
    {
        var levels = Enumerable.Range(1, RushInfo.Rules.MaxLevel).Select(level => RushInfo.RushModel(level, pass)).ToList();
        if (levels.FindLast(level => level.IsCollectable) is { } last) (levels.ElementAtOrDefault(last.ItemId) ?? last).IsCollectButtonActive = true;
        return [.. levels, new() { modelType = RushPassItemType.JackPot, ItemId = RushInfo.Rules.JackpotLevel }];
    }

    public void AddItems()
    {
        var models = Models(Values.RushInfo);
        Show(models);
        ScrollTo(Math.Min(Values.RushInfo.Level, models.Count - 1), align: 0.5);
    }

    TCard Wired<TCard>(TCard card, Func<TCard, Button> key)
    {
        key(card).Click += (_, _) => CollectAsked?.Invoke();
        return card;
    }
}
