/*
 * Exhibits the recycled lists, snapping strips and reels with made-up rows. Ranking, Chat and Grid
 * each configure a RecycledList with a way to make a row and a way to fill it, then hand it the
 * items. Line and Write form a pair: the first builds a row of two texts, the second fills them by
 * position. Rows are worked out from their number, so a reused row gets the right content again.
 */
using Avalonia.Layout;

namespace Vell.Client;

public static class ListSamples
{
    static readonly string[] Names = ["Isabella", "Big Tom", "Yuki", "Bartholomew van der Berg the Third", "ليلى الخطيب", "Otto", "Lola"];
    static readonly string[] Symbols = ["🍒", "🔔", "💎", "🍀", "⭐", "🍋", "👑"];
    static readonly string[] Talk =
        ["Nice hand! 👏", "I had the flush draw on the turn and still could not call that bet. Next time I will, you just wait.", "حظ سعيد للجميع", "gg"];

    [Sample("lists-recycled")]
    static Control Recycled() =>
        Exhibits.Sheet(3, 860, ("10,000 rows", Ranking()), ("Rows of any height, held at the end", Chat()), ("Grid with headers", Grid()));

    [Sample("lists-snapping")]
    static Control Snapping()
    {
        var (carousel, pages) = (new SnapStrip { Pitch = 150, MiddleGrowth = 0.4, MiddleLift = 16 }, new SnapStrip());
        carousel.Children.AddRange("9s Ts Js Qs Ks As Ah Kh Qh".Split(' ').Select(card => new PlayingCard { Of = card, Width = 130, Height = 182 }));
        // Index 5 of the nine cards is As; instant puts it in the middle without a glide.
        carousel.GoTo(5, instant: true);
        pages.Children.AddRange(Symbols.Select(symbol =>
            new Surface { Classes = { "card" }, Margin = new(16), Padding = new(70), Child = new SpriteView { Sprite = symbol } }));
        // The remainder leads from the last page, 6, back to 0.
        pages.Every(2.5, () => pages.GoTo((pages.Index + 1) % Symbols.Length));
        var reels = new StackPanel { Orientation = Orientation.Horizontal, HorizontalAlignment = HorizontalAlignment.Center, Spacing = 24 };
        // The braking times run 0.4, 0.7, 1.0, 1.3 and 1.6 seconds, so reels that start together
        // come to rest from left to right.
        reels.Children.AddRange(Enumerable.Range(0, 5).Select(number =>
            new Surface { Classes = { "card" }, Width = 130, Child = Reel(Orientation.Vertical, 0.4 + number * 0.3) }));
        return Exhibits.Sheet(2, 370, ("Carousel", carousel), ("Pages", pages), ("Reels", reels), ("A reel on its side", Reel(Orientation.Horizontal, 1.6)));
    }

    public static RecycledList Ranking()
    {
        // The amount is divided by the rank, so ranks must start at 1: rank 1 shows 9,000,000,000
        // and rank 10,000 shows 900,000. Names repeat after seven, with rank 7 back at the first.
        var list = new RecycledList { Spacing = 8 }.Row<int, Surface>(() => Line(Dock.Left), (row, rank) =>
            Write(row, $"{rank}   <sprite name=redChip> {(9_000_000_000 / rank).ToDollars()}", Names[rank % Names.Length]));
        list.Show(Enumerable.Range(1, 10_000));
        return list;
    }

    static RecycledList Chat()
    {
        var chat = new RecycledList { Spacing = 8, SticksToEnd = true }
            .Row<int, Surface>(() => Line(Dock.Top), (row, number) => Write(row, Names[number % Names.Length], Talk[number % Talk.Length]));
        chat.Show(Enumerable.Range(0, 40));
        // Shows a range one longer than before, so 40 rows become 41. Earlier numbers keep their
        // text, and SticksToEnd is there to keep the newest row in view.
        chat.Every(1.5, () => chat.Show(Enumerable.Range(0, chat.Items.Count + 1)));
        return chat;
    }

    static RecycledList Grid()
    {
        // Both kinds of row take strings, so the length tells them apart: "Ah" is a card and
        // "Hearts" a header. A new item of two characters would become a card.
        var grid = new RecycledList { Columns = 5, Spacing = 12 }
            .Row<string, PlayingCard>(() => new PlayingCard { Width = 84, Height = 118 }, (view, card) => view.Of = card, when: text => text.Length == 2)
            .Row<string, TextBlock>(() => new TextBlock { Classes = { "number" } }, (title, suit) => title.Text = suit, header: true);
        // A suit yields its own name and then 13 cards, such as "Hearts", "Ah", "Kh", which makes
        // 56 items in all.
        grid.Show("Spades Hearts Diamonds Clubs".Split(' ').SelectMany(suit =>
            "AKQJT98765432".Select(rank => $"{rank}{char.ToLowerInvariant(suit[0])}").Prepend(suit)));
        return grid;
    }

    /// <summary>A bold head, with a text beside it that is cut short or one below it that wraps.</summary>
    static Surface Line(Dock head)
    {
        var text = new RichText { TextWrapping = head == Dock.Top ? TextWrapping.Wrap : TextWrapping.NoWrap, TextTrimming = TextTrimming.CharacterEllipsis };
        // The text must stay the last child, because a DockPanel gives its last child the
        // remaining space; Write also counts on this order.
        var parts = new DockPanel { HorizontalSpacing = 20, Children = { new RichText { [DockPanel.DockProperty] = head }, text } };
        return new() { Classes = { "card" }, Padding = new(20, 14), Child = parts };
    }

    /// <summary>
    /// Works only on a Surface made by Line, as it casts the child and its first two parts. The
    /// head is placed inside markup, so tags in it would take effect.
    /// </summary>
    static void Write(Surface line, string head, string text)
    {
        var parts = ((Panel)line.Child!).Children;
        (((RichText)parts[0]).Text, ((RichText)parts[1]).Text) = ($"<b>{head}</b>", text);
    }

    static Reel Reel(Orientation orientation, double brakingSeconds)
    {
        var reel = new Reel { Orientation = orientation, Pitch = 130 };
        reel.Show(Symbols, () => new SpriteView { Width = 96, Height = 96 }, (cell, symbol) => cell.Sprite = symbol);
        // Spins, stops at 2 with the given braking time, waits and begins again without end.
        reel.Sequence().Call(() => reel.Spin(-16)).Call(0.3, () => reel.StopAt(2, brakingSeconds)).Wait(3).Forever();
        return reel;
    }
}
