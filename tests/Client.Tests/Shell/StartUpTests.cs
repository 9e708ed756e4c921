namespace Vell.Client.Tests;

public class StartUpTests : ShellTest
{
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
    public void WhateverGoesWrongIsToldWithAWayOn(string trouble, string seen)
    {
        Command(trouble);
        Start(SN.GuestAndroid);
        Expect(seen);
    }

    [AvaloniaFact]
    public void OneFailureAfterTheOtherIsOvercomeByItsButton()
    {
        AManager.CacheFolder = DataFolder.PathOf(Use.NewGuid);
        foreach (var trouble in new[] { "failconfig 4", "failcontent BlackList", "faillogin ServerNotReady" }) Command(trouble);
        Start(SN.GuestAndroid);
        Expect("StartupError");
        Click(Find<StartupErrorBox>()!.TryAgain);
        Expect("DownloadError");
        Assert.Equal(0, SignInRequests);

        Command("failcontent");
        Command("failweb 1");
        Click(Find<DownloaderPanel>()!.Retry);
        Expect("Error 800 Relogin");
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
    public void TheRememberedSignInIsRepeated(SN? remembered, string seen)
    {
        Start(remembered);
        Expect(seen);
        Assert.Equal(seen == "Lobby" ? 1 : 0, SignInRequests);
    }

    [AvaloniaFact]
    public void AnOfferedUpdateKeepsItsAddressWhileTheSignInGoesOn()
    {
        Command("update optional");
        Start(SN.GuestAndroid);
        Expect("Update Later+Update");
        Command("update off");
        RunUntil(() => Master.ActiveScene == "Lobby");
        Assert.Equal((null, Values.Version!.AndroidUrl), (Values.TokenResponse!.UpdateUrl, Viewers.UpdateBox.Address));
    }

    [AvaloniaFact]
    public void WithoutALoginScreenTheGamesProfileIsTriedAndItsRefusalBringsTheScreenAfterAll()
    {
        Command("showlogin off");
        Start();
        AnswerProvider(null);
        Expect("Login");
    }

    [AvaloniaFact]
    public void ASuspendedPlayerWaitsOutTheTimeAndComesBack()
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
    public void EscapeLeavesTheFormFirstAndThenAsksBeforeQuitting()
    {
        Start();
        Expect("Login");
        Click(Login.Instance!.MailButton);
        Escape();
        Assert.Equal((false, false), (Login.Instance.mailLoginRegister.IsVisible, Viewers.QuitGame.IsShow));
        Escape();
        Assert.True(Viewers.QuitGame.IsShow);
        Click(Viewers.QuitGame.Stay);
        Clock.Step(1);
        Assert.Equal((Window, false), (GameWindow.Current, Clock.IsMoving));
        Escape();
        Click(Viewers.QuitGame.Leave);
        Assert.Null(GameWindow.Current);
    }
}
