using System.Text.Json;

namespace Vell.Server;

/// <summary>A message on its way to a client, with its one argument or none.</summary>
readonly record struct Pushed(string Name, JsonElement? Argument, long Order = 0)
{
    public T As<T>() => Use.Cast<T>(Argument)!;
}
