/*
 * Runs the mail form through two panes: the fields, and the box for the code that was mailed.
 * SetRequestType arranges the fields for signing in, signing up or a forgotten password; Submit
 * checks and sends them, or sends the code if its box is showing. Every such request ends in
 * Response, which finishes, opens the code pane or shows what went wrong. SetBusy disables the
 * whole form in between, so there is one request at a time. Login must be set before the form is
 * used.
 */
using Avalonia.Controls.Primitives;
using Avalonia.Input;
using static Vell.Rules.LoginResultCode;

namespace Vell.Client;

/// <summary>The mail form: signing in, signing up with a code, and the forgotten password.</summary>
public sealed partial class MailLoginRegister : View
{
    const int SendAgainSeconds = 60;

    public MailLoginRegister()
    {
        InitializeComponent();
        Tabs.SelectionChanged += (_, _) =>
        {
            // The tabs have to stand in the order of the OauthMailType values, as the index is
            // cast to one.
            if (Tabs.SelectedIndex >= 0) SetRequestType((OauthMailType)Tabs.SelectedIndex);
        };
        // The same button leads to the forgotten password and back from it.
        Forgot.Click += (_, _) => SetRequestType(RequestType == OauthMailType.Login ? OauthMailType.ForgetPassword : OauthMailType.Login);
        loginButton.Click += (_, _) => Submit();
        SendMailButton.Click += (_, _) => SendMailVerificationAgain();
    }

    public Login Login { get; set; } = null!;
    public OauthMailType RequestType { get; private set; }

    /// <summary>The account of the social network that is to be moved to this address, if any.</summary>
    public string? fbAccountUserId { get; set; }

    bool IsLinking => Login.isMigrate || fbAccountUserId is not null;

    /// <summary>With Caps Lock, a Turkish keyboard writes İ for i. No address has that letter, but an ı may be meant.</summary>
    string Mail => Typed(mail).Trim().Replace('İ', 'I');
    /// <summary>
    /// Not trimmed, unlike Mail: a space at either end counts.
    /// </summary>
    string Password => Typed(password);

    /// <summary>Arabic keyboards may write ٠ to ٩.</summary>
    string Code => string.Concat(Typed(codeInput).Select(letter => char.IsDigit(letter) ? (char)('0' + char.GetNumericValue(letter)) : letter));

    public void Show()
    {
        // Linking starts with signing up; otherwise the form opens as it was last used.
        SetRequestType(IsLinking ? OauthMailType.Register : RequestType);
        this.FadeIn();
        UpdateLayout();
        mail.Focus();
        AnalyticsEvents.EventSend("MailLoginPageView");
    }

    /// <summary>
    /// Forgets fbAccountUserId as well, or the next opening would be taken for a move of that
    /// account.
    /// </summary>
    public void Close()
    {
        if (!IsEnabled) return; // its answer is still to come
        (IsVisible, fbAccountUserId) = (false, null);
        Login.ShowButtons();
        Login.Focus();
    }

    public void SetRequestType(OauthMailType type)
    {
        RequestType = type;
        var forgot = type == OauthMailType.ForgetPassword;
        Login.MakeWayForForm(IsLinking ? "LinkAccount/Title" : type == OauthMailType.Register ? "LoginScene/Register" : "General/Login");
        // Has to come before the visibilities below: it shows Forgot, which signing up then hides.
        ShowPane(verification: false);
        // A forgotten password has no tab, so the old one stays selected. Elsewhere a new index
        // calls this method again through SelectionChanged, with the same type; the index no
        // longer changes then, and it ends there.
        if (!forgot) Tabs.SelectedIndex = (int)type;
        (Tabs.IsVisible, ForgotHint.IsVisible) = (!forgot && !IsLinking, forgot);
        (password.IsVisible, rePassword.IsVisible, Forgot.IsVisible) = (!forgot, type == OauthMailType.Register, type != OauthMailType.Register);
        Forgot.Content = new LocalizedText { TranslationName = forgot ? "LoginScene/BackToLogin" : "LoginScene/Forgot" };
        ButtonText.TranslationName = forgot ? "LoginScene/SendPassword" : type == OauthMailType.Login ? "General/Login" : "General/Continue";
        Clock.NextFrame(() => (Mail == "" || forgot ? mail : password).Focus()); // after the pressed tab has taken it
    }

    public void LoginOrRegister()
    {
        // Matches only when Mistake found something. It checks the address first, then the
        // password's length, then that both passwords agree; for a forgotten password the address
        // is enough.
        if (Mistake() is var (key, field))
        {
            Tell(Localization.Text(key));
            field.Focus();
            return;
        }
        SetBusy(true);
        // The account to be moved goes first, as IsLinking is true for it even when the login
        // screen itself is not linking.
        if (fbAccountUserId is { } userId) Master.FacebookMigrate(new() { UserId = userId, Mail = Mail, Password = Password }, Response);
        else if (Login.isMigrate) Master.MigrateOauth(new() { Sn = SN.Mail, Mail = Mail, Password = Password }, Response);
        else SignIn(code: null);
    }

    public void PostMailVerificationData()
    {
        if (Code == "") return;
        SetBusy(true);
        // Mail, password and request type go along again, read from the same fields as the first
        // time.
        SignIn(Code);
    }

    public void SendMailVerificationAgain()
    {
        (SendMailButton.IsEnabled, ProgressFiller.IsVisible, ProgressFiller.Value) = (false, true, 1);
        SetBusy(true);
        // The first callback gets the server's code and the second runs when the request fails;
        // both end in Answered.
        Api.User.SendMailVerification(Mail, code => Answered(code == Success), () => Answered(false));

        void Answered(bool isSent)
        {
            // Enables the form but not SendMailButton, whose own IsEnabled stays false until the
            // bar has run out.
            SetBusy(false);
            sendMailButtonText.TranslationName = isSent ? "General/MailSended" : "General/MailSendedFailed";
            // The wait follows a failed sending too. The bar falls evenly from 1 to 0 in 60
            // seconds, so it stands at a half after 30, and then the button comes back.
            ProgressFiller.To(RangeBase.ValueProperty, 0, SendAgainSeconds).Ease(Ease.Linear).OnComplete(() =>
            {
                (SendMailButton.IsEnabled, sendMailButtonText.TranslationName) = (true, "General/SendMailAgain");
                valid.IsVisible = ProgressFiller.IsVisible = false;
            });
        }
    }

    /// <param name="reply">None when the request failed.</param>
    public void Response(TokenResponse? reply)
    {
        if (reply?.Success == Success)
        {
            Master.RememberMail(Mail, Password);
            if (!Login.isMigrate) Values.Scripts.Loader.Toggle(true);
            // Only the waiting sign goes. The form stays disabled after a success, so nothing can
            // be sent twice.
            loading.IsVisible = false;
            return;
        }

        // Comes before the focus is set at the end, since a disabled field cannot take it.
        SetBusy(false);
        switch (reply?.Success)
        {
            // The account needs its address confirmed first; Submit sends the code from now on.
            case EmailVerification: ShowPane(verification: true); break;
            case ApplicationUpdate: Tell(Markup.Literal(reply.Error)); break;
            case { } code when Master.IsAboutMail(code) || code is SnNotAllowed or UserAlreadyExists or OtpNotMatch:
                // A wrong code is cleared to be typed anew, while the other fields keep their
                // text.
                if (code == OtpNotMatch) codeInput.Clear();
                Tell(Localization.Text($"LoginResultCode/{(int)code}"), isGood: code == EmailPasswordReviveMailSended);
                if (code == EmailPasswordReviveMailSended) PointToMailbox();
                break;
        }
        (EmailVerificationBox.IsVisible ? codeInput : password.IsVisible ? password : mail).Focus();
    }

    protected override void OnKeyDown(KeyEventArgs e)
    {
        // Enter on a button already presses it, so only a text field submits here.
        if (e is { Key: Key.Enter, Source: TextBox }) Submit();
    }

    static string Typed(TextBox field) => Use.ClearChar8203(field.Text) ?? "";

    void Submit()
    {
        if (EmailVerificationBox.IsVisible) PostMailVerificationData();
        else LoginOrRegister();
    }

    (string Key, TextBox Field)? Mistake() => RequestType switch
    {
        _ when !Use.IsValidEmail(Mail) => ("LoginScene/EmailIncorrect", mail),
        OauthMailType.ForgetPassword => null,
        _ when Password.Length < HouseRules.ShortestPassword => ("LoginScene/PasswordMin4", password),
        OauthMailType.Register when Password != Typed(rePassword) => ("LoginScene/PasswordIncorrect", rePassword),
        _ => null,
    };

    /// <summary>
    /// The code is null at the first attempt and filled in when it is repeated from the code pane.
    /// </summary>
    void SignIn(string? code) => Master.Oauth(
        new() { Sn = SN.Mail, OauthMail = new() { Mail = Mail, Password = Password, RequestType = RequestType, VerificationCode = code } }, Response);

    void SetBusy(bool busy)
    {
        (IsEnabled, loginButton.IsVisible, loading.IsVisible) = (!busy, !busy, busy);
        if (busy) valid.IsVisible = false;
    }

    void ShowPane(bool verification)
    {
        LoginBox.IsVisible = Forgot.IsVisible = !verification;
        EmailVerificationBox.IsVisible = SendMailButton.IsVisible = verification;
        // A disabled SendMailButton means that the wait is still running, so the bar shows again
        // when the player comes back to this pane.
        ProgressFiller.IsVisible = verification && !SendMailButton.IsEnabled;
        valid.IsVisible = MailboxHint.IsVisible = false;
        if (!verification) return;
        Localization.SetToken("MailAddress", Markup.Isolated(Mail), updateTranslations: true);
        ButtonText.TranslationName = "LoginScene/Verify";
        PointToMailbox();
    }

    void PointToMailbox()
    {
        Localization.SetToken("MailboxUrl", Master.LocalConsole, updateTranslations: true);
        // With no address to point to, the hint stays hidden.
        MailboxHint.IsVisible = Master.LocalConsole is not null;
    }

    void Tell(string message, bool isGood = false)
    {
        (valid.Text, valid.IsVisible) = (message, true);
        valid.Classes.Set("gain", isGood);
        valid.Classes.Set("loss", !isGood);
        // Ends the pop of an earlier message, so that the new one does not run against it.
        valid.CompleteTweens();
        valid.ScaleTo(1, 0.25).From(0.8).Ease(Ease.OutBack);
        Audio.PlayOneShot(isGood ? Audio._audio.Notification : Audio._audio.Error);
    }
}
