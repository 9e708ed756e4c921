/*
 * Turns a run's winnings into one row per prize type, and keeps the rows by type so that a later
 * win can make its row bounce. Set empties and refills both the panel and the dictionary, so Punch
 * finds only rows of the last Set.
 */
namespace Vell.Client;

/// <summary>What a run has won so far, a row for each kind.</summary>
public sealed class HeatPot : StackPanel
{
    readonly Dictionary<EventRewardType, PrizeRow> _rows = [];

    public void Set(SideProductModel pot)
    {
        var groups = pot.AlbumPack?.Packs ?? [];
        // A group counts as a heat card only with exactly four entries, the last being
        // HeatCardType; of 5 groups with 2 such, 3 count as albums.
        var heatCards = groups.Count(group => group is [_, _, _, CardPacks.HeatCardType]);
        this.DestroyChildren();
        _rows.Clear();
        Add(EventRewardType.Chip1, pot.Chip);
        Add(EventRewardType.Gold, pot.Gold);
        Add(EventRewardType.Album, groups.Count - heatCards);
        Add(EventRewardType.Collection, heatCards);
        if (_rows.Count == 0) Children.Add(new LocalizedText { Classes = { "body", "centred" }, TranslationName = "HeatWave/EmptyPot" });
    }

    /// <summary>
    /// All chip types share the Chip1 row; a type without a row does nothing.
    /// </summary>
    public void Punch(EventRewardType type) => _rows.GetValueOrDefault(type.IsChips() ? EventRewardType.Chip1 : type)?.PunchScale(0.12, 0.5, vibrato: 3);

    /// <summary>As the whole machine writes it.</summary>
    public static string AmountOf(EventRewardType type, long value) =>
        type.IsChips() ? $"$ {value.ToChipKMB()}" : EventPrizes.Amount(type, value);

    void Add(EventRewardType type, long amount)
    {
        var sprite = EventPrizes.Sprite(type, EventTheme.Of(PokerEventType.AlbumEvent));
        if (amount > 0) Children.Add(_rows[type] = new(sprite, EventPrizes.Name(type), AmountOf(type, amount)));
    }
}
