/*
 * Gives each outcome a fixed number, which TokenResponse carries as its Success. Only 1 is plain
 * success: the numbers above it include refusals such as EmailIncorrectPassword at 7, so compare
 * with Success itself and don't test for a positive value.
 */
namespace Vell.Rules;

/// <summary>The result of a sign-in, of linking one, or of a password change.</summary>
public enum LoginResultCode
{
    AccountBanned = -1000,
    ApplicationUpdate = -999,
    BodyMissing = -992,
    PasswordNoMatch = -800,
    UserNotFound = -1,
    /// <summary>
    /// As the enum's 0 it is also what a TokenResponse holds when no code was set, so a missing
    /// code does not read as success.
    /// </summary>
    UnSuccess = 0,
    Success = 1,
    EmailPasswordReviveMailSended = 2,
    EmailNotValid = 3,
    EmailPasswordMinCharacter = 4,
    EmailRegisterLimit = 5,
    EmailUserAlreadyExists = 6,
    EmailIncorrectPassword = 7,
    FacebookAccessTokenInvalid = 8,
    FacebookGraphInvalid = 9,
    SnNotAllowed = 10,
    GoogleAccessTokenInvalid = 11,
    UserAlreadyExists = 12,
    EmailVerification = 13,
    OtpNotMatch = 14,
    EmailVerificationComplete = 22,
    FacebookDisableNewAccount = 23,
    GooglePlayAccessTokenInvalid = 24,
    GameCenterAccessTokenInvalid = 25,
}
