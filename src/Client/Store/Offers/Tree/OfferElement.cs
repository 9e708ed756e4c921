/*
 * Turns one node of an offer's tree into a control that can be placed and filled. Lay applies the
 * node's rectangle, and the Add methods put in the picture, key, hidden buying key or label.
 * Label, Image and BuyButton are null until their Add method has run, so users of an element must
 * test them. Text passes through Write, which needs the label and the tags that AddLabel prepares,
 * so AddLabel has to come before AddTranslation.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>A node of an offer's element tree on the screen. Its components fill it, and its children lie over them.</summary>
public sealed class OfferElement : Anchored
{
    /// <summary>
    /// The tags put around each written text. AddLabel builds them once from the font style.
    /// </summary>
    string _opening = "", _closing = "";
    TextStyles _style;

    public OfferElement(ObjectbaseData node)
    {
        Node = node;
        Name = node.Name;
        SetSize(this, new Vector(100, 100));
    }

    public ObjectbaseData Node { get; }
    public RichText? Label { get; private set; }
    public SpriteView? Image { get; private set; }
    public Button? Key { get; private set; }
    public StoreBuyChipButton? BuyButton { get; private set; }

    public IEnumerable<OfferElement> Elements => Children.OfType<OfferElement>();

    /// <summary>False once it has a picture that masks leave whole.</summary>
    public bool IsMaskable { get; private set; } = true;

    /// <summary>
    /// The axes hold red, green, blue and alpha in that order, whereas FromArgb takes alpha first.
    /// </summary>
    public static Color ColourOf(Axes rgba) => Color.FromArgb(Byte(rgba.W), Byte(rgba.X), Byte(rgba.Y), Byte(rgba.Z));

    public bool NameEndsWith(string ending) => Node.Name.EndsWith(ending, StringComparison.Ordinal);

    public void Write(string markup)
    {
        // Lower case is applied to the characters here, whereas upper case is left to a tag. Empty
        // text is written without tags, and without a label nothing is written.
        var text = _style.HasFlag(TextStyles.LowerCase) ? markup.ToLower(Markup.Culture) : markup;
        Label?.Text = text.Length == 0 ? "" : _opening + text + _closing;
    }

    public T Fill<T>(T part) where T : Control
    {
        // Anchored to opposite corners, the part spans the element and follows its size.
        SetAnchorMin(part, new(0, 0));
        SetAnchorMax(part, new(1, 1));
        return this.Add(part);
    }

    public void Lay(RectData rect)
    {
        var size = new Vector(rect.MaxOffset.X - rect.MinOffset.X, rect.MaxOffset.Y - rect.MinOffset.Y);
        SetAnchorMin(this, new(rect.MinAnc.X, rect.MinAnc.Y));
        SetAnchorMax(this, new(rect.MaxAnc.X, rect.MaxAnc.Y));
        SetSize(this, size);
        this.Pivot = new(rect.Pivot.X, rect.Pivot.Y);
        // The position is that of the pivot, not of a corner. Offsets from -50 to 150 give a size
        // of 200, and a pivot of 0.25 then lies at -50 + 200 * 0.25 = 0.
        this.Position = new(rect.MinOffset.X + size.X * rect.Pivot.X, rect.MinOffset.Y + size.Y * rect.Pivot.Y);
        this.ScaleXY = new(rect.LScale.X, rect.LScale.Y);
        this.AngleX = rect.LEuler.X;
        this.AngleY = rect.LEuler.Y;
        this.Angle = rect.LEuler.Z;
    }

    public SpriteView AddImage(ImageData look)
    {
        // One picture that is not maskable settles it for good, as later ones can't turn the value
        // back to true.
        IsMaskable &= look.isMaskable;
        var colour = ColourOf(look.colorRgb);
        var material = OfferMaterials.Create(look.materialName, colour);
        // The material is added before the picture and so lies beneath it. It takes no presses for
        // now; if it is a button it becomes Key, and AddKey makes it respond.
        if (material is not null) Fill(material).IsHitTestVisible = false;
        Key ??= material as Button;

        // The tint carries only red, green and blue; alpha becomes the opacity, so 51 gives 0.2.
        Image = new() { Stretch = Stretch.Fill, Tint = Color.FromRgb(colour.R, colour.G, colour.B), Opacity = colour.A / 255.0 };
        Image.IsHitTestVisible = look.raycastTarget;
        return Fill(Image);
    }

    /// <summary>An element of a key's material is that key; any other is pressed where it lies.</summary>
    public Button AddKey()
    {
        // AddImage has to run first where a node has both, or a bare button is made here and the
        // material's own key is left unused.
        Key ??= Fill(new Button { Classes = { "bare" }, Height = double.NaN, VerticalAlignment = VerticalAlignment.Stretch });
        // A transparent brush is hit by the pointer, whereas no background is not. At the size of
        // the canvas it covers the key however large that is.
        Key.Content = new Border { Background = Brushes.Transparent, Width = Scaled.CanvasSize.Width, Height = Scaled.CanvasSize.Height };
        Key.IsHitTestVisible = true;
        return Key;
    }

    /// <summary>It is never seen: the element's key presses it.</summary>
    public void AddBuyButton() => BuyButton = this.Add(new StoreBuyChipButton { IsVisible = false });

    public void AddLabel(TextData look)
    {
        // With autoSize the largest size is the starting point and minSize the lower limit. The
        // bound of 1 also keeps the clamp of minSize below valid, as Math.Clamp throws when its
        // minimum exceeds its maximum.
        var size = Math.Clamp(look.autoSize ? look.maxSize : look.fontSize, 1, TreeLimits.LargestFont);
        // Superscript, subscript and small caps are drawn at 0.7 of the size, so 40 becomes 28.
        // Letter spacing is in hundredths of the full size: 10 at size 40 gives 4.
        Label = Fill(new RichText
        {
            IsHitTestVisible = false,
            FontSize = (look.fontStyle & (TextStyles.Superscript | TextStyles.Subscript | TextStyles.SmallCaps)) == 0 ? size : size * 0.7,
            MinFontSize = look.autoSize ? Math.Clamp(look.minSize, 1, size) : 0,
            FontWeight = look.fontStyle.HasFlag(TextStyles.Bold) ? FontWeight.Bold : FontWeight.Medium,
            LetterSpacing = Math.Clamp(look.characterSpacing, -50, 200) * size / 100,
            Foreground = Markup.Gradients.GetValueOrDefault(look.gradientName ?? "") ?? new SolidColorBrush(ColourOf(look.colorRgb)),
            Background = look.fontStyle.HasFlag(TextStyles.Highlight) ? Palette.Brush("VeilThin") : null,
            TextWrapping = look.autoSize ? TextWrapping.NoWrap : TextWrapping.Wrap,
            TextAlignment = look.horizontalAlignment switch
            {
                TextData.Left => TextAlignment.Left,
                TextData.Right => TextAlignment.Right,
                TextData.Justified or TextData.Flush => TextAlignment.Justify,
                _ => TextAlignment.Center,
            },
            VerticalAlignment = look.verticalAlignment switch
            {
                TextData.Top => VerticalAlignment.Top,
                TextData.Bottom => VerticalAlignment.Bottom,
                _ => VerticalAlignment.Center,
            },
        });
        OfferMaterials.Dress(Label, look);

        // Wrap and Write read this field, so it is set before the tags are built.
        _style = look.fontStyle;
        Wrap("i", TextStyles.Italic);
        Wrap("u", TextStyles.Underline);
        Wrap("s", TextStyles.Strikethrough);
        Wrap("uppercase", TextStyles.UpperCase | TextStyles.SmallCaps);
    }

    public void AddTranslation(LocalizedData text)
    {
        Translate();
        // Subscribed only while the element is shown, so the event does not hold on to one that
        // has left the screen.
        if (text.updateOnToken) this.WhileShown(() => Localization.OnTokenChanged += Translate, () => Localization.OnTokenChanged -= Translate);

        void Translate() => Write(Localization.Text(text.translationName, Markup.Literal(text.fallbackText), (Style)text.style));
    }

    /// <summary>
    /// Shares outside 0 to 1 are clamped before the cast, which could otherwise wrap round; 0.2
    /// gives 51.
    /// </summary>
    static byte Byte(float share) => (byte)Math.Round(Math.Clamp(share, 0, 1) * 255);

    void Wrap(string tag, TextStyles styles)
    {
        if ((_style & styles) == 0) return;
        // Opening tags are appended and closing ones put in front, so they nest: italic and
        // underline open as i, u and close as u, i.
        _opening += $"<{tag}>";
        _closing = $"</{tag}>" + _closing;
    }
}
