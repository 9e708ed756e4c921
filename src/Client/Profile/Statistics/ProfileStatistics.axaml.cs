/*
 * Shows one player's record for one selected game. Set changes the player and SelectMode the game;
 * both store their argument and then run SetValues, which redraws everything from those two pieces
 * of state. So either may be called first, and the game stays selected when the player changes.
 * The static questions about a mode decide which parts are visible, and the comparison of two
 * players asks some of them too.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>One player's statistics in one game.</summary>
public sealed partial class ProfileStatistics : View
{
    /// <summary>
    /// Starts as an empty record, so a game can be selected before a player has been set.
    /// </summary>
    Played _played = new();

    public ProfileStatistics() => InitializeComponent();

    public PokerMode SelectedMode { get; private set; } = PokerMode.Holdem;

    /// <summary>
    /// Two games alone show the fold chart; the comparison uses the same test for its fold row.
    /// </summary>
    public static bool HasFoldRatio(PokerMode mode) => mode is PokerMode.Holdem or PokerMode.Omaha;

    public static bool HasBestHand(PokerMode mode) => mode is not (PokerMode.DragonTiger or PokerMode.Baccarat);

    /// <summary>How many backs stand for the two best hands; a game without a second one has 0.</summary>
    public static (int First, int Second) Hands(PokerMode mode) => mode switch
    {
        PokerMode.Trio or PokerMode.Ridem => (3, 5),
        PokerMode.HighCardFlush => (7, 7),
        _ => (5, 0),
    };

    public void Set(Played played)
    {
        _played = played;
        SetValues();
    }

    public void SelectMode(PokerMode mode)
    {
        SelectedMode = mode;
        SetValues();
    }

    /// <summary>
    /// Must set each control on every run, including visibility, because whatever it leaves alone
    /// would still show the previous game or player.
    /// </summary>
    void SetValues()
    {
        var info = _played.Of(SelectedMode);
        var totals = info.TimePlayedProfitBigPotBigJackRefBonus;
        HandsPlayed.Text = totals.At(Tally.Hands).ToGrouped();
        TimePlayed.Text = ProfileTexts.TimePlayed(totals);
        FavouriteStake.Text = ProfileTexts.FavouriteStake(info.FavoriteStake);
        Level.Text = $"{info.Level}";
        BiggestPot.Text = totals.At(Tally.BiggestPot).ToDollars();
        BiggestJackpot.Text = totals.At(Tally.BiggestJackpot).ToDollars();
        JackpotRow.IsVisible = HasBestHand(SelectedMode) && SelectedMode != PokerMode.WildCardStud;

        // The number of shares depends on the game, so the bars are cleared and built anew;
        // without the clearing they would pile up with each selection.
        Fillers.DestroyChildren();
        foreach (var ratio in RatioRow.Of(SelectedMode)) Fillers.Add(Filler(ratio, info));
        FoldRatio.IsVisible = HasFoldRatio(SelectedMode);
        Folds.Show(info);
        Days.Show(info.Profit);

        var (first, second) = Hands(SelectedMode);
        BestHands.IsVisible = HasBestHand(SelectedMode);
        SecondHand.IsVisible = second > 0;
        // A lone hand gets the greater height. Holdem has (5, 0), so its first hand is 124 high
        // and the second is hidden; HighCardFlush has (7, 7), so both show and the first is 78
        // high.
        FirstHand.Height = second > 0 ? 78 : 124;
        // The middle argument is the number of the hand within the record, 0 for the first and 1
        // for the second.
        FirstHand.Show(ProfileTexts.BestHand(info, 0, first));
        SecondHand.Show(ProfileTexts.BestHand(info, 1, second));
    }

    static StackPanel Filler(RatioRow ratio, PlayedInfo info)
    {
        var row = new StackPanel { VerticalAlignment = VerticalAlignment.Center };
        row.Add(new RichText { Classes = { "name" }, Text = ratio.Label, HorizontalAlignment = HorizontalAlignment.Left });
        // The bar is added to the row before it is filled, since Add hands back the control it was
        // given. One decimal is allowed here, where the comparison rounds to whole numbers.
        row.Add(new RatioBar()).Show(ratio.Percent(info, "0.#"), ratio.Fill(info), ratio.Brush);
        return row;
    }
}
