/*
 * Draws one seat of a recorded round, and can be shown again for another log or step. Show looks
 * the seat up by the fixed number, decides which of seed, street action or result is visible, and
 * then fills cards, spots, action and profit through its helpers. RunTurn and StopTurn work a
 * separate countdown bar that does not depend on the log.
 */
namespace Vell.Client;

/// <summary>One seat of a recorded round: in poker its move on a street or its showdown, at a dealer's table its bets and what they paid.</summary>
public partial class LogRow : UserControl
{
    readonly int _sitNo;
    /// <summary>
    /// Show replaces it, and the click handler reads it at the time of the click, so the profile
    /// opened is that of the player last shown.
    /// </summary>
    string _userId = "";

    public LogRow(int sitNo)
    {
        InitializeComponent();
        _sitNo = sitNo;
        ProfileClicker.Click += (_, _) => Viewers.Profile.Show(_userId);
    }

    /// <param name="evenInk">Of a result of 0.</param>
    public static void ShowProfit(AmountText text, long profit, string evenInk) =>
        (text.Amount, text.Foreground) = (profit, Palette.Brush(profit > 0 ? "InkGain" : profit < 0 ? "InkLoss" : evenInk));

    /// <param name="showsSeed">The seat's seed takes the place of its result.</param>
    public void Show(GameLogDto log, bool showsSeed)
    {
        var seat = log.Sits.Find(seat => seat.SitNo == _sitNo);
        IsVisible = seat is not null;
        // A seat missing from the log hides the row and leaves its old contents in place.
        if (seat is null) return;
        _userId = seat.UserId;
        Picture.Reference = seat.Picture;
        Level.Text = $"{seat.Level}";
        // Literal keeps a player's name from being read as markup.
        Username.Text = Markup.Literal(seat.Username);
        Stripe.Classes.Set("own", seat.UserId == Values.MyInfo.UserId);

        var (family, isPoker) = (LogFamily.Of(log.Type), !log.Type.IsDealerTable());
        var isStreet = isPoker && log.SelectedStep < LogRecorder.Showdown;
        (Seed.IsVisible, Step.IsVisible, Result.IsVisible) = (showsSeed, isStreet && !showsSeed, !isStreet && !showsSeed);
        Seed.Show(seat.Seed ?? "", SeedView.InColourOf(seat));
        // Result.IsVisible is read back here, so the visibility must be set before this call.
        ShowCards(seat, log.Type, family, showsResult: Result.IsVisible);
        ShowSpots(seat, log);
        ShowAction(seat, log.SelectedStep);
        Profit.Format = log.Type is PokerMode.Baccarat or PokerMode.DragonTiger or PokerMode.Holdem357 ? "0.#" : null;
        ShowProfit(Profit, seat.Profit(isTrio: !isPoker, 0), isPoker ? "InkFaint" : "InkGain");
        (Jackpot.IsVisible, Jackpot.Text) = (seat.Get(LogT.WinJackpot) > 0, $"💎 {seat.Get(LogT.WinJackpot).ToShortDollars()}");
    }

    public void RunTurn(double seconds)
    {
        (TurnFiller.IsVisible, TurnFiller.Value) = (true, 1);
        // The bar runs evenly from full to empty over the given seconds, and StopTurn hides it at
        // the end.
        Tween.Value(1, 0, seconds, left => TurnFiller.Value = left).Ease(Ease.Linear).RealTime().On(TurnFiller).OnComplete(StopTurn);
    }

    public void StopTurn()
    {
        // The tween goes first, so that it no longer moves the bar once the turn is over.
        TurnFiller.KillTweens();
        TurnFiller.IsVisible = false;
    }

    /// <summary>The second hand is the best five in poker, and the split one in blackjack.</summary>
    void ShowCards(LogSitDto seat, PokerMode mode, LogFamily family, bool showsResult)
    {
        var (isPoker, isBlackJack) = (!mode.IsDealerTable(), mode == PokerMode.BlackJack);
        // Blackjack shows the second hand whenever there is one, poker only with the result.
        // NoCards marks a hand that has nothing to show and is treated like an empty one.
        var second = seat.Cards[1] != HandSetter.NoCards && (isBlackJack || isPoker && showsResult) ? Card.Split(seat.Cards[1]) : [];
        Hand.Show(LogFamily.FillUp(Card.Split(seat.Cards[0]), family.HoleCards), mode);
        // The first hand gives up width when a second stands beside it: at a dealer's table it has
        // 310 alone and 176 with a split.
        Hand.MaxWidth = isPoker ? 124 : second.Length > 0 ? 176 : 310;
        Cards.Show(second, mode);
        Cards.Opacity = seat.IsFold ? 0.45 : 1;
        // A fold outranks the hand's name. Otherwise poker needs an open second hand to name one,
        // other dealer's tables need cards in the first, and blackjack gets null, which hides the
        // label.
        HandName.Text = seat.IsFold ? ActionLook.Of(ActionType.Fold)!.Word
            : !isBlackJack && (isPoker ? second.Length > 0 : seat.Cards[0] != "") ? LogFamily.HandName(seat.Get(LogT.HandId), mode) : null;
        HandName.IsVisible = showsResult && HandName.Text is not null;
    }

    /// <summary>A spot without a name of its own shows only where it was used.</summary>
    void ShowSpots(LogSitDto seat, GameLogDto log)
    {
        var ((stakes, ratios), wins) = (seat.Trio(), seat.WinTrio());
        // Spots keep their original index here, so stakes, wins and ratios are still read
        // correctly when unused ones are left out: spots 0 and 2 may fill the first two views.
        int[] shown = [.. Enumerable.Range(0, stakes.Length).Where(spot => NameOf(spot) is not null || stakes[spot] > 0 || wins[spot] > 0)];
        Spots.IsVisible = log.Type.IsDealerTable();
        if (!Spots.IsVisible) return;
        while (Spots.Children.Count < shown.Length) Spots.Children.Add(new LogSpot());
        // Views are reused and only the surplus is removed, so that Zip finds exactly one view for
        // each spot.
        Spots.Children.RemoveRange(shown.Length, Spots.Children.Count - shown.Length);
        foreach (var (view, spot) in Spots.Children.Cast<LogSpot>().Zip(shown))
            view.Show(NameOf(spot) ?? LaterName(spot), stakes[spot], wins[spot], ratios[spot]);

        string? NameOf(int spot) => log.SpotNames.ElementAtOrDefault(spot);

        string LaterName(int spot) => spot switch
        {
            BlackJackSpot.Insurance => "History/Name/Insurance",
            BlackJackSpot.Extra => seat.Cards[1] == "" ? "BlackJack/Double" : "BlackJack/Split",
            _ => "History/Name/Main",
        };
    }

    /// <summary>A seat that did nothing on the street shows why it could not.</summary>
    void ShowAction(LogSitDto seat, int street)
    {
        var (action, chips) = seat.Get(street);
        // Clean stands for no action on this street. Sitting out is then checked before all-in and
        // fold, and the borrowed look is drawn fainter below.
        var look = action != ActionType.Clean ? ActionLook.Of(action)
            : seat.IsSitOut ? new(Localization.Text("History/SitOut"), "sign-out", "ActionFold")
            : ActionLook.Of(seat.IsAllin ? ActionType.Allin : seat.IsFold ? ActionType.Fold : ActionType.Clean);
        (ActionAmount.IsVisible, ActionAmount.Amount, ActionBg.IsVisible) = (chips != 0, chips, look is not null);
        if (look is null) return;
        (ActionBg.Background, ActionBg.Opacity, ActionIcon.Of) = (look.Brush, action == ActionType.Clean ? 0.45 : 1, look.Sign);
        // A look without a word of its own is taken for a blind, small or big by the action.
        ActionName.Text = look.Word ?? Localization.Text(action == ActionType.SmallBlind ? "History/SmallBlind" : "History/BigBlind");
    }
}
