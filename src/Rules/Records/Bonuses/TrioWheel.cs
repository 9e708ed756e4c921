namespace Vell.Rules;

public sealed class TrioWheel
{
    public string[] ServerSeed { get; set; } = [];
    public string[] PlayerSeed { get; set; } = [];

    /// <summary>The slice where each of the three wheels stopped.</summary>
    public int[] Index { get; set; } = [];

    public long Amount { get; set; }
    public TrioWheelData Data { get; set; } = new();
    public AlbumPackItem? AlbumPack { get; set; }

    public bool IsSpinable => Data.WinValue < Data.MinValue;
}
