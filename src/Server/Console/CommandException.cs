namespace Vell.Server;

/// <summary>A console line that cannot be carried out; the message is its answer.</summary>
sealed class CommandException(string message) : Exception(message);
