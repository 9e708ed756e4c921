/*
 * Builds the layout of an input field, and replaces the usual one only where the text may hold
 * emoji or reads against the control's own direction. Composing text counts as typed at the caret.
 */
using Avalonia.Controls.Presenters;
using Avalonia.Media.TextFormatting;

namespace Vell.Stage;

/// <summary>The text part for the template of an input field: shows emoji as pictures and reads in the direction of what is typed, or while
/// nothing is, of the hint, beside which the caret waits.</summary>
public class EmojiPresenter : TextPresenter
{
    public static readonly StyledProperty<string?> HintProperty = AvaloniaProperty.Register<EmojiPresenter, string?>(nameof(Hint));

    /// <summary>
    /// A new hint can turn the direction of an empty field.
    /// </summary>
    static EmojiPresenter() => AffectsMeasure<EmojiPresenter>(HintProperty);

    public string? Hint { get => GetValue(HintProperty); set => SetValue(HintProperty, value); }

    protected override TextLayout CreateTextLayout()
    {
        var usual = base.CreateTextLayout();
        var (typed, composing) = (Text ?? "", PreeditText ?? "");
        // Insert would throw for a caret beyond the end of the text.
        var caret = Math.Clamp(CaretIndex, 0, typed.Length);
        var text = typed.Insert(caret, composing);
        var direction = ReadingDirection.Of(text == "" ? Hint : text);
        // A filled password field keeps the usual layout, since the one below would show the typed
        // characters unmasked.
        if ((PasswordChar != default && text != "") || (direction == FlowDirection && !EmojiPictures.MayBeIn(text))) return usual;

        var face = new Typeface(FontFamily, FontStyle, FontWeight, FontStretch);
        GenericTextRunProperties Properties(TextDecorationCollection? lines) => new(face, FontSize, lines, Foreground);
        var plain = Properties(null);
        var source = new PictureTextSource(text);
        if (composing == "") source.AddText(text.Length, plain);
        else
        {
            // The three lengths must add up to the text: "abcd" with "xy" composed at caret 2
            // gives 2, 2 and 2.
            source.AddText(caret, plain);
            source.AddText(composing.Length, Properties(TextDecorations.Underline));
            source.AddText(typed.Length - caret, plain);
        }

        var paragraph = new GenericTextParagraphProperties(direction, TextAlignment, true, false, plain, TextWrapping, LineHeight, 0, LetterSpacing);
        // The usual layout still lends its size limits, and is disposed once the new one exists.
        using (usual) return new TextLayout(source, paragraph, TextTrimming.None, usual.MaxWidth, usual.MaxHeight);
    }
}
