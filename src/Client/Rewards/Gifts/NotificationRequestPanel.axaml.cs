/*
 * Asks for notification permission and reports the answer to the server. Allowing runs the
 * platform's request and sends its outcome; Pay follows only if permission was granted and Show
 * got the paying status. Refusing or dismissing leads to Decline, and closing resets the stored
 * popup status to None.
 */
using System.Globalization;

namespace Vell.Client;

/// <summary>Asks the player to allow notifications, with chips for the first time, and tells the server the answer.</summary>
public sealed partial class NotificationRequestPanel : PopupView
{
    const string AskedKey = "AskedNotificationPermission";

    bool _isPaid;

    public NotificationRequestPanel()
    {
        InitializeComponent();
        openButton.Click += (_, _) => RequestNotificationPermission();
        dontShowButton.Click += (_, _) => Decline(isForGood: true);
        Closed += () => Values.BonusState.ShowNotificationPopup = NotificationPopupStatus.None;
    }

    public void Show(NotificationPopupStatus status)
    {
        _isPaid = status == NotificationPopupStatus.Show;
        Message.TranslationName = _isPaid ? "Notification/Request/Show" : "Notification/Request/Allow";
        Open();
    }

    protected override void OnDismissed()
    {
        // With Answers locked a dismissal just closes; otherwise it counts as a refusal for now,
        // not for good.
        if (Answers.IsLocked) Close();
        else Decline(isForGood: false);
    }

    void RequestNotificationPermission()
    {
        LocalSettings.Set(AskedKey, 1);
        NotificationPermission.Request(isGranted => Answers.Send<string>(
            (reply, failed) => Api.User.SetNotificationPreference(new() { IsNotificationAuthorized = isGranted }, reply, failed), reply =>
            {
                if (isGranted && _isPaid) Pay(reply);
                Close();
            }));
    }

    void Pay(string reply)
    {
        // The reply is the bare number of chips. Text that is no number, zero or a negative amount
        // pays nothing, and the panel still closes.
        if (!long.TryParse(reply, CultureInfo.InvariantCulture, out var chips) || chips <= 0) return;
        var gift = new Reward { Chips = chips };
        Books.Grant(gift);
        RewardShow.Play(gift, Bell);
    }

    void Decline(bool isForGood)
    {
        Api.User.SetNotificationPreference(new() { IsNeverShow = isForGood }, null);
        Close();
    }
}
