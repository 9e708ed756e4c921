/*
 * Supplies ready-made states of the shell's screens: logo, loader, login, settings, error boxes
 * and notices. Each tagged method builds one control, and a state that needs calls on the control
 * is passed as an action to Exhibits.Shown, directly or through Opened and MailForm. AsGuest fills
 * static player values before it shows a screen; nothing here puts them back, so they are still
 * set when another sample is built.
 */
namespace Vell.Client;

static class ShellSamples
{
    const string Mailbox = "http://127.0.0.1/console";

    [Sample("shell-logo")] static Control Logo() => new LogoScreen();
    [Sample("shell-logo-error")] static Control LogoError() => Exhibits.Shown<LogoScreen>(screen => screen.ShowError("Config Response Error"));
    [Sample("shell-loader")] static Control Loading() => Exhibits.Shown<Loader>(loader => loader.Toggle(true));
    [Sample("shell-login")] static Control SignIn() => new Login();
    [Sample("shell-login-provider")] static Control Provider() => new ProviderPanel(SN.GooglePlay);
    [Sample("shell-quit")] static Control Quit() => Opened<QuitGame>(question => question.Toggle());
    [Sample("shell-update")] static Control Update() => Opened<UpdateBox>(box => box.Toggle(true));
    [Sample("shell-error-connection")] static Control Lost() => Opened<ErrorBox>(box => box.Show(ErrorMessageCode.LoginFailCheckConnection, reConnect: true));
    [Sample("shell-log")] static Control Log() => new LogViewer(["API GET /user/OAUTH", "LoginOk {}", "JoinLobby"]);
    [Sample("shell-dial-codes")] static Control DialCodes() => new PopupView { Content = new DialCodeVAV { Height = 640 } };

    [Sample("shell-login-mail")]
    static Control Mail() => MailForm(OauthMailType.Login, LoginResultCode.EmailIncorrectPassword);

    [Sample("shell-login-register")]
    static Control Register() => MailForm(OauthMailType.Register, LoginResultCode.EmailUserAlreadyExists);

    /// <summary>
    /// The answers are played in order, so OtpNotMatch reaches a form that has already taken
    /// EmailVerification.
    /// </summary>
    [Sample("shell-login-code")]
    static Control Code() => MailForm(OauthMailType.Register, LoginResultCode.EmailVerification, LoginResultCode.OtpNotMatch);

    [Sample("shell-login-forgot")]
    static Control Forgot() => MailForm(OauthMailType.ForgetPassword, LoginResultCode.EmailPasswordReviveMailSended);

    /// <summary>
    /// The cast needs the panel's Content to be a DownloadProgress when the action runs. 1,240,000
    /// is about 63 per cent of 1,980,000, so the sample stands midway.
    /// </summary>
    [Sample("shell-download")]
    static Control Download() => Exhibits.Shown<DownloadAddressablePrefab>(panel => ((DownloadProgress)panel.Content!).ShowProgress(1_240_000, 1_980_000));

    [Sample("shell-link")]
    static Control Link() => Exhibits.Shown<Login>(login => AsGuest(login.Show));

    [Sample("shell-settings")]
    static Control Settings() => Opened<SettingsPanel>(panel => AsGuest(panel.Show));

    [Sample("shell-error-chips")]
    static Control Chips() => Opened<ErrorBox>(box =>
    {
        // Both amounts go into Localization before Show, so they are in place when the box opens.
        Localization.SetToken("NeedChipAmount", "987.6T");
        Localization.SetToken("AvailableChip", "1.2M");
        box.Show(ErrorMessageCode.NotEnoughChips);
    });

    [Sample("shell-notice")]
    static Control Notice() => Opened<AdminMessage>(notice => notice.Toggle(true, "We restart in five minutes. Your chips are safe, and so is your seat."));

    [Sample("shell-ban")]
    static Control Ban() => Opened<BannedScreen>(screen =>
        screen.Show(new() { UserId = "5f3fe59f941830b6dcc57db6", Status = UserStatus.Suspended, ReasonCode = BannedReason.TeamPlay, TimeLeft = 190_000 }));

    /// <summary>
    /// Fills the login's own mail form, shows it, sets the request type and then hands it each
    /// answer in turn. The answers come from the arguments, not from a server.
    /// </summary>
    static Login MailForm(OauthMailType type, params LoginResultCode[] answers) => Exhibits.Shown<Login>(login =>
    {
        var form = login.mailLoginRegister;
        // Only null is replaced; a value that is already set stays.
        Master.LocalConsole ??= Mailbox;
        (form.mail.Text, form.password.Text) = ("maximiliana.featherstonehaugh@example.com", "secret");
        form.Show();
        form.SetRequestType(type);
        foreach (var answer in answers) form.Response(new() { Success = answer });
    });

    static void AsGuest(Action show)
    {
        (Master.LastOauth, Values.MyInfo.UserId, Values.PlayerSettings.Sound) = (new() { Sn = SN.GuestAndroid }, "5f3fe59f941830b6dcc57db6", true);
        show();
    }

    static T Opened<T>(Action<T> open) where T : PopupView, new()
    {
        // The popup is hidden after Exhibits.Shown has taken the action, so it is handed back
        // invisible.
        var popup = Exhibits.Shown(open);
        popup.IsVisible = false;
        return popup;
    }
}
