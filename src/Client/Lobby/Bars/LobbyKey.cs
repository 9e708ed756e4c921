using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>
/// A way out of the lobby, told by a picture that hops under the pointer. Class "side" stands beside the stage, "place" in the bottom bar;
/// "ready" gilds its note. Its content lies over the picture.
/// </summary>
public class LobbyKey : Button
{
    public static readonly StyledProperty<string?> PictureProperty = AvaloniaProperty.Register<LobbyKey, string?>(nameof(Picture));
    public static readonly StyledProperty<string?> CaptionProperty = AvaloniaProperty.Register<LobbyKey, string?>(nameof(Caption));
    public static readonly StyledProperty<string?> NoteProperty = AvaloniaProperty.Register<LobbyKey, string?>(nameof(Note));
    public static readonly StyledProperty<double> ProgressProperty = AvaloniaProperty.Register<LobbyKey, double>(nameof(Progress));

    Control? _figure;
    LocalizedText? _caption;

    /// <summary>An emoji.</summary>
    public string? Picture { get => GetValue(PictureProperty); set => SetValue(PictureProperty, value); }

    /// <summary>The key of its name, or a name from outside.</summary>
    public string? Caption { get => GetValue(CaptionProperty); set => SetValue(CaptionProperty, value); }

    /// <summary>A time or a count, in a pill.</summary>
    public string? Note { get => GetValue(NoteProperty); set => SetValue(NoteProperty, value); }

    /// <summary>0 to 1, as a ring around the picture.</summary>
    public double Progress { get => GetValue(ProgressProperty); set => SetValue(ProgressProperty, value); }

    protected override Type StyleKeyOverride => typeof(LobbyKey);

    protected override void OnApplyTemplate(TemplateAppliedEventArgs e)
    {
        base.OnApplyTemplate(e);
        (_figure, _caption) = (e.NameScope.Get<Control>("PART_Figure"), e.NameScope.Get<LocalizedText>("PART_Caption"));
        WriteCaption();
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == CaptionProperty) WriteCaption();
        if (change.Property != IsPointerOverProperty && change.Property != IsPressedProperty || _figure is null) return;
        _figure.KillTweens();
        _figure.ScaleTo(IsPressed ? 0.9 : IsPointerOver ? 1.14 : 1, 0.25).Ease(Ease.OutBack);
        _figure.TurnTo(IsPointerOver && !IsPressed ? 6 : 0, 0.25).Ease(Ease.OutBack);
    }

    void WriteCaption()
    {
        _caption?.FallbackText = Caption;
        _caption?.TranslationName = Caption;
    }
}
