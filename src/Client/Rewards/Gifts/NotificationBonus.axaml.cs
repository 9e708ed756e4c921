namespace Vell.Client;

/// <summary>Claims the code that a push message has brought, and shows what it pays.</summary>
public sealed partial class NotificationBonus : PopupView
{
    string _code = "";

    public NotificationBonus()
    {
        InitializeComponent();
        CollectButton.Click += (_, _) => Close();
        RetryButton.Click += (_, _) => Claim();
    }

    /// <summary>Waits for the lobby or the table to stand. It belongs to the device: the message may come before the sign-in.</summary>
    public static Action? Action_Show { get; set; }

    public static void Showing(string code) => Action_Show += DeepLinkManager.Park(() => new NotificationBonus().Show(code));

    public void Show(string code)
    {
        Action_Show = null;
        _code = code;
        Open();
        Claim();
    }

    void Claim()
    {
        Loading.IsVisible = true;
        Refusal.IsVisible = false;
        Api.Bonus.UseNotificationBonus(_code, Answered, () => ShowError(Localization.Text("Request/Failed"), canRetry: true));
    }

    void Answered(BonusResponse reply)
    {
        if (reply.Success != 1)
        {
            ShowError(PromoCode.ReasonOf(reply), canRetry: false);
            return;
        }
        var gift = Bonuses.Book(reply);
        if (this.IsGone) return;
        Purse.HoldBack(this, gift.Chips, gift.Gold);
        Closed += () => RewardShow.Play(gift);
        Loading.IsVisible = false;
        Reward_Parent.IsVisible = true;
        Gift.Show(gift);
    }

    void ShowError(string reason, bool canRetry)
    {
        if (this.IsGone) return;
        Loading.IsVisible = false;
        Refusal.IsVisible = true;
        Error.Text = reason;
        RetryButton.IsVisible = canRetry;
    }
}
