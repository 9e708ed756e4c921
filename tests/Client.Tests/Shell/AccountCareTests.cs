/*
 * Checks what a player can do to the account as a whole: ask for its deletion and call that off,
 * enter by a link, and move it to another way of signing in. Each test signs in against the local
 * server, acts through a page, a link or the master's requests, and then compares what the client
 * keeps with what it had before or with what the server holds.
 */
namespace Vell.Client.Tests;

public class AccountCareTests : ShellTest
{
    [AvaloniaFact]
    public void A_deletion_needs_a_reason_and_can_be_called_off()
    {
        SignIn();
        Expect("Lobby");
        var page = new DeleteAccountPage();
        page.Show();
        RunUntil(() => page.ReqPage.IsVisible);

        // The first request has no reason ticked, the second has one with a text of only 9
        // characters. The button must stay usable after both.
        page.SendDeleteRequest();
        ((CheckBox)page.ReasonToggles.Children[^1]).IsChecked = true;
        page.InputTxtField.Text = "too short";
        page.SendDeleteRequest();
        Assert.True(page.SendButton.IsEnabled);

        page.InputTxtField.Text = "A reason that is long enough";
        page.SendDeleteRequest();
        // The list pattern matches just one reason, so the earlier attempts must have added none.
        Until(() => OnServer(account => account.Deletion) is { Type: [DeleteAccountReasonType.Other] });
        RunUntil(() => page.CancelPage.IsVisible);
        Assert.Contains("14 days", page.Remained.Text);
        Click(page.CancelButton);
        Until(() => OnServer(account => account.Deletion) is null);
    }

    [AvaloniaFact]
    public void The_last_link_waits_for_the_lobby_and_opens_only_the_screens_that_can_be_named()
    {
        // Both links come before the sign-in, and the later one replaces the earlier. Its label
        // stands behind an escaped ampersand and must be found all the same.
        DeepLinkManager.DeferredDeeplinkCallback("vell://open?adj_label=ReferralPage");
        DeepLinkManager.DeferredDeeplinkCallback("vell://open?adj_t=1&amp;adj_label=ChipStore");
        Clock.Step(1);
        Assert.True(Viewers.IsNull(ViewerType.ChipStore));
        SignIn();
        RunUntil(() => !Viewers.IsNull(ViewerType.ChipStore));
        Assert.True(Viewers.IsNull(ViewerType.ReferralPage));

        // An empty link, one without a label, one with an unknown label, and one that names a real
        // screen that links may not open. None may throw, and Settings must stay shut.
        foreach (var link in (string[])["", "vell://open", "vell://open?adj_label=Nonsense", "vell://open?adj_label=Settings"])
        {
            DeepLinkManager.DeferredDeeplinkCallback(link);
            Clock.Step(1);
        }
        Assert.True(Viewers.IsNull(ViewerType.Settings));
    }

    [AvaloniaFact]
    public void A_refused_move_leaves_the_sign_in_as_it_was()
    {
        SignIn();
        var before = Values.TokenResponse;
        var reply = Ask<TokenResponse?>((answer, _) => Master.FacebookMigrate(new() { UserId = "nobody" }, answer));
        Assert.NotEqual(LoginResultCode.Success, reply!.Success);
        // The same object, not just an equal one: a refused reply must not replace the token in
        // use.
        Assert.Same(before, Values.TokenResponse);
    }

    [AvaloniaFact]
    public void A_social_account_that_moved_to_mail_is_known_at_the_next_start()
    {
        SignIn();
        // The Facebook account has to be there first, or the move to mail would have nothing to
        // start from.
        Ask<TokenResponse?>((answer, _) => Master.MigrateOauth(new() { Sn = SN.Facebook, Key = "ada" }, answer));
        Ask<TokenResponse?>((answer, _) =>
            Master.FacebookMigrate(new() { UserId = Values.MyInfo.UserId, Mail = "ada@example.com", Password = "sesame7" }, answer));
        // This setting decides which way of signing in the next start takes.
        Assert.Equal((int)SN.Mail, LocalSettings.GetInt("entryChoice"));
    }
}
