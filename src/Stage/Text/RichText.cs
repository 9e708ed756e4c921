/*
 * Lays out and draws a label from the runs of its parsed markup. A change of Text fills _parsed,
 * and layout, drawing and link search then go by its runs. CreateTextLayout chooses a font size
 * and lets Lay build the layout; RenderTextLayout draws the glows, the text and the strike lines,
 * in that order. Boxes finds where a run lies from the current layout and the _origin of the last
 * drawing. While attached with sprites in its text, the label is laid out anew whenever Sprites
 * reports a change.
 */
using Avalonia.Input;
using Avalonia.Media.Immutable;
using Avalonia.Media.TextFormatting;

namespace Vell.Stage;

/// <summary>A text block whose text is <see cref="Markup"/>. It shows emoji as pictures and reads in the direction of its text.</summary>
public class RichText : TextBlock
{
    public static readonly StyledProperty<double> MinFontSizeProperty = AvaloniaProperty.Register<RichText, double>(nameof(MinFontSize));

    /// <summary>
    /// The strike numbers are shares of a box's height: in a box 20 high the line starts 10 from
    /// the top and is 1.4 thick.
    /// </summary>
    const double StruckOpacity = 0.6, StrikeHeight = 0.5, StrikeThickness = 0.07;

    static readonly Lazy<Cursor> Hand = new(() => new Cursor(StandardCursorType.Hand));

    /// <summary>
    /// Null when the text needs no parsing; Lay then takes Text as it is.
    /// </summary>
    MarkupText? _parsed;
    Point _origin;
    bool _watchesSprites;

    static RichText() => TappedEvent.AddClassHandler<RichText>((label, tap) => label.FollowLink(tap));

    /// <summary>Raised with the id of the link that was clicked.</summary>
    public event Action<string>? LinkClicked;

    /// <summary>When set, a text that does not fit shrinks down to this size before it is trimmed.</summary>
    public double MinFontSize { get => GetValue(MinFontSizeProperty); set => SetValue(MinFontSizeProperty, value); }

    // Styles for text blocks hold for this one too.
    protected override Type StyleKeyOverride => typeof(TextBlock);

    IEnumerable<MarkupRun> Runs => _parsed?.Runs ?? [];

    /// <summary>The id of the link at a point of this label, if there is one.</summary>
    public string? LinkAt(Point point) => Runs.FirstOrDefault(run => run.Link is not null && Boxes(run).Any(box => box.Contains(point)))?.Link;

    protected override TextLayout CreateTextLayout(string? text)
    {
        var room = GetMaxSizeFromConstraint();
        var size = MinFontSize > 0 ? FittingSize(room) : FontSize;
        return Lay(size, room, TextTrimming, MaxLines);
    }

    protected override void RenderTextLayout(DrawingContext context, Point origin)
    {
        // Kept before anything is drawn, because Boxes needs it for glows and strikes, and later
        // for finding links.
        _origin = origin;
        // The text engine leaves out how high Arabic marks are set, and such a mark would outstay its text.
        if (Text.AsSpan().ContainsAnyInRange('\u064B', '\u0652')) context.Custom(new RepaintArea(new Rect(Bounds.Size).Inflate(FontSize / 4)));
        foreach (var run in Runs)
        {
            if (run.Glow is not null && Markup.Glows.TryGetValue(run.Glow, out var color)) DrawGlow(context, run, color);
        }
        base.RenderTextLayout(context, origin);
        // The toolkit's own line leaves out the letters, so that nothing of it is to be seen.
        foreach (var box in Runs.Where(run => run.Strike).SelectMany(Boxes))
            context.FillRectangle(Foreground!, new(box.X, box.Y + box.Height * StrikeHeight, box.Width, box.Height * StrikeThickness));
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        if (change.Property == TextProperty)
        {
            // Parsed before the base class hears of the change, so that a layout it sets off finds
            // the new runs.
            _parsed = Text is { } text && (text.Contains('<') || EmojiPictures.MayBeIn(text)) ? Markup.Parse(text) : null;
            WatchSprites(VisualRoot is not null);
        }
        else if (change.Property == MinFontSizeProperty) InvalidateTextLayout();
        base.OnPropertyChanged(change);
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        WatchSprites(true);
        // Sprites may have changed while the label was detached and not listening.
        if (_watchesSprites) InvalidateTextLayout();
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnDetachedFromVisualTree(e);
        WatchSprites(false);
    }

    protected override void OnPointerMoved(PointerEventArgs e)
    {
        base.OnPointerMoved(e);
        if (LinkClicked is null) return;
        // Clearing the value, unlike setting null, lets a cursor from a style apply again.
        if (LinkAt(e.GetPosition(this)) is null) ClearValue(CursorProperty);
        else Cursor = Hand.Value;
    }

    void FollowLink(TappedEventArgs tap)
    {
        // A tap beside the links stays unhandled and goes on to the parents.
        if (LinkClicked is null || LinkAt(tap.GetPosition(this)) is not { } link) return;
        tap.Handled = true;
        LinkClicked(link);
    }

    void WatchSprites(bool attached)
    {
        // The flag keeps adding and removing the handler in pairs, however often this is called. A
        // handler left behind would keep a detached label alive.
        var watch = attached && Runs.Any(run => run.Sprite is not null);
        if (watch == _watchesSprites) return;
        _watchesSprites = watch;
        if (watch) Sprites.Changed += InvalidateTextLayout;
        else Sprites.Changed -= InvalidateTextLayout;
    }

    // Whole steps, so that measuring and arranging come to the same size.
    double FittingSize(Size room)
    {
        const double Slack = 0.01;
        var wraps = TextWrapping != TextWrapping.NoWrap;
        for (var size = FontSize; size > MinFontSize; size--)
        {
            // Height and line count are left open so that the trial shows what the text really
            // needs; the width is bound only if lines may wrap.
            using var trial = Lay(size, new Size(wraps ? room.Width : double.PositiveInfinity, double.PositiveInfinity), TextTrimming.None, 0);
            if (trial.Width <= room.Width + Slack && trial.Height <= room.Height + Slack && (MaxLines == 0 || trial.TextLines.Count <= MaxLines)) return size;
            // An unwrapped width shrinks about in step with the size, so most steps can be
            // skipped. At size 40 with room for 100 of 200, this takes off 19 and the loop 1 more,
            // so 20 is tried next. If only the height is too great, nothing extra comes off.
            if (!wraps) size -= Math.Max(0, Math.Floor(size * (1 - room.Width / trial.Width)) - 1);
        }
        // Reached when no size fitted, or when MinFontSize is not below FontSize; the text never
        // grows.
        return Math.Min(MinFontSize, FontSize);
    }

    TextLayout Lay(double size, Size room, TextTrimming trimming, int maxLines)
    {
        // Runs, letter spacing and line height all shrink by this: a label of 20 laid out at 15
        // has a scale of 0.75, and a run of size 28 becomes 21.
        var scale = size / FontSize;
        var text = _parsed?.Text ?? Text ?? "";
        var face = new Typeface(FontFamily, FontStyle, FontWeight, FontStretch);
        var plain = new GenericTextRunProperties(face, size, TextDecorations, Foreground, fontFeatures: FontFeatures);
        var source = new PictureTextSource(text);
        if (_parsed is null) source.AddText(text.Length, plain);
        foreach (var run in Runs)
        {
            // An unknown sprite gives a picture without an image, which has no width but still
            // covers its character, so later runs keep their places.
            if (run.Sprite is null) source.AddText(run.Length, PropertiesOf(run, scale));
            else source.AddPicture(Sprites.Find(run.Sprite)?.Tinted(run.Color), run.Length, PropertiesOf(run, scale));
        }

        var direction = IsSet(FlowDirectionProperty) ? FlowDirection : ReadingDirection.Of(text);
        var spacing = (_parsed?.Spacing?.For(FontSize) ?? LetterSpacing) * scale;
        var paragraph = new GenericTextParagraphProperties(direction, TextAlignment, true, false, plain, TextWrapping, LineHeight * scale, 0, spacing);
        return new TextLayout(source, paragraph, trimming, room.Width, room.Height, maxLines);
    }

    GenericTextRunProperties PropertiesOf(MarkupRun run, double scale)
    {
        var family = run.Font is null ? FontFamily : Markup.Fonts.GetValueOrDefault(run.Font, FontFamily);
        // Bold only ever adds weight: a label heavier than bold stays as it is.
        var weight = run.Bold && FontWeight < FontWeight.Bold ? FontWeight.Bold : FontWeight;
        var typeface = new Typeface(family, run.Italic ? FontStyle.Italic : FontStyle, weight, FontStretch);
        // The limits hold before scaling, so a zero or negative size from the markup becomes 1.
        var size = Math.Clamp(run.Size?.For(FontSize) ?? FontSize, 1, 1000) * scale;
        var lines = run.Underline ? Avalonia.Media.TextDecorations.Underline : TextDecorations;
        var gradient = run.Gradient is null ? null : Markup.Gradients.GetValueOrDefault(run.Gradient);
        // A known gradient goes before the colour; a gradient name that is not registered falls
        // back to the colour, then to Foreground.
        var brush = gradient ?? (run.Color is { } color ? new ImmutableSolidColorBrush(color) : Foreground);
        if (run.Strike && brush is ISolidColorBrush plain) brush = new ImmutableSolidColorBrush(plain.Color, plain.Opacity * StruckOpacity);
        return new(typeface, size, lines, brush, fontFeatures: FontFeatures);
    }

    /// <summary>
    /// A run that wraps gives several boxes. They come in the layout's coordinates and are moved
    /// into those of the label.
    /// </summary>
    IEnumerable<Rect> Boxes(MarkupRun run) => TextLayout.HitTestTextRange(run.Start, run.Length).Select(box => box.Translate(_origin));

    void DrawGlow(DrawingContext context, MarkupRun run, Color color)
    {
        foreach (var box in Boxes(run))
        {
            var radius = box.Height * 0.4;
            // The clip lies inside the effect: it cuts the whole text down to this run's box,
            // while the glow may still spread beyond it, by 8 for a box 20 high.
            using (context.PushEffect(new ImmutableDropShadowEffect(0, 0, radius, color, 1), box.Inflate(radius)))
            using (context.PushClip(box))
            {
                TextLayout.Draw(context, _origin);
            }
        }
    }
}
