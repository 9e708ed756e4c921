/*
 * Shows how full the player's box is and lets its chips be collected, or leads to the store once
 * nothing more can be gained. All figures are read from Values.MyInfo.ChipBox, and UpdateBox
 * redraws them whenever ChipBoxFeature.Update announces a change, which is also how a collected
 * box comes back to the screen. The info pages lie in the same popup and change places with the
 * box through ShowInfo. At a table the popup swings in, and has neither info key nor lesson.
 */
namespace Vell.Client;

/// <summary>The chip box that fills while the player plays, and two pages on the free and the super box.</summary>
public sealed partial class ChipBoxPanel : PopupView
{
    const string TutorialKey = "ChipBoxTutorial";

    PageTutorial? _tutorial;

    public ChipBoxPanel()
    {
        InitializeComponent();
        CollectBtn.Click += (_, _) => Collect();
        InfoButton.Click += (_, _) => OpenInfo();
        ToBox.Click += (_, _) => ShowInfo(false);
        BuyButton.Click += (_, _) => Buy();
        InfoBuyButton.Click += (_, _) => Buy();
        BackButton.Click += (_, _) => Pages.Previous();
        NextButton.Click += (_, _) => Pages.Next();
        Pages.IndexChanged += _ => SetPanelDetail();
        this.WhileShown(() => VellEventHandler.OnChipBoxTimeLeft += OnTimeLeft, () => VellEventHandler.OnChipBoxTimeLeft -= OnTimeLeft);
        this.WhileShown(() => VellEventHandler.OnChipBoxChanged += UpdateBox, () => VellEventHandler.OnChipBoxChanged -= UpdateBox);
        this.WhenHidden(() => _tutorial?.Hide());
    }

    static ChipBox Mine => Values.MyInfo.ChipBox;
    static bool IsAtTable => Values.Scripts.Room is not null;
    /// <summary>
    /// Full or out of hands: 500 of 500 is spent, and so is 200 of 500 with 0 hands left.
    /// </summary>
    static bool IsSpent => Mine.Current >= Mine.Target || Mine.Hands < 1;

    /// <summary>The key of the name that the player's box has everywhere.</summary>
    public static string NameKey => Mine.IsSuperBox ? "ChipBox/Info/TitleSuperbox" : "Lobby/ChipBox";

    public static string RateOf(bool isSuper)
    {
        var ratios = Values.SettingsOrDefaults.Config.Ratios;
        return Use.ToPercentText(isSuper ? ratios.SuperBox : ratios.ChipBox);
    }

    /// <summary>
    /// Clearing the value, instead of setting a second colour, gives the chest back the lacquer of
    /// its style.
    /// </summary>
    public static void Dress(Chest chest, bool isSuper)
    {
        if (isSuper) chest.Lacquer = Palette.Color("GoldDeep");
        else chest.ClearValue(Chest.LacquerProperty);
    }

    public void Show()
    {
        InfoButton.IsVisible = !IsAtTable;
        UpdateBox();
        Audio.PlayOneShot(IsAtTable ? Audio._audio.panelSwipeIn : Audio._audio.panelOpen);
        Open();
        // The lesson points at InfoButton, which is hidden at a table, so it is given only away
        // from one.
        if (!IsAtTable && !LocalSettings.Has(TutorialKey)) SetTutorial();
    }

    public void UpdateBox()
    {
        Header = Localization.Text(NameKey);
        Dress(Storage, Mine.IsSuperBox);
        Shine.Opacity = Mine.IsSuperBox || Mine.Collectable > 0 ? 1 : 0.4;
        StorageNoel.IsVisible = Values.Config.NoelConcept;
        CurrentTarget.Text = $"{Mine.Current.ToChipKMB()} / {Mine.Target.ToChipKMB()}";
        Filled.Value = Use.ToShare(Mine.Current, Mine.Target);
        Turn.Content = Mine.Hands.ToGrouped();
        OnTimeLeft();

        // Has to run before the amount is set below, since an old amount of 0 is the sign that
        // chips have just become collectable. Show calls this ahead of Open.
        if (Mine.Collectable > 0 && CollectableAmount.Amount == 0 && IsOpen) Collectable.ScaleTo(1, 0.3).From(0).Ease(Ease.OutBounce);
        CollectableAmount.Amount = Mine.Collectable;
        Collectable.Opacity = Mine.Collectable > 0 ? 1 : 0.5;
        // The store key replaces the collect key only when the box is spent and empty of winnings.
        // A box that is still filling keeps the collect key, disabled.
        BuyButton.IsVisible = Mine.Collectable == 0 && IsSpent;
        CollectBtn.IsVisible = !BuyButton.IsVisible;
        CollectBtn.IsEnabled = Mine.Collectable > 0;
        PanelCenterText.TranslationName = "ChipBox/Panel/" + Mine.PanelText();
        PanelCenterText.With(("ChipboxRate", RateOf(Mine.IsSuperBox)), ("ChipBoxHands", Mine.Hands));
    }

    public void Collect() => new Claim<ChipBoxResponse>(CollectBtn)
    {
        Ask = (reply, failed) => Api.Bonus.ChipBoxCollect(reply, failed),
        Take = reply =>
        {
            if (reply.Reward > 0) Mine.Collectable = 0; // a reply need not tell of the box
            // A target of 0 marks a reply without a box. The stored one then goes through Update
            // again, so that badges and views learn that it was emptied.
            ChipBoxFeature.Update(reply.ChipBox.Target > 0 ? reply.ChipBox : Mine);
            return reply.Reward > 0 ? new() { Chips = reply.Reward } : null;
        },
        From = Storage,
    }.Send();

    /// <summary>
    /// Builds the pages anew, as the kind of box may have changed: one page for the owner of a
    /// super box, two for others.
    /// </summary>
    public void OpenInfo()
    {
        Pages.DestroyChildren();
        if (!Mine.IsSuperBox) Pages.Add(new ChipBoxInfo(isSuper: false));
        Pages.Add(new ChipBoxInfo(isSuper: true));
        Pages.GoTo(0, instant: true);
        SetPanelDetail();
        ShowInfo(true);
    }

    protected override void OnDismissed()
    {
        // While a lesson is on, dismissing ends its current step and leaves the panel open.
        if (_tutorial is { IsOn: true } lesson)
        {
            lesson.Dismiss();
            return;
        }
        Audio.PlayOneShot(IsAtTable ? Audio._audio.panelSwipeOut : Audio._audio.panelClose);
        Close();
    }

    protected override void PutAway(Control body)
    {
        base.PutAway(body);
        body.Angle = IsAtTable ? -30 : 0;
    }

    protected override Sequence Move(Sequence easing, Control body, bool isIn) =>
        base.Move(easing, body, isIn).Join(body.TurnTo(isIn || !IsAtTable ? 0 : -30, isIn ? 0.28 : 0.15));

    /// <summary>A box has no time until its first hand.</summary>
    void OnTimeLeft() => TimeLeft.Content = Mine.Expire > 0 ? $"{TimeSpan.FromSeconds(Mine.Expire)}" : "-";

    void ShowInfo(bool isInfo)
    {
        (isInfo ? BoxPanel : (Control)InfoPanel).IsVisible = false;
        (isInfo ? InfoPanel : (Control)BoxPanel).FadeIn(0.3).From(0);
    }

    void SetPanelDetail()
    {
        var isLast = Pages.Index == Pages.Children.Count - 1;
        BackButton.IsVisible = NextButton.IsVisible = !Mine.IsSuperBox;
        BackButton.IsEnabled = Pages.Index > 0;
        NextButton.IsEnabled = !isLast;
        // The owner of a super box can buy here once it is spent; others on the last page, which
        // is about the super box.
        InfoBuyButton.IsVisible = Mine.IsSuperBox ? IsSpent : isLast;
    }

    void Buy()
    {
        Close();
        Viewers.ChipStore.Show(StoreType.Chip, "ShopChipClick");
    }

    void SetTutorial()
    {
        // Marked as given before it starts, so closing the panel midway does not bring it back.
        // Only Unpaid takes the mark away.
        LocalSettings.Set(TutorialKey, TutorialKey);
        // Step 4 depends on the press of InfoButton opening the info pages, because step 5 is left
        // out if NextButton is not shown by then.
        _tutorial = new()
        {
            StepLocalization = Mine.IsSuperBox ? "SuperBox/Tutorial" : "ChipBox/Tutorial",
            Steps =
            [
                new(1, Level, InformationPositions.Up),
                new(2, Facts, InformationPositions.Down),
                new(3, Collectable, InformationPositions.Left),
                new(4, InfoButton, InformationPositions.Up) { IsHand = true, IsBreakAction = true },
                new(5, NextButton, InformationPositions.Left) { IsHand = true },
                new(6, Pages, InformationPositions.Down) { PageEvent = () => Pages.GoTo(1) },
            ],
        };
        _tutorial.Unpaid += () => LocalSettings.Delete(TutorialKey);
        this.After(0.4, () =>
        {
            // The panel may have been closed during the wait.
            if (IsOpen) _tutorial.Show();
        });
    }
}
