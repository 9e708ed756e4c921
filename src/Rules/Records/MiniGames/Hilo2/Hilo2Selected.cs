namespace Vell.Rules;

/// <summary>A dealt card and the guess made on it.</summary>
public sealed class Hilo2Selected
{
    [JsonPropertyName("c")] public string Card { get; set; } = "";
    [JsonPropertyName("s")] public Hilo2Choice Choice { get; set; }
}
