using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>The frame of every popup: Header on the ribbon, a close button, the content.</summary>
public class PopupFrame : HeaderedContentControl
{
    public event Action? CloseAsked;

    protected override void OnApplyTemplate(TemplateAppliedEventArgs e)
    {
        base.OnApplyTemplate(e);
        e.NameScope.Get<Button>("PART_Close").Click += (_, _) => CloseAsked?.Invoke();
    }
}
