namespace Vell.Client;

/// <summary>Shows a player who was away for days what the house has put into the account.</summary>
public sealed partial class ComeBackBonus : PopupView
{
    public ComeBackBonus()
    {
        InitializeComponent();
        CollectButton.Click += (_, _) => Dismiss();
    }

    public void Show(BonusResponse bonus)
    {
        Values.BonusState.ComeBackBonus = new();
        var gift = Reward.OfEarnings(bonus) ?? new();
        Open();
        Gift.Show(gift);
        Purse.HoldBack(this, gift.Chips, gift.Gold);
        Closed += () => RewardShow.Play(gift);
        AnalyticsEvents.EventSend("ComeBackBonusPageView");
    }

    protected override void OnDismissed()
    {
        AnalyticsEvents.EventSend("ComeBackBonusPageClosed");
        Close();
    }
}
