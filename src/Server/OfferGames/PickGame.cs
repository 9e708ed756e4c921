namespace Vell.Server;

/// <summary>A bought packet's boxes, as they were laid.</summary>
sealed class PickGame
{
    public string OfferId { get; set; } = "";
    public string ProductId { get; set; } = "";

    /// <summary>When the run of the offer began in which it was bought.</summary>
    public long Start { get; set; }

    public SideProduct[] Boxes { get; set; } = [];
    public List<int> Picked { get; set; } = [];
}
