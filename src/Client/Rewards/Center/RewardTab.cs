namespace Vell.Client;

/// <summary>A page of the reward center. What it wins is booked at once, and stays out of the counters until the player collects it or leaves.</summary>
public class RewardTab : View
{
    public const double FlightSeconds = 1.5;

    readonly List<IDisposable> _holds = [];
    bool _isCollecting;

    public RewardTab()
    {
        this.WhenShown(Reset);
        this.WhenHidden(Release);
        Bonuses.WhenRenewed(this, Refresh);
        this.WhileShown(() => VellEventHandler.OnBenefitChange += Refresh, () => VellEventHandler.OnBenefitChange -= Refresh);
    }

    public RewardCenter Center { get; set; } = null!;

    public Reward Unrevealed { get; private set; } = new();

    protected static GameSettings Settings => Values.SettingsOrDefaults;
    protected static BonusStateResponse State => Values.BonusState;

    /// <summary>Ends any show, and is as when it was first opened.</summary>
    protected virtual void Reset() => Refresh();

    /// <summary>Reads the player's state anew.</summary>
    protected virtual void Refresh() { }

    /// <summary>False when the player has left the page: there is nothing to show then.</summary>
    protected bool HoldBack(Reward won)
    {
        Bonuses.CheckBadges();
        if (!this.IsShown)
        {
            if (!Center.IsGone) Center.ShowTickets();
            return false;
        }
        Unrevealed += won;
        _holds.Add(Purse.HoldBack(this, won.Chips, won.Gold));
        return true;
    }

    /// <summary>The win flies into the counters, its packs are opened, and the page is reset.</summary>
    protected void Collect()
    {
        if (_isCollecting) return;
        var won = Unrevealed;
        IsHitTestVisible = false;
        _isCollecting = true;
        Center.WinChips(won.Chips);
        Center.WinGolds(won.Gold);
        Center.WinTicket(won.Tickets);
        Center.After(FlightSeconds, () =>
        {
            if (!_isCollecting) return;
            Release();
            Reset();
            if (won.AlbumPacks is [var pack, ..]) AlbumPacks.Open(pack, isNext: won.AlbumPacks.Count > 1);
        });
    }

    void Release()
    {
        _isCollecting = false;
        IsHitTestVisible = true;
        _holds.ForEach(hold => hold.Dispose());
        _holds.Clear();
        Unrevealed = new();
        if (!Center.IsGone) Center.ShowTickets();
    }
}
