/*
 * Shows the reward track, sends the claim and books the answer. A collect key in Levels raises
 * CollectAsked, RushClaim sends the request, and Take stores the new pass, opens the summary,
 * grants the reward and has everything redrawn. Values.RushInfo is the shared state that all parts
 * read, so it must be replaced before they are refreshed.
 */
namespace Vell.Client;

/// <summary>The season's track of rewards, which the tasks' rush points unlock level by level.</summary>
public sealed partial class RushPass : PageView
{
    const double SwapSeconds = 0.3;

    public RushPass()
    {
        InitializeComponent();
        Festive.Dress(this);
        InfoButton.Click += (_, _) => new RushPassInfo().Open();
        Levels.CollectAsked += RushClaim;
        // Clears Instance only if it is still this page, so a page that goes late doesn't unset
        // its successor.
        this.WhenGone(() => Instance = Instance == this ? null : Instance);
        this.WhileShown(() => VellEventHandler.OnRushTimeLeft += TimeLeftCalculator, () => VellEventHandler.OnRushTimeLeft -= TimeLeftCalculator);
    }

    public static RushPass? Instance { get; private set; }

    /// <summary>
    /// A summary that has destroyed itself reads as null, which lets RushClaim send again.
    /// </summary>
    public RushPassCollectViews? CollectView { get => field.IsGone ? null : field; private set; }

    /// <summary>The pass has changed: whatever shows it is drawn anew.</summary>
    public static void RefreshAll()
    {
        CircleNotifications.Check(CircleType.RushPass);
        Instance?.Refresh();
        Challanges.Instance?.Refresh();
    }

    public void Show()
    {
        Instance = this;
        Refresh();
        Open();
        AnalyticsEvents.EventSend("ChallangeRushPageView");
    }

    public void RushClaim()
    {
        if (CollectView is not null) return;
        Loader.IsVisible = true;
        Levels.Send<RushClaim>((reply, failed) => Api.Challenge.ClaimRush(reply, failed), Take, () => Loader.IsVisible = false);
    }

    protected override void OnDismissed()
    {
        // While the summary is up, dismissing the page collects instead of closing it.
        if (CollectView is { } view) view.CollectAnimation();
        else base.OnDismissed();
    }

    void Refresh()
    {
        Premium.Show(Values.RushInfo.IsActive);
        Benefit.ChangeType(MultiplierType.RushPass);
        Level.Show(Values.RushInfo);
        Levels.AddItems();
        TimeLeftCalculator();
    }

    void TimeLeftCalculator() => timeLeftText.Text = TimeTexts.OfSeason(Values.RushInfo.TimeLeft);

    internal void Take(RushClaim claim)
    {
        Loader.IsVisible = false;
        // Comes first because the fallback below and the summary read IsActive from it. Without an
        // active pass, the fallback marks a free entry as paid and a premium one not.
        Values.RushInfo = claim.Rush ?? Values.RushInfo;
        // A server may mark none as paid. Then it has paid those of the tracks that the player has.
        if (!claim.Claimed.Exists(entry => entry.IsPayed))
            claim.Claimed.ForEach(entry => entry.IsPayed = !entry.IsPremium || Values.RushInfo.IsActive);
        var reward = claim.Claimed.Aggregate(new Reward(), (sum, entry) => sum + entry.Reward());
        if (!claim.Claimed.Exists(entry => entry.IsPayed)) Toast.Tell("🤷", "Request/Refused");
        else if (IsOpen) ShowCollectView(claim, reward);
        Books.Grant(reward);
        RefreshAll();
    }

    void ShowCollectView(RushClaim claim, Reward reward)
    {
        ChallengeRushCg.FadeOut(SwapSeconds);
        CollectView = ((Panel)Content!).Add(new RushPassCollectViews());
        CollectView.Show(claim, reward, Bar, closing: () => ChallengeRushCg.FadeIn(SwapSeconds));
    }
}
