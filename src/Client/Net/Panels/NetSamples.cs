/*
 * Builds stages that show the connection banners and the social notices with made-up data, each
 * handed back at once and filled 0.1 seconds later by a delayed callback.
 */
namespace Vell.Client;

static class NetSamples
{
    [Sample("net-reconnect")]
    static Control Reconnect() => OnStage<AutoReconnecting>(panel =>
    {
        // Called directly in place of Toggle, which would start the real countdown or call
        // Connection.Connect.
        panel.ShowSecondsLeft(12);
        panel.SlideIn();
    });

    /// <summary>
    /// 95,400 milliseconds start the display at 01:35.400.
    /// </summary>
    [Sample("net-restart")] static Control Restart() => OnStage<ReConnectServerTimer>(panel => panel.Show(95_400));

    [Sample("net-notices")]
    static Control Notices()
    {
        var backdrop = new StageBackdrop();
        backdrop.After(0.1, () =>
        {
            Viewers.FriendInviteOrAccepted.Show(new() { Username = "Mia" });
            Viewers.ChipReceive.Show(new() { Username = "Maximilian <size=90>von Habsburg-Lothringen", Chip = 987_654_321_000_000 });
            Viewers.GameInviteOrState.Show(new() { Username = "عبد الرحمن" });
        });
        return backdrop;
    }

    static Panel OnStage<T>(Action<T> show) where T : Control, new()
    {
        var panel = new T();
        panel.After(0.1, () => show(panel));
        return new() { Children = { new StageBackdrop(), panel } };
    }
}
