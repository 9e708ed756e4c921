namespace Vell.Client;

/// <summary>The referral programme in three steps, and the way to its page.</summary>
public sealed partial class ReferralBanner : PopupView
{
    public ReferralBanner()
    {
        InitializeComponent();
        Welcome.With(("chips", Markup.Isolated(ReferralRules.Welcome.ToShortDollars())), ("level", ReferralRules.LevelForReferrer));
        Share.With(("percent", Use.ToPercentText(ReferralRules.LevelPercent / 100d)));
        ReferralsKey.Click += (_, _) =>
        {
            Close();
            ReferralCode.Open();
        };
    }

    [Opens(ViewerType.ReferralBanner)]
    public static void Show() => Viewers.ReferralBanner.Open();
}
