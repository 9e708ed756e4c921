namespace Vell.Rules;

/// <summary>An element of an offer screen that the server describes.</summary>
public sealed class ObjectbaseData
{
    [JsonPropertyName("n")] public string Name { get; set; } = "";
    [JsonPropertyName("a")] public bool Active { get; set; }
    [JsonPropertyName("c")] public List<ComponentData> componentList { get; set; } = [];
    [JsonPropertyName("d")] public List<ObjectbaseData> childDataList { get; set; } = [];
}
