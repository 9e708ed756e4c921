/*
 * Shows a hand's name in a pill that springs up to full size when the hand has won.
 */
namespace Vell.Client;

/// <summary>The name of a hand that lies on the felt.</summary>
public sealed class HandLabel : Border
{
    readonly RichText _name = new() { Classes = { "centred" }, MaxWidth = 240, MinFontSize = 16 };

    public HandLabel()
    {
        Classes.AddRange(["pill", "spotName", "handName"]);
        Child = _name;
    }

    public string? Text => _name.Text;

    protected override Type StyleKeyOverride => typeof(Border);

    public void Show(string text, bool hasWon = false)
    {
        // A repeated call with the same text and result would otherwise play the spring again.
        if (text == Text && hasWon == Classes.Contains("won")) return;
        _name.Text = text;
        Classes.Set("won", hasWon);
        // Ends a running spring, so the label does not stay small when its text changes midway.
        this.CompleteTweens();
        if (hasWon) this.ScaleTo(1, 0.4).From(0.5).Ease(Ease.OutBack);
    }
}
