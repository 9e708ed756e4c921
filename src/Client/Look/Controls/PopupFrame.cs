using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>The frame of a <see cref="PopupView"/>: Header on the ribbon, a close button, the content.</summary>
public class PopupFrame : HeaderedContentControl
{
    public static readonly StyledProperty<bool> CanDismissProperty = AvaloniaProperty.Register<PopupFrame, bool>(nameof(CanDismiss), true);

    public event Action? CloseAsked;

    public bool CanDismiss { get => GetValue(CanDismissProperty); set => SetValue(CanDismissProperty, value); }

    protected override void OnApplyTemplate(TemplateAppliedEventArgs e)
    {
        base.OnApplyTemplate(e);
        e.NameScope.Get<Button>("PART_Close").Click += (_, _) => CloseAsked?.Invoke();
    }
}
