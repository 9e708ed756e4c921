namespace Vell.Client;

/// <summary>Says why the start-up cannot go on.</summary>
public sealed partial class StartupErrorBox : PopupView
{
    public StartupErrorBox(string message)
    {
        InitializeComponent();
        errorTxt.Text = message;
        Quit.Click += (_, _) => Master.ApplicationQuit();
        TryAgain.Click += (_, _) => Master.TryAgainRemoteConfig();
    }
}
