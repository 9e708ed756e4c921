namespace Vell.Client;

/// <summary>Presents a setting for a few seconds, with a button that turns it on.</summary>
public partial class FeatureNotice : TopBanner
{
    const double StaySeconds = 5;

    public FeatureNotice(string picture, string title, string message, Action turnOn)
    {
        InitializeComponent();
        (Subject.Of, Title.Text, Message.Text) = (picture, title, message);
        Decline.Click += (_, _) => Hide();
        Accept.Click += (_, _) =>
        {
            if (!IsDueToLeave) return;
            Hide();
            turnOn();
            Api.User.SaveSettings(Values.PlayerSettings);
        };
    }

    public void Show()
    {
        SlideIn();
        LeaveAfter(StaySeconds);
    }

    public void Hide() => SlideOut();
}
