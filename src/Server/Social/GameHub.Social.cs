namespace Vell.Server;

sealed partial class GameHub
{
    public void Ps(SubPlayer? subscription) => Do(session => world.Presence.Follow(session, subscription ?? new()));

    /// <summary>Always text: a voice message comes by upload.</summary>
    public object? PrivateMessage(SendMessageRequestFrom? message) => Ask(
        session => world.Get<PrivateMessages>().Send(session.Account, world.Accounts.Find(message?.ToId), MessageType.Text, Sessions.Tidy(message?.Data)),
        refusal: PrivateMessages.Refused);
}
