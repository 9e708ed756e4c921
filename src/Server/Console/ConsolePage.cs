using Microsoft.AspNetCore.Http;

namespace Vell.Server;

/// <summary>The console in a browser.</summary>
sealed class ConsolePage(World world)
{
    public const string Path = "/console";

    public async Task Serve(HttpContext context)
    {
        var request = context.Request;
        if (HttpMethods.IsGet(request.Method))
        {
            using var page = new StreamReader(typeof(ConsolePage).Assembly.GetManifestResourceStream("console.html")!);
            context.Response.Headers.XFrameOptions = "DENY";
            await context.Reply(await page.ReadToEndAsync(), "text/html");
        }
        else if (request.Headers.Origin is [var origin] && origin != $"http://{request.Host}")
        {
            await context.Refuse(StatusCodes.Status403Forbidden, "Only the console's own page may send commands.");
        }
        else
        {
            var line = await context.ReadBody();
            await context.Reply(world.Run(() => world.Commands.Run(line)), "text/plain");
        }
    }
}
