/*
 * Carries one sign-in attempt, in which Sn names the network and the other members bring the
 * credential, the client's details and the device. OauthMail holds the separate mail form with its
 * own request type. The three checks read nothing but Sn, and being methods they stay out of the
 * JSON.
 */
namespace Vell.Rules;

/// <summary>A sign-in request.</summary>
public sealed class OauthInfo
{
    [JsonPropertyName("sn")] public SN Sn { get; set; }

    /// <summary>The network's credential; for a guest the device's identifier.</summary>
    [JsonPropertyName("key")] public string? Key { get; set; }

    [JsonPropertyName("version")] public string? Version { get; set; }
    [JsonPropertyName("culture")] public string? Culture { get; set; }
    [JsonPropertyName("name")] public string? Name { get; set; }
    [JsonPropertyName("mail")] public string? Mail { get; set; }
    [JsonPropertyName("anonymousId")] public string? AnonymousId { get; set; }
    [JsonPropertyName("ts")] public long Ts { get; set; }
    [JsonPropertyName("oauthMail")] public OauthMailModel? OauthMail { get; set; }
    [JsonPropertyName("deviceInfo")] public DeviceInfo? DeviceInfo { get; set; }

    /// <summary>
    /// Guests have one value per platform, so both are tested; an unset Sn is 0, which matches
    /// neither.
    /// </summary>
    public bool IsGuest() => Sn is SN.GuestAndroid or SN.GuestIos;
    public bool IsFacebook() => Sn == SN.Facebook;
    /// <summary>
    /// True for 1, 2 and 75; Facebook, at 3, gives false.
    /// </summary>
    public bool IsLinkable() => IsGuest() || Sn == SN.Test;
}
