namespace Vell.Client;

/// <summary>A panel of the <see cref="ProfileViewer"/>. It is kept for the viewer's life, and leads back to the overview.</summary>
public class ProfilePanel : PopupView
{
    const double Seconds = 0.2, Slide = 40;

    public ProfilePanel() => KeepWhenClosed = true;

    public ProfileViewer Viewer { get; init; } = null!;

    /// <summary>The player on show.</summary>
    protected static PlayerProfile Shown => ProfileViewer.PProfile;

    protected ProfileUi PlayerCard => Viewer.Page.ProfileUi;

    public void Hide() => Close();

    protected override void OnDismissed() => Viewer.HidePanels();

    protected override void PutAway(Control body)
    {
        body.Opacity = 0;
        body.X = Slide;
    }

    protected override Sequence Move(Sequence easing, Control body, bool isIn) =>
        easing.Append(body.FadeTo(isIn ? 1 : 0, Seconds)).Join(body.MoveXTo(isIn ? 0 : Slide, Seconds).Ease(Ease.OutCubic));
}
