using Microsoft.AspNetCore.Http;

namespace Vell.Server;

static class HttpReplies
{
    public static Task Refuse(this HttpContext context, int status, string reason = "") => context.Reply(reason, "text/plain", status);

    public static Task Reply(this HttpContext context, string text, string type, int status = StatusCodes.Status200OK)
    {
        context.Response.StatusCode = status;
        context.Response.ContentType = $"{type}; charset=utf-8";
        return context.Response.WriteAsync(text);
    }

    public static async Task<string> ReadBody(this HttpContext context)
    {
        using var reader = new StreamReader(context.Request.Body);
        return await reader.ReadToEndAsync(context.RequestAborted);
    }
}
