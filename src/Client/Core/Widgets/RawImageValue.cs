namespace Vell.Client;

/// <summary>A picture that remembers the address it shows, so that the loader neither loads it twice nor puts a late one in the wrong place.</summary>
public class RawImageValue : SpriteView
{
    /// <summary>Attached, because faces and plain sprite views are loaded into as well.</summary>
    public static readonly AttachedProperty<string> ValueProperty = AvaloniaProperty.RegisterAttached<RawImageValue, Control, string>(nameof(Value), "");

    public string Value { get => GetValue(ValueProperty); set => SetValue(ValueProperty, value); }

    public void ClearValue() => (Value, Source) = ("", null);
}
