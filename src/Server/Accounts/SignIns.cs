/*
 * Signs players in by guest device, outside network or mail, links lasting sign-ins to existing
 * accounts and ends served suspensions. SignIn looks for an account by network and login; a known
 * one goes to Admit, a new one to Welcome, which creates it and then calls Admit too. Admit is
 * where a token is issued and the reply filled. Link adds a login to an account and also ends in
 * Admit, and MoveToMail goes through Link. Refusals come back as replies with a result code
 * instead of exceptions.
 */
namespace Vell.Server;

/// <summary>Signing in and linking. The outside networks are simulated: whatever credential one of them names is an account of its own there.</summary>
sealed partial class SignIns(World world)
{
    public const string UpdateUrl = "https://example.com/vell";

    const int MaxNameLength = 20;

    public TokenResponse SignIn(OauthInfo request)
    {
        if (world.Switches.SignInRefusal is { } ordered) return Refused(ordered);
        if (IsOutdated(request.Version)) return new() { Success = LoginResultCode.ApplicationUpdate, UpdateUrl = UpdateUrl, Error = "Please update the game." };
        // Mail has to branch off here, because the Refusal for networks does not list it and would
        // answer SnNotAllowed.
        if (request.Sn == SN.Mail) return SignInByMail(request);
        if (Refusal(request.Sn, request.Key) is { } refusal) return Refused(refusal);

        // Accounts hold the digest of the key, not the key itself. Link must derive it in the same
        // way, or Find would miss the account.
        var login = Use.Sha256(request.Key!);
        return world.Accounts.Find(request.Sn, login) is { } known ? Admit(known, request.DeviceInfo) : Welcome(request, login, request.Name);
    }

    /// <summary>Gives the account a lasting sign-in. It takes the place of the guest's: the device alone no longer opens the account.</summary>
    public TokenResponse Link(Account account, MigrateOauthInfo request)
    {
        if (world.Switches.SignInRefusal is { } ordered) return Refused(ordered);
        // A guest's sign-in cannot be linked, and an account has at most one login for each
        // network.
        if (IsGuest(request.Sn) || account.Logins.ContainsKey(request.Sn)) return Refused(LoginResultCode.SnNotAllowed);
        if ((request.Sn == SN.Mail ? Refusal(request.Mail, request.Password) : Refusal(request.Sn, request.Key)) is { } refusal) return Refused(refusal);

        var login = request.Sn == SN.Mail ? Address(request.Mail) : Use.Sha256(request.Key!);
        // A login leads to one account only, so one that is already in use cannot be linked to a
        // second.
        if (world.Accounts.Find(request.Sn, login) is not null) return Refused(LoginResultCode.UserAlreadyExists);

        // Has to be worked out before the logins are replaced below. Only the first lasting
        // sign-in is paid: a guest who links Facebook gets LoginChip, and 0 when he adds Apple
        // later.
        var reward = account.Logins.Keys.All(IsGuest) ? world.Settings.Config.Limits.LoginChip : 0;
        world.Cashier.Pay(account, reward);
        // Guest logins are dropped and the new one is added: GuestIos with a new Facebook login
        // leaves Facebook alone, and Apple after that leaves both.
        account.Logins = account.Logins.Where(known => !IsGuest(known.Key)).Append(new(request.Sn, login)).ToDictionary();
        if (request.Sn == SN.Mail) account.Password = Password.Of(request.Password!);

        var reply = Admit(account, request.DeviceInfo);
        reply.FirstSocial = reward;
        return reply;
    }

    /// <summary>The accounts of the social network that were played on a device, and so may be moved to a mail sign-in from it.</summary>
    public IEnumerable<Account> MovableFrom(DeviceInfo? device) => DeviceDigest(device) is { } digest
        ? world.Accounts.All.Where(account => account.Devices.Contains(digest) && account.Logins.ContainsKey(SN.Facebook) && account.Password is null)
        : [];

    /// <summary>
    /// The user id counts only among the accounts that MovableFrom finds for this device. Link then
    /// makes its own checks of address, password and existing logins.
    /// </summary>
    public TokenResponse MoveToMail(FacebookMigrateInfo request) =>
        MovableFrom(request.DeviceInfo).FirstOrDefault(account => account.Id == request.UserId) is { } account
            ? Link(account, new() { Sn = SN.Mail, Mail = request.Mail, Password = request.Password, DeviceInfo = request.DeviceInfo })
            : Refused(LoginResultCode.UserNotFound);

    /// <summary>
    /// The versions must be equal, so a newer client counts as outdated too. A forced update turns
    /// away even the current one.
    /// </summary>
    public bool IsOutdated(string? version) => world.Switches.Update == UpdateDemand.Forced || version != BuildSettings.Current.Version;

    public BannedResult? BanOf(Account account) => account.Status == UserStatus.Active
        ? null
        : new() { UserId = account.Id, Status = account.Status, ReasonCode = account.BanReason, TimeLeft = world.SecondsUntil(account.SuspensionEnds) };

    /// <summary>Ends a suspension whose time is served.</summary>
    public bool Reactivate(string userId)
    {
        // An unknown id, any status but Suspended, or time still to serve gives false and changes
        // nothing. A suspension that ends exactly now is served.
        if (world.Accounts.Find(userId) is not { Status: UserStatus.Suspended } account || account.SuspensionEnds > world.Now) return false;
        account.Status = UserStatus.Active;
        world.Accounts.Save(account);
        return true;
    }

    static bool IsGuest(SN network) => network is SN.GuestAndroid or SN.GuestIos;

    static TokenResponse Refused(LoginResultCode code) => new() { Success = code };

    /// <summary>
    /// Null stands for a device that did not name itself; Admit then notes none, and MovableFrom
    /// finds no accounts.
    /// </summary>
    static string? DeviceDigest(DeviceInfo? device) => string.IsNullOrEmpty(device?.DeviceUniqueIdentifier) ? null : Use.Sha256(device.DeviceUniqueIdentifier);

    /// <summary>
    /// The arms are tried from the top: an unlisted network is refused whatever its key, then any
    /// key that is not blank passes. The rest only choose the message for a blank key; guests and
    /// Apple get UnSuccess.
    /// </summary>
    static LoginResultCode? Refusal(SN network, string? key) => network switch
    {
        not (SN.GuestAndroid or SN.GuestIos or SN.Facebook or SN.Apple or SN.Gmail or SN.GooglePlay) => LoginResultCode.SnNotAllowed,
        _ when !string.IsNullOrWhiteSpace(key) => null,
        SN.Facebook => LoginResultCode.FacebookAccessTokenInvalid,
        SN.Gmail => LoginResultCode.GoogleAccessTokenInvalid,
        SN.GooglePlay => LoginResultCode.GooglePlayAccessTokenInvalid,
        _ => LoginResultCode.UnSuccess,
    };

    /// <summary>Opens a new account. The chips that the reply announces are already in its balance.</summary>
    TokenResponse Welcome(OauthInfo request, string login, string? name, Password? password = null)
    {
        // Take uses up a place, so it comes after the checks of the credential, and before Create,
        // so that a refusal leaves no account behind.
        if (!world.State<Welcomes>().Take(world.Gifts.Now)) return Refused(LoginResultCode.EmailRegisterLimit);

        name = Use.ClearChar8203(name)?.Trim();
        // A null name makes Create invent one, such as Guest4821. Long names are cut by runes, so
        // no surrogate pair is split in two. The culture "tr-TR" gives the flag "tr"; one of
        // another shape, or one that IsCultureCode rejects, gives "-".
        var account = world.Accounts.Create(
            string.IsNullOrEmpty(name) ? null : string.Concat(name.EnumerateRunes().Take(MaxNameLength)),
            request.Culture is [_, _, '-', _, _] culture && Use.IsCultureCode(culture) ? culture[3..].ToLowerInvariant() : "-",
            isGuest: request.Sn != SN.Mail);
        account.Logins[request.Sn] = login;
        account.Password = password;

        var reply = Admit(account, request.DeviceInfo);
        // Read before Pay below, so that it holds the starting chips alone. What a lasting sign-in
        // earns is told apart in FirstSocial, which is 0 for guests.
        reply.FirstLogin = account.Info.Chip;
        reply.FirstSocial = request.IsGuest() ? 0 : world.Settings.Config.Limits.LoginChip;
        world.Cashier.Pay(account, reply.FirstSocial);
        return reply;
    }

    TokenResponse Admit(Account account, DeviceInfo? device)
    {
        // MovableFrom later searches for this digest. It is noted before the ban is looked at, so
        // for banned accounts as well.
        if (DeviceDigest(device) is { } digest) account.Devices.Add(digest);
        world.Accounts.Save(account);
        // Returns before Issue, so a banned account gets the reason and the time left but no
        // token.
        if (BanOf(account) is { } ban) return new() { Success = LoginResultCode.AccountBanned, BannedResult = ban };

        var catalogues = world.Catalogues;
        var reply = new TokenResponse
        {
            Success = LoginResultCode.Success,
            Token = world.Tokens.Issue(account),
            Servers = world.Sessions.ServersFor(account),
            Settings = world.Settings,
            Products = catalogues.Products,
            SideProducts = catalogues.SideProducts,
            Emojis = catalogues.Emojis,
            FavoriteEmojis = account.FavoriteGifts.ConvertAll(id => $"{id}"),
            Items = catalogues.Items,
            Album = catalogues.Album,
            Dealers = new() { [PokerMode.Any] = [.. FileHost.PicturesIn("dealers").Select(path => world.Urls[0] + FileHost.Pictures + path)] },
        };
        // Comes last, so that features find the reply already filled and can add to it.
        world.Features.Tell(feature => feature.AddToSignIn(account, reply));
        return reply;
    }
}
