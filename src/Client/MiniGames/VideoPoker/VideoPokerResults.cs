/*
 * Shows a finished packet's winnings by hand, with a second tab for the totals over all packets.
 * Both tabs fill the same list and sum from arrays indexed by hand id. Collecting only closes the
 * page; the game's handler for Closed then moves on to the next purchase.
 */
using Avalonia.Controls.Primitives;
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>What a packet has won with each hand, and what all packets have.</summary>
public sealed class VideoPokerResults : PopupView
{
    readonly PayList _rows = new() { RowHeight = 46 };
    readonly AmountText _total = new() { Classes = { "winning" } };

    public VideoPokerResults(VideoPokerGameState packet)
    {
        string[] pages = [Localization.Text("Minigames/VideoPoker/ThisPacket"), Localization.Text("Minigames/VideoPoker/AllTime")];
        var tabs = new TabStrip { ItemsSource = pages, HorizontalAlignment = HorizontalAlignment.Center };
        var collect = new Button
        {
            Name = "Collect", Classes = { "big", "gold" }, Content = Localization.Text("General/Collect"),
            Width = 380, HorizontalAlignment = HorizontalAlignment.Center,
        };
        // The second tab has index 1; any other index falls back to this packet.
        tabs.SelectionChanged += (_, _) => Fill(tabs.SelectedIndex == 1 ? packet.TotalPayout : packet.Payout);
        collect.Click += (_, _) => Close();
        Fill(packet.Payout);

        Header = Localization.Text("Minigames/VideoPoker/Results");
        Content = new StackPanel
        {
            Spacing = 12,
            Children = { tabs, new Surface { Classes = { "well" }, Padding = new(8), Child = _rows }, _total, collect },
        };
    }

    void Fill(long[] payouts)
    {
        // A hand with no winnings, or beyond the end of the array, gets a faint $0 in place of an
        // amount.
        _rows.ShowHands(
            HandIds.OnePair,
            id => payouts.ElementAtOrDefault(id) is > 0 and var won ? won.ToDollars() : $"<{Palette.Hex("InkFaint")}>$0");
        _total.Amount = payouts.Sum();
    }
}
