/*
 * Takes a signed request through to its reply. Serve reads body and form, lets Answer run as one
 * step of the world, and sends the reply only after that step has ended. Answer checks the
 * signature, finds operation and caller, and either returns a reply kept from an earlier loss or
 * runs the operation. Replies of refusable operations that do not get through are kept for the
 * next attempt. Exceptions become statuses in Serve, after the step has been rolled back.
 */
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;

namespace Vell.Server;

/// <summary>The signed web service. A path is /family/Operation/values; one that no operation serves is refused as not offered.</summary>
sealed class WebService(World world)
{
    readonly Signatures _signatures = new(world);
    readonly LostReplies _lostReplies = new();

    /// <summary>
    /// Built once, so the features must be complete before this object is made. Two operations with
    /// the same route, differing at most in case, make the constructor throw.
    /// </summary>
    readonly Dictionary<string, Operation> _operations = OperationsOf(world).ToDictionary(operation => operation.Route, StringComparer.OrdinalIgnoreCase);

    public static IEnumerable<Operation> OperationsOf(World world) => world.Features.All.SelectMany(feature => feature.Operations);

    public async Task Serve(HttpContext context)
    {
        // An upload's form is no part of its signature.
        var body = context.Request.HasFormContentType ? "" : await context.ReadBody();
        var form = await context.ReadForm();
        // Waits outside the step, so that the delay does not hold the world's lock.
        await Task.Delay(world.Switches.WebDelay, world.Time, context.RequestAborted);
        try
        {
            var (reply, step) = world.Run(() => Answer(context, body, form));
            // The step is already done here. If a player who hangs up made this throw, the reply
            // would never be kept below, and the same request sent again would be played twice.
            await Task.Delay(world.Switches.ReplyDelay, world.Time, context.RequestAborted).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            var isLost = step is not null && world.Switches.TakeLoss();
            if (!isLost) await context.Reply(reply);
            // Kept before the connection is cut, so that a client that tries again at once finds
            // it.
            if (step is not null && (isLost || context.RequestAborted.IsCancellationRequested)) _lostReplies.Keep(step, reply);
            if (isLost) context.Abort();
        }
        catch (WebRefusal refusal)
        {
            await context.Refuse(refusal.Status, refusal.Message);
        }
        catch (SaveException failure)
        {
            await context.Refuse(StatusCodes.Status507InsufficientStorage, failure.Message);
        }
        catch (Exception fault) when (!context.Response.HasStarted)
        {
            // Once the response has started its status can no longer change, so the filter lets
            // such a fault pass on.
            world.Log($"Fault in a web operation: {fault}");
            await context.Refuse(StatusCodes.Status500InternalServerError);
        }
    }

    /// <summary>
    /// The order number is drawn inside the step, under the world's lock, so it follows the order
    /// in which the steps ran.
    /// </summary>
    WebReply Written(object? answer) => answer is PlainText plain
        ? new(plain.Text, "text/plain", world.NextInOrder())
        : new(Json.WriteWhole(answer), "application/json", world.NextInOrder());

    /// <summary>With the step that it answers, if it may have changed anything.</summary>
    (WebReply Reply, LostReplies.Step? Step) Answer(HttpContext context, string body, IFormCollection form)
    {
        // The raw target, since only there a slash inside a value differs from one between values.
        var target = context.Features.GetRequiredFeature<IHttpRequestFeature>().RawTarget;
        var segments = target.Split('?')[0].Split('/', StringSplitOptions.RemoveEmptyEntries);
        var route = $"{context.Request.Method} /{string.Join('/', segments.Select((segment, position) => position < 2 ? segment : "*"))}";
        var operation = _operations.GetValueOrDefault(route);
        // An unknown route counts as repeatable, so a quick second try is not refused as a
        // duplicate.
        _signatures.Check(context.Request.Headers, target, body, operation?.IsRepeatable ?? true);

        if (world.Switches.WebFailures > 0 && target.Contains(world.Switches.FailingRoute, StringComparison.OrdinalIgnoreCase))
        {
            world.Switches.WebFailures--;
            throw new WebRefusal(StatusCodes.Status503ServiceUnavailable, "The service is out of order.");
        }

        var token = context.Request.Headers.Authorization.ToString();
        // The token of a player who is not active counts as none, so call.Account then throws 403.
        // This also holds for unknown routes: without a valid token they get 403, not 501.
        var caller = world.Tokens.OwnerOf(token) is { Status: UserStatus.Active } owner ? owner : null;
        var call = new WebCall(caller, [.. segments.Skip(2).Select(Uri.UnescapeDataString)], body, context.Request.Query, form) { Token = token };
        if (operation?.IsPublic != true) world.Accounts.Open(call.Account);
        if (operation is null) throw new WebRefusal(StatusCodes.Status501NotImplemented, "The local server does not offer this.");

        // The form's digest is needed because an upload's body is empty here: two different
        // pictures sent to one address would otherwise look like the same request.
        var step = caller is null ? null : new LostReplies.Step(caller, segments[0], target + body + form.Digest());
        // Must come before the operation runs. The step is returned too, so that the reply is kept
        // again if it is lost once more.
        if (step is not null && _lostReplies.Take(step) is { } lost) return (lost, step);
        // Without a refusal the step is null, so the reply is not kept and no ordered loss or
        // refusal is used up on it.
        if (operation.Refusal is not { } refusal) return (Written(operation.Answer(call)), null);
        return (Written(world.Switches.TakeRefusal() ? refusal(call) : operation.Answer(call)), step);
    }
}
