namespace Vell.Client;

/// <summary>The login screen.</summary>
public sealed partial class Login : View
{
    public Login()
    {
        InitializeComponent();
        Guest.Click += (_, _) => Master.StartGuestLogin();
    }
}
