namespace Vell.Client;

/// <summary>A popup that slides in from the left edge of the table, where it takes the place of any other. A press beside it closes it.</summary>
public class SidePanel : PopupView
{
    const double Seconds = 0.3;

    public SidePanel() => KeepWhenClosed = DismissOnVeil = true;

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

    protected override void PutAway(Control body) => body.X = -FrameWidth;

    protected override Sequence Move(Sequence easing, Control body, bool isIn) =>
        easing.Append(body.MoveXTo(isIn ? 0 : -FrameWidth, Seconds).Ease(Ease.OutCubic));
}
