namespace Vell.Client;

/// <summary>
/// The page of a mini game. It asks for the game as it stands, sends one step at a time, and after a step that failed asks for the game anew,
/// since nobody knows whether the server has played it.
/// </summary>
public class MiniGamePage : PageView
{
    /// <summary>An answer that comes sooner shows no ring.</summary>
    const double RingDelay = 0.4;

    readonly LoadingPanel _loading = new();
    readonly LoadingRing _ring = new() { Width = 130, Height = 130, IsVisible = false, IsHitTestVisible = false };
    IDisposable? _held;
    bool _isSending;

    public bool IsWaitResponse => _isSending || _loading.IsWaiting;

    /// <summary>For shows that lie over the game. Its middle is the middle of the screen.</summary>
    protected Anchored Overlay { get; } = new();

    public void Show()
    {
        if (IsOpen) return;
        Open();
        State();
    }

    /// <summary>Call once the content is there.</summary>
    /// <param name="screen">How the server knows it, if it does.</param>
    /// <param name="check">Makes the page on which a round is checked.</param>
    /// <param name="keys">Where the keys of rules and check go, unless into the top bar.</param>
    protected void SetUp(MiniGameLook look, ClientActiveScreen? screen, Func<PopupView>? check = null, Controls? keys = null)
    {
        var game = (Control)Content!;
        Content = new Panel { Children = { _loading, Overlay, _ring } };
        _loading.Children.Insert(0, game);
        Header = Localization.Text(look.NameKey);
        Backdrop = new GameBackdrop(look);
        if (check is not null) (keys ?? Keys).Add(RoundKey("Fair", "shield-check", "Minigames/Fair/Title", check));
        (keys ?? Keys).Add(RoundKey("Rules", "question", "Minigames/Rules", () => new RulesPage(look)));

        this.WhileShown(() => VellEventHandler.OnAmountChanged += Refresh, () => VellEventHandler.OnAmountChanged -= Refresh);
        this.WhenShown(Refresh);
        if (screen is { } known) this.WhileShown(() => OpenScreens.Add(known), () => OpenScreens.Remove(known));
    }

    /// <summary>Asks for the game as it stands, by <see cref="Load"/>.</summary>
    protected virtual void State() { }

    /// <summary>Sets the keys and texts by the game and the balances.</summary>
    protected virtual void Refresh() { }

    protected void Load<T>(Question<T> question, Action<T> show) =>
        _loading.Load<T>((reply, failed) => question(reply + (_ => RefreshIfThere()), failed + RefreshIfThere), show);

    /// <summary>Asks the question of <see cref="Load"/> again.</summary>
    protected void Reload()
    {
        _loading.Reload();
        Refresh();
    }

    /// <param name="book">Runs whatever has become of the page.</param>
    protected void Exchange<T>(Question<T> question, Action<T>? book, Action<T> show)
    {
        if (IsWaitResponse) return;
        _isSending = true;
        this.After(RingDelay, () => _ring.IsVisible = _isSending);
        Refresh();
        question(reply =>
        {
            book?.Invoke(reply);
            _isSending = _ring.IsVisible = false;
            if (!this.IsGone) show(reply);
            RefreshIfThere();
        }, () =>
        {
            _isSending = _ring.IsVisible = false;
            Tell("📡", "Request/Failed");
            if (!this.IsGone) Reload();
        });
    }

    /// <param name="key">Says that nothing was taken.</param>
    internal static void TellRefused(string key = "Minigames/Refused") => Tell("🚫", key);

    /// <summary>Opens the store where the gold is short.</summary>
    protected static bool HasGold(long price, string storeEvent = "AutoGoldShopView")
    {
        if (Values.MyInfo.Gold < price) Viewers.ChipStore.Show(StoreType.Gold, storeEvent);
        return Values.MyInfo.Gold >= price;
    }

    /// <summary>Keeps a win out of the top bar until the game has shown it.</summary>
    protected void HoldChips(long chips)
    {
        ReleaseChips();
        if (chips > 0 && !this.IsGone) _held = Purse.HoldBack(this, chips);
    }

    protected void ReleaseChips() => _held?.Dispose();

    /// <summary>Chips that are booked already fly into the top bar.</summary>
    protected void ShowWin(long chips, Control from)
    {
        if (chips > 0)
        {
            RewardShow.Play(new() { Chips = chips }, from);
            Audio.PlayOneShot(Audio.Clip("win_small"));
        }
        ReleaseChips();
    }

    protected void ShowSpent(MiniGamePayType payType, long amount)
    {
        var isGold = payType == MiniGamePayType.Gold;
        SpendingPopup.ShowUnder(
            isGold ? Bar.GoldBalance : Bar.ChipsBalance, Overlay,
            $"<{Palette.Hex("InkLoss")}>{(isGold ? "" : "$ ")}-{amount.ToGrouped()}", isSilent: true);
    }

    protected void Celebrate()
    {
        Audio.PlayOneShot(Audio.Clip("win_big"));
        Overlay.Add(ParticlePresets.Confetti()).PlayOnce();
    }

    static Button RoundKey(string name, string icon, string tipKey, Func<PopupView> opens)
    {
        var key = new Button
        {
            Name = name, Classes = { "round" }, Content = new Icon { Of = icon },
            [ToolTip.TipProperty] = Localization.Text(tipKey),
        };
        key.Click += (_, _) => opens().Open();
        return key;
    }

    /// <summary>What is denied when it is sent a second time may have been done the first time.</summary>
    static void Tell(string picture, string key)
    {
        if (ApiRequest.IsRepeated) Toast.Tell("📡", "Minigames/AnswerLost");
        else Toast.Tell(picture, key);
    }

    void RefreshIfThere()
    {
        if (!this.IsGone) Refresh();
    }
}
