namespace Vell.Rules;

public sealed class MiniGameConfig
{
    [JsonPropertyName("s")] public SitNGoConfig SitNGo { get; set; } = new();
    [JsonPropertyName("v")] public VideoPokerConfig VideoPoker { get; set; } = new();
    [JsonPropertyName("h")] public HiloConfig Hilo { get; set; } = new();
    [JsonPropertyName("h2")] public Hilo2Config Hilo2 { get; set; } = new();
    [JsonPropertyName("sp")] public SpinPokerConfig SpinPoker { get; set; } = new();
    [JsonPropertyName("m")] public MineConfig Mine { get; set; } = new();
    [JsonPropertyName("cf")] public CoinFlipConfig CoinFlip { get; set; } = new();
    [JsonPropertyName("b")] public BingoConfig Bingo { get; set; } = new();
    [JsonPropertyName("g")] public GoldenSpinConfig GoldenSpin { get; set; } = new();
}
