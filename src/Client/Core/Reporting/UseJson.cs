using System.Text.Json;

namespace Vell.Client;

/// <summary>Reading and writing that report their failures.</summary>
public static class UseJson
{
    extension(Use)
    {
        /// <summary>The empty text when it cannot be written.</summary>
        public static string ToJson(object? z, string caller = "unknown", bool indented = false)
        {
            try { return Json.Write(z, indented); }
            catch (Exception fault) when (fault is JsonException or NotSupportedException or ArgumentException or InvalidOperationException)
            {
                Logger.Log("ToJson Error", fault.StackTrace, $"Caller Method: {caller} ex: {fault.Message}");
                return "";
            }
        }

        /// <param name="isSecret">Keeps the text out of the report.</param>
        /// <exception cref="JsonException">Already reported.</exception>
        public static T? ToDeSerialize<T>(string? s, bool isSecret = false)
        {
            try { return Json.Read<T>(s); }
            catch (JsonException fault)
            {
                Logger.Log("ToDeserialize error: " + fault.Message, fault.StackTrace, isSecret ? null : s);
                throw;
            }
        }
    }
}
