namespace Vell.Server;

/// <summary>A request could not be saved, and so has not happened.</summary>
sealed class SaveException(Exception cause) : Exception($"The world cannot be saved: {cause.Message}", cause);
