namespace Vell.Client;

// Taking a seat.
public partial class Room
{
    const string BuyInCountdown = "BuyInScreenBannedTimeLeft";

    /// <summary>What the viewer has to bring back after leaving the table with chips, and for how long.</summary>
    public PlayerMinBuyIn playerMinBuyIn { get; private set; } = new();

    public BuyInScreenViewer BuyInScreenViewer => field ??= new(this);

    public void Sit_Click(int sitNo)
    {
        if (Info is null) return;
        var least = playerMinBuyIn.MinBuyinForMe;
        if (least >= Info.MaxBuy && Values.MyInfo.Chip >= least) Buyin_Click(sitNo, least);
        else BuyInScreenViewer.Show(sitNo);
    }

    public void Buyin_Click(int sitNo, long chips) => Connection.Sit(new() { SitNo = sitNo, Chip = chips });

    /// <summary>With none, the table's own minimum holds again.</summary>
    public void BuyIn(PlayerMinBuyIn? limit)
    {
        playerMinBuyIn = limit ?? new();
        Timer.StopAndRemove(BuyInCountdown);
        Timer.StartNew(new()
        {
            TimerName = BuyInCountdown,
            TimeLeft = playerMinBuyIn.TimeLeft,
            destroyCheck = this,
            OnTick = CountBuyInLimit,
            OnEnd = _ => BuyIn(null),
        });
        BuyInScreenViewer.Buyin?.SetValues();
    }

    void CountBuyInLimit(float seconds)
    {
        playerMinBuyIn.TimeLeft = (long)seconds;
        BuyInScreenViewer.Buyin?.SetTimeLeft(playerMinBuyIn.TimeLeft);
    }
}
