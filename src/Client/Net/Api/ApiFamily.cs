using System.Globalization;

namespace Vell.Client;

/// <summary>The operations under one base address. Whatever is put into a path goes out as exactly one segment.</summary>
sealed class ApiFamily(Func<EndPoints, string?> point)
{
    public string Point => Values.EndPoints is { } points ? point(points) ?? "" : "";

    public ApiRequest Get(FormattableString path, Reply reply, Action? e, string query = "") => new ApiRequest(Url(path, query), reply, e).Send();

    /// <summary>
    /// For a question, a report, or what is sent until it is answered: nothing is missing if the answer gets lost. With a body it is a POST.
    /// </summary>
    public ApiRequest Ask(FormattableString path, Reply reply, Action? e, string query = "", object? body = null) =>
        new ApiRequest(Url(path, query), reply, e) { Data = body, IsQuestion = true }.Send();

    public ApiRequest Post(FormattableString path, object body, Reply reply, Action? e, string query = "") =>
        new ApiRequest(Url(path, query), reply, e) { Data = body }.Send();

    public ApiRequest Delete(FormattableString path, Action? e) => new ApiRequest(Url(path), Reply.None, e) { IsDelete = true }.Send();

    /// <summary>Empty, which no request accepts, when an argument is "." or "..": no escaping keeps those from climbing the path.</summary>
    public string Url(FormattableString path, string query = "")
    {
        string[] segments = [.. path.GetArguments().Select(Escape)];
        return segments.Any(Climbs) ? "" : Point + string.Format(CultureInfo.InvariantCulture, path.Format, segments) + query;
    }

    /// <summary>As one segment; the "@" of a mail address may stand as it is.</summary>
    public static string Escape(object? value) =>
        Uri.EscapeDataString(Convert.ToString(value, CultureInfo.InvariantCulture) ?? "").Replace("%40", "@");

    public static bool Climbs(string segment) => segment is "." or "..";
}
