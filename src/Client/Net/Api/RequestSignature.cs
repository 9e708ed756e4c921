using System.Globalization;

namespace Vell.Client;

static class RequestSignature
{
    /// <summary>Adds who asks, when, and the digest over target, token, time and body. An upload has no <paramref name="body"/> to sign.</summary>
    public static void Sign(this HttpRequestMessage request, string? body)
    {
        var token = Values.TokenResponse?.Token ?? "-";
        var time = Use.GetTime.ToString(CultureInfo.InvariantCulture);
        var signed = request.RequestUri!.PathAndQuery + token + time + body;

        (string Name, string Value)[] headers =
            [("Authorization", token), ("ts", time), ("os", Master.GetOS()), ("ver", Master.Settings.Version), (Use.Hdr(), Use.Tos(signed))];
        foreach (var (name, value) in headers) request.Headers.TryAddWithoutValidation(name, value);
        if (body is not null) request.Headers.TryAddWithoutValidation("body", signed);
    }
}
