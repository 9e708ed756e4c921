/*
 * Plays the ways into the game against the local server: mail, Facebook, Google and guest, with
 * their refusals, linking, logging out, and the settings and products that come with a sign-in.
 * Tests that use the login screen begin with Start and wait for it by name, the others sign in
 * directly. After each step they wait for a screen, for a message pushed by the server or for the
 * server's own record, because replies arrive later than the click. Repeated sign-ins are told
 * apart by counting the pushed messages.
 */
using static Vell.Rules.LoginResultCode;

namespace Vell.Client.Tests;

public class SignInTests : ShellTest
{
    /// <summary>
    /// The plus and the space are characters that a URL alters unless they are escaped.
    /// </summary>
    const string Address = "ada+1@example.com", Password = "open sesame";

    /// <summary>
    /// Read anew at each use, because a change of scene makes a new login screen with a new form.
    /// </summary>
    static MailLoginRegister Form => Login.Instance!.mailLoginRegister;

    [AvaloniaFact]
    public void Every_reply_code_leads_somewhere()
    {
        Start();
        Expect("Login");
        // For each code: the screen that follows, whether the remembered sign-in is dropped, and
        // how many sign-in requests were sent. A ban (-1000), for example, keeps the sign-in and
        // asks once, while 11 and 24 are tried a second time before error 800 comes up.
        foreach (var code in Enum.GetValues<LoginResultCode>().Where(code => code != Success))
        {
            (string Seen, bool Forgets, int Requests) expected = (int)code switch
            {
                -1 or (>= 2 and <= 7) or 13 or 14 or 23 => ("Login", false, 1),
                -1000 => ("Ban OtherAccount", false, 1),
                -999 => ("Update Update", false, 1),
                11 or 24 => ("Error 800 Relogin", true, 2),
                _ => ("Error 800 Relogin", true, 1),
            };
            // These providers answer by themselves, so no panel stands waiting for a player.
            foreach (var network in Master.Providers.Keys) Master.Providers[network] = new Unasking();
            LocalSettings.Set("entryChoice", (int)SN.Facebook);
            Command($"failsignin {code}");
            // SignInRequests counts lines of this log, so the requests of the code before must go.
            Breadcrumbs.Clear();
            Master.Loader.Toggle(true, Master.LoginControl);
            RunUntil(() => Seen is not null);
            Assert.Equal((code, expected), (code, (Seen!, Remembered is null, SignInRequests)));
            // Seen looks at the top popup first, so one left open would be taken for the result of
            // the next code.
            PopupView.Top?.Close();
        }
    }

    [AvaloniaFact]
    public void Signing_up_takes_the_mailed_code_and_is_repeated_without_the_password()
    {
        OpenForm(OauthMailType.Register);
        Assert.False(Submit(Address, Password, Password).IsVisible);
        Assert.True(Form.EmailVerificationBox.IsVisible);

        // Without a code typed in, the button must send nothing: the count stays at the 1 of the
        // registration.
        Click(Form.loginButton);
        Assert.Equal(1, SignInRequests);
        Form.codeInput.Text = "wrong";
        Assert.Equal(Localization.Text("LoginResultCode/14"), Submit().Text);

        // The code is the last word of the console's reply. Each digit is turned into its
        // Arabic-Indic form, 3 into ٣ for instance, and the form must take it as the same number.
        Form.codeInput.Text = string.Concat(Server.Command("mail").Split(' ')[^1].Select(digit => "٠١٢٣٤٥٦٧٨٩"[digit - '0']));
        Click(Form.loginButton);
        RunUntil(() => Seen == "Lobby");
        var player = Values.MyInfo.UserId;
        // What is stored for later sign-ins is the hash, not the password.
        Assert.Equal((SN.Mail, Use.ToMd5(Password)), (Remembered, CredentialStore.Get("pw")));

        // This sign-in has only the stored hash to go by. The second push shows that it went
        // through.
        Master.LoginControl();
        RunUntil(() => Pushed("CurrentUserInfo").Count() == 2);
        Assert.Equal(player, Values.MyInfo.UserId);
        Assert.All([Password, Use.ToMd5(Password), Master.LastOauth!.AnonymousId!], secret => Assert.DoesNotContain(secret, string.Concat(Breadcrumbs)));

        var panel = Viewers.Settings.Password;
        (panel.OldPassword.Text, panel.NewPassword.Text, panel.VerifyPassword.Text) = ("not mine", "another", "another");
        // The old password is wrong, so the change is refused. The stored hash must stay, or the
        // next sign-in would fail.
        panel.ChangePassword();
        RunUntil(() => panel.ErrorText.IsVisible);
        Assert.Equal(Use.ToMd5(Password), CredentialStore.Get("pw"));
        panel.OldPassword.Text = Password;
        panel.ChangePassword();
        RunUntil(() => panel.Success.IsVisible);
        // After the real change, the third push proves that the stored hash has followed the new
        // password.
        Master.LoginControl();
        RunUntil(() => Pushed("CurrentUserInfo").Count() == 3);

        // The failure action of the login screen that is gone must not swallow this.
        CredentialStore.Delete("pw");
        Master.LoginControl();
        RunUntil(() => Seen == "Login");
    }

    /// <summary>
    /// A count of 0 means that the form itself refused, 1 that the server did. "abc" with a
    /// zero-width space is still too short for the minimum of 4, and "abcd" and "abcD" differ by
    /// case. The address with the Turkish İ passes the form and is refused only by the server.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(OauthMailType.Login, "ada", Password, "", "LoginScene/EmailIncorrect", 0)]
    [InlineData(OauthMailType.Login, Address, "abc\u200B", "", "LoginScene/PasswordMin4", 0)]
    [InlineData(OauthMailType.Register, Address, "abcd", "abcD", "LoginScene/PasswordIncorrect", 0)]
    [InlineData(OauthMailType.Login, "ALİ@MAİL.COM", Password, "", "LoginResultCode/-1", 1)]
    [InlineData(OauthMailType.ForgetPassword, Address, "", "", "LoginResultCode/-1", 1)]
    public void The_form_says_what_is_wrong(OauthMailType type, string mail, string password, string again, string key, int requests)
    {
        OpenForm(type);
        Assert.Equal((Localization.Text(key), requests), (Submit(mail, password, again).Text, SignInRequests));
    }

    [AvaloniaFact]
    public void Every_refusal_gives_the_form_back_and_only_the_mailed_password_is_good_news()
    {
        OpenForm(OauthMailType.Login);
        var form = Form;
        // The null added at the end is the case in which no reply came at all.
        foreach (var code in Enum.GetValues<LoginResultCode>().Where(code => code != Success).Select(code => (LoginResultCode?)code).Append(null))
        {
            (form.mail.Text, form.password.Text) = (Address, Password);
            (form.IsEnabled, form.loginButton.IsVisible, form.valid.IsVisible) = (false, false, false);
            // The form has just been put into the state in which it waits, locked and with its
            // button hidden, and gets the reply directly, without the server.
            form.Response(code is null ? null : new() { Success = code.Value, Error = "Too old" });
            // The codes for which the form writes a message itself. For the others, and for null,
            // it must come back with no message.
            var isTold = (int?)code is -999 or -1 or (>= 2 and <= 7) or 10 or 12 or 14;
            Assert.Equal((code, true, isTold), (code, form.IsEnabled && form.loginButton.IsVisible, form.valid is { IsVisible: true, Text.Length: > 0 }));
            // Among the messages shown, only the one about the mailed password has the class for
            // good news.
            if (isTold) Assert.Equal(code == EmailPasswordReviveMailSended, form.valid.Classes.Contains("gain"));
        }
    }

    /// <summary>
    /// With 0 failures the mail goes out, with 1 the request fails. The text differs, but the
    /// minute of waiting is the same for both.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(0, "General/MailSended"), InlineData(1, "General/MailSendedFailed")]
    public void A_new_code_can_be_asked_for_once_a_minute(int failures, string key)
    {
        OpenForm(OauthMailType.Register);
        Submit(Address, Password, Password);
        Command($"failweb {failures} SendMailVerification");
        Click(Form.SendMailButton);
        Until(() => Form.IsEnabled);
        // 59 seconds are just short of the minute, and the 2 more below go just past it.
        Clock.Step(59);
        Assert.Equal((key, false), (Form.sendMailButtonText.TranslationName, Form.SendMailButton.IsEnabled));
        Clock.Step(2);
        Assert.Equal(("General/SendMailAgain", true), (Form.sendMailButtonText.TranslationName, Form.SendMailButton.IsEnabled));
    }

    [AvaloniaFact]
    public void A_cancelled_provider_gives_the_buttons_back_and_logging_out_lets_another_player_in()
    {
        Start();
        Expect("Login");
        Click(Login.Instance!.GoogleButton);
        // A null name makes the helper press Escape in the provider's panel.
        AnswerProvider(null);
        Expect("Login");

        // Select runs only when ToArray asks for the names below, one whole sign-in and log out
        // after another. "ada" comes back as "Ada", so the case of the name leads to no second
        // account.
        var players = new[] { "Ada", "Bob", "ada" }.Select(name =>
        {
            Click(Login.Instance!.GoogleButton);
            AnswerProvider(name);
            Expect("Lobby");
            var player = Values.MyInfo.Username;
            Viewers.Settings.Show();
            Click(Viewers.Settings.LogOutButton);
            Expect("Login");
            // Nothing is remembered and the socket is closed, and that must not be taken for a
            // lost connection.
            Assert.Equal((null, false, false), (Remembered, Connection.Socket.IsConnected, IsReconnectPanelUp));
            return player;
        });
        Assert.Equal(["Ada", "Bob", "Ada"], players.ToArray());
    }

    [AvaloniaFact]
    public void Linking_keeps_the_account_and_books_its_reward_once()
    {
        SignIn();
        Expect("Lobby");
        var chips = Values.MyInfo.Chip;
        Viewers.LinkAccounts.Show();
        (string, string)[] tries =
            [("UserAlreadyExists", "Error 802 CloseButton"), ("UserNotFound", "Lobby"), ("UnSuccess", "Error 800 CloseButton"), ("", "Lobby")];
        // Three refusals, then an empty one that lets the link through. Each pass begins by
        // checking that the guest sign-in is still remembered, so it also tests the refusal before
        // it. "UserNotFound" shows no error and simply leaves the player in the lobby.
        foreach (var (refusal, seen) in tries)
        {
            Assert.Equal(SN.GuestAndroid, Remembered);
            Command($"failsignin {refusal}");
            Click(Viewers.LinkAccounts.facebookLoginButton);
            AnswerProvider("Ada");
            Expect(seen);
            if (seen != "Lobby") Viewers.ErrorBox.Hide();
            Expect("Lobby");
        }
        // The link was made without a trip to the login screen, and the reward is the same sum on
        // both sides.
        Assert.Equal((SN.Facebook, ChipsOnServer, true), (Remembered, Values.MyInfo.Chip, Viewers.IsNull(ViewerType.Login)));
        Assert.True(Values.MyInfo.Chip > chips);
    }

    [AvaloniaFact]
    public void A_social_account_that_moved_to_mail_stays_the_same_and_has_a_password_to_change()
    {
        Start();
        Expect("Login");
        Click(Login.Instance!.facebookLoginButton);
        AnswerProvider("Ada");
        Expect("Lobby");
        var player = Values.MyInfo.UserId;
        // Set while the player is still in, so that it already holds when the login screen comes
        // back.
        Values.Config.IsFbDisable = true;
        Master.Logout();
        RunUntil(() => Seen == "Login");

        Click(Login.Instance!.MyAccountsButton);
        RunUntil(() => Find<MyAccountItem>() is not null);
        Click(Find<MyAccountItem>()!.LinkAccount);
        (Form.mail.Text, Form.password.Text, Form.rePassword.Text) = (Address, Password, Password);
        Click(Form.loginButton);
        RunUntil(() => Seen == "Lobby");
        Viewers.Settings.Show();
        // The player id is the old one, and the key for changing a password shows that the account
        // now counts as a mail account.
        Assert.Equal((player, true), (Values.MyInfo.UserId, Viewers.Settings.Toggles["UpdatePassword"].IsVisible));
    }

    [AvaloniaFact]
    public void The_settings_come_back_with_the_next_greeting()
    {
        SignIn();
        Expect("Lobby");
        Viewers.Settings.Show();
        Click(Viewers.Settings.Toggles["Music"]);
        // Waits until the server has this change before the next one is made.
        Until(() => !SettingsOnServer().Music);
        // The switch may lie outside the scrolled view, where the mouse could not reach it.
        Viewers.Settings.Toggles["Emoji"].BringIntoView();
        Click(Viewers.Settings.Toggles["Emoji"]);
        // ChatBubble was not touched and must not be lost when Emoji is saved.
        Until(() => SettingsOnServer() is { Emoji: false, ChatBubble: true });
        Viewers.Settings.Languages.SetLanguage("tr-TR");
        Until(() => SettingsOnServer().Language == "tr-TR");

        // Changes the language on this side only, so that the "tr-TR" below can come from nowhere
        // but the account.
        Localization.SetLanguage("en-US");
        Master.LoginControl();
        RunUntil(() => Pushed("LoginOk").Count() == 2);
        Assert.Equal(("tr-TR", false, true), (Localization.CurrentLanguage.Name, Values.PlayerSettings.Music, Values.PlayerSettings.Sound));

        Localization.SetLanguage("ar-SA");
        // With this flag the language of the program goes to the account instead of the other way
        // round. The first save is made to fail, so the flag has to stay up until a later sign-in
        // gets the language through.
        Master.PrefersOwnLanguage = true; // as "--language" says
        Command("failweb 1 SaveSettings");
        Master.LoginControl();
        RunUntil(() => Pushed("LoginOk").Count() == 3);
        Assert.True(Master.PrefersOwnLanguage); // until the account has it
        Master.LoginControl();
        RunUntil(() => !Master.PrefersOwnLanguage);
        Assert.Equal("ar-SA", SettingsOnServer().Language);
        Assert.Equal("ar-SA", Localization.CurrentLanguage.Name);

        PlayerSettings SettingsOnServer() => OnServer(account => account.Settings);
    }

    /// <summary>
    /// Each player chooses on the login screen, where index 0 is English, 1 Turkish and 2 Arabic.
    /// At last Bob comes back without choosing: he must get his Turkish from the account, not the
    /// English that Ada left on the screen.
    /// </summary>
    [AvaloniaFact]
    public void A_language_chosen_before_the_sign_in_is_that_players_and_nobody_elses()
    {
        Start();
        Assert.Equal("ar-SA", SignInAs("Ada", choice: 2));
        Assert.Equal("tr-TR", SignInAs("Bob", choice: 1));
        Assert.Equal("en-US", SignInAs("Ada", choice: 0));
        Assert.Equal("tr-TR", SignInAs("Bob"));

        string SignInAs(string name, int? choice = null)
        {
            Expect("Login");
            if (choice is { } index) Click(Find<LanguagePicker>()!.ContainerFromIndex(index)!);
            Click(Login.Instance!.GoogleButton);
            AnswerProvider(name);
            Expect("Lobby");
            // The log out must wait until the account has the language, or the choice could be
            // lost with the connection.
            Until(() => OnServer(account => account.Settings.Language) == Localization.CurrentLanguage.Name);
            Master.Logout();
            RunUntil(() => Master.ActiveScene == "Login");
            return Localization.CurrentLanguage.Name;
        }
    }

    [AvaloniaFact]
    public void Products_are_sorted_for_the_store_and_stay_when_a_reply_has_none()
    {
        SignIn();
        Master.SetTokenData(new()
        {
            Products =
            [
                Of(ProductType.Gold, 100, true), Of(ProductType.Chip, 5, true), Of(ProductType.Lottery, 1, false),
                Of(ProductType.Chip, 10, false), Of(ProductType.Chip, 20, true),
            ],
        });
        // A reply without products must leave the list of the first one as it was.
        Master.SetTokenData(new());
        // Chips come first, the dearest leading, then gold and the rest. The disabled chip product
        // of 10 is dropped, but the disabled lottery product stays.
        Assert.Equal(["USD 20", "USD 5", "USD 100", "USD 1"], Values.Products!.Select(product => product.LocalizedPriceText));

        static Product Of(ProductType type, int price, bool enable) => new() { Type = type, Price = price, Enable = enable };
    }

    /// <summary>
    /// Starts the program itself, so it has to be the first step of a test.
    /// </summary>
    void OpenForm(OauthMailType type)
    {
        Start();
        Expect("Login");
        Click(Login.Instance!.MailButton);
        Form.SetRequestType(type);
    }

    /// <summary>Presses the main button and gives the message line once the form is back.</summary>
    RichText Submit(string? mail = null, string? password = null, string? again = null)
    {
        // Without a mail the fields stay as they are, which lets a test type only the code and
        // submit again.
        if (mail is not null) (Form.mail.Text, Form.password.Text, Form.rePassword.Text) = (mail, password, again);
        Click(Form.loginButton);
        // The form is locked while its request is under way, so being enabled again means that the
        // reply has been dealt with.
        Until(() => Form.IsEnabled);
        return Form.valid;
    }

    /// <summary>
    /// Gives the same token to whoever asks, from a thread of the pool. The code that takes the
    /// answer therefore cannot count on being on the UI thread.
    /// </summary>
    sealed class Unasking : ISignInProvider
    {
        public void SignIn(Action<SignInIdentity?> answer) => Task.Run(() => answer(new("a-token")));

        public void SignOut() { }
    }
}
