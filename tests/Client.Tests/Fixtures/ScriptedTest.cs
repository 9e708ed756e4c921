namespace Vell.Client.Tests;

/// <summary>A signed-in client whose every address leads to a <see cref="ScriptedServer"/>, with all error reports switched on.</summary>
public abstract class ScriptedTest : ClientTest
{
    protected ScriptedTest()
    {
        Master.Settings = BuildSettings.Current with { MainApiPrefix = "", GameServerUrl = Server.Url + "/hub" };
        Values.EndPoints = new();
        foreach (var family in typeof(EndPoints).GetProperties()) family.SetValue(Values.EndPoints, $"{Server.Url}/{family.Name}");
        Values.TokenResponse = new() { Token = "first-token", Servers = [new() { Url = Server.Url + "/hub" }] };
        Values.Config = new() { ApiGetError = true, SocketMessageParserError = true };
        Values.MyInfo = new() { UserId = "me" };
    }

    protected ScriptedServer Server { get; } = new();

    protected ScriptedLink Link => Server.Links.Last();

    protected void Connect()
    {
        Connection.Connect();
        Until(() => Connection.Socket.IsConnected);
    }

    /// <summary>Pushes, and waits until the client has handled this and all before it.</summary>
    protected void Push(string name, string arguments = "")
    {
        Link.Push(name, arguments);
        CatchUp();
    }

    /// <summary>Waits until the server has answered all calls so far, and then the client has handled all pushes.</summary>
    protected void CatchUp()
    {
        var marks = Pushed(ScriptedLink.Mark).Count();
        Connection.Socket.Send(ScriptedLink.Mark, []);
        Until(() => Pushed(ScriptedLink.Mark).Count() > marks);
    }

    public override void Dispose()
    {
        Server.Dispose();
        base.Dispose();
    }
}
