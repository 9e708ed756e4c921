/*
 * Selects what an OauthMailModel asks for; Login is 0, so an unset RequestType means a login.
 */
namespace Vell.Rules;

public enum OauthMailType { Login, Register, ForgetPassword, OtpVerification }
