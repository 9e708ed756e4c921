namespace Vell.Client;

/// <summary>The screen of an offer whose content the server tells: an element tree, or a ready-made screen that it fills.</summary>
public sealed partial class DynamicOffer : PopupView
{
    OfferScheduleResult _offerSchedule = new();
    OfferTree? _tree;
    ProductBinding? _binding;
    DynamicPartialOffer? _partial;
    ApiRequest? _asking;
    bool _hasBought;

    public DynamicOffer()
    {
        InitializeComponent();
        Instance = this;
        this.WhenGone(() => Instance = Instance == this ? null : Instance);
        Leave.Click += (_, _) => Dismiss();
        Purse.Follow(this, CountBalances);
        this.FollowPurchases(FollowPurchase);
        this.WhenPurchased(_ => _hasBought = true);
        this.WhileShown(Listen, StopListening);
    }

    public static DynamicOffer? Instance { get; private set; }

    /// <summary>The shown tree or ready-made screen.</summary>
    public Control? Shown => (Control?)_partial ?? _tree?.Root;

    public bool IsLoading => loader.IsVisible;

    ResponseCache Cache => ResponseCache.Of(_offerSchedule.OfferId);

    public static ResponseCache ReturnCacheItem(string offerId) => ResponseCache.Of(offerId);

    public void Show(OfferScheduleResult offer, bool isUserCall)
    {
        _offerSchedule = offer;
        Clear();
        userChip.Amount = Purse.Chips;
        userGold.Amount = Purse.Gold;
        Open();

        if (Cache.CanBeShown) Load();
        Ask(reply =>
        {
            if (Shown is not null && Cache.Holds(reply)) return;
            Cache.Response = reply;
            Load();
        });
        if (!isUserCall) AnalyticsEvents.EventSend("DinamicOfferAutoView");
    }

    /// <summary>For a ready-made screen: <see cref="LoadPurchaseType.CloseLoader"/> says that it has settled a collect or a spin.</summary>
    public void LoadPurchase(LoadPurchaseType progress)
    {
        _hasBought |= progress == LoadPurchaseType.CloseLoader;
        FollowPurchase(progress);
    }

    /// <summary>Reads the offer again and shows how it stands now.</summary>
    /// <param name="goOn">If that fails, this follows instead of closing the offer.</param>
    public void Refresh(bool purchaseSuccess = false, Action? goOn = null) => Ask(reply =>
    {
        Cache.Response = reply;
        if (CloseIfUsedUp(reply)) return;
        if (_partial is null && _binding is null)
        {
            Load();
            return;
        }

        Guard(() => _partial?.Initialize(reply, _offerSchedule, purchaseSuccess));
        Guard(() => _binding?.Bind(reply));
        loader.IsVisible = false;
    }, goOn);

    /// <summary>Writes the shown tree into the data folder, for those who author offers, and tells the file.</summary>
    public string? CreateData() => _tree is null ? null : TreeExport.Write(_tree.Root);

    protected override void OnDismissed()
    {
        Audio.PlayOneShot(Audio._audio.panelClose);
        Close();
    }

    void Listen()
    {
        Master.LoadPurchaseClose = LoadPurchaseClose;
        VellEventHandler.OnSpecialOfferTimeTick += OnSpecialOfferTimeTick;
    }

    void StopListening()
    {
        if (Master.LoadPurchaseClose == LoadPurchaseClose) Master.LoadPurchaseClose = null;
        VellEventHandler.OnSpecialOfferTimeTick -= OnSpecialOfferTimeTick;
    }

    void CountBalances()
    {
        userChip.CountTo(Purse.Chips);
        userGold.CountTo(Purse.Gold);
    }

    void LoadPurchaseClose(string? scheduleId) => Close();

    void FollowPurchase(LoadPurchaseType progress)
    {
        // Until then the shop's sheet shows the wait.
        if (!IsOpen || progress != LoadPurchaseType.CloseLoader) return;

        loader.IsVisible = true;
        if (_hasBought) AnalyticsEvents.EventSend("DinamicOfferPurchaseSuccess");
        Refresh(_hasBought);
        _hasBought = false;
    }

    void Ask(Action<DynamicOfferResponse> take, Action? goOn = null)
    {
        _asking?.Cancel();
        _asking = Api.Products.GetDynamicSpecialOfferProducts(_offerSchedule.OfferId, _offerSchedule.ScheduleId, reply =>
        {
            if (!IsOpen) return;
            if (reply.Products.Count == 0) GiveUp("Offers/Over");
            else take(reply);
        }, () =>
        {
            // Right after a purchase the page would go on selling what was bought.
            if (goOn is null || IsLoading) GiveUp("Offers/Failed");
            else goOn();
        });
        _asking.CancelWith(this);
    }

    void Clear()
    {
        offerCg.DestroyChildren();
        Pictures.DestroyChildren();
        _tree = null;
        _binding = null;
        _partial = null;
        offerCg.Opacity = 0;
        loader.IsVisible = true;
        vlMultiplier.IsVisible = ChipArea.IsVisible = GoldArea.IsVisible = false;
    }

    void Load() => Guard(() =>
    {
        var content = Cache.Response!;
        if (_partial is not null && _partial.GetType() == PartialOffers.KindOf(content))
        {
            if (!CloseIfUsedUp(content)) _partial.Initialize(content, _offerSchedule, purchaseSuccess: false);
            return;
        }

        var chosen = _binding?.SliderIndex;
        Clear();
        Cache.LoadPictures(Pictures);
        if (PartialOffers.IsMeant(content)) SetUpPartial(content);
        else BuildTree(content, chosen);
    });

    void SetUpPartial(DynamicOfferResponse content)
    {
        if (CloseIfUsedUp(content)) return;
        _partial = PartialOffers.Create(content) ?? throw new InvalidDataException($"No screen for \"{content.Prefab}\", {content.OfferType}.");
        offerCg.Add(_partial).Initialize(content, _offerSchedule, purchaseSuccess: false);
        Reveal(content);
    }

    void BuildTree(DynamicOfferResponse content, int? chosen)
    {
        var tree = _tree = new(content.Data.FirstOrDefault(), offerCg);
        tree.Build(Reject, built: () =>
        {
            _binding = new(tree, _offerSchedule, chosen);
            _binding.Bind(Cache.Response!);
        }, ready: () => Reveal(content));
    }

    void Reveal(DynamicOfferResponse content)
    {
        ShowTime(_offerSchedule.TimeLeft > 0 ? VellEventHandler.TimeText(_offerSchedule.TimeLeft) : null);
        ChipArea.IsVisible = _partial?.hideDSOChip != true;
        GoldArea.IsVisible = _partial?.hideDSOGold != true;
        vlMultiplier.IsVisible = content.IsVipAndLeagueMultiplier;
        loader.IsVisible = false;
        offerCg.FadeIn(0.3);
    }

    /// <summary>An offer in order whose products are all locked has nothing more to give.</summary>
    bool CloseIfUsedUp(DynamicOfferResponse content)
    {
        var isOrdered = content.OfferType is OfferType.OrderedPurchase or OfferType.OrderedOnePurchase;
        if (!isOrdered || !content.Products.TrueForAll(product => product.IsLocked)) return false;

        // The next run of the offer begins anew, and must not be judged by this reply.
        Cache.Response = null;
        OfferSchedules.Remove(_offerSchedule.ScheduleId);
        Close();
        return true;
    }

    void OnSpecialOfferTimeTick(ProductType type, string time, string offerId, string scheduleId, bool ended)
    {
        if (offerId == _offerSchedule.OfferId && scheduleId == _offerSchedule.ScheduleId) ShowTime(time);
    }

    void ShowTime(string? time)
    {
        _partial?.OnSpecialOfferTimeTick(time);
        _tree?.TimeLeft.FirstOrDefault()?.Write(time ?? "");
    }

    /// <summary>The content comes from outside: whatever is wrong with it ends the offer, not the game.</summary>
    void Guard(Action show)
    {
        try
        {
            show();
        }
        catch (Exception fault)
        {
            Reject(fault);
        }
    }

    void Reject(Exception fault)
    {
        Logger.Log("DynamicOffer " + _offerSchedule.OfferId, fault);
        Cache.Response = null;
        GiveUp("Offers/Damaged");
    }

    void GiveUp(string notice)
    {
        if (!IsOpen) return;
        Toast.Tell("🏷️", notice);
        Close();
    }
}
