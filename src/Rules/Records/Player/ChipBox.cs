namespace Vell.Rules;

/// <summary>Chips that pile up while the player plays hands.</summary>
public sealed class ChipBox
{
    /// <summary>The hands left that still fill the box.</summary>
    [JsonPropertyName("h")] public int Hands { get; set; }

    [JsonPropertyName("c")] public long Current { get; set; }
    [JsonPropertyName("t")] public long Target { get; set; }
    [JsonPropertyName("e")] public long Expire { get; set; }
    [JsonPropertyName("s")] public bool IsSuperBox { get; set; }
    [JsonPropertyName("l")] public long Collectable { get; set; }

    /// <summary>The end of the panel's text key, after "ChipBox/Panel/".</summary>
    public string PanelText() => Collectable != 0 ? "CenterText" : Current == Target ? "BuySuperbox" : Hands < 1 ? "ZeroHands" : "CenterText";
}
