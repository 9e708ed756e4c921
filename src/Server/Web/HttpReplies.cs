/*
 * Reads request bodies and forms and writes replies, as extensions of HttpContext. Refusals and
 * finished replies both end in the Reply that takes a text, which sets status and type before it
 * writes. A form that cannot be read counts as empty, so callers need no handling of their own for
 * it.
 */
using System.Security.Cryptography;
using Microsoft.AspNetCore.Http;

namespace Vell.Server;

static class HttpReplies
{
    public static Task Refuse(this HttpContext context, int status, string reason = "") => context.Reply(reason, "text/plain", status);

    public static Task Reply(this HttpContext context, WebReply reply)
    {
        // Set before the body is written, since headers can no longer change once the response has
        // started.
        context.Response.Headers[MessageOrder.Header] = $"{reply.Order}";
        return context.Reply(reply.Text, reply.Type);
    }

    public static Task Reply(this HttpContext context, string text, string type, int status = StatusCodes.Status200OK)
    {
        context.Response.StatusCode = status;
        context.Response.ContentType = $"{type}; charset=utf-8";
        return context.Response.WriteAsync(text);
    }

    /// <summary>Empty where there is none, or none that can be read.</summary>
    public static async Task<IFormCollection> ReadForm(this HttpContext context)
    {
        try
        {
            return context.Request.HasFormContentType ? await context.Request.ReadFormAsync(context.RequestAborted) : FormCollection.Empty;
        }
        catch (Exception fault) when (fault is InvalidDataException or IOException)
        {
            // Only malformed or broken-off forms end here; a cancelled request still throws.
            return FormCollection.Empty;
        }
    }

    /// <summary>Tells one upload from another. Empty where there is none.</summary>
    public static string Digest(this IFormCollection form)
    {
        // Files count by the hash of their content, not by their name: a field a=1 with one file
        // gives "a=1&" and 64 hex digits.
        return string.Join('&', form.Select(field => $"{field.Key}={field.Value}").Concat(form.Files.Select(DigestOf)));

        static string DigestOf(IFormFile file)
        {
            using var content = file.OpenReadStream();
            return Convert.ToHexString(SHA256.HashData(content));
        }
    }

    public static async Task<string> ReadBody(this HttpContext context)
    {
        // This uses up the body, so a second read would find nothing.
        using var reader = new StreamReader(context.Request.Body);
        return await reader.ReadToEndAsync(context.RequestAborted);
    }
}
