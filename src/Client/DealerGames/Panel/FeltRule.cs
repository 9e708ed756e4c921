namespace Vell.Client;

/// <summary>The rule that decides a game, printed on its felt where neither cards nor chips come to lie.</summary>
sealed class FeltRule : Anchored
{
    public FeltRule(PokerMode mode)
    {
        IsHitTestVisible = false;
        var text = new LocalizedText { TranslationName = $"Dealer/Rule/{mode}", Classes = { "rule", "centred" }, MinFontSize = 18 };
        var (place, width, height) = ModeFacts.Of(mode).DealerHasHoleCards
            ? (new Point(-336, 244), 312, 72)
            : (new Point(0, mode == PokerMode.BlackJack ? 92 : 68), 680, 34);
        (text.Width, text.Height) = (width, height);
        this.Add(text, place);
    }
}
