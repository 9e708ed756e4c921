/*
 * Fills a side panel with the rules of a game and the tables of what its bets pay. Show writes the
 * text once for each opening and leaves the tables to SetMultiplier, which can also be called
 * alone when the factor changes. The rows themselves come from PaySection.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>What the bets of the open dealer table pay.</summary>
public sealed partial class Paytable : SidePanel
{
    /// <summary>
    /// Kept from Show, so that a later change of the factor can rebuild the tables for the same
    /// game.
    /// </summary>
    PokerMode _mode;

    public Paytable()
    {
        InitializeComponent();
        WinnerBtn.Click += (_, _) => Viewers.SpecialWinner.Show(showJackpot: false);
    }

    public void Show(PokerMode mode, int multiplier)
    {
        (_mode, WinnerBtn.IsVisible) = (mode, mode != PokerMode.Baccarat);
        // The first and last text fall back to an empty one and HowToWin may give null; the join
        // leaves such paragraphs out, so no blank gap appears.
        string?[] paragraphs = [Localization.Text($"PayTable/Game/{mode}", ""), HowToWin(mode), Localization.Text($"PayTable/Jackpot/{mode}", "")];
        // Blackjack puts how to win before the description of the game; the jackpot stays last.
        if (mode == PokerMode.BlackJack) paragraphs.AsSpan(..2).Reverse();
        HowItGoes.Text = string.Join("<br><br>", paragraphs.Where(text => !string.IsNullOrEmpty(text)));
        // Must come before SetMultiplier, which does nothing while the panel is closed.
        Show();
        SetMultiplier(multiplier);
    }

    public void SetMultiplier(int multiplier)
    {
        // A closed panel needs no update, as Show builds the tables with the factor it is given.
        if (!IsOpen) return;
        (TableRatioBadge.IsVisible, TableRatio.Text) = (multiplier > 1, $"{Localization.Text("Dealer/Multiplier")} x{multiplier}");
        Sections.DestroyChildren();
        // Before the settings have arrived, default ones stand in, so the panel can still open.
        foreach (var (title, rows) in PaySection.Of(_mode, Values.GameSettings?.Mode ?? new(), multiplier))
        {
            Sections.Add(new RichText { Classes = { "title", "centred" }, FontSize = 28, Margin = new(0, 6), Text = title });
            // The count starts anew in each section, so its first row is shaded.
            foreach (var (index, (hand, pays)) in rows.Index()) Sections.Add(Row(hand, pays, isShaded: index % 2 == 0));
        }
    }

    static Border Row(string hand, string pays, bool isShaded)
    {
        var ratio = new TextBlock { Classes = { "number" }, FontSize = 24, Text = pays, VerticalAlignment = VerticalAlignment.Center };
        var name = new RichText { Text = hand, MinFontSize = 16, HorizontalAlignment = HorizontalAlignment.Left, VerticalAlignment = VerticalAlignment.Center };
        // The odds are docked first and the name, as the last child, gets the width that remains;
        // swapping them would let the name take the room of the odds.
        DockPanel.SetDock(ratio, Dock.Right);
        var row = new Border { Height = 38, Padding = new(16, 0), Child = new DockPanel { Children = { ratio, name } } };
        row.Classes.Set("stripe", isShaded);
        return row;
    }

    /// <summary>
    /// Games with the same condition for the dealer's hand share a text; null means that there is
    /// nothing to add.
    /// </summary>
    static string? HowToWin(PokerMode mode) => mode switch
    {
        PokerMode.CasinoHoldem or PokerMode.CaribbeanHoldem => Localization.Text("PayTable/Needs/Fours"),
        PokerMode.CaribbeanStud => Localization.Text("PayTable/Needs/AceKing"),
        PokerMode.Holdem357 => Localization.Text("PayTable/Needs/Holdem357"),
        PokerMode.HoldemBet => Localization.Text("PayTable/Needs/HoldemBet"),
        PokerMode.Trio => Localization.Text("PayTable/Needs/Queen"),
        PokerMode.HighCardFlush => Localization.Text("PayTable/Needs/Nine"),
        PokerMode.Ultimate or PokerMode.WildCardStud => Localization.Text("PayTable/Needs/Pair"),
        PokerMode.HoldemBonus => Localization.Text("PayTable/HoldemBonus"),
        PokerMode.Ridem => Localization.Text("PayTable/Ridem"),
        PokerMode.BlackJack => Localization.Text("PayTable/BlackJack"),
        PokerMode.Baccarat => Localization.Text("PayTable/Baccarat"),
        _ => null,
    };
}
