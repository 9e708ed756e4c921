namespace Vell.Client;

/// <summary>A popup that waits for its turn: its name, and what opens it.</summary>
public sealed record QueueModel(string Screen, Action Action);
