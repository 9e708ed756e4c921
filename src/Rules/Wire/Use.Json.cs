using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vell.Rules;

public static partial class Use
{
    /// <summary>A pushed payload, a loosely typed member or any record, as a new <typeparamref name="T"/>; nothing gives its default.</summary>
    /// <exception cref="JsonException">The value has another shape.</exception>
    public static T? Cast<T>(object? s) => s switch
    {
        null or JsonElement { ValueKind: JsonValueKind.Null or JsonValueKind.Undefined } => default,
        JsonElement element => element.Deserialize<T>(Json.Hub),
        JsonNode node => node.Deserialize<T>(Json.Hub),
        _ => Json.Read<T>(Json.Write(s)),
    };
}
