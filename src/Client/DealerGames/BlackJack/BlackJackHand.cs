/*
 * Holds one blackjack hand: the row of cards, the total above it and a short-lived title. The card
 * controller fills Cards as they land, calls Spread to lay them out and then ShowTotal, which
 * works out the value afresh each time. Clear empties the hand for the next round and also sets
 * its first state.
 */
namespace Vell.Client;

/// <summary>One row of blackjack cards, with its total and what is called out over it.</summary>
public sealed class BlackJackHand : Anchored
{
    const double CardSizeX = 109, TotalY = -58;
    /// <summary>
    /// Row width by number of landed cards, so more cards overlap more.
    /// </summary>
    static readonly double[] SizeX = [109, 109, 175, 225, 270, 300, 320, 340];

    readonly ContentControl _total = new() { Classes = { "total" } };
    readonly ContentControl _title = new() { Classes = { "total" }, Margin = new(16), [Scaled.AsBitmapProperty] = true };

    public BlackJackHand()
    {
        this.Add(Row);
        this.Add(_total, new Point(0, TotalY));
        this.Add(_title);
        Clear();
    }

    public Anchored Row { get; } = new();

    /// <summary>Those that have left the shoe.</summary>
    public List<CardObj> Cards { get; } = [];

    /// <summary>The cards that the server has told, the ones still in the shoe included.</summary>
    public int Dealt { get; set; }

    /// <summary>It gets no more choices, so one total says all.</summary>
    public bool IsComplete { get; set; }

    public List<Card> Faces => Cards.ConvertAll(card => card.CardValue);
    public BlackJackValue Value => BlackJackValue.Of(Faces);
    /// <summary>
    /// From seven cards on the width stays at 340.
    /// </summary>
    public double RowWidth => SizeX[Math.Min(Cards.Count, SizeX.Length - 1)];
    public string? Total => _total.IsVisible ? _total.Content as string : null;
    public string? Title => _title.IsVisible ? _title.Content as string : null;

    public void Spread(Sequence moving, double seconds)
    {
        // Three cards are 225 wide: a pitch of (225 - 109) / 2 = 58 puts them at -58, 0 and 58.
        // The lower bound of 1 avoids dividing by zero for a single card or none.
        var pitch = (RowWidth - CardSizeX) / Math.Max(1, Cards.Count - 1);
        foreach (var (index, card) in Cards.Index())
            moving.Insert(0, card.MoveTo((CardSizeX - RowWidth) / 2 + index * pitch, 0, seconds)).Join(card.ScaleTo(1, seconds)).Join(card.TurnTo(0, seconds));
    }

    public void ShowTotal(bool isDealer, bool isBlackJack)
    {
        var value = Value;
        // An ace and a six read "7/17" while the player can still choose, and "17" once the hand
        // is complete. The dealer's total becomes single on reaching DealerStands.
        var showsBoth = value.IsSoft && !IsComplete && (!isDealer || value.Best < BlackJackValue.DealerStands);
        var text = isBlackJack ? Localization.Text("GameMode/BlackJack") : showsBoth ? $"{value.Low}/{value.Best}" : $"{value.Best}";
        // Compares with the label still on show, so the pop runs once and not at each refresh.
        if (isBlackJack && Total != text) _total.ScaleTo(1, 0.3).From(0).Ease(Ease.OutElastic);
        (_total.Content, _total.IsVisible) = (text, value.Low > 0);
        _total.Classes.Set("best", isBlackJack);
        _total.Classes.Set("out", value.IsBust);
        if (value.IsBust) Cards.ForEach(card => card.WinOrUnWin(false));
    }

    public void ShowTitle(string text, bool isGood)
    {
        // Without this the ending of an earlier title would hide the new one too soon.
        _title.KillTweens();
        (_title.Content, _title.IsVisible, _title.Scale) = (text, true, 0);
        _title.Classes.Set("best", isGood);
        _title.Classes.Set("out", !isGood);
        // Grows in 0.3 seconds, shrinks from 1.5 and hides at the end.
        _title.Sequence().Append(_title.ScaleTo(1.3, 0.3).Ease(Ease.OutBack)).Insert(1.5, _title.ScaleTo(0, 0.3)).Call(() => _title.IsVisible = false);
    }

    public void Clear()
    {
        Cards.Clear();
        _title.KillTweens();
        // Completed rather than killed, so a pop cut short does not leave the total small.
        _total.CompleteTweens();
        Dealt = 0;
        IsComplete = _total.IsVisible = _title.IsVisible = false;
    }
}
