namespace Vell.Server;

/// <param name="Order">When it was written, for <see cref="MessageOrder"/>.</param>
sealed record WebReply(string Text, string Type, long Order);
