using Avalonia.Layout;

namespace Vell.Client;

/// <summary>
/// The top of a screen: the way back and the title on the left, what the player owns and further keys on the right.
/// Its children, such as tabs, lie over the middle.
/// </summary>
public class TopBar : Panel
{
    public static readonly StyledProperty<string?> TitleProperty = AvaloniaProperty.Register<TopBar, string?>(nameof(Title));
    public static readonly StyledProperty<long?> ChipsProperty = AvaloniaProperty.Register<TopBar, long?>(nameof(Chips));
    public static readonly StyledProperty<long?> GoldProperty = AvaloniaProperty.Register<TopBar, long?>(nameof(Gold));

    readonly RichText _title = new() { Classes = { "title" }, FontSize = 44, MinFontSize = 28, MaxWidth = 520, VerticalAlignment = VerticalAlignment.Center };
    readonly Balances _balances = new() { Spacing = 16 };
    readonly StackPanel _keys = Row();

    public TopBar()
    {
        var owned = Row(_balances, _keys);
        owned.HorizontalAlignment = HorizontalAlignment.Right;
        Children.AddRange([Row(Back, _title), owned]);
        Back.Click += (_, _) => BackAsked?.Invoke();
        ChipsBalance.Click += (_, _) => ChipsAsked?.Invoke();
        GoldBalance.Click += (_, _) => GoldAsked?.Invoke();
    }

    public event Action? BackAsked, ChipsAsked, GoldAsked;

    public string? Title { get => GetValue(TitleProperty); set => SetValue(TitleProperty, value); }

    /// <summary>Not shown until it is set; then it counts to each new value.</summary>
    public long? Chips { get => GetValue(ChipsProperty); set => SetValue(ChipsProperty, value); }

    /// <inheritdoc cref="Chips"/>
    public long? Gold { get => GetValue(GoldProperty); set => SetValue(GoldProperty, value); }

    /// <summary>Round buttons and other balances, at the right end.</summary>
    public Controls Keys => _keys.Children;

    public Button Back { get; } = new() { Classes = { "round", "back" }, Content = new Icon { Of = "arrow-left-bold" } };
    public Balance ChipsBalance => _balances.Chips;
    public Balance GoldBalance => _balances.Gold;

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == TitleProperty) _title.Text = Title;
        else if (change.Property == ChipsProperty || change.Property == GoldProperty) _balances.Show(Chips, Gold);
    }

    static StackPanel Row(params Control[] parts)
    {
        var row = new StackPanel { Classes = { "row" } };
        row.Children.AddRange(parts);
        return row;
    }
}
