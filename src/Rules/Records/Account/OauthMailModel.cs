namespace Vell.Rules;

public sealed class OauthMailModel
{
    [JsonPropertyName("requestType")] public OauthMailType RequestType { get; set; }
    [JsonPropertyName("mail")] public string? Mail { get; set; }
    [JsonPropertyName("password")] public string? Password { get; set; }

    /// <summary>The password is its MD5 digest, as the automatic sign-in sends it.</summary>
    [JsonPropertyName("passwordIsCrypto")] public bool PasswordIsCrypto { get; set; }

    [JsonPropertyName("verificationCode")] public string? VerificationCode { get; set; }
}
