using Microsoft.AspNetCore.SignalR;

namespace Vell.Server;

sealed partial class GameHub
{
    public void Ps(SubPlayer? subscription) => Do(session => world.Presence.Follow(session, subscription ?? new()));

    /// <summary>Always text: a voice message comes by upload. The one answer that says no is for former friends; else the call fails.</summary>
    public object? PrivateMessage(SendMessageRequestFrom? message) => Ask(session =>
    {
        var answer = world.Switches.TakeRefusal() ? PrivateMessages.Refused
            : world.Get<PrivateMessages>().Send(session.Account, world.Accounts.Find(message?.ToId), MessageType.Text, Sessions.Tidy(message?.Data));
        return answer != PrivateMessages.Refused ? answer : throw new HubException("The message cannot be sent.");
    });
}
