namespace Vell.Rules;

public sealed class ButtonPanelProviderData
{
    /// <summary>The number of the screen that the key opens.</summary>
    [JsonPropertyName("l")] public int panelIndex { get; set; }
}
