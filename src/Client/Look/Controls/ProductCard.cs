using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>Something in the store: Background its colour, Content its picture, Header the amount, Extra what comes on top.</summary>
public class ProductCard : HeaderedContentControl
{
    public static readonly StyledProperty<string?> PriceProperty = AvaloniaProperty.Register<ProductCard, string?>(nameof(Price));
    public static readonly StyledProperty<string?> ExtraProperty = AvaloniaProperty.Register<ProductCard, string?>(nameof(Extra));

    public string? Price { get => GetValue(PriceProperty); set => SetValue(PriceProperty, value); }
    public string? Extra { get => GetValue(ExtraProperty); set => SetValue(ExtraProperty, value); }
}
