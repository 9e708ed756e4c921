using System.Text.Json;

namespace Vell.Client;

/// <summary>A message of the game server and the second at which it came. In a file it is one line: <c>[1.5,"MarkTurn",3]</c>.</summary>
public sealed record RecordedPush(double At, string Name, JsonElement? Payload)
{
    public static RecordedPush Parse(string line)
    {
        var parts = JsonElement.Parse(line);
        return new(parts[0].GetDouble(), parts[1].GetString()!, parts.GetArrayLength() > 2 ? parts[2] : null);
    }

    public T As<T>() => Use.Cast<T>(Payload)!;

    public override string ToString() => FormattableString.Invariant($"[{At:0.##},\"{Name}\"{(Payload is { } payload ? "," + payload.GetRawText() : "")}]");
}
