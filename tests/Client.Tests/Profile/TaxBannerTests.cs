/*
 * Feeds the client a payout message and checks that its banner outlives a reload of the lobby but
 * is gone after logout.
 */
namespace Vell.Client.Tests;

public class TaxBannerTests : OnlineTest
{
    [AvaloniaFact]
    public void A_payout_is_told_across_a_change_of_scene_but_not_to_the_next_player()
    {
        SignIn();
        var lobby = Connection.Lobby;
        Connection.SocketMessageParser("TaxPay", new TaxPayResult { Response = new() { Success = true, Collected = 500 } });
        var banner = Viewers.TaxPayNotification;

        Master.LoadScene("Lobby");
        // A different lobby object shows that the scene was really replaced.
        RunUntil(() => Connection.Lobby != lobby);
        Assert.True(banner.IsShown);

        Master.Logout();
        RunUntil(() => Master.ActiveScene == "Login");
        Assert.True(banner.IsGone);
    }
}
