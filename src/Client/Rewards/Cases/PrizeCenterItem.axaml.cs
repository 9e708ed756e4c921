namespace Vell.Client;

/// <summary>The cases of one grade, with the choice of how many: paid for with tickets, or each with a special card.</summary>
public sealed partial class PrizeCenterItem : UserControl
{
    public PrizeCenterItem() : this(PrizeType.Ticket, 0) { }

    public PrizeCenterItem(PrizeType type, int grade)
    {
        InitializeComponent();
        Type = type;
        Grade = Case.Grade = grade;
        Cards.IsVisible = Range.IsVisible = type == PrizeType.SpecialCard; // the other cases differ from server to server
        CardIcon.Metal = (SpecialCard)grade;
        Stepper.Spin += (_, spin) => BuyHowManySlider.Step += spin.Direction == SpinDirection.Increase ? 1 : -1;
        BuyHowManySlider.Moved += () =>
        {
            ShowCount();
            Use.BumpAnim(howMantText, 0.5, 1, 0.5);
        };
        buyButton.Click += (_, _) => Bought?.Invoke();
    }

    public event Action? Bought;

    public PrizeType Type { get; }
    public int Grade { get; }
    public int buyHowMany => (int)BuyHowManySlider.Step + 1;
    public long CurrentCost => BaseCost * buyHowMany;
    public bool IsAffordable => Means >= CurrentCost;

    /// <summary>The one to look at first.</summary>
    public bool IsBest { get => Frame.Classes.Contains("best"); set => Frame.Classes.Set("best", value); }

    long BaseCost => Type == PrizeType.Ticket ? Values.SettingsOrDefaults.Config.Targets.TicketCase.Ratio(Grade) : 1;
    long Means => Type == PrizeType.Ticket ? Values.BonusState.Ticket : Values.BonusState.SpecialCardInfo.ElementAtOrDefault(Grade);

    /// <summary>Back to one case, with as many to choose from as the player can pay.</summary>
    public void SetStart()
    {
        var most = Math.Clamp(Means / Math.Max(1, BaseCost), 1, RewardRules.MostAtOnce);
        BuyHowManySlider.Reset(most - 1, 0);
        BuyHowManySlider.IsEnabled = Stepper.IsEnabled = most > 1;
        BuyHowManySlider.Opacity = most > 1 ? 1 : 0;
        Title.Text = Localization.Text(Type == PrizeType.Ticket ? $"Rewards/Cases/Name/{Grade}" : $"Rewards/Cards/Name/{Grade}");
        Owned.Content = Means.ToGrouped();
        ShowCount();
    }

    void ShowCount()
    {
        var (low, high) = RewardRules.CardRange(Values.SettingsOrDefaults, Values.MyInfo, Grade, buyHowMany);
        Range.Text = $"<sprite name=redChip> {low.ToChipKMB()} - {high.ToChipKMB()}";
        howMantText.Text = $"x{buyHowMany}";
        priceText.Text = Type == PrizeType.Ticket ? $"<sprite name=ticket> {CurrentCost}" : Localization.Text("Rewards/Cards/Exchange");
        buyButton.IsEnabled = IsAffordable;
    }
}
