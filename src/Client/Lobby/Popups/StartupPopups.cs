namespace Vell.Client;

/// <summary>The popups that are due when the lobby opens, shown one after another: the next comes when the lobby is clear again.</summary>
public sealed class StartupPopups(LobbyScreens screens)
{
    const string NextScreen = "ShowNextLobbyScreen", LinkPromptKey = "LastShowLinkSocial";
    const int LinkPromptSeconds = 6 * 3600;
    const double Breath = 0.4;

    public Queueq Queueq { get; } = new();

    /// <summary>A question that can wait for another day is never the fourth popup in a row.</summary>
    bool HasRoom => Queueq.Actions.Count + (Queueq.IsBusy ? 1 : 0) < 3;

    static BonusStateResponse State => Values.BonusState;

    /// <summary>No offer shows itself before the first hand.</summary>
    static bool HasPlayed => Values.MyInfo.LevelInfo is { Xp: > 0 } or { Level: > 1 };

    public void DealBonuses()
    {
        DealWelcome();
        if (State.BonusesDealt || !State.IsReady) return;
        // The state comes anew with every player record, also while the player is busy in some screen.
        if (PopupView.Top is not null && !Queueq.IsBusy) Add("WhatIsOpen", () => { });

        if (screens.GameplayTutorial is not null && State.UserTutorials.Find(known => known.Key == UserTutorialKey.LobyTutorial) is { } tutorial)
        {
            Add("GameplayTutorial", screens.GameplayTutorial);
            if (!tutorial.IsCompleted(0)) return; // it takes the player away; the rest is dealt on the return
        }

        if (State.ComeBackBonus is { Success: 1 } bonus) Add("ComeBack", screens.ComeBack, bonus);
        if (State.Daily == 0) Add("Daily", screens.Daily);
        if (State.LeagueResult is { } result) Add("LeagueResult", screens.LeagueResult, result);
        if (State.ShowReview) Add("InAppReview", screens.InAppReview);
        var status = State.ShowNotificationPopup;
        var asksPermission = status == NotificationPopupStatus.Show || status == NotificationPopupStatus.Allow && !screens.HasNotificationPermission();
        if (asksPermission && HasRoom) Add("ShowNotificationPopup", screens.ShowNotificationPopup, status);
        CheckCollectableOfferState(HasPlayed ? SetOffers() : []);
        ShowAlbumPackOpen();
        State.BonusesDealt = true;
        ShowNextScreen();
    }

    public void ShowAlbumPackOpen()
    {
        if (screens.AlbumResult is not { } open || State.Album is not { Packs.Count: > 0 } || !Use.CheckAlbumIsUsable()) return;
        Add("AlbumResult", () => open(State.Album?.Packs.FirstOrDefault()?.Id ?? ""));
        ShowNextScreen();
    }

    /// <summary>All that belongs behind the offers button.</summary>
    public void ShowOfferTab()
    {
        foreach (var offer in State.Offers.Where(offer => offer.IsShownIn(OfferShowArea.OfferTab)).OrderBy(offer => offer.OrderIndex))
        {
            if (offer.IsDynamic ? offer.AutoShow : offer.TimeLeft > 0) AddOffer(offer, offer.Model!.Id);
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
    }

    /// <summary>Some popup has opened or closed. One that is still being fetched counts as open.</summary>
    public void LookAgain()
    {
        if (Queueq.Worker is not { } open) return;
        CoroutineDictionary.PlayNewCoroutine(NextScreen, () =>
        {
            if (PopupView.Top is not null) return;
            if (Viewers.IsFetching || ApiRequest.UnderWay > 0 || Connection.Loader.IsUp)
            {
                LookAgain();
                return;
            }
            Queueq.Complete(open.Screen);
            ShowNextScreen();
        }, Breath);
    }

    void DealWelcome()
    {
        if (Values.TokenResponse is { } signIn && signIn.FirstLogin + signIn.FirstSocial is > 0 and var chips)
        {
            (signIn.FirstLogin, signIn.FirstSocial) = (0, 0);
            LocalSettings.Set(LinkPromptKey, (float)Use.GetTime); // a newcomer is not asked on top of it
            Add("WelcomeBonus", screens.WelcomeBonus, chips);
        }
        else if (screens.LinkAccount is not null && IsLinkPromptDue())
        {
            LocalSettings.Set(LinkPromptKey, (float)Use.GetTime);
            Add("WelcomeBonus", screens.LinkAccount);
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
            AddOffer(offer, entry.Id);
            (entry.ShowTime, entry.AutoShow) = (now + offer.RepeatTime, offer.AutoShow);
        }
        StoredList.Write(Values.OfferShowSequenceKey, Values.OfferShowSequence);
        return shown;
    }

    void CheckCollectableOfferState(List<string> showHistory)
    {
        foreach (var offer in State.Offers)
        {
            if (offer is { IsDynamic: true, Model: { IsCollectable: true } model } && !showHistory.Contains(model.Id)) AddOffer(offer, model.Id);
        }
    }

    void AddOffer(OfferScheduleResult offer, string dynamicName, bool isUserCall = false)
    {
        var screen = offer.Type switch
        {
            ProductType.Multi or ProductType.Slot or ProductType.Lottery or ProductType.Easter => offer.Type.ToString(),
            ProductType.TrioWheel => "TrioWhell",
            _ => offer is { IsDynamic: true, Model: not null } ? dynamicName : null,
        };
        if (screen is not null) Add(screen, () => screens.Offer(offer, isUserCall));
    }

    void Add(string screen, Action? open)
    {
        if (open is not null) Queueq.Add(screen, open);
    }

    void Add<T>(string screen, Action<T>? open, T subject) => Add(screen, open is null ? null : () => open(subject));
}
