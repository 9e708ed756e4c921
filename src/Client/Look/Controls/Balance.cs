namespace Vell.Client;

/// <summary>A pill with what the player owns of one kind: its picture, an emoji or a control, and the amount as content.</summary>
public class Balance : Button
{
    public static readonly StyledProperty<object?> PictureProperty = AvaloniaProperty.Register<Balance, object?>(nameof(Picture));

    public object? Picture { get => GetValue(PictureProperty); set => SetValue(PictureProperty, value); }
}
