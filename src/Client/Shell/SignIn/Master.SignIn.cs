/*
 * Chooses how a player signs in, gathers the credentials and remembers or forgets them.
 * LoginControl repeats the remembered way, while the Start methods raise the loader first and
 * begin once it is up. Provider sign-ins pass through SignInWith, and guests go straight to Send,
 * which picks between Oauth and MigrateOauth. The stored mail sign-in calls Oauth directly. The
 * choice itself lies in LocalSettings, but tokens, mail and password hash lie in CredentialStore,
 * so both have to be cleared to forget a player fully, as Logout does.
 */
namespace Vell.Client;

// The ways to sign in. Each ends in one record, which goes to Oauth or, to link it to the current account, to MigrateOauth.
public static partial class Master
{
    const string EntryChoice = "entryChoice", EntryToken = "entryToken", MailKey = "mail", PasswordKey = "pw", OwnLanguage = "ownLanguage";
    const string AppleUserId = "AppleUserId", AppleIdentityKey = "AppleIdentityKey";

    /// <summary>The next <see cref="LoginControl"/> signs in as a guest, whatever is remembered.</summary>
    public static bool PrefersGuest { get; set; }

    /// <summary>The next account to sign in, be it after another start, takes the language that was chosen before.</summary>
    public static bool PrefersOwnLanguage
    {
        get => LocalSettings.GetInt(OwnLanguage) == 1;
        set => LocalSettings.Set(OwnLanguage, value ? 1 : 0);
    }

    /// <summary>The outside services that vouch for a player.</summary>
    public static Dictionary<SN, ISignInProvider> Providers { get; private set; } = StandInProviders();

    /// <summary>The remembered sign-in lies in a keyring that did not open.</summary>
    public static bool IsSignInLocked => CredentialStore.IsLocked && (SN)LocalSettings.GetInt(EntryChoice) == SN.Mail && !CredentialStore.Has(PasswordKey);

    public static bool HasLogin() => LocalSettings.Has(EntryChoice);

    /// <summary>Repeats the remembered sign-in.</summary>
    public static void LoginControl()
    {
        // The wish for a guest wins over the remembered choice; null means that nothing is
        // remembered.
        SN? choice = PrefersGuest ? SN.GuestAndroid : HasLogin() ? (SN)LocalSettings.GetInt(EntryChoice) : null;
        // Holds for one call only, so the next one goes by the remembered choice again.
        PrefersGuest = false;
        switch (choice)
        {
            case SN.GuestAndroid or SN.GuestIos: GuestLogin(); break;
            case SN.Mail: MailQuickLogin(); break;
            // A stored token spares the player the provider; without one, Gmail falls to the next
            // case and asks it.
            case SN.Gmail when CredentialStore.Has(EntryToken): SignInWithGoogleWithToken(CredentialStore.Get(EntryToken)!); break;
            case SN.Facebook or SN.Gmail: SignInWith(choice.Value, isMigrate: false); break;
            case SN.GooglePlay:
            // With nothing remembered, Play sign-in is tried at once, unless the Login scene is
            // wanted, which the default then loads.
            case null when !Values.ShowLoginScene: StartPlayServiceLogin(isMigrate: false); break;
            default: LoadScene("Login"); break;
        }
    }

    public static void StartGuestLogin() => Values.Scripts.Loader.Toggle(true, GuestLogin);

    public static void StartFacebookLogin(bool isMigrate) => Values.Scripts.Loader.Toggle(true, () => SignInWith(SN.Facebook, isMigrate));

    public static void StartGoogleLogin(bool isMigrate) => Values.Scripts.Loader.Toggle(true, () => SignInWith(SN.Gmail, isMigrate));

    public static void StartPlayServiceLogin(bool isMigrate) => Values.Scripts.Loader.Toggle(true, () => SignInWith(SN.GooglePlay, isMigrate));

    /// <summary>That service does not exist here, so the attempt has failed as soon as it begins.</summary>
    public static void StartGameCenterLogin(bool isMigrate) => Values.Scripts.Loader.Toggle(true, () => LoginFail(isMigrate));

    public static void GuestLogin() => Send(new() { Sn = SN.GuestAndroid, Key = GetUniqueId() }, isMigrate: false);

    public static void MailQuickLogin()
    {
        // Both parts are needed; if one is missing, nothing is sent.
        if (!CredentialStore.Has(MailKey) || !CredentialStore.Has(PasswordKey))
        {
            LoginFail(isMigrate: false);
            return;
        }
        // RememberPassword has stored an MD5 hash, and the flag tells the server that this is not
        // the typed password.
        var stored = new OauthMailModel { Mail = CredentialStore.Get(MailKey), Password = CredentialStore.Get(PasswordKey), PasswordIsCrypto = true };
        Oauth(new() { Sn = SN.Mail, OauthMail = stored });
    }

    public static void SignInWithGoogleWithToken(string token) => Oauth(new() { Sn = SN.Gmail, Key = token, Mail = "", Name = "" });

    public static void LoginFail(bool isMigrate)
    {
        // A plain sign-in that nobody listens to goes back to the Login scene. A failed link stays
        // in its scene: the loader lifts and a listener, if there is one, is told.
        if (!isMigrate && Login.OnLoginFail is null)
        {
            LoadScene("Login");
            return;
        }
        Values.Scripts.Loader.Toggle(false);
        Login.OnLoginFail?.Invoke();
    }

    public static void Logout()
    {
        Connection.Disconnect();
        PrefersOwnLanguage = false;
        ForgetSignIn();
        // ForgetSignIn has dropped only the choice and the provider sessions, so what would allow
        // a silent sign-in is deleted here.
        foreach (var key in (string[])[MailKey, PasswordKey, AppleUserId, EntryToken]) CredentialStore.Delete(key);
        Values.Scripts.Loader.Toggle(true, () => LoadScene("Login"));
    }

    /// <summary>Each of them will ask again who signs in.</summary>
    internal static void SignOutOfProviders()
    {
        foreach (var provider in Providers.Values) provider.SignOut();
    }

    internal static void RememberMail(string mail, string password)
    {
        CredentialStore.Set(MailKey, mail);
        RememberPassword(password);
    }

    /// <summary>
    /// Has to stay in step with MailQuickLogin, which sends this value marked as already hashed.
    /// </summary>
    internal static void RememberPassword(string password) => CredentialStore.Set(PasswordKey, Use.ToMd5(password));

    static void ForgetSignIn()
    {
        LocalSettings.Delete(EntryChoice);
        SignOutOfProviders();
    }

    /// <summary>
    /// The network needs an entry in Providers, or the lookup throws. The answer is handled through
    /// the connection's queue and not inside the provider's own call. No identity means that the
    /// player gave none: Google Play then leads to the Login scene, the others to LoginFail.
    /// </summary>
    static void SignInWith(SN network, bool isMigrate, bool isRetry = false) => Providers[network].SignIn(who => Connection.Enqueue(() =>
    {
        if (who is not null) Send(new() { Sn = network, Key = who.Token, Name = who.Name, Mail = who.Mail }, isMigrate, isRetry);
        else if (network == SN.GooglePlay) LoadScene("Login");
        else LoginFail(isMigrate);
    }));

    static void Send(OauthInfo record, bool isMigrate, bool isRetry = false)
    {
        LoaderText(Localization.Text("Loader/Login"));
        // Linking takes over only the network, key and mail; the name and isRetry matter to a
        // sign-in alone.
        if (isMigrate) MigrateOauth(new() { Sn = record.Sn, Key = record.Key, Mail = record.Mail });
        else Oauth(record, isRetry: isRetry);
    }

    static Dictionary<SN, ISignInProvider> StandInProviders() =>
        new[] { SN.Facebook, SN.Gmail, SN.GooglePlay }.ToDictionary(network => network, ISignInProvider (network) => new StandInProvider(network));
}
