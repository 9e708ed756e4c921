/*
 * Fills a side panel with example hands for the game chosen in a tab strip. A change of tab leads
 * to SelectMode, which empties the table and adds the sections of that game. AddHands turns a
 * row's place into a hand id for the name, and AddRows builds the rows for it and for the bonus
 * list.
 */
using Avalonia.Controls.Primitives;
using static Vell.Rules.PokerMode;

namespace Vell.Client;

/// <summary>The hands of a game from the best to the worst, each with an example.</summary>
public sealed partial class HandRankTable : SidePanel
{
    /// <summary>
    /// The tabs are made in this order and the selected index is looked up here, so the order holds
    /// both together.
    /// </summary>
    static readonly PokerMode[] Modes = [Holdem, Omaha, Trio, HighCardFlush, Ridem, HoldemBonus];

    // "n" is a card that does not count.
    static readonly string[] FiveCards =
    [
        "As Ks Qs Js Ts", "5h 6h 7h 8h 9h", "As Ad Ac Ah n", "Qh Qd Qc Tc Ts", "Kc Tc 8c 5c 3c",
        "7h 8s 9d Td Jh", "Th Ts Td n n", "Ah As Td Th n", "Ah As n n n", "Ah n n n n",
    ];

    /// <summary>
    /// Best first, as in the other lists: seven examples for ids 6 down to 0.
    /// </summary>
    static readonly string[] ThreeCards = ["As Ks Qs", "Kc Qc Jc", "7s 7h 7d", "3h 4s 5d", "2s 4s 7s", "Ah As n", "Ah n n"];

    static readonly string[] BonusCards =
        ["As Ac", "Ah Kh n Ac Kc n Ad Kd", "As Qs n Ah Jh", "Ah Kc", "Kh Ks n Qc Qs n Jd Jc", "As Qd n Ah Jc", "Th Ts n 2c 2d"];

    PokerMode _activeMode;

    public HandRankTable()
    {
        InitializeComponent();
        KeepWhenClosed = false;
        foreach (var mode in Modes) ModeSelectMenu.Items.Add(new TabStripItem { Content = ModeLook.Name(mode) });
        // The index is -1 while nothing is selected; that counts as the first tab.
        ModeSelectMenu.SelectionChanged += (_, _) => SelectMode(Modes[Math.Max(0, ModeSelectMenu.SelectedIndex)]);
    }

    protected override void OnShown()
    {
        ModeSelectMenu.SelectedIndex = 0;
        // Selecting a tab that is already selected raises no event, so an empty table is filled
        // directly.
        if (table.Children.Count == 0) SelectMode(Holdem);
        AnalyticsEvents.EventSend("HandRankTableClick");
    }

    /// <summary>Seven cards down to three of the same suit, the rest face down.</summary>
    static IEnumerable<string> Flushes(string cards) =>
        Enumerable.Range(0, 5).Select(missing => string.Join(' ', cards.Split(' ')[..^missing].Concat(Enumerable.Repeat("n", missing))));

    void SelectMode(PokerMode mode)
    {
        // Must be set before rows are added, because AddHands reads it for the names.
        _activeMode = mode;
        table.DestroyChildren();
        Hands.Offset = default;
        if (mode is Trio or Ridem)
        {
            // The first seven examples get a sixth card that does not count, and take ids 9 down
            // to 3.
            AddHands("6CardHands", 9, FiveCards[..7].Select(cards => cards + " n"));
            AddHands("3CardHands", 6, ThreeCards, isMini: true);
        }
        else if (mode == HighCardFlush)
        {
            // Five rows, from all seven cards to "As Ks Qs n n n n", with ids 7 down to 3.
            AddHands("StraightFlushHands", 7, Flushes("As Ks Qs Js Ts 9s 8s"), isStraight: true);
            AddHands("FlushHands", 7, Flushes("2s 3s 5s 7s 8s Ts Ks"));
        }
        else
        {
            AddHands(null, 9, FiveCards);
            // Seven examples, so the bonus ids run from 7 down to 1.
            if (mode == HoldemBonus) AddRows("HoldemBonus", BonusCards, place => HandEvaluate.HandNameHoldemBonus(BonusCards.Length - place));
        }
    }

    void AddHands(string? title, int bestId, IEnumerable<string> examples, bool isMini = false, bool isStraight = false) =>
        AddRows(title, examples, place => HandEvaluate.HandNameLocalization(bestId - place, _activeMode, isMini, isStraight));

    void AddRows(string? title, IEnumerable<string> examples, Func<int, string> nameAt)
    {
        if (title is not null)
            table.Add(new RichText { Classes = { "number", "centred" }, Margin = new(8), Text = Localization.Text($"HandRankTable/{title}") });
        foreach (var (place, cards) in examples.Index())
            table.Add(new HandRankItem(place + 1, cards.Split(' '), nameAt(place)));
    }
}
