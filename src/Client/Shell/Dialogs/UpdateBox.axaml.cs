namespace Vell.Client;

/// <summary>Offers or demands the new version.</summary>
public sealed partial class UpdateBox : PopupView
{
    const double BrowserSeconds = 0.5;

    /// <summary>The sign-in goes on behind an offer, and replaces the record that the address came with.</summary>
    internal string? Address { get; private set; }

    public UpdateBox()
    {
        InitializeComponent();
        Later.Click += (_, _) => Toggle(false);
        Update.Click += (_, _) => UpdateVersion();
    }

    public void Toggle(bool show)
    {
        if (!show)
        {
            Close();
            return;
        }
        Address = Values.TokenResponse?.UpdateUrl;
        Later.IsVisible = CanDismiss = Values.TokenResponse?.Success != LoginResultCode.ApplicationUpdate;
        Message.TranslationName = CanDismiss ? "UpdateBox/Optional" : "UpdateBox/Forced";
        Open();
    }

    /// <summary>Quits once the browser has had a moment to start.</summary>
    public void UpdateVersion()
    {
        Update.IsEnabled = false;
        WebLinks.Open(Address);
        Clock.After(BrowserSeconds, Master.ApplicationQuit, realTime: true);
    }
}
