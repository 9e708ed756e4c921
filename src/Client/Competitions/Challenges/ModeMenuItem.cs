/*
 * Builds a game's tab with its picture and name, locked and disabled when the game is not open,
 * and lets its owner fade the name in or out through SetAlpha.
 */
namespace Vell.Client;

/// <summary>The tab of one game. Its name is faint until the player has looked at it.</summary>
public sealed class ModeMenuItem : ColumnTab
{
    const double Unseen = 0.75;

    public ModeMenuItem(PokerMode mode, bool activate, bool isNarrow) : base(PictureOf(mode, activate), isNarrow ? 44 : 60)
    {
        this.mode = mode;
        Name = $"Mode_{mode}";
        IsEnabled = activate;
        Label.Text = ModeLook.Name(mode);
        Label.Opacity = Unseen;
        // A narrow tab may cut the name short, so the tooltip carries it in full.
        if (!isNarrow) return;
        (Label.FontSize, Label.MinFontSize, Label.TextTrimming) = (20, 15, TextTrimming.CharacterEllipsis);
        ToolTip.SetTip(this, ModeLook.Name(mode));
    }

    public PokerMode mode { get; }

    /// <summary>The initials.</summary>
    public static string SetName(PokerMode mode) => string.Concat($"{mode}".Where(char.IsUpper).Take(2));

    public void SetAlpha(double a)
    {
        // No tween is started when the name already has that opacity.
        if (Label.Opacity != a) Label.FadeTo(a, 0.5);
    }

    static Control PictureOf(PokerMode mode, bool isOpen)
    {
        if (!isOpen) return new Picture { Of = "🔒" };
        var picture = new SpriteView();
        Use.ToModeMiniButton(picture, mode);
        return picture;
    }
}
