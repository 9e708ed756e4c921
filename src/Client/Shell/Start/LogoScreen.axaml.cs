namespace Vell.Client;

/// <summary>The first thing that is seen, and where a start-up that cannot go on says why.</summary>
public sealed partial class LogoScreen : View
{
    public LogoScreen()
    {
        InitializeComponent();
        ver.Text = "v" + Master.Settings.Version;
        Quit.Click += (_, _) => Master.ApplicationQuit();
        TryAgain.Click += (_, _) => Master.TryAgainRemoteConfig();
    }

    public string? Error => error.IsOpen ? errorTxt.Text : null;

    public void Toggle(bool show)
    {
        ver.IsVisible = show;
        error.Close();
    }

    public void ShowError(string message)
    {
        errorTxt.Text = message;
        error.Open();
    }

    protected override void OnCreated() => logo.Enter();
}
