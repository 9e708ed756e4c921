/*
 * Builds a button's face when Guess is set, with a sign and a translated name above the line that
 * Chance fills in.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>One of the four guesses, with its chance.</summary>
public sealed class GuessKey : Button
{
    /// <summary>
    /// Left to right even in a right-to-left language, so that the number and its percent sign keep
    /// their order.
    /// </summary>
    readonly TextBlock _chance = new()
    {
        FontSize = 28, HorizontalAlignment = HorizontalAlignment.Center, FlowDirection = FlowDirection.LeftToRight,
    };

    public GuessKey()
    {
        Height = 170;
        HorizontalAlignment = HorizontalAlignment.Stretch;
        Classes.Add("big");
    }

    public Hilo2Choice Guess
    {
        get;
        set
        {
            field = value;
            // Whatever is not High, Low or Red gets the spade.
            var sign = value switch { Hilo2Choice.High => "caret-up-bold", Hilo2Choice.Low => "caret-down-bold", Hilo2Choice.Red => "heart", _ => "spade" };
            var name = new TextBlock
            {
                Text = Localization.Text($"Minigames/Hilo/{value}"), FontSize = 46,
                VerticalAlignment = VerticalAlignment.Center,
            };
            var line = new StackPanel { Classes = { "row" }, Children = { new Icon { Of = sign, Width = 56, Height = 56 }, name } };
            Content = new StackPanel { Children = { line, _chance } };
        }
    }

    /// <summary>From 0 to 1; null hides it.</summary>
    public double? Chance
    {
        set
        {
            _chance.Text = Use.ToPercentText(value ?? 0, "0.00");
            _chance.IsVisible = value is not null;
        }
    }

    /// <summary>
    /// Avalonia looks up a control's theme by this type; without it the lookup would go by GuessKey
    /// and miss the theme of Button.
    /// </summary>
    protected override Type StyleKeyOverride => typeof(Button);
}
