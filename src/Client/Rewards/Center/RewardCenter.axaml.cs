/*
 * Hosts the reward pages and shows one at a time. SelectMenu builds a page on first use, keeps it
 * in _pages and switches to it, whether the call comes from Show, a tab or the ticket counter.
 * Pages get a reference to this view and report their wins and costs to it. Those methods only
 * animate: the amounts must be booked beforehand.
 */
namespace Vell.Client;

/// <summary>The daily calendar, level rewards, ticket cases, card exchange and cash bank, under one bar into whose counters their wins fly.</summary>
public sealed partial class RewardCenter : PageView
{
    const double SwitchSeconds = 0.3;

    readonly Dictionary<RewardPage, RewardTab> _pages = [];
    readonly AmountText _tickets = new() { Prefix = "" };
    readonly Balance _ticketBalance;

    public RewardCenter()
    {
        InitializeComponent();
        Keys.Add(_ticketBalance = new() { Classes = { "earned" }, Picture = "🎟️", Content = _tickets });
        _ticketBalance.Click += (_, _) => SelectMenu(RewardPage.Cases);
        Tabs.SelectionChanged += (_, _) =>
        {
            // Ignores selection changes before the first page is chosen, and the index -1 of an
            // empty selection. The cast needs the tabs to stand in the numeric order of
            // RewardPage.
            if (Current is not null && Tabs.SelectedIndex >= 0) SelectMenu((RewardPage)Tabs.SelectedIndex);
        };
        Bonuses.Follow(this, ShowTickets);
        Closed += () => Challanges.Instance?.UpdateTicketText();
    }

    public RewardTab? Current { get; private set; }

    /// <summary>Without a page: the level rewards when some wait, else the calendar.</summary>
    public void Show(RewardPage? page = null)
    {
        Bonuses.CheckBadges();
        // The page is chosen before opening, so on a closed view it is simply there, without a
        // fade.
        SelectMenu(page ?? (Values.MyInfo.LevelInfo.LevelDiff > 0 ? RewardPage.Levels : RewardPage.Daily));
        Open();
    }

    public void SelectMenu(RewardPage page)
    {
        if (!_pages.TryGetValue(page, out var tab)) tab = _pages[page] = Pages.Add(Make(page));
        // Also ends the loop through the tabs: setting SelectedIndex below raises
        // SelectionChanged, which calls this method again. Current must therefore be set before
        // SelectedIndex.
        if (tab == Current) return;

        Current?.IsVisible = false;
        Current = tab;
        if (IsOpen) tab.FadeIn(SwitchSeconds).From(0);
        else tab.IsVisible = true;
        Tabs.SelectedIndex = (int)page;
        // Pages after Cases have no bonus ratio to show. They still fall into the last case of the
        // switch, but out of sight.
        Shares.IsVisible = page <= RewardPage.Cases;
        Shares.ChangeType(page switch
        {
            RewardPage.Daily => MultiplierType.DailyBonusRatio,
            RewardPage.Levels => MultiplierType.LevelUpRatio,
            _ => MultiplierType.TicketSpendRatio,
        });
        // The ticket count depends on what the current page holds back, so it is worked out anew
        // after a switch.
        ShowTickets();
    }

    /// <summary>Lets chips that are booked already fly into their counter.</summary>
    public void WinChips(long amount)
    {
        if (amount < 1) return;
        this.After(1, () => Audio.PlayOneShot(Audio._audio.Common_ChipIncrement), realTime: true);
        Fly(CollectItemAnimate.Pref_Chips, Bar.ChipsBalance, amount.ToDollars());
    }

    /// <summary>Gold below 0 was spent: that is told without a flight.</summary>
    public void WinGolds(long amount)
    {
        if (amount > 0) Fly(CollectItemAnimate.Pref_Golds, Bar.GoldBalance, amount.ToGrouped());
        else if (amount < 0) Tell(Bar.GoldBalance, amount.ToGrouped(), "InkLoss");
    }

    public void WinTicket(long amount)
    {
        if (amount > 0) Fly(CollectItemAnimate.Pref_Ticket, _ticketBalance, amount.ToGrouped());
    }

    public void SpendTickets(long tickets)
    {
        Tell(_ticketBalance, $"-{tickets.ToGrouped()}", "InkLoss");
        ShowTickets();
    }

    public void ShowTickets()
    {
        // Tickets won but not yet revealed are left out, so the counter doesn't give the win away:
        // 50 booked with 8 unrevealed shows 42. It never falls below 0.
        var tickets = Math.Max(0, Values.BonusState.Ticket - (Current?.Unrevealed.Tickets ?? 0));
        if (IsOpen) _tickets.CountTo(tickets);
        else _tickets.Amount = tickets;
    }

    protected override void OnDismissed()
    {
        Audio.PlayOneShot(Audio._audio.panelClose);
        Close();
    }

    /// <summary>
    /// Makes a page hidden, for SelectMenu to show. Center is set before the page is added to the
    /// view.
    /// </summary>
    RewardTab Make(RewardPage page)
    {
        RewardTab tab = page switch
        {
            RewardPage.Levels => new LevelRewards(),
            RewardPage.Cases => new TicketCenter(),
            RewardPage.Cards => new ExchangeCards(),
            RewardPage.CashBank => new CashBackStore(),
            _ => new DailyCenter(),
        };
        tab.Center = this;
        tab.IsVisible = false;
        return tab;
    }

    /// <summary>
    /// The gain is told by the flight's callback, not at once.
    /// </summary>
    void Fly(string sprite, Control counter, string amount) => WinAnimate.Show(sprite, counter, () => Tell(counter, "+" + amount, "InkGain"));

    void Tell(Control counter, string amount, string ink) =>
        SpendingPopup.ShowUnder(counter, Popups, $"<color={Palette.Hex(ink)}>{amount}</color>");
}
