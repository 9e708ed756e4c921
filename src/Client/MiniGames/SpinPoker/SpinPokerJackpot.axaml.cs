/*
 * Holds two tabs in one popup: the jackpot with its payouts at the current stake, and recent
 * winners that can be narrowed to one hand. The jackpot tab is refilled from the static state of
 * SpinPoker whenever JackpotChanged is raised while the popup is shown. Winners are requested when
 * their tab opens or the hand filter changes. Payout texts are matched to hands by position alone,
 * counted up from the full house.
 */
namespace Vell.Client;

/// <summary>What the jackpot of spin poker pays at the chosen stake, and who has lately won with a great hand.</summary>
public sealed partial class SpinPokerJackpot : PopupView
{
    const int AnyHand = -1;

    static readonly int[] HandFilters = [AnyHand, HandIds.FourOfAKind, HandIds.StraightFlush, HandIds.RoyalFlush];
    /// <summary>
    /// One sample for each hand from the full house up, in rising order of hand id. The constructor
    /// and FillJackpot both add the index to HandIds.FullHouse, so an entry out of order would get
    /// the wrong name and payout.
    /// </summary>
    static readonly string[] Samples = ["Qh Qd Qc Tc Ts", "As Ad Ac Ah 7s", "5h 6h 7h 8h 9h", "Ts Js Qs Ks As"];

    readonly List<TextBlock> _values = [];

    public SpinPokerJackpot()
    {
        InitializeComponent();
        foreach (var (index, sample) in Samples.Index()) AddHand(HandIds.FullHouse + index, sample.Split(' '));
        Rows.Row<SpecialWinner, SpecialWinnerHolder>((row, winner) => row.Show(winner));
        Hands.ItemsSource = HandFilters.Select(id => id == AnyHand ? Localization.Text("Minigames/AllHands") : PayList.HandName(id))
            .ToList();
        // Chosen before the handler is attached, so this first choice does not set off a request
        // for winners.
        Hands.SelectedIndex = 0;
        Hands.SelectionChanged += (_, _) => GetWinners();
        Tabs.SelectionChanged += (_, _) => ShowTab();
        this.WhileShown(() => SpinPoker.JackpotChanged += FillJackpot, () => SpinPoker.JackpotChanged -= FillJackpot);
        FillJackpot();
        ShowTab();
    }

    public bool ShowsWinners { get => Tabs.SelectedIndex == 1; set => Tabs.SelectedIndex = value ? 1 : 0; }

    void AddHand(int handId, string[] sample)
    {
        var cards = new CardRow { Height = 76, HorizontalAlignment = Avalonia.Layout.HorizontalAlignment.Center };
        cards.Show(sample);
        _values.Add(new() { Classes = { "winning" }, FontSize = 44 });
        var name = new RichText
        {
            Classes = { "title", "centred" }, FontSize = 28, MinFontSize = 18, Text = PayList.HandName(handId),
        };
        Jackpot_Value.Children.Add(new Surface
        {
            Classes = { "well" }, Padding = new(16),
            Child = new StackPanel { Spacing = 4, Children = { cards, name, _values[^1] } },
        });
    }

    void ShowTab()
    {
        Jackpots.IsVisible = !ShowsWinners;
        Winners.IsVisible = Hands.IsVisible = ShowsWinners;
        if (ShowsWinners) GetWinners();
    }

    void GetWinners()
    {
        // The entry for all hands gives an empty query, and another entry gives its id, as in
        // handId=7.
        var query = HandFilters.Ratio(Hands.SelectedIndex) is not AnyHand and var handId ? $"handId={handId}" : "";
        Loading.Load<List<SpecialWinner>>(
            (reply, failed) => Api.Bonus.SpecialWinners(PokerMode.SpinPoker, query, reply, failed), winners => Rows.Show(winners, keepPlace: false));
    }

    void FillJackpot()
    {
        var (config, choice) = (SpinPoker.Config, SpinPoker.Choice);
        // A gold stake is turned into chips before anything is worked out from it: 5 gold at a
        // GoldToChip of 1000 counts as 5000, while a chip stake is multiplied by 1.
        var stake = choice.PayAmount * (choice.IsGold ? config.GoldToChip : 1);
        var share = Use.ToPercentText(SpinPokerRules.Share(config, stake), "0.####");
        Jackpot_Amount.CountTo(SpinPoker.JackpotAmount, 0.2);
        Jackpot_PlayerRatio.Text = Localization.Text(
            "Minigames/SpinPoker/Share", ("share", $"<{Palette.Hex("InkGold")}>{Markup.Isolated(share)}</color>"));
        JackpotExplanation.Text = Localization.Text(
            "Minigames/SpinPoker/JackpotAdvice", ("stake", $"<#D6B221>{Markup.Isolated(stake.ToDollars())}</color>"));
        foreach (var (index, value) in _values.Index())
            value.Text = SpinPokerRules.JackpotWin(config, HandIds.FullHouse + index, SpinPoker.JackpotAmount, stake)
                .ToShortDollars();
    }
}
