/*
 * Binds a password change to fixed JSON keys, so renaming a property here leaves the message
 * unchanged.
 */
namespace Vell.Rules;

public sealed class ChangePasswordRequest
{
    [JsonPropertyName("password")] public string? Password { get; set; }
    [JsonPropertyName("newPassword")] public string? NewPassword { get; set; }
    [JsonPropertyName("passwordIsCrypto")] public bool PasswordIsCrypto { get; set; }
}
