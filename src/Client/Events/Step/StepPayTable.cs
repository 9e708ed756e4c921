/*
 * Groups the level's pay table by prize type and makes one row for each kind, in the order of the
 * enum, with its cells and amounts. The content is built once, in the constructor, so a new level
 * needs a new popup.
 */
namespace Vell.Client;

/// <summary>What the board holds: each kind of prize with its amounts and its cells.</summary>
public sealed class StepPayTable : PopupView
{
    public StepPayTable(EventLevel level)
    {
        var (rows, theme) = (new StackPanel(), EventTheme.Of(PokerEventType.Step));
        // Index comes before Where, so that leaving out entries does not shift the cell numbers.
        // Entry 0 is cell 1, as on the map.
        var kinds = level.PayTables.Index().Where(cell => HasRow(cell.Item.Type)).GroupBy(cell => cell.Item.Type).OrderBy(kind => kind.Key);
        foreach (var kind in kinds)
        {
            var cells = Localization.Text("StepEvent/Cells", ("count", kind.Count()), ("cells", Localization.List(kind.Select(cell => cell.Index + 1))));
            // Compared as finished text, so amounts that read the same are listed once.
            var amounts = kind.Select(cell => AmountOf(cell.Item)).Distinct();
            var name = $"{EventPrizes.Name(kind.Key)}\n<color={Palette.Hex("InkSoft")}>{cells}</color>";
            rows.Add(new PrizeRow(EventPrizes.Sprite(kind.Key, theme), name, string.Join("  ·  ", amounts)));
        }
        Header = Localization.Text("Event/Prizes");
        FrameWidth = 960;
        DismissOnVeil = true;
        Content = new Surface { Classes = { "well" }, Padding = new(24, 12), Child = new ScrollViewer { MaxHeight = 700, Content = rows } };
    }

    static bool HasRow(EventRewardType type) =>
        type <= EventRewardType.SuperSpin && type is not (EventRewardType.GiftBooster or EventRewardType.VideoBooster);

    static string AmountOf(EventLevelReward prize) =>
        EventPrizes.Amount(prize.Type, prize.Type.IsChips() ? EventPage.RaisedChips(prize.Amount()) : prize.Amount(), isShort: true);
}
