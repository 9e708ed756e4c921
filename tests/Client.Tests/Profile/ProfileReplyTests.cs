/*
 * Checks the requests that the profile panels send, and what the client does by itself when the
 * reply carries no data. Profiles are put into the viewer directly instead of being fetched, and
 * the scripted server keeps the requests for inspection.
 */
using Avalonia.Interactivity;

namespace Vell.Client.Tests;

/// <summary>What goes to a server that answers with nothing but its status.</summary>
public class ProfileReplyTests : ScriptedTest
{
    static ProfileViewer Viewer => Viewers.Profile;

    [AvaloniaFact]
    public void An_empty_answer_changes_the_flag_and_ends_the_tie_to_a_referrer()
    {
        Server.Answer = _ => (200, "");
        Open("me");
        Viewer.Show_Edit();
        Viewer.Edit.SetFlag("tr");
        // The reply has no body, so the new flag can only come from what the client itself asked
        // for.
        Until(() => ProfileViewer.PProfile.Flag == "tr");

        // The client has to work out the new balance from its own settings: 25 gold less the price
        // of 10 leaves 15.
        Values.GameSettings = new() { Config = { Limits = { RemoveReferralGoldAmount = 10 } } };
        Values.MyInfo.Gold = 25;
        var card = Window.Root.Add(new EventsRedeemFriend { isReferrer = true });
        card.InitFriend(new() { UserId = "u1" });
        card.ConfirmKey.RaiseEvent(new RoutedEventArgs(Button.ClickEvent));
        Until(() => Values.MyInfo.Gold == 15);
        Assert.Contains(Server.Requests, request => request.Target == "/User/RemoveReferrer/-");
    }

    [AvaloniaFact]
    public void A_report_names_the_game_server_without_its_port()
    {
        Connect();
        Open("u1");
        Viewer.Show_Report(ReportSystem.ReportPage);
        var panel = Viewer.ReportSystem;
        ((CheckBox)panel.ReportToggles.Children[1]).IsChecked = true;
        panel.InputTxtField.Text = new string('x', 20);
        panel.Report();
        Until(() => MuteList.PlayerIsReported("u1"));
        // The box at index 1 is sent as reason 2, so reasons count from one.
        Assert.Equal("""{"userId":"u1","reasons":[2],"message":"xxxxxxxxxxxxxxxxxxxx","socketUrl":"127.0.0.1"}""", Server.Requests.Last().Body);
    }

    /// <summary>
    /// Sets a profile that has nothing but an id, so no answer from the server is needed to open
    /// it.
    /// </summary>
    static void Open(string userId)
    {
        Viewer.Begin();
        Viewer.Set(new() { UserId = userId });
    }
}
