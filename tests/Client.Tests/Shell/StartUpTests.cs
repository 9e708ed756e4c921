/*
 * Starts the client with trouble arranged beforehand and checks what the player sees and can
 * press. Command lays the trouble or lifts it, Start launches with a remembered sign-in or with
 * none, and Expect checks a short text naming the screen, its code and its visible buttons. A
 * command has to come before the step it is meant to disturb. Several tests then press the offered
 * button and check where it leads.
 */
namespace Vell.Client.Tests;

public class StartUpTests : ShellTest
{
    /// <summary>
    /// "failconfig 3" still reaches the lobby while 4 ends in StartupError, so the pair pins how
    /// many failures the start gets over by itself. "Later+Update" names two visible buttons.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("failconfig 3", "Lobby")]
    [InlineData("failconfig 4", "StartupError")]
    [InlineData("alert blocking Closed today", "Error -800 Quit")]
    [InlineData("alert closable Hello", "Error -800 CloseButton")]
    [InlineData("update forced", "Update Update")]
    [InlineData("update optional", "Update Later+Update")]
    [InlineData("failsignin BodyMissing", "Error 800 Relogin")]
    [InlineData("faillogin ServerNotReady", "Error 401 Reconnect")]
    [InlineData("faillogin SessionExpire", "Error 402 Reconnect")]
    [InlineData("faillogin VersionUpdate", "Update Update")]
    public void Whatever_goes_wrong_is_told_with_a_way_on(string trouble, string seen)
    {
        Command(trouble);
        Start(SN.GuestAndroid);
        Expect(seen);
    }

    [AvaloniaFact]
    public void One_failure_after_the_other_is_overcome_by_its_button()
    {
        AManager.CacheFolder = DataFolder.PathOf(Use.NewGuid);
        // The troubles lie one behind the other: the content failure shows only after the
        // configuration succeeds, and the refused login, laid here too, surfaces as error 401 near
        // the end of the test.
        foreach (var trouble in new[] { "failconfig 4", "failcontent BlackList", "faillogin ServerNotReady" }) Command(trouble);
        Start(SN.GuestAndroid);
        Expect("StartupError");
        Command("failconfig 0");
        Click(Find<StartupErrorBox>()!.TryAgain);
        Expect("DownloadError");
        Assert.Equal(0, SignInRequests);

        Command("failcontent");
        Command("failweb 1 OAUTH");
        Click(Find<DownloaderPanel>()!.Retry);
        Expect("Error 800 Relogin");
        // The failed sign-in has cleared the remembered one, which is why Relogin leads to the
        // login screen.
        Assert.Null(Remembered);
        Click(Viewers.ErrorBox.Relogin);
        Expect("Login");
        Click(Login.Instance!.continueAsGuesB);
        Expect("Error 401 Reconnect");

        Command("faillogin");
        Click(Viewers.ErrorBox.Reconnect);
        Expect("Lobby");
        Assert.Equal((null, null), (Find<LogoScreen>(), Find<Login>()));
    }

    [AvaloniaTheory]
    [InlineData(null, "Login"), InlineData(SN.GuestIos, "Lobby"), InlineData(SN.Mail, "Login"), InlineData(SN.Apple, "Login")]
    [InlineData(SN.GameCenter, "Login"), InlineData(SN.Test, "Login"), InlineData(SN.Facebook, "Provider"), InlineData(SN.Gmail, "Provider")]
    public void The_remembered_sign_in_is_repeated(SN? remembered, string seen)
    {
        Start(remembered);
        Expect(seen);
        // Reaching the lobby takes exactly one request; stopping at Login or Provider must not
        // have sent any.
        Assert.Equal(seen == "Lobby" ? 1 : 0, SignInRequests);
    }

    [AvaloniaFact]
    public void A_guest_keeps_the_account_when_the_settings_are_gone()
    {
        // This call must precede the reset, so that the second one can bring back an id that the
        // settings no longer hold.
        Master.SafeguardDeviceId();
        var id = Master.GetUniqueId();
        LocalSettings.Reset();
        Master.SafeguardDeviceId();
        Assert.Equal(id, Master.GetUniqueId());
    }

    [AvaloniaFact]
    public void An_offered_update_keeps_its_address_while_the_sign_in_goes_on()
    {
        Command("update optional");
        Start(SN.GuestAndroid);
        Expect("Update Later+Update");
        // With the offer withdrawn, the sign-in reply carries a null UpdateUrl, and that null must
        // not overwrite the address in the box already shown.
        Command("update off");
        RunUntil(() => Master.ActiveScene == "Lobby");
        Assert.Equal((null, Values.Version!.AndroidUrl), (Values.TokenResponse!.UpdateUrl, Viewers.UpdateBox.Address));
    }

    [AvaloniaFact]
    public void Without_a_login_screen_the_games_profile_is_tried_and_its_refusal_brings_the_screen_after_all()
    {
        Command("showlogin off");
        Start();
        AnswerProvider(null);
        Expect("Login");
    }

    [AvaloniaFact]
    public void A_suspended_player_waits_out_the_time_and_comes_back()
    {
        SignIn();
        Expect("Lobby");
        Command("suspend 5");
        Until(() => Seen == "Ban OtherAccount");
        Assert.Equal("00:00:00:05", Viewers.BannedScreen.TxtTimer.Text);
        RunUntil(() => Seen == "Ban OtherAccount+ActiveButton");
        Click(Viewers.BannedScreen.ActiveButton);
        RunUntil(() => !Viewers.BannedScreen.IsVisible && !Master.Loader.IsVisible);
        Assert.Equal(("Lobby", true), (Seen, Connection.Socket.IsConnected));
    }

    [AvaloniaFact]
    public void Escape_leaves_the_form_first_and_then_asks_before_quitting()
    {
        Start();
        Expect("Login");
        Click(Login.Instance!.MailButton);
        Escape();
        Assert.Equal((false, false), (Login.Instance.mailLoginRegister.IsVisible, Viewers.QuitGame.IsShow));
        Escape();
        Assert.True(Viewers.QuitGame.IsShow);
        Click(Viewers.QuitGame.Stay);
        // Gives the closing question a second to finish, so that IsMoving can prove nothing is
        // left animating.
        Clock.Step(1);
        Assert.Equal((Window, false), (GameWindow.Current, Clock.IsMoving));
        Escape();
        Click(Viewers.QuitGame.Leave);
        Assert.Null(GameWindow.Current);
    }
}
