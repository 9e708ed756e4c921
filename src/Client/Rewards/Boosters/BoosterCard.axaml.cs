/*
 * Draws the state of one booster kind from the time left in Values.MyInfo.Boost. It has no timer,
 * so its owner must call Refresh whenever that time changes.
 */
namespace Vell.Client;

/// <summary>One booster: lit while it runs.</summary>
public sealed partial class BoosterCard : UserControl
{
    readonly BoostType _type;

    public BoosterCard() : this(BoostType.Xp) { }

    public BoosterCard(BoostType type)
    {
        InitializeComponent();
        _type = type;
        Symbol.Sprite = Benefit.IconOf(new() { Type = type });
        Title.TranslationName = $"BoostPanel/Name/{type}";
        Doubles.TranslationName = $"BoostPanel/Doubles/{type}";
    }

    public void Refresh()
    {
        // Above 0 the frame gets card and best, otherwise well. Both sides are set each time, so
        // no class lingers.
        var left = Values.MyInfo.Boost[_type];
        Frame.Classes.Set("card", left > 0);
        Frame.Classes.Set("best", left > 0);
        Frame.Classes.Set("well", left <= 0);
        Symbol.Opacity = left > 0 ? 1 : 0.5;
        TimeLeft.Text = left > 0 ? VellEventHandler.TimeText(left) : Localization.Text("BoostPanel/Off");
        TimeLeft.Foreground = Palette.Brush(left > 0 ? "InkGold" : "InkFaint");
    }
}
