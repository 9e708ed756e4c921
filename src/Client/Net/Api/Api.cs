namespace Vell.Client;

/// <summary>
/// The signed web service, a nested class a family. An operation returns at once; later, on the main thread, exactly one of its
/// last two arguments runs: <c>c</c> with the reply, or <c>e</c> when the request failed or its reply was empty or unreadable.
/// </summary>
public static partial class Api
{
    public enum PictureType { Avatar, Facebook, Upload }

    public static EndPoints? EndPoints => Values.EndPoints;

    /// <summary>
    /// A GET, or a POST of <paramref name="data"/>, or a DELETE, whose reply is wanted as text. Nothing is missing if it gets lost.
    /// </summary>
    public static ApiRequest Get(string url, Action<string>? callback, Action? onError = null,
        object? data = null, bool isDelete = false, bool addHeader = true) =>
        new ApiRequest(url, Reply.Text(callback), onError) { Data = data, IsDelete = isDelete, IsSigned = addHeader, IsQuestion = true }.Send();

    public static class Log
    {
        public static string Point => EndPoints?.Main + "/log/";

        public static void Write(object o) => Get(Point, null, data: o);
    }

    public static class League
    {
        public static string Point => EndPoints?.League ?? "";
    }
}
