/*
 * Lists a level's pay table in a popup, with three equal pictures in a row for each prize that
 * TextOf can put into words. The multiplier is passed in once, so the sums stay those of the step
 * at which the popup was opened.
 */
namespace Vell.Client;

/// <summary>What three alike pay at the chosen multiplier.</summary>
public sealed class EventPayTable : PopupView
{
    public EventPayTable(EventLevel level, int multiplier)
    {
        var rows = new StackPanel();
        foreach (var prize in level.PayTables)
        {
            var sprite = EventPrizes.Sprite(prize.Type, EventTheme.Of(PokerEventType.Spin));
            // Chips and gold grow with the multiplier, boost time and card counts do not: 50 gold
            // at ×3 reads 150, 5 cards stay 5. Other kinds give null and get no row.
            if (TextOf(prize, multiplier) is { } pays) rows.Add(new PrizeRow(sprite, EventPrizes.Name(prize.Type), pays, times: 3));
        }
        Header = Localization.Text("SpinEvent/ThreeAlike");
        FrameWidth = 900;
        DismissOnVeil = true;
        Content = new Surface { Classes = { "well" }, Padding = new(24, 12), Child = new ScrollViewer { MaxHeight = 680, Content = rows } };
    }

    /// <summary>None for a kind that three alike do not pay.</summary>
    public static string? TextOf(EventLevelReward prize, int multiplier) => prize.Type switch
    {
        var type when type.IsChips() =>
            Localization.Amount(EventPage.RaisedChips(prize.Amount() * multiplier).ToDollars(), "General/Chips"),
        var type when type.Boost() is not null => EventPrizes.Amount(type, prize.Amount()),
        EventRewardType.Gold => Localization.Amount((prize.Amount() * multiplier).ToGrouped(), "General/Gold"),
        EventRewardType.Album => Localization.Text("PacketBenefits/Cards", ("count", prize.Amount())),
        _ => null,
    };
}
