using Avalonia.Media.TextFormatting;

namespace Vell.Client;

/// <summary>An amount, never cut off: written in full where it has the room ($45,123,000,000), else shortened until it fits ($45.12B, $45.1B, $45B).</summary>
public class AmountText : TextBlock
{
    public static readonly StyledProperty<long> AmountProperty = AvaloniaProperty.Register<AmountText, long>(nameof(Amount));
    public static readonly StyledProperty<string> PrefixProperty = AvaloniaProperty.Register<AmountText, string>(nameof(Prefix), "$");
    public static readonly StyledProperty<bool> ShowsPlusProperty = AvaloniaProperty.Register<AmountText, bool>(nameof(ShowsPlus));
    public static readonly StyledProperty<string?> FormatProperty = AvaloniaProperty.Register<AmountText, string?>(nameof(Format));

    static readonly string[] ShortFormats = ["0.##", "0.#", "0"];

    Tween? _counting;
    bool _isStep;

    public AmountText() => Text = InFull();

    /// <summary>What shows now. Setting it ends a count.</summary>
    public long Amount
    {
        get => GetValue(AmountProperty);
        set
        {
            _counting?.Kill();
            SetValue(AmountProperty, value);
        }
    }

    /// <summary>"$" for chips, empty for gold and points.</summary>
    public string Prefix { get => GetValue(PrefixProperty); set => SetValue(PrefixProperty, value); }

    /// <summary>For a gain: +$500.</summary>
    public bool ShowsPlus { get => GetValue(ShowsPlusProperty); set => SetValue(ShowsPlusProperty, value); }

    /// <summary>For an amount that is short whatever room it has: the format of the figure before its letter.</summary>
    public string? Format { get => GetValue(FormatProperty); set => SetValue(FormatProperty, value); }

    /// <summary>The form that was chosen for the room it has.</summary>
    public string Written { get; private set; } = "";

    /// <summary>Counts from what shows now; a new count takes the place of a running one.</summary>
    public Tween CountTo(long amount, double seconds = 0.6)
    {
        _counting?.Kill();
        return _counting = Tween.Count(Amount, amount, seconds, step =>
        {
            _isStep = true;
            SetCurrentValue(AmountProperty, step);
            _isStep = false;
        }).On(this);
    }

    protected override TextLayout CreateTextLayout(string? text)
    {
        var room = GetMaxSizeFromConstraint().Width;
        var layout = Lay(InFull(), room);
        for (var i = 0; i < ShortFormats.Length && layout.Width > room + 0.5; i++)
        {
            layout.Dispose();
            layout = Lay(Signed(Amount.ToChipKMB(ShortFormats[i])), room);
        }
        return layout;
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property.OwnerType != typeof(AmountText)) return;
        if (change.Property == AmountProperty && !_isStep) _counting?.Kill();
        Text = InFull();
    }

    TextLayout Lay(string form, double room)
    {
        Written = form;
        return new(form, new Typeface(FontFamily, FontStyle, FontWeight), FontSize, Foreground, TextAlignment, maxWidth: room, lineHeight: LineHeight);
    }

    string InFull() => Signed(Format is null ? Amount.ToGrouped() : Amount.ToChipKMB(Format));

    string Signed(string figures) => (Amount > 0 && ShowsPlus ? "+" : "") + Prefix + figures;
}
