/*
 * A betting key that starts hidden and shows a KeyCaption, whose text is bound to Label and so
 * follows it without further calls.
 */
namespace Vell.Client;

/// <summary>A key that makes its move at once.</summary>
public sealed class Action_Button : Button
{
    public static readonly StyledProperty<string?> LabelProperty = AvaloniaProperty.Register<Action_Button, string?>(nameof(Label));

    readonly KeyCaption _caption = new();

    public Action_Button()
    {
        (Content, IsVisible) = (_caption, false);
        _caption.Label[!TextBlock.TextProperty] = this[!LabelProperty];
    }

    public PlayerActionType playerActionType { get; set; }
    public string? Label { get => GetValue(LabelProperty); set => SetValue(LabelProperty, value); }

    protected override Type StyleKeyOverride => typeof(Button);

    /// <summary>
    /// Null hides the amount and leaves the label alone.
    /// </summary>
    public void CallChip(long? amount) => _caption.ShowAmount(amount);
}
