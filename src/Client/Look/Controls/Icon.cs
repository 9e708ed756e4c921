/*
 * Draws one named piece of artwork in a single brush, stretched from a 256-unit square to the
 * control's bounds.
 */
using Avalonia.Controls.Documents;

namespace Vell.Client;

/// <summary>A one-colour sign in the colour of the text around it: Of="gear".</summary>
public class Icon : Control
{
    public static readonly StyledProperty<string?> OfProperty = AvaloniaProperty.Register<Icon, string?>(nameof(Of));
    /// <summary>
    /// The text property is inherited, so an icon without its own brush takes the one set around
    /// it.
    /// </summary>
    public static readonly StyledProperty<IBrush?> ForegroundProperty = TextElement.ForegroundProperty.AddOwner<Icon>();

    static Icon() => AffectsRender<Icon>(OfProperty, ForegroundProperty);

    public string? Of { get => GetValue(OfProperty); set => SetValue(OfProperty, value); }
    public IBrush? Foreground { get => GetValue(ForegroundProperty); set => SetValue(ForegroundProperty, value); }

    public override void Render(DrawingContext context)
    {
        if (Of is null) return;
        // Width and height scale apart: at 30 by 30 both factors are about 0.117, while unequal
        // bounds distort the sign.
        using (context.PushTransform(Matrix.CreateScale(Bounds.Width / 256, Bounds.Height / 256)))
            context.DrawGeometry(Foreground, null, Artwork.Icon(Of));
    }
}
