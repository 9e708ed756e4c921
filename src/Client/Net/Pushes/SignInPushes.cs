namespace Vell.Client;

/// <summary>The game server greets the player, or turns the player away.</summary>
static class SignInPushes
{
    const double FirstPause = 1, LongestPause = 60;

    /// <summary>The next record of the player is one that was asked for, and no reason to show again what the lobby shows by itself.</summary>
    static bool _isRenewing;

    /// <summary>An expired session has been answered with a new sign-in, and no greeting has come since.</summary>
    internal static bool IsSigningInAgain { get; set; }

    public static void LoginOk(LoginOkInfo greeting)
    {
        IsSigningInAgain = _isRenewing = false;
        Values.LoginOk = greeting;
        LobbyPushes.RemoveClosedStakes(greeting.LobbyItems);
        Secrets.Add(greeting.Token);
        if (!string.IsNullOrEmpty(greeting.Token)) Values.TokenResponse?.Token = greeting.Token;

        Values.PlayerSettings = greeting.Settings;
        Values.ChatPrivateUnread = (int)greeting.PrivateMessageCount;
        ChatBox.Instance?.Renew();
        Values.RenewPresence();
        OpenScreens.TellAgain();
        ApplyLanguage(greeting.Settings);
        VellEventHandler.DynamicGameMode();
    }

    public static void CurrentUserInfo(CurrentUserInfo player)
    {
        Connection.StopHolding();
        (player.Chip, player.Gold) = (Ledger.Chips(player.Chip), Ledger.Gold(player.Gold));
        var hasOtherAmounts = (player.Chip, player.Gold) != (Values.MyInfo.Chip, Values.MyInfo.Gold);
        Values.MyInfo = player;
        if (hasOtherAmounts) Values.AnnounceAmount();
        Connection.SetTopicsUserProperty();
        // At the end of a table it also tells what has fallen due there.
        Values.BonusState.BonusesDealt &= _isRenewing && Values.Scripts.Room is null;
        Values.BonusState.IsReady = _isRenewing = false;
        Features.Tell(feature => feature.PlayerArrived(player));
        AskBonusState(player, FirstPause);
    }

    public static void LoginKo(ErrorInfo refusal)
    {
        Connection.ExpectClose();
        switch (refusal.ErrorMessageCode)
        {
            case ErrorMessageCode.SessionExpire when !IsSigningInAgain:
                IsSigningInAgain = true;
                Master.LoginControl();
                return;
            case ErrorMessageCode.AccountBanned:
                Viewers.BannedScreen.Show(Use.Cast<BannedResult>(refusal.Data) ?? new());
                break;
            case ErrorMessageCode.VersionUpdate:
                var signIn = Values.TokenResponse ??= new();
                (signIn.Success, signIn.UpdateUrl) = (LoginResultCode.ApplicationUpdate, RemoteConfig.GetUpdateUrl());
                Viewers.UpdateBox.Toggle(true);
                break;
            default:
                Viewers.ErrorBox.Show(refusal.ErrorMessageCode, reConnect: true);
                break;
        }

        // The player's own next try may sign in anew once more.
        IsSigningInAgain = false;
    }

    public static void AnotherDeviceLogin()
    {
        Connection.ExpectClose();
        Viewers.ErrorBox.Show(ErrorMessageCode.AnotherDevice, reConnect: true);
    }

    public static void Banned(BannedResult ban)
    {
        Connection.ExpectClose();
        Viewers.BannedScreen.Show(ban);
    }

    static void ApplyLanguage(PlayerSettings settings)
    {
        if (settings.Language == "n/a" || Master.PrefersOwnLanguage)
        {
            Master.Log("The account takes this device's language.", "white");
            settings.Language = Localization.CurrentLanguage.Name;
            Api.User.SaveSettings(settings, () => Master.PrefersOwnLanguage = false); // until then each greeting tries again
        }
        else if (settings.Language is { } code && Use.IsCultureCode(code))
        {
            Localization.SetLanguage(code);
        }
    }

    /// <summary>For the player's record, and the state that comes with it. At a table the record waits until that is left.</summary>
    internal static void AskPlayer()
    {
        _isRenewing = true;
        Connection.Refresh();
        if (Values.Scripts.Room is not null) AskBonusState();
    }

    /// <summary>For news of what is known already.</summary>
    internal static void AskBonusState() => AskBonusState(Values.MyInfo, FirstPause);

    /// <summary>
    /// For the player's chips, where no record can be asked for. The profile tells them, but not whether it has counted what was on its way
    /// meanwhile: then it is asked again. It may lack the chips on a seat, so at a table the question waits until that is left.
    /// </summary>
    internal static void AskChips() => AskChips(Values.MyInfo, FirstPause);

    static void AskChips(CurrentUserInfo player, double pause)
    {
        if (Values.MyInfo != player || !Connection.Socket.IsConnected) return;
        var known = player.Chip;
        if (Values.Scripts.Room is null) Api.User.Profile(player.UserId, Answered, Later);
        else Later();

        void Answered(PlayerProfile profile)
        {
            if (player.Chip != known || ApiRequest.UnderWay > 0 || Values.Scripts.Room is not null) Later();
            else if (profile.Chip > 0) player.Chip = profile.Chip;
        }

        void Later() =>
            CoroutineDictionary.PlayNewCoroutine(nameof(AskChips), () => AskChips(player, Math.Min(2 * pause, LongestPause)), pause);
    }

    /// <summary>The lobby waits for the state, so a failure is tried again, ever more slowly. Each greeting asks for itself.</summary>
    static void AskBonusState(CurrentUserInfo player, double pause)
    {
        Api.Bonus.State(Answered, () => CoroutineDictionary.PlaySafeCoroutine(nameof(AskBonusState), AskAgain, pause));

        void Answered(BonusStateResponse state)
        {
            if (Values.MyInfo == player) ApplyBonusState(state);
            else AccountState.Of<HeldPopups>().Rescue(state);
        }

        void AskAgain()
        {
            if (Values.MyInfo == player && Connection.Socket.IsConnected) AskBonusState(player, Math.Min(2 * pause, LongestPause));
        }
    }

    static void ApplyBonusState(BonusStateResponse state)
    {
        var former = Values.BonusState;
        // It is granted with the sign-in, and a state that is only asked for again may tell of it once more.
        if (former.IsReady) state.ComeBackBonus = new();
        state.Ticket = Ledger.Tickets(state.Ticket);
        RunningEvents.SettlePoints(state);
        Values.BonusState = state;
        state.IsReady = true;
        Features.Tell(feature => feature.StateArrived(state));
        AccountState.Of<HeldPopups>().CarryOver(former, state); // after the booking, or a come-back bonus would be booked twice
        CircleNotifications.CheckAll();
        Bonuses.Announce();
    }
}
