/*
 * Lays a face button over two delete keys and slides it sideways by drag. Slide is the one place
 * that ties the position of the body to the visibility of the keys. A press on a key sends the
 * body out of sight and reports the id, while the owner of the list takes the row away.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>A row of the conversations. Pushed aside, it uncovers the key that throws its conversation away.</summary>
public sealed class ChannelHolder : Panel
{
    public const double SlideSeconds = 0.3;

    const double Reach = 160;

    readonly ChannelFace _face = new();
    readonly Button _body, _removeL, _removeR;
    ChannelListReponse? _channel;

    public ChannelHolder(Action<ChannelListReponse> pressed, Action<string> removed)
    {
        _body = new() { Classes = { "bare", "wide" }, Content = _face };
        _body.Click += (_, _) => pressed(_channel!);
        _removeL = RemoveKey(HorizontalAlignment.Left, removed);
        _removeR = RemoveKey(HorizontalAlignment.Right, removed);
        Children.AddRange([_removeL, _removeR, _body]);
        // A body let go more than half of Reach from its place snaps open, otherwise it goes back:
        // 100 settles at 160, 60 at 0. Once a delete key has disabled the body, no drag starts.
        _ = new DragGesture(this, () => _body.IsEnabled ? Orientation.Horizontal : null)
        {
            Dragged = distance => Slide(Math.Clamp(_body.X - distance, -Reach, Reach)),
            Released = _ => _body.To(() => _body.X, Slide, Math.Abs(_body.X) > Reach / 2 ? Math.Sign(_body.X) * Reach : 0, SlideSeconds),
        };
    }

    public void Show(ChannelListReponse channel, bool isOpen, bool isPicking)
    {
        // A removal leaves the body shifted, transparent and disabled, so a row that gets another
        // channel is put back first. A refresh with the same channel keeps its position.
        if (channel != _channel)
        {
            _body.KillTweens();
            _body.Opacity = 1;
            _body.IsEnabled = true;
            Slide(0);
        }
        _channel = channel;
        _face.Show(channel);
        _face.Classes.Set("own", isOpen);
        _face.Mark.IsVisible = isPicking;
        _face.Mark.IsChecked = channel.isAddedToRemovalList;
    }

    void Slide(double x)
    {
        _body.X = x;
        _removeL.IsVisible = x > Reach / 2;
        _removeR.IsVisible = x < -Reach / 2;
    }

    Button RemoveKey(HorizontalAlignment side, Action<string> removed)
    {
        var key = new Button { Classes = { "round", "danger" }, Content = new Icon { Of = "trash" }, HorizontalAlignment = side, Margin = new(40, 0) };
        key.VerticalAlignment = VerticalAlignment.Center;
        key.Click += (_, _) =>
        {
            key.IsVisible = _body.IsEnabled = false;
            _body.KillTweens();
            // The sign of X carries the body on in the direction in which it was already pushed.
            _body.MoveXTo(Math.Sign(_body.X) * Bounds.Width, SlideSeconds);
            _body.FadeTo(0, SlideSeconds);
            removed(_channel!.UserId);
        };
        return key;
    }
}
