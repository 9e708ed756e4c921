/*
 * Handles sign-in by mail address: registering with a code, signing in by password, sending a
 * spare password and changing the chosen one. SignInByMail picks the path by the request's type. A
 * registration waits in _registrations, in memory only, until Verify accepts its code and opens
 * the account through Welcome. Codes and spare passwords go out through Mail, which logs them and
 * keeps the newest in LastMail.
 */
using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;

namespace Vell.Server;

// No mail leaves this machine: the operator's console is everybody's mailbox.
sealed partial class SignIns
{
    const int CodeLifetime = 15 * 60, CodeTries = 5;

    /// <summary>
    /// By address as Address returns it, trimmed and in lower case; an unchanged one would miss its
    /// entry. Only the password's hash waits here.
    /// </summary>
    readonly Dictionary<string, Registration> _registrations = [];

    public string LastMail { get; private set; } = "No mail yet.";

    public LoginResultCode SendCodeAgain(string mail)
    {
        var address = Address(mail);
        // The password given at first is kept. SendCode replaces the entry, so the earlier code no
        // longer counts.
        if (_registrations.TryGetValue(address, out var waiting)) return SendCode(address, waiting.Password, LoginResultCode.Success);
        return world.Accounts.Find(SN.Mail, address) is null ? LoginResultCode.UserNotFound : LoginResultCode.EmailVerificationComplete;
    }

    /// <param name="token">That of the device on which the password is changed. The others have to sign in again.</param>
    public LoginResultCode ChangePassword(Account account, ChangePasswordRequest request, string token)
    {
        if (account.Password is null) return LoginResultCode.SnNotAllowed;
        if (!Opens(account, request.Password, request.PasswordIsCrypto)) return LoginResultCode.EmailIncorrectPassword;
        // Judged before anything changes, so a refusal leaves both passwords as they were. Success
        // replaces the chosen one and drops the spare.
        if (!IsLongEnough(request.NewPassword)) return LoginResultCode.EmailPasswordMinCharacter;
        (account.Password, account.SparePassword) = (Password.Of(request.NewPassword), null);
        world.Tokens.KeepOnly(token, account);
        return LoginResultCode.Success;
    }

    static string Address(string? mail) => (mail ?? "").Trim().ToLowerInvariant();

    static bool IsLongEnough([NotNullWhen(true)] string? password) => password?.Length >= HouseRules.ShortestPassword;

    /// <summary>
    /// An absent password yields null, not false, hence the comparisons with true. The chosen and
    /// the spare password open the account equally.
    /// </summary>
    static bool Opens(Account account, string? password, bool isDigest) =>
        account.Password?.Matches(password, isDigest) == true || account.SparePassword?.Matches(password, isDigest) == true;

    /// <summary>
    /// Null means that nothing speaks against it. The address is judged first, so it is what gets
    /// reported when both are bad.
    /// </summary>
    static LoginResultCode? Refusal(string? mail, string? newPassword) =>
        !Use.IsValidEmail(Address(mail)) ? LoginResultCode.EmailNotValid : !IsLongEnough(newPassword) ? LoginResultCode.EmailPasswordMinCharacter : null;

    TokenResponse SignInByMail(OauthInfo request)
    {
        if (request.OauthMail is not { } form) return Refused(LoginResultCode.BodyMissing);
        var address = Address(form.Mail);
        var account = world.Accounts.Find(SN.Mail, address);

        if (form.RequestType is OauthMailType.Register or OauthMailType.OtpVerification)
        {
            if (account is not null) return Refused(LoginResultCode.EmailUserAlreadyExists);
            // A registration form that already carries a code is treated as its verification.
            if (form.RequestType == OauthMailType.OtpVerification || form.VerificationCode is not null) return Verify(request, address, form.VerificationCode);
            // The code goes out only when Refusal gives null, which also proves that the password
            // is not null.
            return Refused(Refusal(address, form.Password) ?? SendCode(address, Password.Of(form.Password!), LoginResultCode.EmailVerification));
        }

        // The address is checked for its form only once no account is found, to choose the more
        // helpful answer.
        if (account is null) return Refused(Use.IsValidEmail(address) ? LoginResultCode.UserNotFound : LoginResultCode.EmailNotValid);
        if (form.RequestType == OauthMailType.ForgetPassword) return Refused(SendSparePassword(account, address));
        return Opens(account, form.Password, form.PasswordIsCrypto) ? Admit(account, request.DeviceInfo) : Refused(LoginResultCode.EmailIncorrectPassword);
    }

    TokenResponse Verify(OauthInfo request, string address, string? code)
    {
        // The order matters: a try is counted only against a registration that exists and has not
        // ended, and before the codes are compared. The fifth try may still succeed, as 5 > 5 is
        // false; the sixth fails even with the right code.
        if (!_registrations.TryGetValue(address, out var waiting) || waiting.Ends <= world.Now || ++waiting.Tries > CodeTries || waiting.Code != code?.Trim())
            return Refused(LoginResultCode.OtpNotMatch);
        // Removed first, so that a code opens one account at most.
        _registrations.Remove(address);
        return Welcome(request, address, name: null, waiting.Password);
    }

    LoginResultCode SendCode(string address, Password password, LoginResultCode result)
    {
        // Kept as text, since a code such as 004217 would lose its zeros as a number.
        var code = RandomNumberGenerator.GetString("0123456789", 6);
        _registrations[address] = new(password, code, world.Now + CodeLifetime);
        Mail(address, $"your verification code is {code}");
        return result;
    }

    LoginResultCode SendSparePassword(Account account, string address)
    {
        var spare = Use.RndmStr(10);
        // The chosen password stays valid beside the spare one, so a request made by somebody else
        // does not lock the player out.
        account.SparePassword = Password.Of(spare);
        world.Accounts.Save(account);
        Mail(address, $"until you choose a new password, you can sign in with {spare}");
        return LoginResultCode.EmailPasswordReviveMailSended;
    }

    void Mail(string address, string text) => world.Log(LastMail = $"Mail to {address}: {text}");

    sealed record Registration(Password Password, string Code, long Ends)
    {
        public int Tries { get; set; }
    }
}
