/*
 * Builds its whole content in the constructor: a row with one well for each kind in
 * SpecialMagicSlot.Kinds, filled with the product's prizes of that kind in their listed order.
 */
using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>All that the reels of one product hold, a column a reel.</summary>
public sealed class MagicSlotPayTableList : PopupView
{
    public MagicSlotPayTableList(DynamicProduct product)
    {
        Header = Localization.Text("OfferGames/Magic/PayTable");
        FrameWidth = 1500;
        DismissOnVeil = true;
        var columns = new UniformGrid { Rows = 1, ColumnSpacing = 12 };
        foreach (var kind in SpecialMagicSlot.Kinds)
        {
            var column = new StackPanel { Spacing = 14 };
            foreach (var prize in product.SideProducts.Where(side => side.Type == kind))
            {
                // LookOf can give null, and such a prize is left out; the well itself is still
                // added, so the columns keep the order of the reels.
                if (MagicSlotSpinnerItem.LookOf(kind, prize.Model) is { } look) column.Add(BenefitView.Figure(look));
            }
            columns.Add(new Surface { Classes = { "well" }, Padding = new(24), Child = column });
        }
        var rule = new LocalizedText { Classes = { "body", "lead", "centred" }, TranslationName = "OfferGames/Magic/Rule" };
        Content = new StackPanel { Spacing = 20, Children = { rule, columns } };
    }
}
