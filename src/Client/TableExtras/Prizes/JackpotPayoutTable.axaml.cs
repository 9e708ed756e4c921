/*
 * A popup that lists which hands win the table's jackpot and how much. Show toggles it and, on
 * opening, sets the figures to zero so that SetValues can count them up; Refresh runs SetValues
 * again while it is open. SetValues rebuilds the list from the current room, with Rows pairing
 * hand names with payouts and Row drawing each pair.
 */
using Avalonia.Controls.Primitives;
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>What the best hands win of the table's jackpot.</summary>
public sealed partial class JackpotPayoutTable : PopupView
{
    const double Seconds = 0.3;

    /// <summary>
    /// Best hand first. Rows pairs these by position with the reversed payouts, so a change of
    /// order would put amounts beside the wrong hands.
    /// </summary>
    static readonly (int Id, string Cards)[] Hands = [(9, "Ts Js Qs Ks As"), (8, "5h 6h 7h 8h 9h"), (7, "Qs Qh Qc Qd 4s"), (6, "Ks Kh Kc 8d 8s")];
    static readonly (int Id, string Cards)[] MiniHands = [(9, "Qs Ks As"), (8, "7h 8h 9h"), (3, "Js Jh Jc")];
    /// <summary>
    /// Card counts for blackjack and high card flush, best first like the hands above.
    /// </summary>
    static readonly string[] Counts = ["8+", "7", "6", "5"];

    public JackpotPayoutTable()
    {
        InitializeComponent();
        WinnerBtn.Click += (_, _) => ShowSpecialWinners();
    }

    /// <summary>Has an open table follow the jackpot.</summary>
    public static void Refresh()
    {
        // Nothing happens when the popup does not exist or is closed; Show fills in fresh values
        // on opening.
        if (!Viewers.IsNull(ViewerType.JackpotPayoutTable) && Viewers.JackpotPayoutTable.IsOpen) Viewers.JackpotPayoutTable.SetValues();
    }

    /// <summary>Best first. Cards show the hand where a few can.</summary>
    internal static IEnumerable<(string Name, string Cards, long Chips)> Rows(PokerMode mode, RoomJackpot jackpot)
    {
        var hands = mode switch
        {
            PokerMode.BlackJack => Counts.Select(count => (Name: Localization.Text("Jackpot/Cards", ("count", count)), Cards: "")),
            PokerMode.HighCardFlush => Counts.Select(count => (Name: StraightFlushOf(count), Cards: "")),
            _ => Hands.Select(hand => (Name: NameOf(hand.Id), hand.Cards)),
        };
        // Only trio has mini hands; for other modes the list is empty and adds no rows.
        var minis = MiniHands.Where(_ => mode == PokerMode.Trio)
            .Select(hand => (Name: $"<#767676>{Use.ToListedName("Mini")}</color> " + NameOf(hand.Id), hand.Cards));
        // Payouts are stored from the lowest hand up, so they are reversed to meet the best hand
        // first: 10, 20, 30, 40 gives 40 to the top row. Zip drops whatever has no partner, so a
        // short payout list means fewer rows.
        return hands.Zip(Enumerable.Reverse(jackpot.Payout)).Concat(minis.Zip(Enumerable.Reverse(jackpot.PayoutMini)))
            .Select(row => (row.First.Name, row.First.Cards, row.Second));

        static string NameOf(int handId) => Localization.Text($"General/Hands/Holdem/{handId}");

        static string StraightFlushOf(string count)
        {
            // The token is shared, so it is set right before each lookup, and each name takes its
            // own count.
            Localization.SetToken("HighCardFlushNum", count);
            return Localization.Text("General/Hands/HighCardFlush/Straight");
        }
    }

    /// <summary>Opens it, or closes it when it is open.</summary>
    public void Show()
    {
        if (IsOpen)
        {
            Close();
            return;
        }
        (Jackpot.Amount, Filler.Value) = (0, 0);
        Open();
        SetValues();
        Audio.PlayOneShot(Audio._audio.JackpotShow);
    }

    void ShowSpecialWinners()
    {
        Close();
        Viewers.SpecialWinner.Show(showJackpot: true);
    }

    void SetValues()
    {
        // Without a room or its info the popup keeps what it showed before.
        if (Values.Scripts.Room is not { Info: { } info, RoomJackpot: var jackpot }) return;
        Paypouts.DestroyChildren();
        // isBest is worked out before Add runs, so only the first row finds the list empty and is
        // highlighted.
        foreach (var (name, cards, chips) in Rows(info.Mode, jackpot)) Paypouts.Add(Row(name, cards, chips, isBest: Paypouts.Children is []));
        Localization.SetToken("smallBlind", $"<#D6B221>{Markup.Isolated(info.SmallBlind.ToDollars())}</color>");
        JackpotExplanation.Text = Localization.Text("Jackpot/Explanation");
        // The last payout is the highest hand's; an empty list counts to 0.
        Jackpot.CountTo(jackpot.Payout.LastOrDefault(), Seconds);
        // A refresh may come while the bar still moves, so the old tween is stopped before a new
        // one starts from the current value.
        Filler.KillTweens();
        Filler.To(RangeBase.ValueProperty, jackpot.Fill, Seconds);
    }

    static Border Row(string name, string cards, long chips, bool isBest)
    {
        // Five cards of 41 with four gaps of 4 need 221, which fits in 240. Rows without cards
        // take no width, so the name starts at the edge.
        var hand = new StackPanel { Orientation = Orientation.Horizontal, Spacing = 4, Width = cards == "" ? 0 : 240, Height = 58 };
        foreach (var card in cards.Split(' ', StringSplitOptions.RemoveEmptyEntries)) hand.Add(new PlayingCard { Of = card, Width = 41, Height = 58 });
        var amount = new TextBlock { Classes = { "number" }, Text = chips.ToChipKMB("0.##"), VerticalAlignment = VerticalAlignment.Center };
        DockPanel.SetDock(amount, Dock.Right);
        var caption = new RichText { Text = name, Classes = { "title" }, FontSize = 28, MinFontSize = 18, VerticalAlignment = VerticalAlignment.Center };
        caption.HorizontalAlignment = HorizontalAlignment.Left;
        // The order of the children matters: the hand docks left, the amount right, and the
        // caption, being last, fills what remains.
        var row = new Border { Classes = { "stripe" }, Height = 70, Padding = new(16, 0), Child = new DockPanel { Children = { hand, amount, caption } } };
        row.Classes.Set("own", isBest);
        return row;
    }
}
