/*
 * Lays out both sides of a duel and announces the result. AddCard records each card in the shared
 * Duel at once, while the picture follows when the card lands; the labels are therefore fixed at
 * the time of the call. The landing of the last card leads to ShowOutcome, which replaces the
 * rules line, marks the winning spots and dims the losing hand. Clear undoes this for the next
 * round.
 */
namespace Vell.Client;

/// <summary>The two hands of a duel, their totals, and who has won.</summary>
public sealed class DuelCards : Anchored
{
    public const double RowY = 212;

    const double RowX = 156, EmblemX = 430, CardScale = 0.92, CardSeconds = 0.3;

    readonly DuelController _table;
    readonly DuelGame _game;
    readonly (Anchored Row, List<CardObj> Cards, ContentControl Total)[] _sides;
    readonly LocalizedText _rules;
    readonly ContentControl _outcome = new() { Classes = { "total", "best" }, IsVisible = false };
    readonly List<Tween> _dealing = [];

    public DuelCards(DuelController table, DuelGame game)
    {
        (_table, _game, IsHitTestVisible) = (table, game, false);
        var rules = new LocalizedText { TranslationName = $"Duel/Rules/{table.Room.Info!.Mode}", Classes = { "rule", "centred" } };
        _rules = this.Add(rules, new Point(0, game.Line.Y));
        (_rules.MaxWidth, _rules.MinFontSize) = (game.Line.Width, 18);
        foreach (var (side, emblem) in game.Emblems.Index())
            this.Add(new Picture { Of = emblem, Width = 120, Height = 120 }, new Point(Sign(side) * EmblemX, 222));
        _sides = [Side(0), Side(1)];
        this.Add(_outcome, new Point(0, game.Line.Y));

        (Anchored, List<CardObj>, ContentControl) Side(int side)
        {
            var total = new ContentControl { Classes = { "total" }, Background = Palette.Brush(game.Round.Spots[side].Field!.Tint), IsVisible = false };
            return (this.Add(new Anchored(), new Point(Sign(side) * RowX, RowY)), [], this.Add(total, new Point(Sign(side) * RowX, RowY - 52)));
        }

        // Side 0 gives -1, left of the middle; side 1 gives 1, right of it.
        static int Sign(int side) => 2 * side - 1;
    }

    public string? Outcome => _outcome.IsVisible ? _outcome.Content as string : null;

    /// <summary>It holds the cards that the server has told, the ones still on their way included.</summary>
    public Duel Duel => _game.Duel;

    /// <summary>
    /// Null until the first card of that side has landed.
    /// </summary>
    public string? Total(int side) => _sides[side].Total is { IsVisible: true } total ? total.Content as string : null;

    public void AddCard(int side, string value, bool isAnimate)
    {
        // Counted before the card is added, so the first card has index 0.
        var ((row, cards, total), index) = (_sides[side], Duel.Hands[side].Count);
        Duel.Hands[side].Add(new(value));
        var name = Localization.Text(_table.Game.Spots[side].NameKey!);
        // Worked out now, not in Land: by then Duel may hold later cards, and the label would give
        // their total away. No next side after this card means that it is the last.
        var (label, isLast) = (_game.ShowsTotals ? $"{name}  {Duel.Value(side)}" : name, Duel.NextSide is null);
        _dealing.Add(_table.Shoe.Deal((CardPool.Board, side, index), value, row, isAnimate, Land));

        void Land(CardObj card)
        {
            cards.Add(card);
            // Cards beyond the listed positions share the last one.
            var landing = this.Sequence().Append(card.MoveTo(_game.CardX[Math.Min(index, _game.CardX.Length - 1)], 0, CardSeconds))
                .Join(card.ScaleTo(CardScale, CardSeconds)).Call(() => (total.Content, total.IsVisible) = (label, true));
            if (isLast) landing.Wait(CardSeconds).Call(ShowOutcome);
            // Completing runs the calls in the sequence too, so a restored table gets its totals
            // and outcome at once.
            if (!isAnimate) landing.Complete();
        }
    }

    /// <summary>Forgets the cards; the shoe takes them away.</summary>
    public void Clear()
    {
        // Killing keeps cards on their way from landing in the emptied lists.
        _dealing.ForEach(deal => deal.Kill());
        _dealing.Clear();
        // Stops a pending ShowOutcome, which would otherwise appear over the next round.
        this.KillTweens();
        Duel.Clear();
        (_outcome.IsVisible, _rules.IsVisible) = (false, true);
        foreach (var (_, cards, total) in _sides)
        {
            cards.Clear();
            total.IsVisible = false;
        }
    }

    void ShowOutcome()
    {
        // The winner's name key is turned into its "Duel/Wins/" counterpart; no winner means a
        // tie.
        var name = Duel.Winner is { } winner ? _table.Game.Spots[winner].NameKey!.Replace("History/Name/", "Duel/Wins/") : "History/Name/Tie";
        (_outcome.Content, _outcome.IsVisible, _rules.IsVisible) = (Localization.Text(name), true, false);
        _outcome.ScaleTo(1, CardSeconds).From(0).Ease(Ease.OutBack);
        foreach (var (spot, key) in _table.Felt.Keys.Index()) key.HasWon = Duel.Wins(spot);
        // With two sides, 1 - side is the loser; a tie dims neither hand.
        if (Duel.Winner is { } side) _sides[1 - side].Cards.ForEach(card => card.WinOrUnWin(false));
    }
}
