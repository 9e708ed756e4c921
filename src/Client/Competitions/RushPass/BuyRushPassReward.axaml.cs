/*
 * Shows what the premium track holds in all, offers the product and follows its purchase. Show
 * fills the totals and the price, then LoadPurchase picks the one key or loader to be seen, as it
 * does again on each purchase step.
 */
namespace Vell.Client;

/// <summary>Sells the premium rush pass, and opens its padlock when it is bought.</summary>
public sealed partial class BuyRushPassReward : PopupView
{
    const int Worth = 3;

    public BuyRushPassReward()
    {
        InitializeComponent();
        OkButton.Click += (_, _) => Close();
        this.FollowPurchases(LoadPurchase);
        this.WhenPurchased(ProductType.RushPass, _ => SetAfterPurchase());
    }

    public void Show()
    {
        var (pass, product) = (Values.RushInfo, Use.FindProduct(Values.RushInfo.ProductId));
        // The sums run over every level up to MaxLevel, not only those reached.
        var levels = Enumerable.Range(1, RushInfo.Rules.MaxLevel).ToList();
        TrackChips.Content = levels.Sum(level => RushInfo.Premium_Chip(level, pass)).ToShortDollars();
        TrackGold.Content = levels.Sum(level => RushInfo.Premium_Gold(level, pass.ProductGold)).ToGrouped();
        TrackJackpot.Content = pass.Jackpot.ToShortDollars();

        BuyButton.Sell(product);
        BuyButton.Content = product?.LocalizedPriceText ?? "-";
        InfoNoteText.IsVisible = product is not null;
        // States three times the store price, rounded: 9.99 gives 29.97 and so 30. Without a
        // product the line is hidden and the key shows "-".
        InfoNoteText.Text =
            Localization.Text("RushPassInfo/Worth", ("InfoNote", $"{product?.CurrencyCode} {Math.Round(Worth * (product?.LocalizedPrice ?? 0))}"));
        LoadPurchase(LoadPurchaseType.CloseLoader);
        Open();
    }

    void LoadPurchase(LoadPurchaseType t)
    {
        // Exactly one of the three is visible: the loader while it is asked for, else OkButton
        // with an active pass or BuyButton without.
        Loader.IsVisible = t == LoadPurchaseType.ShowLoader;
        BuyButton.IsVisible = !Loader.IsVisible && !Values.RushInfo.IsActive;
        OkButton.IsVisible = !Loader.IsVisible && Values.RushInfo.IsActive;
    }

    void SetAfterPurchase() => Lock.ScaleTo(2, 1).Loops(2, Loop.Yoyo).OnComplete(() =>
    {
        Lock.Of = "🔓";
        InfoText.TranslationName = "RushPassInfo/BuyingSuccess";
        InfoNoteText.Opacity = 0;
        Audio.PlayOneShot(Audio._audio.levelUp);
        Stage.Add(ParticlePresets.Popper(), Lock.Position).PlayOnce();
    });
}
