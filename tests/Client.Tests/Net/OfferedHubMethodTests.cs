/*
 * Lets BlindCall invoke the entries of Connection one by one and compares each call that reaches
 * the link with the public methods of GameHub, found by reflection.
 */
using System.Text.Json.Nodes;
using Vell.Server;

namespace Vell.Client.Tests;

public class OfferedHubMethodTests : ScriptedTest
{
    /// <summary>
    /// Entries that are not expected to send exactly one hub call. A new one of that kind has to be
    /// added, or the wait for its call is never met.
    /// </summary>
    static readonly string[] NoCalls =
    [
        nameof(Connection.Connect), nameof(Connection.Disconnect), nameof(Connection.Enqueue), nameof(Connection.LoadLobbyScene),
        nameof(Connection.ShowKickError), nameof(Connection.SetNotificationAction), nameof(Connection.SetTopicsUserProperty),
        nameof(Connection.CheckServerRestartConnect), nameof(Connection.JoinFriendRoom), nameof(Connection.SocketMessageParser),
        nameof(Connection.FakeMessage), nameof(Connection.RoomInitComplete),
    ];

    // A hub drops a call without a word when it knows no method of that name and count of arguments.
    [AvaloniaFact]
    public void The_hub_has_every_method_that_the_client_calls()
    {
        Connect();
        var entries = BlindCall.Entries(typeof(Connection)).Where(entry => !NoCalls.Contains(entry.Name)).ToList();
        Assert.NotEmpty(entries);

        foreach (var entry in entries)
        {
            Link.Calls.Clear();
            BlindCall.Make(entry);
            RunUntil(() => !Link.Calls.IsEmpty, entry.Name);

            var call = Link.Calls.Single();
            var name = call[..call.IndexOf('[')];
            var arguments = JsonNode.Parse(call[name.Length..])!.AsArray();
            // A call such as JoinRoom[7,null] splits into the name and a JSON array of two
            // arguments. An unknown method gives -1, which no count equals.
            Assert.Equal((name, arguments.Count), (name, typeof(GameHub).GetMethod(name)?.GetParameters().Length ?? -1));
        }
    }
}
