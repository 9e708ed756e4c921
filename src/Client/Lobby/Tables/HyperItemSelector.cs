using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>A few numbers side by side, of which one is chosen. With less than two there is nothing to choose, and it hides.</summary>
public sealed class HyperItemSelector : StackPanel
{
    /// <summary>The choice that leaves it to the server.</summary>
    public const double Any = -1;

    readonly LocalizedText _caption = new() { Classes = { "caption", "centred" } };
    readonly TabStrip _items = new();
    double[] _values = [];

    public HyperItemSelector()
    {
        Spacing = 8;
        Children.AddRange([_caption, _items]);
    }

    public string? CaptionKey { get => _caption.TranslationName; set => _caption.TranslationName = value; }

    public IReadOnlyList<double> Choices => _values;

    public double Value
    {
        get => _values.Skip(_items.SelectedIndex).FirstOrDefault(Any);
        set => _items.SelectedIndex = Math.Max(0, Array.IndexOf(_values, value));
    }

    public void Init(double[] data, bool offersAny, double chosen, Func<double, string> label)
    {
        _values = [.. (offersAny ? data.Append(Any) : data).Order()];
        _items.ItemsSource = Array.ConvertAll(_values, value => value == Any ? "~" : label(value));
        (IsVisible, Value) = (data.Length > 1, chosen);
    }
}
