/*
 * Explains a ban or suspension and leads back to sign-in. Show fills the texts and picks between a
 * countdown and the activation button; the countdown's end swaps one for the other. Active asks
 * the server to lift the suspension and signs in again, while Hide signs out of the providers and
 * returns to the login scene. Both go through Leave, which stops the shared named timer.
 */
namespace Vell.Client;

/// <summary>Tells a banned player why, and for how long.</summary>
public sealed partial class BannedScreen : PopupView
{
    const string Countdown = "AccountSuspended";

    /// <summary>
    /// Kept from Show for the activation request; the countdown writes its remaining seconds back
    /// here.
    /// </summary>
    BannedResult _reason = new();

    public BannedScreen()
    {
        InitializeComponent();
        OtherAccount.Click += (_, _) => Hide();
        ActiveButton.Click += (_, _) => Active();
    }

    public void Show(BannedResult ban)
    {
        _reason = ban;
        var (isSuspended, isDevice) = (ban.Status == UserStatus.Suspended, ban.ReasonCode == BannedReason.DeviceBanned);
        Localization.SetToken("BannedUserId", Markup.Literal(ban.UserId));
        // An unlisted reason falls back to text 100. The tokens are set before the texts below are
        // fetched, so those can carry them.
        Localization.SetToken("BannedReason", Localization.Text($"BannedReason/{(int)ban.ReasonCode}", Localization.Text("BannedReason/100")));
        Header = Localization.Text(isDevice ? "BannedScreen/DeviceBanned/Title" : $"BannedScreen/{ban.Status}/Title");
        Message.Text = Localization.Text((ban.Status, ban.ReasonCode) switch
        {
            (UserStatus.Banned, BannedReason.DeviceBanned) => "BannedScreen/DeviceBanned/Messsage",
            (UserStatus.Suspended, BannedReason.Refund) => "BannedScreen/RefundSuspendedMessage",
            _ => $"BannedScreen/{ban.Status}/Message",
        });
        (Reason.Text, Id.Text) = (Localization.Text("BannedReason"), $"ID : <#FFB556>{Markup.Literal(ban.UserId)}</color>");
        Sign.Of = isSuspended ? "⏳" : "🔒";

        (Loading.IsVisible, TimerPnl.IsVisible, ActiveButton.IsVisible) = (false, isSuspended && ban.TimeLeft > 0, isSuspended && ban.TimeLeft < 1);
        // A second Show may find the earlier countdown still running under this name; it must go
        // before another starts.
        Timer.StopAndRemove(Countdown);
        if (TimerPnl.IsVisible) StartCountdown();
        Open();
    }

    /// <summary>Whatever the answer, the sign-in that follows decides.</summary>
    public void Active()
    {
        (Loading.IsVisible, ActiveButton.IsVisible) = (true, false);
        // The answer itself is ignored. Only a failed request brings the button back for another
        // try.
        Api.User.ActiveMyAccount(_reason.UserId, _ =>
        {
            if (!IsOpen) return; // the player has left for another account meanwhile
            Leave();
            Master.LoginControl();
        }, () => (Loading.IsVisible, ActiveButton.IsVisible) = (false, true));
    }

    public void Hide()
    {
        Leave();
        Master.SignOutOfProviders();
        Master.LoadScene("Login");
    }

    void Leave()
    {
        Timer.StopAndRemove(Countdown);
        Close();
        // The loader covers the wait, since both callers go on to a sign-in or a scene change.
        Values.Scripts.Loader.Toggle(true);
    }

    void StartCountdown()
    {
        var timer = new TimerType
        {
            TimerName = Countdown,
            TimeLeft = _reason.TimeLeft,
            StartOnTick = true,
            destroyCheck = this,
            OnEnd = _ => (TimerPnl.IsVisible, ActiveButton.IsVisible) = (false, true),
        };
        timer.OnTick = _ =>
        {
            var left = _reason.TimeLeft = (long)timer.TimeLeft;
            // Days, hours, minutes and seconds: 93,784 seconds reads 01:02:03:04.
            TxtTimer.Text = $"{left / 86400:00}:{left / 3600 % 24:00}:{left / 60 % 60:00}:{left % 60:00}";
        };
        Timer.StartNew(timer);
    }
}
