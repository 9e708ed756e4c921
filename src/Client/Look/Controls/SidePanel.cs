namespace Vell.Client;

/// <summary>
/// A popup that slides in from the left edge of the table, or with class "right" from the right one, where it takes the place of any other.
/// A press beside it closes it.
/// </summary>
public class SidePanel : PopupView
{
    const double Seconds = 0.3;

    public SidePanel() => KeepWhenClosed = DismissOnVeil = true;

    /// <summary>How far to the right of its place it waits; negative at the left edge.</summary>
    public double Away => Classes.Contains("right") ? FrameWidth : -FrameWidth;

    public void Show()
    {
        if (IsOpen) return;
        RoomPanelOrganizer.HideRoomPanel(keep: this);
        Audio.PlayOneShot(Audio._audio.panelOpen);
        Audio.PlayOneShot(Audio._audio.panelSwipeIn);
        Open();
    }

    public void Hide()
    {
        if (!IsOpen) return;
        Audio.PlayOneShot(Audio._audio.swipeClose);
        Audio.PlayOneShot(Audio._audio.panelSwipeOut);
        Close();
    }

    protected override void OnDismissed() => Hide();

    protected override void PutAway(Control body) => body.X = Away;

    protected override Sequence Move(Sequence easing, Control body, bool isIn) =>
        easing.Append(body.MoveXTo(isIn ? 0 : Away, Seconds).Ease(Ease.OutCubic));
}
