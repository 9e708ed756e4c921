/*
 * Shows how a round's shuffle can be checked: the verdict with its reason, the seeds, their hash,
 * a script that repeats the shuffle and the resulting deck. Fill takes the finished FairCheck and
 * does no checking itself. Until the check counts as revealed, the seeds are passed as null, the
 * code is hidden and a deck without known cards is laid out.
 */
namespace Vell.Client;

/// <summary>A round's seeds, their hash and the deck that it gives. The cards that were seen stand out, marked with the colour of their seat.</summary>
public partial class SeedView : UserControl
{
    public SeedView() => InitializeComponent();

    public static string InColourOf(LogSitDto seat) => $"<{Colors.SeatInk(seat.SitNo)}>{Markup.Literal(seat.Seed)}</color>";

    public void Fill(GameLogDto log, FairCheck check)
    {
        Emblem.Of = check.Verdict switch
        {
            FairVerdict.Fair => "🛡",
            FairVerdict.Failed => "⚠",
            FairVerdict.Waiting => "⏳",
            FairVerdict.Revealed => "🔓",
            _ => "🔒",
        };
        Shine.IsVisible = check.Verdict == FairVerdict.Fair;
        Verdict.Text = Localization.Text($"History/Finding/{check.Verdict}");
        Verdict.Classes.Set("gain", check.Verdict == FairVerdict.Fair);
        Verdict.Classes.Set("loss", check.Verdict == FairVerdict.Failed);
        // Both tokens must be set before the reason is looked up, because its text may use them.
        Localization.SetToken("seenCards", $"{check.Seen.Length}");
        Localization.SetToken("misplacedCards", $"{check.Misplaced}");
        // Without revealed seeds, or with the verdict Revealed, the verdict alone gives the
        // reason. Otherwise there are two sentences, one on the seeds and one on whether the seen
        // cards match.
        Reasons.Text = !check.IsRevealed || check.Verdict == FairVerdict.Revealed ? Localization.Text($"History/Reason/{check.Verdict}")
            : SeedReason(check) + " " + Localization.Text(check.Misplaced == 0 ? "History/Reason/CardsMatch" : "History/Reason/CardsDiffer");

        RoomSeed.Show(check.IsRevealed ? log.Seed : null);
        Seeds.Show(check.Seeds, check.IsRevealed ? Markup.Literal(log.Seed) + string.Concat(log.Sits.Select(InColourOf)) : null);
        Hash.Show(check.Hash);
        Code.IsVisible = check.IsRevealed;
        // The script starts from the sum of the hash's character codes and adds one pair of hex
        // digits for each card. The 64 digits make 32 pairs, so card 32 starts again at the first.
        // The total modulo the cards left picks the next card.
        Code.Show(Script(log, check.Hash), Localization.Text("History/Code"));
        ShowDeck(check, check.IsRevealed ? check.Cards : LogFamily.FillUp([], Deck.Holdem.Count));
    }

    /// <summary>The shuffle in Python, to run it anywhere else. It starts from the hash, so that no player's text becomes part of a program.</summary>
    internal static string Script(GameLogDto log, string hash) => $"""
        key = "{hash}"  # SHA-256 of all seeds
        deck = "{string.Join(' ', Deck.Of(log.Type, log.MaxPlayers))}".split()
        total = sum(map(ord, key))
        for i in range(len(deck)):
            total += int(key[2 * i % 64:][:2], 16)
            print(deck.pop(total % len(deck)), end=" ")
        """;

    /// <summary>
    /// A changed room seed is reported before anything about the player's own. A null
    /// IsSeedAnnounced does not count as changed, and a null IsOwnSeedKept leaves the own seed
    /// unmentioned.
    /// </summary>
    static string SeedReason(FairCheck check) => check.IsSeedAnnounced == false ? Localization.Text("History/Reason/SeedChanged") : check.IsOwnSeedKept switch
    {
        true => Localization.Text("History/Reason/BothSeedsKept"),
        false => Localization.Text("History/Reason/OwnSeedChanged"),
        null => Localization.Text("History/Reason/SeedKept"),
    };


    void ShowDeck(FairCheck check, string[] cards)
    {
        // A deck of 52 fills four rows of 13; a larger one gets 14 columns.
        DeckTxt.Columns = cards.Length > Deck.Holdem.Count ? 14 : 13;
        DeckTxt.Children.Clear();
        foreach (var (place, card) in cards.Index())
        {
            // Places count from 0 in deck order. With the verdict Revealed no card is marked, so
            // all are drawn faint.
            var seen = check.Verdict == FairVerdict.Revealed ? null : Array.Find(check.Seen, seen => seen.Place == place);
            var mark = new Border { Height = 6, CornerRadius = new(3), Background = seen is null ? null : Brush.Parse(Colors.SeatInk(seen.SitNo)) };
            var face = new PlayingCard { Of = card, Height = 57, Opacity = seen is null ? 0.4 : 1 };
            var cell = new Panel { Margin = new(2, 3), Children = { new StackPanel { Spacing = 4, Children = { face, mark } } } };
            // The badge marks a place where the card seen in play differs from the one the shuffle
            // gives.
            if (seen is not null && seen.Card != card)
                cell.Children.Add(new ContentControl { Classes = { "badge" }, Content = "!", Margin = new(0, 26, 2, 0) });
            DeckTxt.Children.Add(cell);
        }
    }
}
