namespace Vell.Client;

/// <summary>
/// The popups that are due when the lobby opens, shown one after another: the next comes when the lobby is clear again.
/// No more than three come unasked in a row; the others are held back for the next visit.
/// </summary>
public sealed class StartupPopups(LobbyScreens screens)
{
    const string NextScreen = "ShowNextLobbyScreen", LinkPromptKey = "LastShowLinkSocial";
    const int LinkPromptSeconds = 6 * 3600, MostInARow = 3;
    const double Breath = 0.4, LongestGap = 4;

    int _inARow;
    double? _clearSince;

    public event Action? BetweenChanged;

    public Queueq Queueq { get; } = new();

    /// <summary>One popup of the row is gone and the next on its way, unless something holds it up for long.</summary>
    public bool IsBetween
    {
        get;
        private set
        {
            if (field == value) return;
            field = value;
            BetweenChanged?.Invoke();
        }
    }

    bool HasRoom => _inARow < MostInARow;

    static HeldPopups Held => AccountState.Of<HeldPopups>();

    static BonusStateResponse State => Values.BonusState;

    /// <summary>No offer shows itself before the first hand.</summary>
    static bool HasPlayed => Values.MyInfo.LevelInfo is { Xp: > 0 } or { Level: > 1 };

    public void DealBonuses()
    {
        if (!State.BonusesDealt && !Queueq.IsBusy) _inARow = 0;
        DealWelcome();
        if (!State.IsReady || State.BonusesDealt && (Held.Screens.Count == 0 || !HasRoom)) return;
        // The state comes anew with every player record, also while the player is busy in some screen.
        if ((PopupView.Top is not null || Login.IsLinking) && !Queueq.IsBusy) Queueq.Add("WhatIsOpen", () => { });

        if (screens.GameplayTutorial is { } begin && State.UserTutorials.Find(known => known.Key == UserTutorialKey.LobyTutorial) is { } tutorial)
        {
            // It takes the player away; the rest is dealt on the return.
            if (!tutorial.IsCompleted(0))
            {
                AddUnasked("GameplayTutorial", begin);
                ShowNextScreen();
                return;
            }
            Queueq.Add("GameplayTutorial", begin);
        }

        if (State.ComeBackBonus is { Success: 1 } bonus) Deal(HeldPopups.ComeBack, screens.ComeBack, bonus);
        // The server tells a season's result only once, but of the daily reward every time: it is the one to give way.
        if (State.Daily == 0) Deal("Daily", screens.Daily, keepFree: State.LeagueResult is null || IsQueued(HeldPopups.LeagueResult) ? 0 : 1);
        if (State.LeagueResult is { } result) Deal(HeldPopups.LeagueResult, screens.LeagueResult, result);
        if (State.ShowReview) Deal("InAppReview", screens.InAppReview);
        var status = State.ShowNotificationPopup;
        var asksPermission = status == NotificationPopupStatus.Show || status == NotificationPopupStatus.Allow && !screens.HasNotificationPermission();
        if (asksPermission) Deal("ShowNotificationPopup", screens.ShowNotificationPopup, status);
        CheckCollectableOfferState(HasPlayed ? SetOffers() : []);
        ShowAlbumPackOpen();
        State.BonusesDealt = true;
        ShowNextScreen();
    }

    /// <summary>The lobby is left: what still waited for its turn comes on the next visit.</summary>
    public void HoldBackTheRest()
    {
        // After a log-out the state is no longer the one that they came from.
        if (State.BonusesDealt) Held.Screens.UnionWith(Queueq.Actions.Select(entry => entry.Screen));
    }

    /// <summary>All that belongs behind the offers button.</summary>
    public void ShowOfferTab()
    {
        foreach (var offer in State.Offers.Where(offer => offer.IsShownIn(OfferShowArea.OfferTab)).OrderBy(offer => offer.OrderIndex))
        {
            if (offer.IsDynamic ? offer.AutoShow : offer.IsOpen) AddOffer(offer, offer.Model!.Id);
        }
        ShowNextScreen();
    }

    /// <summary>An offer that waits behind whatever is open.</summary>
    public void ShowOffer(OfferScheduleResult offer, bool isUserCall)
    {
        AddOffer(offer, offer.OfferId, isUserCall);
        ShowNextScreen();
    }

    public void ShowNextScreen()
    {
        while (Queueq.Get() is { } open)
        {
            var screen = Queueq.Worker!.Screen;
            try
            {
                open();
                LookAgain();
                return;
            }
            catch (Exception fault)
            {
                Logger.Log("ShowNextScreen. Lobby", fault);
                Queueq.Complete(screen);
            }
        }
        if (!Queueq.IsBusy) (IsBetween, _clearSince) = (false, null);
    }

    /// <summary>Some popup has opened or closed. One that is still being fetched counts as open, and so does a reward that is still shown.</summary>
    public void LookAgain()
    {
        if (Queueq.Worker is not { } open) return;
        _clearSince = PopupView.Top is null ? _clearSince ?? Clock.RealNow : null;
        IsBetween = Queueq.Actions.Count > 0 && Clock.RealNow < _clearSince + LongestGap;
        CoroutineDictionary.PlayNewCoroutine(NextScreen, () =>
        {
            if (PopupView.Top is not null) return;
            if (Login.IsLinking || Viewers.IsFetching || ApiRequest.UnderWay > 0 || Values.Scripts.Loader.IsUp || RewardShow.IsOn)
            {
                LookAgain();
                return;
            }
            Queueq.Complete(open.Screen);
            ShowNextScreen();
        }, Breath);
    }

    [ConsoleCommand("due", "", "the popup that the lobby shows by itself, now or in a moment")]
    static string Due(string[] words) => Values.Scripts.Lobby?.Popups.Queueq.Worker?.Screen ?? "Nothing.";

    void ShowAlbumPackOpen()
    {
        if (screens.AlbumResult is not { } open || State.Album is not { Packs.Count: > 0 } || !Use.CheckAlbumIsUsable()) return;
        var further = Math.Min(State.Album.Packs.Count, MostInARow) - 1; // they follow the first at once
        if (Deal("AlbumResult", () => open(State.Album?.Packs.FirstOrDefault()?.Id ?? ""), keepFree: further)) _inARow += further;
    }

    void DealWelcome()
    {
        if (!HasRoom) return;
        if (Values.TokenResponse is { } signIn && signIn.FirstLogin + signIn.FirstSocial is > 0 and var chips)
        {
            (signIn.FirstLogin, signIn.FirstSocial) = (0, 0);
            LocalSettings.Set(LinkPromptKey, (float)Use.GetTime); // a newcomer is not asked on top of it
            if (screens.WelcomeBonus is { } welcome) AddUnasked("WelcomeBonus", () => welcome(chips));
        }
        else if (screens.LinkAccount is not null && IsLinkPromptDue())
        {
            LocalSettings.Set(LinkPromptKey, (float)Use.GetTime);
            AddUnasked("WelcomeBonus", screens.LinkAccount);
        }
        else
        {
            return;
        }
        ShowNextScreen();
    }

    static bool IsLinkPromptDue() =>
        Master.LastOauth is { } last && (last.IsGuest() || Values.Config.IsFbDisable && last.IsFacebook())
        && LocalSettings.GetInt("DontShowLinkSocial") == 0 && Use.GetTime - LocalSettings.GetFloat(LinkPromptKey) > LinkPromptSeconds;

    /// <summary>Queues the offers whose time to show themselves has come, and gives their ids.</summary>
    List<string> SetOffers()
    {
        var (now, shown) = (Use.GetTime, new List<string>());
        var due = Values.OfferShowSequence.Where(entry => entry.AutoShow && entry.ShowTime < now && now < entry.ExpireTime).OrderBy(entry => entry.ShowTime);
        foreach (var entry in due.Take(Values.SettingsOrDefaults.Config.Limits.OfferDisplayLimit).ToList())
        {
            if (State.Offers.Find(offer => offer.TimeLeft > 0 && offer.OfferId == entry.Id) is not { } offer) continue;
            shown.Add(entry.Id);
            if (ScreenOf(offer, entry.Id) is { } screen) Deal(screen, () => screens.Offer(offer, false));
            else offer.Rest();
        }
        return shown;
    }

    void CheckCollectableOfferState(List<string> showHistory)
    {
        foreach (var offer in State.Offers)
        {
            if (offer is { IsDynamic: true, IsResting: false, Model: { IsCollectable: true } model } && !showHistory.Contains(model.Id))
                Deal(model.Id, () => screens.Offer(offer, false));
        }
    }

    static string? ScreenOf(OfferScheduleResult offer, string dynamicName) => offer.Type switch
    {
        ProductType.Multi or ProductType.Slot or ProductType.Lottery or ProductType.Easter => offer.Type.ToString(),
        ProductType.TrioWheel => "TrioWhell",
        _ => offer is { IsDynamic: true, Model: not null } ? dynamicName : null,
    };

    void AddOffer(OfferScheduleResult offer, string dynamicName, bool isUserCall = false)
    {
        if (ScreenOf(offer, dynamicName) is { } screen) Queueq.Add(screen, () => screens.Offer(offer, isUserCall));
    }

    /// <summary>Queues a popup that is due, or holds it back, and tells whether it is queued. Of a dealt state only what was held back is due.</summary>
    /// <param name="keepFree">Places in the row that are needed for popups still to be dealt.</param>
    bool Deal(string screen, Action? open, int keepFree = 0)
    {
        if (open is null || State.BonusesDealt && !Held.Screens.Contains(screen)) return false;
        if (_inARow + keepFree >= MostInARow && !IsQueued(screen))
        {
            Held.Screens.Add(screen);
            return false;
        }
        Held.Screens.Remove(screen);
        AddUnasked(screen, open);
        return true;
    }

    void Deal<T>(string screen, Action<T>? open, T subject) => Deal(screen, open is null ? null : () => open(subject));

    void AddUnasked(string screen, Action open)
    {
        if (IsQueued(screen)) return;
        _inARow++;
        Queueq.Add(screen, open);
    }

    bool IsQueued(string screen) => Queueq.Worker?.Screen == screen || Queueq.Actions.Any(entry => entry.Screen == screen);
}
