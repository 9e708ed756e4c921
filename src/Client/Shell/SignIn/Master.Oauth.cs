/*
 * Completes a sign-in record, sends it and leads each answer on. Oauth stores the reply through
 * SetTokenData, lets the callback see it, and then leaves the rest to Follow, unless the code
 * belongs to a mail form that is listening. Follow connects through SignedIn, asks a provider once
 * more, opens a box or returns to the Login scene. Codes without a branch of their own, and
 * requests that fail, end in SignInFailed, which forgets the remembered choice.
 */
using static Vell.Rules.LoginResultCode;

namespace Vell.Client;

// The sign-in request, and where each of its answers leads.
public static partial class Master
{
    /// <summary>The sign-in record that was sent last.</summary>
    public static OauthInfo? LastOauth { get; set; }

    /// <param name="callback">Gets the reply before it is acted on, or none when the request fails.</param>
    /// <param name="isRetry">The provider's token has been refused once already in this attempt.</param>
    public static void Oauth(OauthInfo record, Action<TokenResponse?>? callback = null, bool isRetry = false)
    {
        // Without a stored identity each request gets a new random id, hashed.
        record.AnonymousId = CredentialStore.Has(AppleIdentityKey) ? CredentialStore.Get(AppleIdentityKey) : Use.ToMd5(Use.NewGuid);
        record.DeviceInfo = GetDeviceInfo();
        // A culture code that the check rejects is sent as a dash.
        record.Culture = GetCultureCode("-") is var culture && Use.IsCultureCode(culture) ? culture : "-";
        (record.Version, record.Ts) = (Settings.Version, Use.GetTime);
        LastOauth = record;
        Secrets.Add(record.Key);
        // Key, AnonymousId and OauthMail are left out, so neither a provider's token nor a stored
        // password gets into the log line.
        var harmless = new OauthInfo { Sn = record.Sn, Name = record.Name, Mail = record.Mail, Culture = record.Culture };
        (harmless.Version, harmless.Ts, harmless.DeviceInfo) = (record.Version, record.Ts, record.DeviceInfo);
        Logger.CrashlyticsSendLog(Use.ToJson(harmless));

        PushNotifications.Service?.Subscribe("all");
        Api.User.Oauth(record, reply =>
        {
            // Runs for refusals as well, and first, so the callback and Follow both find this
            // reply in Values.
            SetTokenData(reply);
            callback?.Invoke(reply);
            // Without a callback no form is there to tell the player, so even a wrong password
            // goes on to Follow, which loads the Login scene.
            if (callback is null || !IsForTheMailForm(reply.Success)) Follow(record, reply, isRetry);
        }, () =>
        {
            callback?.Invoke(null);
            SignInFailed();
        });
    }

    /// <summary>A catalogue that the reply leaves out stays as it is known.</summary>
    public static void SetTokenData(TokenResponse reply)
    {
        Secrets.Add(reply.Token);
        Values.TokenResponse = reply;
        Values.GameSettings = reply.Settings ?? Values.GameSettings;
        if (reply.Products is { } products) Values.Products = OnSale(products);
        Purchaser.Instance.Register();
        Values.SideProducts = reply.SideProducts ?? Values.SideProducts;
        Values.Emojis = reply.Emojis ?? Values.Emojis;
        // Unlike the catalogues around it, this list is emptied when the reply has none.
        Values.FavoriteEmojis = reply.FavoriteEmojis ?? [];
        Values.Items = reply.Items ?? Values.Items;
        Values.Album = reply.Album ?? Values.Album;
        Values.Dealers = reply.Dealers ?? Values.Dealers;
    }

    /// <summary>The codes about an address or a password, which the mail form tells in its own words.</summary>
    internal static bool IsAboutMail(LoginResultCode code) => code is UserNotFound or (>= EmailPasswordReviveMailSended and <= EmailIncorrectPassword);

    static bool IsForTheMailForm(LoginResultCode code) => IsAboutMail(code) || code is EmailVerification or OtpNotMatch;

    static void Follow(OauthInfo record, TokenResponse reply, bool isRetry)
    {
        switch (reply.Success)
        {
            case Success: SignedIn(record, reply); break;
            case AccountBanned: Viewers.BannedScreen.Show(reply.BannedResult ?? new()); break;
            case ApplicationUpdate: Viewers.UpdateBox.Toggle(true); break;
            // The first refusal asks the provider again with isRetry set; a second one no longer
            // matches the guard, falls to the default and ends the attempt.
            case GoogleAccessTokenInvalid when !isRetry: SignInWith(SN.Gmail, isMigrate: false, isRetry: true); break;
            case GooglePlayAccessTokenInvalid when !isRetry: SignInWith(SN.GooglePlay, isMigrate: false, isRetry: true); break;
            case EmailRegisterLimit:
                LoadScene("Login");
                Toast.Show("📣", Localization.Text($"LoginResultCode/{(int)EmailRegisterLimit}"));
                break;
            case var code when code == FacebookDisableNewAccount || IsForTheMailForm(code): LoadScene("Login"); break;
            default: SignInFailed(); break;
        }
    }

    static void SignedIn(OauthInfo record, TokenResponse reply)
    {
        // A success can carry an update address too; the box then opens, but the connection is
        // made all the same.
        if (!string.IsNullOrEmpty(reply.UpdateUrl)) Viewers.UpdateBox.Toggle(true);
        Connection.Connect();
        if (ActiveScene is "Main" or "Login" && GameWindow.Current is { } window) Prepare<Lobby>(window); // while the server greets
        PushNotifications.Service?.Subscribe("android");
        // Written only after a success, so LoginControl does not repeat a choice that was refused
        // from the start.
        LocalSettings.Set(EntryChoice, (int)record.Sn);
        if (record.IsGuest()) AnalyticsEvents.EventSend("Guest");
        else SendLoginSuccess();
        if (!string.IsNullOrEmpty(record.Mail)) AnalyticsEvents.SetUserProperty("userMail", record.Mail);
    }

    static void SignInFailed()
    {
        // The stored mail and password stay; only Logout deletes them.
        ForgetSignIn();
        Viewers.ErrorBox.Show(ErrorMessageCode.LoginFailCheckConnection, reLogin: true);
    }

    static void SendLoginSuccess() => AnalyticsEvents.EventSend("LoginSuccess", new() { ["LoginSuccess"] = Values.MyInfo.UserId });

    static List<Product> OnSale(List<Product> products)
    {
        // Disabled products are dropped unless they are lotteries. True sorts above false, so
        // chips come first, and each group runs from high value to low: chips of 5 and 9 and a
        // lottery of 20 give 9, 5, 20.
        List<Product> kept = [.. products.Where(product => product.Enable || product.Type == ProductType.Lottery)
            .OrderByDescending(product => product.Type == ProductType.Chip).ThenByDescending(product => product.GetValue())];
        // The invariant culture keeps the decimal point, as in USD 4.99, whatever language the
        // player uses.
        foreach (var product in kept) product.LocalizedPriceText = FormattableString.Invariant($"USD {product.Price}");
        return kept;
    }
}
