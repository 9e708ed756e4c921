/*
 * Shows the control and piece sheets, the gallery itself and a table of dealt cards. Cards lays
 * out two rows through its local Deal and turns up winners and losers in the second once it has
 * been dealt.
 */
using Avalonia.Controls.Primitives;
using Avalonia.Layout;

namespace Vell.Client;

static class LookSamples
{
    [Sample("look-controls")] static Control Controls() => new ControlsSheet();
    [Sample("look-pieces")] static Control Pieces() => new PiecesSheet();
    [Sample("look-gallery")] static Control Gallery() => new GalleryScreen();

    [Sample("look-cards")]
    static Control Cards()
    {
        SpecialCards[] metals = [new() { Value = "Qs" }, new() { Value = "Kh", Type = SpecialCard.Silver }, new() { Value = "Ad", Type = SpecialCard.Gold }];
        var table = new StackPanel { Spacing = 28, Margin = new Thickness(0, 0, 0, 40), VerticalAlignment = VerticalAlignment.Center };
        // The result is not needed, as Deal has already added the row to the table.
        Deal("? 2c 7d Th Js Qs Kh Ad Xh Xs");
        var hand = Deal("Ah 9c Kd As 4h Ac Ks");
        // The last of the seven cards starts at 0.6 s, so the verdict at 1.6 s follows the deal.
        // Ranks above 12 win.
        table.After(1.6, () => hand.ForEach(card => card.WinOrUnWin(card.CardValue.Rank > 12)));
        hand[1].Bingo.IsVisible = true;
        return new Panel { Children = { new RoomBackdrop(), new PokerFelt { Width = 1760, Height = 860 }, table } };

        List<CardObj> Deal(string values)
        {
            var row = table.Add(new UniformGrid { Rows = 1, ColumnSpacing = 18, HorizontalAlignment = HorizontalAlignment.Center });
            // Each card starts 0.1 s after the one before it; metals is handed to every card along
            // with its value.
            foreach (var (i, value) in values.Split(' ').Index()) row.Add(new CardObj()).SetCardValue(value, isAnimate: true, delay: i * 0.1, golds: metals);
            return [.. row.Children.Cast<CardObj>()];
        }
    }
}
