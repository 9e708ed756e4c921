/*
 * Sends a request to link a sign-in to the account that is playing, or to move a social account to
 * a mail sign-in, and acts on the reply. MigrateOauth hands a success to Linked, which keeps the
 * session and books the reward, and a refusal to LinkRefused. FacebookMigrate takes over the reply
 * as a fresh sign-in and connects. A request that gets no reply ends in LinkFailed on both paths.
 */
using static Vell.Rules.LoginResultCode;

namespace Vell.Client;

// Giving an account another way to sign in.
public static partial class Master
{
    /// <param name="callback">The mail form's: gets the reply before it is acted on, or none when the request fails.</param>
    public static void MigrateOauth(MigrateOauthInfo record, Action<TokenResponse?>? callback = null)
    {
        (record.DeviceInfo, record.Version) = (GetDeviceInfo(), Settings.Version);
        Secrets.Add(record.Key);
        // The copy leaves out Key, so the log line does not carry it.
        var harmless = new MigrateOauthInfo { Sn = record.Sn, Mail = record.Mail, Version = record.Version, DeviceInfo = record.DeviceInfo };
        Logger.CrashlyticsSendLog(Use.ToJson(harmless));
        Api.User.OauthMigrate(record, reply =>
        {
            // Settings are taken from a refusal too; a reply without them leaves the known ones.
            Values.GameSettings = reply.Settings ?? Values.GameSettings;
            callback?.Invoke(reply);
            if (reply.Success == Success) Linked(record, reply);
            else LinkRefused(record.Sn, reply);
        }, () => LinkFailed(callback));
    }

    /// <summary>Moves an account of the social network to a mail sign-in, and connects as that account.</summary>
    public static void FacebookMigrate(FacebookMigrateInfo record, Action<TokenResponse?>? callback = null)
    {
        record.DeviceInfo = GetDeviceInfo();
        Api.User.FacebookMigrate(record, reply =>
        {
            if (reply.Success == Success)
            {
                LastOauth = new() { Sn = SN.Mail };
                LocalSettings.Set(EntryChoice, (int)SN.Mail);
                // Comes before the callback, which therefore finds the new reply in Values
                // already.
                SetTokenData(reply);
            }
            callback?.Invoke(reply);
            if (reply.Success == Success)
            {
                if (Login.IsLinking) Viewers.LinkAccounts.Close();
                SendLoginSuccess();
                Values.Scripts.Loader.Toggle(true);
                Connection.Connect();
            }
            else if (!IsAboutMail(reply.Success) && reply.Success is not (UserAlreadyExists or ApplicationUpdate)) LinkFailed(null);
        }, () => LinkFailed(callback));
    }

    static void Linked(MigrateOauthInfo record, TokenResponse reply)
    {
        LocalSettings.Set(EntryChoice, (int)record.Sn);
        LastOauth = new() { Sn = record.Sn, Key = record.Key };
        Secrets.Add(reply.Token);
        // The reply replaces the old one as a whole below, so a missing or empty server list is
        // first filled from the one before.
        if (reply.Servers is not { Count: > 0 } && Values.TokenResponse is { } before) reply.Servers = before.Servers;
        Values.TokenResponse = reply;

        // With 500 for the first login and 200 for the first social link, 700 chips are added and
        // shown.
        var reward = reply.FirstLogin + reply.FirstSocial;
        (reply.FirstLogin, reply.FirstSocial) = (0, 0); // or the lobby would welcome the player with them once more
        Values.MyInfo.Chip += reward;
        if (!Viewers.IsNull(ViewerType.Login)) Viewers.LinkAccounts.Close();
        if (Values.Scripts.Lobby is not null) new LinkAccountSuccess().Show(record.Sn, reward);
        Values.Scripts.Loader.Toggle(false);
        SendLoginSuccess();
    }

    static void LinkRefused(SN network, TokenResponse reply)
    {
        Providers.GetValueOrDefault(network)?.SignOut(); // so that another account can be tried
        LoginFail(isMigrate: true);
        switch (reply.Success)
        {
            // No box for these: the callback has received the code before this method runs.
            case var code when IsAboutMail(code):
            case UserAlreadyExists when network == SN.Mail: break;
            case UserAlreadyExists: Viewers.ErrorBox.Show(ErrorMessageCode.UserAlreadyExists); break;
            case ApplicationUpdate:
                // Only the code and the update address are overwritten, so the token and servers
                // of the running session survive.
                var signIn = Values.TokenResponse ??= new();
                (signIn.Success, signIn.UpdateUrl) = (ApplicationUpdate, reply.UpdateUrl);
                Viewers.UpdateBox.Toggle(true);
                break;
            default: Viewers.ErrorBox.Show(ErrorMessageCode.LoginFailCheckConnection); break;
        }
    }

    static void LinkFailed(Action<TokenResponse?>? callback)
    {
        // The null tells the form that no reply came.
        callback?.Invoke(null);
        LoginFail(isMigrate: true);
        Viewers.ErrorBox.Show(ErrorMessageCode.LoginFailCheckConnection);
    }
}
