/*
 * Serves the browser console from one address and tells its three uses apart by method and query.
 * A posted line goes to Commands.Run and its answer comes back as plain text, a query with
 * "overview" gets a JSON picture of players and tables, and any other request gets the page
 * itself. The origin is checked before all of these.
 */
using Microsoft.AspNetCore.Http;

namespace Vell.Server;

/// <summary>The console in a browser: the page, the overview that it keeps asking for, and the lines that it posts.</summary>
sealed class ConsolePage(World world)
{
    public const string Path = "/console";

    public async Task Serve(HttpContext context)
    {
        var request = context.Request;
        // A browser names the origin of a page that posts, so a line from another site's page is
        // turned away before it is run. A request without the header goes on.
        if (request.Headers.Origin.Any(origin => origin != $"http://{request.Host}"))
        {
            await context.Refuse(StatusCodes.Status403Forbidden, "Only the console's own page may send commands.");
        }
        else if (HttpMethods.IsPost(request.Method))
        {
            var line = await context.ReadBody();
            await context.Reply(world.Commands.Run(line), "text/plain");
        }
        else if (request.Query.ContainsKey("overview"))
        {
            // The overview is made of lazy queries that read the world only while they are
            // written, so the writing has to happen inside the step too.
            await context.Reply(world.Run(() => Json.WriteWhole(Overview())), "application/json");
        }
        else
        {
            // The page is embedded in the assembly under this name; if the resource is missing,
            // the reader's constructor throws.
            using var page = new StreamReader(typeof(ConsolePage).Assembly.GetManifestResourceStream("console.html")!);
            // Set before the reply, since headers cannot change once the body has started. It
            // keeps other pages from showing the console in a frame.
            context.Response.Headers.XFrameOptions = "DENY";
            await context.Reply(await page.ReadToEndAsync(), "text/html");
        }
    }

    static string Short(long chips) => chips.ToChipKMB("0.##");

    /// <summary>No more than a spectator sees.</summary>
    static object Describe(GameTable table) => new
    {
        table.Info.Name,
        Game = $"{table.Info.Mode} · {Short(table.Info.SmallBlind)} / {Short(table.Info.BigBlind)}",
        Board = table.Poker?.Hand?.Rules.Board.Select(card => card.Value) ?? [],
        Seats = table.Seats.Select(seat => new
        {
            Name = seat.Account.Info.Username,
            Chips = Short(seat.Chips),
            seat.Account.IsBot,
            IsOut = seat.InHand is not { IsFolded: false } && !table.Dealer.AwaitsOutcome(seat),
            IsInTurn = seat.InHand is { } part && part == table.Poker?.Hand?.Rules.Turn,
        }),
    };

    /// <summary>
    /// The property names become the JSON that the page reads, so renaming one here means changing
    /// the page as well.
    /// </summary>
    object Overview() => new
    {
        Commands = world.Commands.All.Select(command => new { command.Section, command.Name, command.Arguments, command.Help }),
        Players = world.Sessions.All.Select(session => session.Account).Select(account => new
        {
            account.Id,
            Name = account.Info.Username,
            Place = world.Tables.RoomOf(account)?.Name ?? "Lobby",
            account.Info.LevelInfo.Level,
            Chips = Short(account.Info.Chip),
            account.Info.Gold,
        }),
        Tables = world.Tables.Visited.Select(Describe),
    };
}
