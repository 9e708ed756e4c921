/*
 * Takes accounts through sign-in, linking, passwords, suspension and deletion against a running
 * server, mostly over its web interface. Requests go through test clients, while console commands
 * and the movable clock bring about what would otherwise take mails or weeks. The login result
 * code is the main thing compared; balances and ownership are read from World on the server's
 * side. Within a test the order of calls matters, because each step builds on the accounts, codes
 * and tokens left by the earlier ones.
 */
using System.Net;
using System.Text;
using Microsoft.Data.Sqlite;
using static Vell.Rules.LoginResultCode;

namespace Vell.Server.Tests;

public sealed class AccountTests : ServerTest
{
    const string Mail = "ada@example.com";

    /// <summary>
    /// Restarts and the reading of world.db below need a world that is kept in Folder.
    /// </summary>
    protected override bool IsSaved => true;

    /// <summary>
    /// Asks the server anew at each reading and takes the last word of the answer, which is the
    /// code or the password that was mailed.
    /// </summary>
    string Mailed => Server.Command("mail").Split(' ')[^1];

    [Fact]
    public async Task A_restart_loses_nothing_and_the_file_holds_no_secret()
    {
        var client = await Player("secret-device");
        Server.Command("chips 777");
        await client.Ask<bool>("/user/SaveSettings", new PlayerSettings { Language = "ar-SA" });
        await client.Ask<bool>("/user/tutorial", new UserTutorial { StateBits = 5 });
        // Sent after 5, the 1 must not erase the other bit: 5 is still expected at the end, so the
        // states are merged.
        await client.Ask<bool>("/user/tutorial", new UserTutorial { StateBits = 1 });
        await client.Ask<bool>("/main/log/", new VellException { deviceInfo = new() { DeviceUniqueIdentifier = "secret-device" } });
        await Link(client, new() { Sn = SN.Mail, Mail = Mail, Password = "secret-word" });
        // The folder belongs to one server at a time, so this one must be gone before
        // InitializeAsync opens the folder again.
        await Server.DisposeAsync();

        // Latin-1 turns each byte into one character, so plain text can be searched for even in
        // binary files.
        var stored = string.Concat(new DirectoryInfo(Folder).GetFiles().Select(file => Encoding.Latin1.GetString(File.ReadAllBytes(file.FullName))));
        stored += Documents(); // in the file a page's end may cut a text in two
        // Finding the address proves that the search sees real data; without it the absences
        // checked next would mean little.
        Assert.Contains(Mail, stored);
        // The word "secret" covers both the device identifier and the password, as both start with
        // it.
        Assert.All(["secret", Use.ToMd5("secret-word"), client.Token], secret => Assert.DoesNotContain(secret, stored));

        await InitializeAsync();
        var again = NewClient();
        Assert.Equal(0, (await again.SignIn(ByMail(OauthMailType.Login, "secret-word"))).FirstLogin);
        await again.Connect();
        Assert.Equal("ar-SA", (await again.Expect<LoginOkInfo>("LoginOk")).Settings.Language);
        await again.Expect("JoinLobby");
        // The command set the balance to 777 and linking added the login chips. The second sign-in
        // adds nothing, in line with its FirstLogin of 0.
        Assert.Equal((client.Me.UserId, 777 + World.Settings.Config.Limits.LoginChip), (again.Me.UserId, again.Me.Chip));
        Assert.Equal(5, (await again.Ask<BonusStateResponse>("/bonus/State")).UserTutorials.Single().StateBits);
    }

    [Fact]
    public async Task A_second_server_gets_another_port_but_not_the_same_folder()
    {
        await Assert.ThrowsAsync<DataFolderException>(() => LocalServer.StartAsync(Options));
        // Asks for the port already in use but names no shared folder, and must start on another
        // port.
        await using var second = await LocalServer.StartAsync(new() { Port = new Uri(Server.Url).Port });
        Assert.NotEqual(Server.Url, second.Url);
    }

    [Fact]
    public async Task Ten_new_players_may_come_at_once_and_then_one_a_week_but_whoever_is_known_always()
    {
        // The ten places are used up by devices 0 to 9. Device 10 is then turned away, while
        // device 0 is already known and takes no place.
        for (var number = 0; number < 10; number++) Assert.Equal(Success, await Guest(number));
        Assert.Equal((EmailRegisterLimit, Success), (await Guest(10), await Guest(0)));
        Server.Command("days 6");
        Assert.Equal(EmailRegisterLimit, await Guest(10));
        Server.Command("days 1");
        // Six days and one more make the week, which frees a single place: device 10 takes it and
        // device 11 is refused.
        Assert.Equal((Success, EmailRegisterLimit), (await Guest(10), await Guest(11)));

        async Task<LoginResultCode> Guest(int number) => (await NewClient().SignIn(new() { Sn = SN.GuestAndroid, Key = $"device {number}" })).Success;
    }

    [Fact]
    public async Task A_mail_account_is_registered_verified_and_opened()
    {
        Assert.Equal(UserNotFound, await Try(ByMail(OauthMailType.Login, "word")));
        Assert.Equal(EmailNotValid, await Try(ByMail(OauthMailType.Register, "word", mail: "ada@")));
        Assert.Equal(EmailPasswordMinCharacter, await Try(ByMail(OauthMailType.Register, "abc")));
        // Registering without a code only sends one. No account exists yet, which is why the login
        // after it still finds nobody.
        Assert.Equal(EmailVerification, await Try(ByMail(OauthMailType.Register, "word")));
        Assert.Equal(UserNotFound, await Try(ByMail(OauthMailType.Login, "word")));
        Assert.Equal(OtpNotMatch, await Try(ByMail(OauthMailType.Register, "word", "wrong")));
        Assert.Equal(Success, await NewClient().Ask<LoginResultCode>($"/user/SendMailVerification/{Uri.EscapeDataString(Mail)}"));
        // Asking for another mail in between does not end the registration; the code mailed last
        // completes it.
        Assert.Equal(Success, await Try(ByMail(OauthMailType.Register, "word", Mailed)));

        Assert.Equal(EmailUserAlreadyExists, await Try(ByMail(OauthMailType.Register, "word", mail: "ADA@example.com")));
        Assert.Equal(EmailIncorrectPassword, await Try(ByMail(OauthMailType.Login, "other")));
        // Here the plain word is passed off as a digest and must fail; the MD5 digest of the word
        // is accepted next.
        Assert.Equal(EmailIncorrectPassword, await Try(ByMail(OauthMailType.Login, "word", isDigest: true)));
        Assert.Equal(Success, await Try(ByMail(OauthMailType.Login, Use.ToMd5("word"), isDigest: true)));
    }

    /// <summary>
    /// Each case spoils the code in one way only: five wrong guesses with no time passed, or
    /// fifteen minutes with no guess. The right code must then fail too.
    /// </summary>
    [Theory]
    [InlineData(5, 0)]
    [InlineData(0, 15)]
    public async Task A_code_can_be_neither_guessed_at_leisure_nor_used_late(int guesses, int minutes)
    {
        await Try(ByMail(OauthMailType.Register, "word"));
        for (var guess = 0; guess < guesses; guess++) await Try(ByMail(OauthMailType.OtpVerification, "word", "x"));
        Time.Advance(TimeSpan.FromMinutes(minutes));
        Assert.Equal(OtpNotMatch, await Try(ByMail(OauthMailType.OtpVerification, "word", Mailed)));
    }

    [Fact]
    public async Task A_mailed_password_serves_beside_the_old_one_until_a_new_one_is_chosen()
    {
        var client = await Player();
        await Link(client, new() { Sn = SN.Mail, Mail = Mail, Password = "word" });
        Assert.Equal(EmailPasswordReviveMailSended, await Try(ByMail(OauthMailType.ForgetPassword, null)));
        Assert.Equal([Success, Success], [await Try(ByMail(OauthMailType.Login, "word")), await Try(ByMail(OauthMailType.Login, Mailed))]);

        Task<LoginResultCode> Change(string old) => client.Ask<LoginResultCode>("/user/ChangePassword", new { password = old, newPassword = "şifre" });
        // The mailed password also counts as the old one, so a player who forgot theirs can choose
        // a new one.
        Assert.Equal([EmailIncorrectPassword, Success], [await Change("guess"), await Change(Mailed)]);
        // Once the new password is set, both earlier ones are void. Its first letter lies outside
        // ASCII, so both requests must encode it alike.
        foreach (var (password, result) in new[] { ("word", EmailIncorrectPassword), (Mailed, EmailIncorrectPassword), ("şifre", Success) })
            Assert.Equal(result, await Try(ByMail(OauthMailType.Login, password)));
    }

    [Fact]
    public async Task A_new_password_signs_the_other_devices_out()
    {
        var (client, elsewhere) = (await Player(), NewClient());
        await Link(client, new() { Sn = SN.Mail, Mail = Mail, Password = "word" });
        await elsewhere.SignIn(ByMail(OauthMailType.Login, "word"));
        await client.Ask<LoginResultCode>("/user/ChangePassword", new { password = "word", newPassword = "other" });
        // The token that made the change stays valid, and the one from the other sign-in has no
        // owner any more.
        Assert.Equal((client.Me.UserId, null), (World.Tokens.OwnerOf(client.Token)?.Id, World.Tokens.OwnerOf(elsewhere.Token)));
    }

    [Fact]
    public async Task Linking_pays_once_and_takes_nobodys_sign_in()
    {
        // Creates another player who already owns this Gmail key, so that linking it below must be
        // refused.
        await Try(new() { Sn = SN.Gmail, Key = "taken" });
        var client = await Player();
        Assert.Equal(UserAlreadyExists, (await Link(client, new() { Sn = SN.Gmail, Key = "taken" })).Success);

        // The tuple is evaluated from left to right, so Gmail is linked first and earns the
        // rewards; Facebook then succeeds with nothing to pay.
        var (first, second) = (await Link(client, new() { Sn = SN.Gmail, Key = "mine" }), await Link(client, new() { Sn = SN.Facebook, Key = "mine" }));
        Assert.True(first is { Success: Success, FirstSocial: > 0, Servers: [_, _], Token: not null });
        Assert.Equal((Success, 0L), (second.Success, second.FirstLogin + second.FirstSocial));
        // The client still holds the chips from its sign-in, so the rewards are added to them
        // before comparing with the server's balance.
        Assert.Equal(client.Me.Chip + first.FirstLogin + first.FirstSocial, World.Accounts.Find(client.Me.UserId)!.Info.Chip);
        // After linking, the device no longer opens the account as a guest: the same device signs
        // in as a new player.
        Assert.NotEqual(client.Me.UserId, (await Player()).Me.UserId);
    }

    [Fact]
    public async Task Only_its_own_device_moves_a_social_account_to_mail()
    {
        var (client, device) = (NewClient(), new DeviceInfo { DeviceUniqueIdentifier = "mine" });
        await Try(new() { Sn = SN.Facebook, Key = "token", Name = "Ada", DeviceInfo = device });
        // A device without an identifier is shown no accounts, not those of other devices.
        Assert.Empty(await client.Ask<List<MyAccount>>("/user/MyAccounts", new DeviceInfo()));
        var id = (await client.Ask<List<MyAccount>>("/user/MyAccounts", device)).Single(account => account.UserName == "Ada").UserId;

        // The wrong device comes first and must change nothing, as the right one then moves the
        // same account to the same address.
        foreach (var (from, result) in new[] { (new DeviceInfo { DeviceUniqueIdentifier = "other" }, UserNotFound), (device, Success) })
        {
            var move = new FacebookMigrateInfo { UserId = id, Mail = Mail, Password = "word", DeviceInfo = from };
            Assert.Equal(result, (await client.Ask<TokenResponse>("/user/FacebookMigrate", move)).Success);
        }
        Assert.Equal(Success, await Try(ByMail(OauthMailType.Login, "word")));
    }

    [Theory]
    [InlineData(SN.GuestAndroid, "", null, UnSuccess)]
    [InlineData(SN.Gmail, null, null, GoogleAccessTokenInvalid)]
    [InlineData(SN.Test, "key", null, SnNotAllowed)]
    [InlineData(SN.Mail, "key", null, BodyMissing)]
    [InlineData(SN.GuestAndroid, "key", "0.9", ApplicationUpdate)]
    public async Task An_unfit_sign_in_is_refused(SN network, string? key, string? version, LoginResultCode result) =>
        Assert.Equal(result, await Try(new() { Sn = network, Key = key, Version = version }));

    [Fact]
    public async Task A_suspension_shuts_every_door_until_it_is_served()
    {
        var client = await Player();
        Server.Command("suspend 90 Chat");
        Assert.Equal(["Banned"], await client.Names());
        Assert.Equal(HttpStatusCode.Forbidden, await client.StatusOf("/bonus/State"));
        // The clock stands still unless the test moves it, so all 90 seconds are left.
        Assert.Equal(90, (await client.SignIn(new() { Sn = SN.GuestAndroid, Key = "device" })).BannedResult!.TimeLeft);

        Assert.False(await client.Ask<bool>($"/user/ActiveMyAccount/{client.Me.UserId}"));
        // Exactly 90 seconds are enough; the account opens at the end of the term and not a second
        // later.
        Time.Advance(TimeSpan.FromSeconds(90));
        Assert.True(await client.Ask<bool>($"/user/ActiveMyAccount/{client.Me.UserId}"));
        Assert.Equal(client.Me.UserId, (await Player()).Me.UserId);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_deletion_happens_after_two_weeks_unless_it_is_called_off(bool isCalledOff)
    {
        var client = await Player();
        Assert.Null(await client.Ask<DeleteAccountDto>("/user/AccountDelete"));
        await client.Ask<bool>("/user/AccountDelete/True", new DeleteAccountDto { Type = [DeleteAccountReasonType.Price] });
        var left = TimeSpan.FromSeconds((await client.Ask<DeleteAccountDto>("/user/AccountDelete")).DeletionTime);
        // Between 14 days and one second and 15 days may be left. The second is taken off so that
        // exactly 15 days still count as 14.
        Assert.Equal(14, (left - TimeSpan.FromSeconds(1)).Days);
        if (isCalledOff) await client.Ask<bool>("/user/AccountDelete/False", new DeleteAccountDto());

        Time.Advance(left);
        // Signing in from the same device finds the old account only if the deletion was called
        // off; otherwise a new player is made.
        Assert.Equal(isCalledOff, (await Player()).Me.UserId == client.Me.UserId);
        // Shows that the outcome is also what was stored, and not just the state in memory.
        await Restart();
        Assert.Equal(isCalledOff, World.Accounts.Find(client.Me.UserId) is not null);
    }

    static OauthInfo ByMail(OauthMailType step, string? password, string? code = null, bool isDigest = false, string mail = Mail) => new()
    {
        Sn = SN.Mail,
        OauthMail = new() { RequestType = step, Mail = mail, Password = password, PasswordIsCrypto = isDigest, VerificationCode = code },
    };

    string Documents()
    {
        // A pooled connection could keep the file open after disposal, while the test goes on to
        // start a server on the same folder.
        using var file = new SqliteConnection($"Data Source={Path.Combine(Folder, "world.db")};Pooling=False");
        file.Open();
        using var all = new SqliteCommand("SELECT group_concat(json) FROM documents", file);
        return (string)all.ExecuteScalar()!;
    }

    static Task<TokenResponse> Link(TestClient client, MigrateOauthInfo request) => client.Ask<TokenResponse>("/user/OauthMigrate", request);

    /// <summary>
    /// Uses a fresh client each time, so no token from an earlier attempt can influence the result.
    /// </summary>
    async Task<LoginResultCode> Try(OauthInfo request) => (await NewClient().SignIn(request)).Success;
}
