using Avalonia.Controls.Primitives;
using Avalonia.Data;
using Avalonia.Input;
using Avalonia.Interactivity;
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>What all controls of a kind do without being told.</summary>
static class Habits
{
    public static void Install()
    {
        TextBlock.TextProperty.Changed.AddClassHandler<TextBlock>((label, _) => FollowReadingDirection(label));
        Button.ClickEvent.AddClassHandler<Button>(Click, RoutingStrategies.Bubble);
        InputElement.TappedEvent.AddClassHandler<TabStripItem>((_, _) => Audio.PlayOneShot(Audio._audio.ButtonClick));
        InputElement.TappedEvent.AddClassHandler<TabItem>((_, _) => Audio.PlayOneShot(Audio._audio.ButtonClick));
        Thumb.DragDeltaEvent.AddClassHandler<Thumb>(IgnoreSideways);
        // In a window of its own a tip would stand on a white box, and not scale with the canvas.
        ToolTip.TipProperty.Changed.AddClassHandler<Control>((owner, _) => ToolTip.SetShouldUseOverlayLayer(owner, true));
        Popup.IsOpenProperty.Changed.AddClassHandler<Popup>((popup, _) => EaseIn(popup));
    }

    // The toolkit's track divides by the way along it, and a thumb with a place that is no number follows no more.
    static void IgnoreSideways(Thumb thumb, VectorEventArgs drag) =>
        drag.Handled |= thumb.Parent is Track track && (track.Orientation == Orientation.Vertical ? drag.Vector.Y : drag.Vector.X) == 0;

    // Menus, flyouts, drop-down lists and tips.
    static void EaseIn(Popup popup)
    {
        if (popup is not { IsOpen: true, Child: { } sheet }) return;
        sheet.KillTweens();
        (sheet.Opacity, sheet.Scale) = (0, 0.92);
        sheet.FadeTo(1, 0.12).RealTime();
        sheet.ScaleTo(1, 0.2).Ease(Ease.OutBack).RealTime();
    }

    // Rich text finds its direction itself.
    static void FollowReadingDirection(TextBlock label)
    {
        if (label is RichText or AmountText) return;
        var direction = ReadingDirection.Of(label.Text);
        if (direction != label.FlowDirection) label.SetValue(Visual.FlowDirectionProperty, direction, BindingPriority.Style);
    }

    static void Click(Button button, RoutedEventArgs click)
    {
        if (click.Source != button || button is RepeatButton || button.Classes.Contains("silent")) return;
        Audio.PlayOneShot(button.Classes.Contains("back") ? Audio._audio.ButtonBack : Audio._audio.ButtonClick);
    }
}
