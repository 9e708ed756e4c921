using Microsoft.AspNetCore.Connections.Features;
using Microsoft.AspNetCore.SignalR;

namespace Vell.Server;

/// <summary>The methods that a client calls by name. Each enters the world through <see cref="Do"/> or <see cref="Ask"/>.</summary>
sealed partial class GameHub(World world) : Hub
{
    public const string Path = "/hub";

    const int MaxSeedLength = 64;

    Session Session => (Session)Context.Items[typeof(Session)]!;

    public override Task OnConnectedAsync()
    {
        var request = Context.GetHttpContext()!.Request;
        var session = world.Run(() => world.Sessions.Open(request.Query["pw"], request.Query["ver"], $"http://{request.Host}{Path}"));
        session.Cut = Context.Features.Get<IConnectionLifetimeFeature>() is { } line ? line.Abort : Context.Abort;
        Context.Items[typeof(Session)] = session;
        _ = Deliver(session, Clients.Caller, Context);
        return Task.CompletedTask;
    }

    public override Task OnDisconnectedAsync(Exception? exception)
    {
        world.RunUnasked("a disconnection", () => world.Sessions.End(Session));
        return Task.CompletedTask;
    }

    public object? ReToken() => Ask(session => world.Tokens.Issue(session.Account));

    /// <summary>The player is about to come in by another server, which is no second device.</summary>
    public object? SwitchServer() => Ask(session =>
    {
        if (world.Tables.MustGo(session)) world.Tables.GiveBack(session);
        world.Tables.Leave(session.Account);
        session.IsLeaving = true;
        return true;
    });

    /// <summary>The client is not sure of its balances: a reply was lost.</summary>
    public void Refresh() => Do(session => world.Sessions.Refresh(session.Account));

    public void ToLobby() => Do(world.Sessions.ToLobby);

    public void PublicMessage(string? text) => Do(session => world.Sessions.Say(session.Account, MessageType.Text, Sessions.Tidy(text)));

    public void ToggleScreen(ClientActiveScreen screen, bool isOpen) => Do(session =>
    {
        var hasChanged = isOpen ? Enum.IsDefined(screen) && session.OpenScreens.Add(screen) : session.OpenScreens.Remove(screen);
        if (hasChanged) world.Features.Tell(feature => feature.ScreenToggled(session, screen, isOpen));
    });

    /// <summary>Answers with the seed that the next hand will use, which is the old one if the new one is unfit.</summary>
    public object? SetSeed(string? seed) => Ask(session =>
    {
        if (Use.ClearChar8203(seed) is { Length: > 0 and <= MaxSeedLength } tidy) session.Account.Info.Seed[1] = tidy;
        world.Accounts.Save(session.Account);
        return session.Account.Info.Seed[1];
    });

    public void FpsUpdate(int framesPerSecond) { }

    static async Task Deliver(Session session, IClientProxy client, HubCallerContext connection)
    {
        await foreach (var (name, argument, order) in session.Outbox.ReadAllAsync())
            await client.SendCoreAsync(name, argument is { } content ? [new Ordered(content, order)] : []);
        connection.Abort();
    }

    /// <summary>Runs a call in the world. A connection that was refused or dismissed has no say.</summary>
    void Do(Action<Session> call) => Ask(session =>
    {
        call(session);
        return null;
    });

    /// <param name="refusal">The answer that says no, for the console's "refuse".</param>
    object? Ask(Func<Session, object?> call, object? refusal) => Ask(session => world.Switches.TakeRefusal() ? refusal : call(session));

    /// <summary>The answer is written down before the world moves on.</summary>
    object? Ask(Func<Session, object?> call)
    {
        try
        {
            return world.Run(() =>
            {
                if (Session.Account.Session != Session) throw new HubException("Not signed in.");
                Session.IsLeaving = false; // whoever calls again has stayed after all
                world.Accounts.Open(Session.Account);
                return new Ordered(Json.ToElement(call(Session)), world.NextInOrder());
            });
        }
        catch (Exception fault) when (fault is not (HubException or SaveException))
        {
            world.Log($"Fault in a hub method: {fault}");
            throw;
        }
    }
}
