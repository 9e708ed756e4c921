/*
 * Opens the reconnect and restart panels and the social notices with fixed values, through
 * Exhibits.Shown.
 */
namespace Vell.Client;

static class NetSamples
{
    [Sample("net-reconnect")]
    static Control Reconnect() => Exhibits.Shown<AutoReconnecting>(panel =>
    {
        panel.ShowSecondsLeft(12);
        panel.SlideIn();
    });

    [Sample("net-restart")] static Control Restart() => Exhibits.Shown<ReConnectServerTimer>(panel => panel.Show(95_400));

    /// <summary>
    /// The panel argument goes unused because the notices are reached through Viewers. The names
    /// try long text, markup and right-to-left script.
    /// </summary>
    [Sample("net-notices")]
    static Control Notices() => Exhibits.Shown<Panel>(_ =>
    {
        Viewers.FriendInviteOrAccepted.Show(new() { Username = "Mia" });
        Viewers.ChipReceive.Show(new() { Username = "Maximilian <size=90>von Habsburg-Lothringen", Chip = 987_654_321_000_000 });
        Viewers.GameInviteOrState.Show(new() { Username = "عبد الرحمن" });
    });
}
