namespace Vell.Client;

/// <summary>The referral programme in three steps, and the way to its page.</summary>
public sealed partial class ReferralBanner : PopupView
{
    public ReferralBanner()
    {
        InitializeComponent();
        ReferralsKey.Click += (_, _) =>
        {
            Close();
            ReferralCode.Open();
        };
    }

    [Opens(ViewerType.ReferralBanner)]
    public static void Show() => Viewers.ReferralBanner.Open();
}
