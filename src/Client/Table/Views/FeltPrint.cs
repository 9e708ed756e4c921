namespace Vell.Client;

/// <summary>The name of the game, lettered on the felt.</summary>
sealed class FeltPrint : Panel
{
    readonly RichText _letters = new() { Classes = { "print", "centred" }, MinFontSize = 22 };

    public FeltPrint()
    {
        (Width, Height, IsHitTestVisible) = (640, 80, false);
        Children.Add(_letters);
    }

    public void Show(PokerMode mode)
    {
        var name = ModeLook.Name(mode);
        // A name that is not translated keeps its own capitals: Turkish ones would make "ULTİMATE".
        var isForeign = string.Concat(name.Where(char.IsLetterOrDigit)).Equals($"{mode}", StringComparison.OrdinalIgnoreCase);
        _letters.Text = isForeign ? name.ToUpperInvariant() : $"<uppercase>{name}</uppercase>";
        _letters.Classes.Set("joined", ReadingDirection.Of(Markup.Plain(name)) == FlowDirection.RightToLeft);
    }
}
