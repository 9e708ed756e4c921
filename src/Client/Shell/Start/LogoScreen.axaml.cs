namespace Vell.Client;

/// <summary>The first thing that is seen. It stands before the theme is complete, so it holds only paintings and text.</summary>
public sealed partial class LogoScreen : View
{
    const double KeyringPatience = 3;

    StartupErrorBox? _error;

    public LogoScreen()
    {
        InitializeComponent();
        ver.Text = "v" + Master.Settings.Version;
    }

    public string? Error => _error?.errorTxt.Text;

    public void Toggle(bool show)
    {
        ver.IsVisible = show;
        keyring.IsVisible = false;
        Replace(null);
    }

    public void ShowError(string message) => Replace(new(message));

    protected override void OnCreated()
    {
        logo.Enter();
        this.After(KeyringPatience, () =>
        {
            keyring.Text = Localization.Text("Startup/Keyring");
            keyring.IsVisible = !CredentialStore.Ready.IsCompleted;
        });
    }

    void Replace(StartupErrorBox? error)
    {
        _error?.Close();
        _error = error;
        error?.Open((Panel)Content!);
    }
}
